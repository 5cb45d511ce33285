using Dravik.App.Config;

namespace Dravik.Meta.Modes.Match;

/// <summary>The rules of a match game. They run after the taps of the frame, and before the layers shift.</summary>
public sealed class MatchModeFeature : Feature
{
    public MatchModeFeature(Contexts contexts)
    {
        Add(new MatchModeInitializeSystem(contexts));
        Add(new MatchModeCheckAvailabilitySystem(contexts));
        Add(new MatchModeReactToEmojiBlockMovedSystem(contexts));
        Add(new MatchModeRankProgressIncreaseSystem(contexts));
        Add(new MatchModeConsumeEmojisSystem(contexts));
        Add(new MatchModeReduceMovesSystem(contexts));
        Add(new MatchModeStartTimerSystem(contexts));
        Add(new MatchModeReduceTimeSystem(contexts));
        Add(new MatchModeAssertIsGameOverSystem(contexts));
    }
}

public sealed class MatchModeInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceMatchModeConfig(ConfigFile.Load<MatchModeConfig>("Match Mode Config"));
        MatchModeService.Cleanup();
        MatchBooster.Load();
    }
}

/// <summary>An offer that falls due under the menu waits in the queue until play goes on.</summary>
public sealed class MatchModeCheckAvailabilitySystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities) => MatchModeService.ShowMatchModePopupIfAvailable();
}
