using Dravik.App.Boot;
using Dravik.Engine.Tweening;
using Dravik.Services.Outside;

namespace Dravik.Services.Attribution;

/// <summary>Once the start-up is through, the attribution service has nothing left to wait for.</summary>
public sealed class AddAdjustSessionCallbackParameterSystem(Contexts contexts) : AfterStartSystem(contexts)
{
    protected override void Execute(List<AppEntity> entities) => OutsideServices.Current.Attribution.SendFirstPackages();
}

/// <summary>The attribution service always knows which game is being played.</summary>
public sealed class AddAdjustGameSwitchSessionCallbackParameterSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    const string Parameter = "game";

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AllServicesInitialized, AppMatcher.ActiveGame.AddedOrRemoved());

    protected override bool Filter(AppEntity entity) => contexts.app.areAllServicesInitialized;

    protected override void Execute(List<AppEntity> entities)
    {
        var parameters = OutsideServices.Current.Attribution.SessionCallbackParameters;
        parameters.Remove(Parameter);
        if (contexts.app.activeGameEntity is { hasGame: true } active) parameters.Add(Parameter, active.game.GameName);
    }
}

/// <summary>Asks for the advertising id every second until it comes. A service that is off would never answer.</summary>
public sealed class GetAdjustAdIdSystem(Contexts contexts) : AfterStartSystem(contexts)
{
    protected override void Execute(List<AppEntity> entities) => Ask();

    void Ask()
    {
        var attribution = OutsideServices.Current.Attribution;
        if (!attribution.IsEnabled) return;
        if (attribution.AdvertisingId is { Length: > 0 } id) Contexts.app.ReplaceAdId(id);
        else Tweens.After(1, Ask).Unscaled();
    }
}
