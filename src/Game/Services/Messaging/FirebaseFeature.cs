/*
 * Connects the app context with the outside in both directions. Two reactive systems copy the ad
 * id and the state of ads into analytics user properties. The other two give the Inbox their
 * listeners, which may be called on any thread and so only queue their change on
 * mainThreadDispatcher. Those queued changes to the context are what wakes the link and push
 * message systems.
 */
using Dravik.Services.Analytics;
using Dravik.Services.Outside;

namespace Dravik.Services.Messaging;

/// <summary>Keeps the analytics service told about ads, and lets links and push messages in.</summary>
public sealed class FirebaseFeature : Feature
{
    public FirebaseFeature(Contexts contexts)
    {
        Add(new SetFirebaseAdIdSystem(contexts));
        Add(new SetFirebaseAdsDisabledSystem(contexts));
        Add(new InitFirebaseDynamicLinksSystem(contexts));
        Add(new InitFirebaseMessagingSystem(contexts));
    }
}

public sealed class SetFirebaseAdIdSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.AdId);

    protected override bool Filter(AppEntity entity) => entity.hasAdId;

    protected override void Execute(List<AppEntity> entities) => Tracking.Instance.SetFirebaseUserProperty("ad_id", contexts.app.adId.Value);
}

public sealed class SetFirebaseAdsDisabledSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    /// <summary>
    /// AddedOrRemoved makes the system hear ads being switched back on as well as off. The first
    /// matcher brings it to report the state once when the services are ready, even if that state
    /// never changed.
    /// </summary>
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AllServicesInitialized, AppMatcher.AdsDisabled.AddedOrRemoved());

    /// <summary>
    /// Changes before the services are ready are dropped here, and nothing is lost: Execute reads
    /// the current state when readiness triggers it.
    /// </summary>
    protected override bool Filter(AppEntity entity) => contexts.app.areAllServicesInitialized;

    protected override void Execute(List<AppEntity> entities) =>
        Tracking.Instance.SetFirebaseUserProperty("noads", contexts.app.areAdsDisabled ? "true" : "false");
}

/// <summary>Links are taken from the moment that there is a game to follow them.</summary>
public sealed class InitFirebaseDynamicLinksSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.GameReady);

    protected override bool Filter(AppEntity entity) => entity.isGameReady;

    /// <summary>
    /// An opening link is delivered inside the ListenForLinks call itself, yet it too goes through
    /// the queue. Replace lets a newer link overwrite one that no processor has taken.
    /// </summary>
    protected override void Execute(List<AppEntity> entities) =>
        OutsideServices.Current.Inbox.ListenForLinks(link => contexts.app.mainThreadDispatcher.Value.Queue(() => contexts.app.ReplaceDynamicLink(link)));
}

public sealed class InitFirebaseMessagingSystem(Contexts contexts) : IInitializeSystem
{
    /// <summary>
    /// Inbox hands over its token during this call, so mainThreadDispatcher must already be set
    /// when Initialize runs.
    /// </summary>
    public void Initialize() => OutsideServices.Current.Inbox.ListenForMessages(
        token => contexts.app.mainThreadDispatcher.Value.Queue(() => contexts.app.ReplaceFirebaseMessagingToken(token)),
        message => contexts.app.mainThreadDispatcher.Value.Queue(() =>
        {
            // Kept apart from the message because AbstractNotificationDataProcessor removes only
            // the message when it consumes it, and this flag stays.
            contexts.app.hasFirebaseMessagingReceivedMessage = true;
            contexts.app.ReplaceFirebaseMessagingMessage(message);
        }));
}
