using Dravik.App.Platform;
using Dravik.Engine.Web;

namespace Dravik.Services.Analytics;

/// <summary>
/// The one way to report what happens. Reports wait until the start has asked for consent; after a refusal they are
/// dropped. User properties wait as well but are always set.
/// Each feature has a static class of its own with one method a report, which copies its values into the actions.
/// </summary>
public sealed class Tracking(IAnalytics analytics)
{
    static readonly PerRun<Tracking> instance = new();
    readonly List<Action<Tracking>> waiting = [];
    readonly Dictionary<string, string> waitingProperties = [];
    bool? consent;
    int eventIndex;

    public static Tracking Instance { get => instance.Value; set => instance.Value = value; }

    /// <summary>One action for each platform: when one fails, the others still get the report.</summary>
    public void Track(params Action<Tracking>[] actions)
    {
        if (consent == null) waiting.AddRange(actions);
        else foreach (var action in actions) Run(action);
    }

    public void SetGdprConsent(bool given)
    {
        consent = given;
        foreach (var (name, value) in waitingProperties) Guard(() => analytics.SetUserProperty(name, value));
        waitingProperties.Clear();
        Action<Tracking>[] actions = [.. waiting];
        waiting.Clear();
        foreach (var action in actions) Run(action);
    }

    public void SetFirebaseUserProperty(string name, string value)
    {
        if (consent == null) waitingProperties[name] = value;
        else Guard(() => analytics.SetUserProperty(name, value));
    }

    /// <summary>To be called by a tracked action. The version is the one of the event's form.</summary>
    public void LogFirebaseEvent(int version, string name, params (string Name, object? Value)[] parameters)
    {
        analytics.LogEvent(name, [.. parameters, ("version", version), ("event_index", eventIndex)]);
        eventIndex++;
    }

    /// <summary>
    /// Calls an address that counts a click, if the player allows it, and goes on: after five seconds at the latest,
    /// whatever comes back.
    /// </summary>
    public async void TrackAndRun(string address, Action? onComplete = null)
    {
        if (consent == true && await new WebRequest(address) { TimeLimit = TimeSpan.FromSeconds(5) }.Send() is { Success: false })
            Log.Warn($"Track and Run failed: {address.Split('?')[0]}");
        onComplete?.Invoke();
    }

    public void Close() => Guard(analytics.Close);

    void Run(Action<Tracking> action)
    {
        if (consent == true) Guard(() => action(this));
    }

    static void Guard(Action report)
    {
        try
        {
            report();
        }
        catch (Exception error)
        {
            Log.Warn($"A report failed: {error.Message}");
        }
    }
}

public sealed class InitTrackingSystem : IInitializeSystem
{
    public void Initialize() => Tracking.Instance = new(new LocalAnalytics(DataFolder.Path));
}
