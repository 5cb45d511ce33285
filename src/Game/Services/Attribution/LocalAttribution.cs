/*
 * Turns attribution events into name and value pairs and writes them to a ReportLog, if it was
 * given one. Events tracked early gather in a list, which SendFirstPackages empties once, called
 * by the timer that Start sets or by someone who wants it sooner. From then on TrackEvent writes
 * at once.
 */
using Dravik.Engine.Tweening;
using Dravik.Services.Outside;

namespace Dravik.Services.Attribution;

/// <summary>Writes events to the log of reports, without their tokens. They wait until the delay of the start is over.</summary>
public sealed class LocalAttribution(ReportLog? log = null) : IAttribution
{
    /// <summary>
    /// Null means that the delay is over, an empty list that nothing has come yet.
    /// </summary>
    List<AdjustEvent>? waiting = [];
    AdjustConfig? config;

    public bool IsEnabled { get; set; } = true;

    public bool SharesWithThirdParties { get; set; } = true;

    public string AdvertisingId => IsEnabled && config != null ? InstallationIds.Advertising : "";

    public IDictionary<string, string> SessionCallbackParameters { get; } = new Dictionary<string, string>();

    public void Start(AdjustConfig config)
    {
        this.config = config;
        Tweens.After((float)config.DelayStart.TotalSeconds, SendFirstPackages).Unscaled();
    }

    public void SendFirstPackages()
    {
        // Whichever comes second, the timer or the early call, finds null here and does nothing.
        if (config == null || waiting is not { } first) return;
        // This has to come before the replay, or TrackEvent would add each event to the very list
        // being walked.
        waiting = null;
        first.ForEach(TrackEvent);
    }

    public void TrackEvent(AdjustEvent tracked)
    {
        if (!IsEnabled || string.IsNullOrWhiteSpace(tracked.Token)) return;
        if (waiting != null) waiting.Add(tracked);
        else log?.Write("[attribution] event", Parameters(tracked));
    }

    /// <summary>What a real service does when it learns of the player's campaign.</summary>
    public void Deliver(AdjustAttribution attribution) => config?.OnAttributionChanged(attribution);

    IEnumerable<(string, object?)> Parameters(AdjustEvent tracked)
    {
        foreach (var (name, value) in tracked.CallbackParameters) yield return (name, value);
        foreach (var (name, value) in tracked.PartnerParameters) yield return ($"partner.{name}", value);
        // A revenue of 4.99 in EUR becomes revenue.EUR with the value 4.99. Without revenue the
        // pattern doesn't match.
        if (tracked.Revenue is var (amount, currency)) yield return ($"revenue.{currency}", amount);
        if (tracked.TransactionId != null) yield return ("transaction_id", tracked.TransactionId);
        if (tracked.CallbackId != null) yield return ("callback_id", tracked.CallbackId);
        foreach (var (name, value) in SessionCallbackParameters) yield return (name, value);
    }
}
