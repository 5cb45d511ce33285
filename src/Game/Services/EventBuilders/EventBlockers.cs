namespace Dravik.Services.EventBuilders;

public interface IBlockableEvent
{
    /// <summary>One blocker lets it through.</summary>
    void OnEventUnblocked();
}

/// <summary>Holds events back until its time has come.</summary>
public abstract class TrackingEventBlocker
{
    readonly Queue<IBlockableEvent> queuedEvents = [];

    public abstract bool IsBlocked { get; }

    public void TrySendBlockableEvent(IBlockableEvent blockable)
    {
        if (IsBlocked) queuedEvents.Enqueue(blockable);
        else blockable.OnEventUnblocked();
    }

    protected void Release()
    {
        while (!IsBlocked && queuedEvents.TryDequeue(out var blockable)) blockable.OnEventUnblocked();
    }
}

/// <summary>
/// It blocks nothing until it is told of a refusal, and the game never tells it: consent is kept by the services' own
/// switches, and by <see cref="Analytics.Tracking"/>. Each new answer lets go of what was held.
/// </summary>
public sealed class GdprTrackingEventBlocker : TrackingEventBlocker
{
    static readonly PerRun<GdprTrackingEventBlocker> instance = new(() => new());
    bool isRefused;

    public static GdprTrackingEventBlocker Instance => instance.Value;

    public override bool IsBlocked => isRefused;

    public void SetGdprConsent(bool consent)
    {
        isRefused = false;
        Release();
        isRefused = !consent;
    }
}

/// <summary>Holds events until the service behind them has started.</summary>
public class SdkTrackingEventBlocker : TrackingEventBlocker
{
    bool isSdkInitialized;

    public override bool IsBlocked => !isSdkInitialized;

    public virtual void OnSdkInitializationFinished()
    {
        isSdkInitialized = true;
        Release();
    }
}
