namespace Dravik.Services.Sessions;

public sealed class SessionFeature : Feature
{
    public SessionFeature(Contexts contexts)
    {
        Add(new FirstSessionUserDataSystem(contexts));
        Add(new StartInitialSessionSystem(contexts));
        Add(new SessionSystem(contexts));
    }
}

public sealed class FirstSessionUserDataSystem(Contexts contexts) : IInitializeSystem
{
    const string Key = "Rovudez.Session.FirstSession";

    public void Initialize()
    {
        contexts.app.isFirstSession = !PlayerPrefs.HasKey(Key);
        PlayerPrefs.SetInt(Key, 0);
    }
}

public sealed class StartInitialSessionSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AllServicesInitialized);

    protected override void Execute(List<AppEntity> entities) => contexts.app.ReplaceSessionStart(TimeService.Instance.UtcNow);
}

/// <summary>Whoever comes back from elsewhere begins a new session, but not from an ad.</summary>
public sealed class SessionSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AppPaused.Removed());

    protected override void Execute(List<AppEntity> entities)
    {
        if (contexts.app.isAppPaused || !contexts.app.hasSessionStart || contexts.app.isShowingAd) return;
        contexts.app.isFirstSession = false;
        contexts.app.ReplaceSessionStart(TimeService.Instance.UtcNow);
    }
}
