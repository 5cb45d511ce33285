namespace Dravik.App.Boot;

/// <summary>The app is ready once its services and its scenes are.</summary>
public sealed class AppInitializedSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AllServicesInitialized, AppMatcher.AllScenesPreloaded);

    protected override bool Filter(AppEntity entity) =>
        contexts.app.areAllServicesInitialized && contexts.app.areAllScenesPreloaded;

    protected override void Execute(List<AppEntity> entities) => contexts.app.isAppInitialized = true;
}
