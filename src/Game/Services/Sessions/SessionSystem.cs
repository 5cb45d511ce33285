/*
 * Starts the first session after boot, then ends and begins sessions as the app is paused and
 * resumed. Both systems set SessionStart, which the counting and storing systems react to.
 * SessionSystem measures a session's length from it and reports the end once, whether by a pause
 * or by TearDown.
 */
using Dravik.App.Boot;
using Dravik.Services.Analytics;

namespace Dravik.Services.Sessions;

public sealed class StartInitialSessionSystem(Contexts contexts) : AfterStartSystem(contexts)
{
    protected override void Execute(List<AppEntity> entities)
    {
        Contexts.app.ReplaceSessionStart(TimeService.Instance.UtcNow);
        Tracking.Instance.TrackSessionStart();
    }
}

/// <summary>
/// A session ends when the player leaves, and whoever comes back begins a new one. A trip to an ad, a promoted game or the
/// store is no leaving.
/// </summary>
public sealed class SessionSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), ITearDownSystem
{
    readonly AppContext app = contexts.app;
    /// <summary>
    /// Keeps a tear-down after a pause from reporting the same end twice; Begin resets it.
    /// </summary>
    bool hasEnded;

    public void TearDown() => End();

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.AppPaused.AddedOrRemoved());

    protected override bool Filter(AppEntity entity) => app is { hasSessionStart: true, isShowingAd: false, isShowingCrossPromo: false, isPurchasing: false };

    protected override void Execute(List<AppEntity> entities)
    {
        if (app.isAppPaused) End();
        else Begin();
    }

    void Begin()
    {
        hasEnded = app.isFirstSession = false;
        // Must come before the next line overwrites the start that it copies.
        app.ReplaceLastSessionStart(app.sessionStart.Value);
        app.ReplaceSessionStart(TimeService.Instance.UtcNow);
        Tracking.Instance.TrackSessionStartFromAppResume().FireAndForget();
    }

    void End()
    {
        // TearDown comes here without passing Filter, so the start has to be checked again.
        if (hasEnded || !app.hasSessionStart) return;
        hasEnded = true;
        // Cuts to whole seconds, 90.7 to 90. A clock that was set back gives 0 instead of a
        // negative length.
        Tracking.Instance.TrackSessionEnd((int)Math.Clamp((TimeService.Instance.UtcNow - app.sessionStart.Value).TotalSeconds, 0, int.MaxValue));
    }
}
