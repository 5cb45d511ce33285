using Dravik.Services.Analytics;

namespace Dravik.Services.Messaging;

/// <summary>Reports every push message. A feature that acts on them inserts its <see cref="NotificationDataProcessorSystem{T}"/> after that.</summary>
public sealed class NotificationSystems : Feature
{
    public NotificationSystems(Contexts contexts)
    {
        contexts.app.SetNotificationSystems(this);
        Add(new TrackNotificationSystem(contexts));
    }
}

public abstract class PushMessageSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected Contexts Contexts { get; } = contexts;

    protected sealed override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.FirebaseMessagingMessage);

    protected sealed override bool Filter(AppEntity entity) => entity.hasFirebaseMessagingMessage;
}

public sealed class TrackNotificationSystem(Contexts contexts) : PushMessageSystem(contexts)
{
    protected override void Execute(List<AppEntity> entities) =>
        Tracking.Instance.TrackNotificationOpen(Contexts.app.firebaseMessagingMessage.Value.Data.GetValueOrDefault("id", ""));
}

/// <summary>Hands a push message to a feature. It is in no list: no feature of this game acts on any.</summary>
public sealed class NotificationDataProcessorSystem<T>(Contexts contexts) : PushMessageSystem(contexts) where T : AbstractNotificationDataProcessor, new()
{
    protected override void Execute(List<AppEntity> entities) => new T().Process(Contexts);
}

public abstract class AbstractNotificationDataProcessor : DataProcessor
{
    private protected sealed override IReadOnlyDictionary<string, string>? Peek(AppContext app) =>
        app.hasFirebaseMessagingMessage ? app.firebaseMessagingMessage.Value.Data : null;

    private protected sealed override void Consume(AppContext app) => app.RemoveFirebaseMessagingMessage();
}
