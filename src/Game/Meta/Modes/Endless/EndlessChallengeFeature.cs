/*
 * Puts the systems of the endless mode together and prepares what they share. Initialization loads
 * the config into the contexts and creates the challenge entity that stands for the mode;
 * EndlessUnlockSystem then sets that entity's state, at the start and whenever the current level
 * changes. A further system passes the number of cleared layers on to analytics.
 */
using Dravik.App.Config;
using Dravik.Meta.Challenges;
using Dravik.Meta.Modes.Endless.Milestones;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Modes.Endless;

/// <summary>Shells of blocks, one within the other, are cleared from the outside in while new ones grow in the middle.</summary>
public sealed class EndlessChallengeFeature : Feature
{
    public EndlessChallengeFeature(Contexts contexts)
    {
        // Has to stay ahead of EndlessUnlockSystem, whose Initialize reads the config and looks
        // for the challenge entity that are both created here.
        Add(new InitializeEndlessFeatureSystem(contexts));
        Add(new EndlessSpawnLayersSystem(contexts));
        Add(new EndlessLevelProgressSystem(contexts));
        Add(new EndlessLevelSystem(contexts));
        Add(new EndlessLevelWithProgressSystem(contexts));
        Add(new EndlessUnlockSystem(contexts));
        Add(new EndlessLayerClearProgressSystem(contexts));
        Add(new EndlessLayerClearSystem(contexts));
        Add(new EndlessUserDataSystem(contexts));
        Add(new EndlessMilestoneFeature(contexts));
        Add(new UpdateEndlessUserPropertiesSystem(contexts));
    }
}

public sealed class InitializeEndlessFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var config = ConfigFile.Load<DravikEndlessConfig>("Dravik EndlessConfig");
        contexts.config.ReplaceDravikEndlessConfig(config);
        // Size and depth are copied into game components, which the cheats can replace without
        // touching the config.
        contexts.game.ReplaceEndlessLevelSize(config.EndlessLevelSize);
        contexts.game.ReplaceEndlessMaxLayer(config.EndlessLayerDepth);

        // A challenge that no list offers and nobody can buy.
        var challenge = contexts.game.CreateEntity();
        challenge.AddChallengeLevel(SpecialLevels.Endless, ChallengeDifficulty.Endless);
        challenge.AddChallengeType(ChallengeType.Endless);
        challenge.AddChallengeCosts(int.MaxValue);
        // Whether the mode is open is decided by EndlessUnlockSystem, which asks EndlessService
        // and the config's EndlessEnabled.
        challenge.AddChallengeUnlockLevel(int.MaxValue);
        challenge.AddChallengeScore(0);
        challenge.AddChallengeReward(-1);
    }
}

public sealed class EndlessUnlockSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => Update(logToConsole: true);

    public ChallengeState GetEndlessState(bool logToConsole)
    {
        // The player's progress is checked first, so the log line about the config appears only
        // when the config alone keeps the mode shut.
        if (!EndlessService.CompletedEnoughLevelsToUnlock(contexts)) return ChallengeState.Unavailable;
        if (contexts.config.dravikEndless.EndlessEnabled) return ChallengeState.Available;
        if (logToConsole) Log.Info(" --- Endless disabled in config");
        return ChallengeState.Unavailable;
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override void Execute(List<GameEntity> entities) => Update(logToConsole: false);

    /// <summary>
    /// Overwrites whatever state is there, so one forced through EndlessCheats lasts only until the
    /// current level changes. Without an endless entity nothing happens.
    /// </summary>
    void Update(bool logToConsole) => EndlessService.GetEndlessEntity(contexts.game)?.ReplaceChallengeState(GetEndlessState(logToConsole));
}

public sealed class UpdateEndlessUserPropertiesSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    public const string HighestEndlessLayerUserPropertyKey = "highest_endless_layer";

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessClearedLayers);

    protected override void Execute(List<GameEntity> entities)
    {
        // Outside an endless challenge the count is reported as well, for example when it is
        // restored from the record. Within one it counts only while IsPlayed holds.
        if (contexts.game.isChallengeEndless && !EndlessService.IsPlayed) return;
        var layers = $"{contexts.game.endlessClearedLayers.Value}";
        Tracking.Instance.SetFirebaseUserProperty(HighestEndlessLayerUserPropertyKey, layers);
        Log.Debug($"{HighestEndlessLayerUserPropertyKey}: {layers}");
    }
}
