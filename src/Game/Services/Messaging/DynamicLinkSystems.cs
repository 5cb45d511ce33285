/*
 * Reports an incoming link to analytics and lets features act on it. The systems wake when
 * DynamicLink is set on the app context: TrackDynamicLinkSystem only reads the link, while a
 * DynamicLinkProcessorSystem runs a fresh processor that can also remove it. Tracking must
 * therefore come first, since it reads the link from the context and not from the collected
 * entities.
 */
using Dravik.Services.Analytics;
using Dravik.Util.Web;

namespace Dravik.Services.Messaging;

/// <summary>Reports every link. A feature that follows links inserts its <see cref="DynamicLinkProcessorSystem{T}"/> after that.</summary>
public sealed class DynamicLinkSystems : Feature
{
    public DynamicLinkSystems(Contexts contexts)
    {
        // Puts this feature into the app context, where other features can find it to insert their
        // processors.
        contexts.app.SetDynamicLinkSystems(this);
        Add(new TrackDynamicLinkSystem(contexts));
    }
}

public abstract class DynamicLinkSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected Contexts Contexts { get; } = contexts;

    protected sealed override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.DynamicLink);

    protected sealed override bool Filter(AppEntity entity) => entity.hasDynamicLink;
}

public sealed class TrackDynamicLinkSystem(Contexts contexts) : DynamicLinkSystem(contexts)
{
    protected override void Execute(List<AppEntity> entities) =>
        Tracking.Instance.TrackDeeplinkOpen(HttpUtility.ParseQueryString(Contexts.app.dynamicLink.Value).GetValueOrDefault("id", ""));
}

public sealed class DynamicLinkProcessorSystem<T>(Contexts contexts) : DynamicLinkSystem(contexts) where T : AbstractDynamicLinkProcessor, new()
{
    protected override void Execute(List<AppEntity> entities) => new T().Process(Contexts);
}

public abstract class AbstractDynamicLinkProcessor : DataProcessor
{
    /// <summary>
    /// Null stands for no link waiting, as after Consume has removed it.
    /// </summary>
    private protected sealed override IReadOnlyDictionary<string, string>? Peek(AppContext app) =>
        app.hasDynamicLink ? HttpUtility.ParseQueryString(app.dynamicLink.Value) : null;

    private protected sealed override void Consume(AppContext app) => app.RemoveDynamicLink();
}
