using Dravik.App.Config;
using Dravik.Engine.Web;
using Dravik.Services.Attribution;
using Dravik.Services.Social;
using Dravik.Util.Logging;

namespace Dravik.Services.Analytics;

/// <summary>
/// The one way to report what happens. Reports wait until the start has asked for consent; after a refusal they are
/// dropped. User properties wait as well but are always set.
/// Each feature has a static class of its own with one method a report, which copies its values into the actions.
/// </summary>
public sealed class Tracking(IAnalytics analytics, IAttribution? attribution = null, ISocial? social = null)
{
    static readonly PerRun<Tracking> instance = new();
    readonly List<Action<Tracking>?> waiting = [];
    readonly Dictionary<string, string?> waitingProperties = [];
    bool? consent;
    int eventIndex;

    public static Tracking Instance { get => instance.Value; set => instance.Value = value; }

    public ILogger Logger { get; } = new NamedLoggerAdapter("Tracking");

    public Contexts Contexts => Contexts.sharedInstance;

    /// <summary>It has the tokens of the attribution service's events.</summary>
    public ServiceConfig TrackingServiceConfig => Contexts.config.service;

    /// <summary>To be used by a tracked action.</summary>
    public IAttribution Attribution { get; } = attribution ?? new LocalAttribution();

    /// <summary>To be used by a tracked action.</summary>
    public ISocial Social { get; } = social ?? new LocalSocial();

    /// <summary>One action for each platform: when one fails, the others still get the report.</summary>
    public void Track(params Action<Tracking>?[] actions)
    {
        if (consent == null) waiting.AddRange(actions);
        else foreach (var action in actions) Run(action);
    }

    public void SetGdprConsent(bool given)
    {
        consent = given;
        foreach (var (name, value) in waitingProperties) SetFirebaseUserProperty(name, value);
        waitingProperties.Clear();

        Action<Tracking>?[] actions = [.. waiting];
        waiting.Clear();
        Track(actions);
    }

    /// <summary>No value clears the property.</summary>
    public void SetFirebaseUserProperty(string name, string? value)
    {
        if (consent == null) waitingProperties[name] = value;
        else if (value == null) Guard(() => analytics.ClearUserProperty(name));
        else Guard(() => analytics.SetUserProperty(name, value));
    }

    /// <summary>To be called by a tracked action. The version is the one of the event's form.</summary>
    public void LogFirebaseEvent(int version, string name, params (string Name, object? Value)[] parameters)
    {
        analytics.LogEvent(name, [.. parameters, ("version", version), ("event_index", eventIndex)]);
        eventIndex++;
    }

    /// <summary>An event without a form of its own: its values are "arg1", "arg2" and so on.</summary>
    public void LogGenericFirebaseEvent(int version, string name, string key, string step, params string[] values) =>
        LogFirebaseEvent(version, name, [("key", key), ("step", step), .. values.Select((value, i) => ($"arg{i + 1}", (object?)value))]);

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

    void Run(Action<Tracking>? action)
    {
        if (consent == true && action != null) Guard(() => action(this));
    }

    void Guard(Action report)
    {
        try
        {
            report();
        }
        catch (Exception error)
        {
            Logger.Warn(error.Message);
        }
    }
}
