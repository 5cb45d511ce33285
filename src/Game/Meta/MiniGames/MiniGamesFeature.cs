/*
 * Registers the systems that load the mini-games' settings, create the games and lead each one
 * through its turn in a level. A game's entity waits until TurnStarted is set on it; the start
 * system then marks it as running and puts it on stage. Once MiniGameComplete is set, the complete
 * system takes the running mark away and releases the level.
 */
using Dravik.App.Config;
using Dravik.Levels.Objects;
using Dravik.Meta.MiniGames.Dice;
using Dravik.Meta.MiniGames.Slots;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Meta.MiniGames.Wheel;

namespace Dravik.Meta.MiniGames;

/// <summary>Small games of chance at the end of some levels.</summary>
public sealed class MiniGamesFeature : Feature
{
    public MiniGamesFeature(Contexts contexts)
    {
        Add(new InitializeMiniGamesFeatureSystem(contexts));
        Add(new LevelMiniGameStartSystem(contexts));
        Add(new LevelMiniGameCompleteSystem(contexts));
        Add(new CreateSpinGameSystem<SlotMachineGame>(contexts));
        Add(new CreateSpinGameSystem<WheelSpinGame>(contexts));
        Add(new CreateHigherLowerSystem(contexts));
        Add(new ResetChallengeRewardsSystem(contexts));
    }
}

public sealed class InitializeMiniGamesFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplaceMiniGamesConfig(ConfigFile.Load<MiniGamesConfig>("MiniGames"));
}

/// <summary>A game whose turn has come takes the stage.</summary>
public sealed class LevelMiniGameStartSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.TurnStarted);

    /// <summary>
    /// The flags are read again here, because an entity can change between being collected and
    /// being handled.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { isMiniGame: true, isTurnStarted: true, isDestroyed: false };

    /// <summary>
    /// MiniGameStarted is also what MiniGamesService.IsMiniGameRunning counts, until
    /// MiniGameComplete joins it.
    /// </summary>
    protected override void ExecuteForEach(GameEntity miniGame) => miniGame.isMiniGameStarted = miniGame.isOnStage = true;
}

public sealed class LevelMiniGameCompleteSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MiniGameComplete);

    /// <summary>
    /// Only the flag is asked for, so a game may complete without ever having been started.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity.isMiniGameComplete;

    protected override void ExecuteForEach(GameEntity miniGame)
    {
        miniGame.isMiniGameStarted = false;
        // CreateLevelMiniGameEntity made the game a blocker of the level's completion; its hold
        // ends here.
        miniGame.ReleaseLevel();
    }
}
