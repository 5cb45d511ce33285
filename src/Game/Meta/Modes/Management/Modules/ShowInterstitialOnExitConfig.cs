/*
 * The config carries its own life cycle: Init puts it into the gameMode context as a component,
 * and OnModeExit destroys the entity that holds it. In between, the reactive system answers a set
 * GameModeEnd by looking the end type up in the configured list, and shows an ad if it is there.
 */
using Dravik.Monetization.Ads;

namespace Dravik.Meta.Modes.Management.Modules;

/// <summary>Follows some ends of the mode with an ad.</summary>
public sealed class ShowInterstitialOnExitConfig : IGameModeModuleConfig
{
    public required GameModeEndType[] ShowInterstitialAtStates { get; init; }

    public void Init(Contexts contexts) => contexts.gameMode.ReplaceShowInterstitialOnModeExitConfig(this);

    public void OnModeExit(Contexts contexts) => contexts.gameMode.showInterstitialOnModeExitConfigEntity?.Destroy();
}

public sealed class GameModeShowInterstitialOnModeExitSystem(Contexts contexts) : ReactiveSystem<GameModeEntity>(contexts.gameMode)
{
    protected override Collector<GameModeEntity> GetTrigger(Context<GameModeEntity> context) => context.CreateCollector(GameModeMatcher.GameModeEnd);

    /// <summary>
    /// Execute reads both components without a test, so an entity that has lost its end since it
    /// was collected must be dropped here.
    /// </summary>
    protected override bool Filter(GameModeEntity entity) => entity.hasGameModeEnd && contexts.gameMode.hasShowInterstitialOnModeExitConfig;

    protected override void Execute(List<GameModeEntity> entities)
    {
        var (mode, end) = (contexts.gameMode, contexts.gameMode.gameModeEnd.Value);
        if (mode.showInterstitialOnModeExitConfig.Value.ShowInterstitialAtStates.Contains(end))
            AdService.Instance.ShowInterstitial(new(mode.gameModeConfig.Value.ModeTrackingID, $"{end}"));
    }
}
