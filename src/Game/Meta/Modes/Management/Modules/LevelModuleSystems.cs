/*
 * Three reactive systems keep a mode's level progress in step with the game, through a
 * ModeProgress made from the active mode. A completed level moves the count on, a block that moves
 * out leads to the rest being stored, and changed level metadata is written out as it changes and
 * again at teardown.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;

namespace Dravik.Meta.Modes.Management.Modules;

/// <summary>A won level counts at once; the next one is built when the mode is started again.</summary>
public sealed class GameModeIncrementCurrentLevelSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.game.isLevelComplete || !contexts.gameMode.hasGameModeCurrentLevel) return;

        var progress = ModeProgress.Of(contexts);
        // The metadata is saved while the won level is still the current one. Advance then deletes
        // that level's stored blocks and raises the count, and LoadMetaData reads under the new
        // number: after level 4 the component holds the metadata of level 5.
        progress.SaveMetaData(contexts.game.currentLevelMetaData);
        progress.Advance();
        progress.LoadMetaData(contexts.game);
        contexts.gameMode.ReplaceGameModeCurrentLevel(progress.Level);
    }
}

/// <summary>The last block isn't kept alone: the next start would have nothing to play.</summary>
public sealed class GameModeSaveLevelStateSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.gameMode is not { hasLevelModuleConfig: true, levelModuleConfig.Value.KeepsLevelState: true, hasGameModeEnd: false }) return;
        if (LevelService.IsOver) return;

        // With two blocks left, both are stored. When one of them leaves too, nothing is written
        // and the save of two stands until Advance deletes it.
        if (LevelStateSaveService.GetRemainingBlocks(contexts) is { Length: > 1 } remaining) ModeProgress.Of(contexts).SaveLevelState(remaining);
    }
}

public sealed class GameModeSaveCurrentLevelMetadataSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    public void TearDown() => Execute();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevelMetaData);

    protected override void Execute(List<GameEntity> entities)
    {
        // SaveMetaData drops metadata whose Type belongs to another mode.
        if (contexts.gameMode.hasLevelModuleConfig) ModeProgress.Of(contexts).SaveMetaData(contexts.game.currentLevelMetaData);
    }
}
