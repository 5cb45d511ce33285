namespace Dravik.App.Boot;

/// <summary>Acts once, when the start-up is through.</summary>
public abstract class AfterStartSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected Contexts Contexts { get; } = contexts;

    protected sealed override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.AllServicesInitialized);

    protected sealed override bool Filter(AppEntity entity) => entity.areAllServicesInitialized;
}
