/*
 * Stores the hint under the service's key and ties it to the completed levels: when their count is
 * replaced, a hint given at another count is removed.
 */
using Dravik.Levels.Flow;

namespace Dravik.Levels.Hints;

/// <summary>A hint lasts, also over a restart of the game, until the player moves on.</summary>
public sealed class LevelHintFeature : Feature
{
    public LevelHintFeature(Contexts contexts)
    {
        Add(new Stored<int?>(LevelService.LevelHintKey).In<LevelHintComponent>(contexts));
        Add(new RemoveLevelHintSystem(contexts));
    }
}

public sealed class RemoveLevelHintSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CompletedLevels);

    protected override void Execute(List<GameEntity> entities)
    {
        // A hint given at 7 outlives a restart, where the count stays 7, and goes at 8 or after a
        // jump to another level.
        if (contexts.game.hasLevelHint && contexts.game.levelHint.Value != LevelService.CompletedLevels) contexts.game.RemoveLevelHint();
    }
}
