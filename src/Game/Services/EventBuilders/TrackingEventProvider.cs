using Dravik.Services.Analytics;
using Dravik.Services.Attribution;
using Dravik.Services.Social;

namespace Dravik.Services.EventBuilders;

/// <summary>Hands out the event builders of one outside service, and takes them back when they are sent.</summary>
public abstract class TrackingEventProvider<TSelf, TBuilder, TSink> : Singleton<TSelf>
    where TSelf : class, new()
    where TBuilder : EventBuilderBase<TBuilder, TSink>, new()
    where TSink : class
{
    readonly EventBuilderPool<TBuilder, TSink> pool = new();

    /// <summary>Its hooks hear of every event of this service.</summary>
    public EventBuilderPool<TBuilder, TSink> Pool => pool;

    public void Initialize(TSink sink, IReadOnlyList<TrackingEventBlocker> blockers) => (pool.Sink, pool.EventBlockers) = (sink, blockers);

    public TBuilder EventBuilder() => pool.Take();

    public TBuilder EventBuilder(string eventName) => EventBuilder().SetEventName(eventName);
}

/// <summary>What all builders of one service share.</summary>
public sealed class EventBuilderPool<TBuilder, TSink> where TBuilder : EventBuilderBase<TBuilder, TSink>, new() where TSink : class
{
    const int Most = 10_000;

    readonly Stack<TBuilder> free = new(10);

    public Action<TBuilder>? OnAnyTrackingEventCreated { get; set; }

    public Action<TBuilder>? BeforeAnyTrackingEventSent { get; set; }

    public Action<TBuilder>? AfterAnyTrackingEventSent { get; set; }

    internal TSink? Sink { get; set; }

    internal IReadOnlyList<TrackingEventBlocker> EventBlockers { get; set; } = [];

    /// <summary>How many builders were taken before the present one.</summary>
    internal int Taken { get; private set; }

    internal TBuilder Take()
    {
        var builder = free.TryPop(out var kept) ? kept : new();
        builder.Begin(this);
        Taken++;
        OnAnyTrackingEventCreated?.Invoke(builder);
        return builder;
    }

    internal void Keep(TBuilder builder)
    {
        if (free.Count < Most) free.Push(builder);
    }
}

public sealed class AdjustTrackingService : TrackingEventProvider<AdjustTrackingService, AdjustEventBuilder, IAttribution>;

public sealed class FacebookTrackingService : TrackingEventProvider<FacebookTrackingService, FaceBookEventBuilder, ISocial>;

public sealed class FirebaseTrackingService : TrackingEventProvider<FirebaseTrackingService, FirebaseEventBuilder, IAnalytics>
{
    /// <summary>It is set when the last blocker has let it through.</summary>
    public FirebaseTrackingService SetFirebaseUserProperty(string name, string value)
    {
        new BlockedAction(() => Pool.Sink?.SetUserProperty(name, value)).OfferTo(Pool.EventBlockers);
        return this;
    }
}

/// <summary>Runs once, when all blockers have let it through.</summary>
sealed class BlockedAction(Action action) : IBlockableEvent
{
    int holders;

    public void OfferTo(IReadOnlyList<TrackingEventBlocker> blockers)
    {
        holders = blockers.Count;
        if (holders == 0) action();
        foreach (var blocker in blockers) blocker.TrySendBlockableEvent(this);
    }

    public void OnEventUnblocked()
    {
        if (--holders == 0) action();
    }
}
