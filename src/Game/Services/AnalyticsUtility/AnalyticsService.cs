/*
 * Passes events on to platforms that are looked up by type. Platforms are registered first, as
 * CreateUsual does for three of them; Send then names one by its type argument and forwards the
 * event and its parameters. One call reaches one platform, so an event meant for several takes a
 * call for each. NopAnalyticsService accepts the same calls and does nothing.
 */
namespace Dravik.Services.AnalyticsUtility;

/// <summary>Reports for code that knows nothing of the game. A platform is chosen by the type that it was registered under.</summary>
public interface IAnalyticsService
{
    void RegisterPlatform<TPlatform>(TPlatform platform) where TPlatform : IAnalyticsPlatform;

    void Send<TPlatform>(string? eventName, params IReadOnlyList<IAnalyticsParameter> parameters) where TPlatform : IAnalyticsPlatform;

    void Send<TPlatform>(string? eventName, IReadOnlyAnalyticsPack pack) where TPlatform : IAnalyticsPlatform;
}

public sealed class AnalyticsService : IAnalyticsService
{
    /// <summary>
    /// The key is the type argument of the registration, not the object's class: a platform
    /// registered as IAdjustAnalyticsPlatform isn't found under AdjustAnalyticsPlatform.
    /// </summary>
    readonly Dictionary<Type, IAnalyticsPlatform> platforms = [];

    /// <param name="isLive">Otherwise events reach the console only.</param>
    /// <param name="version">Of the form of all events for the analytics service.</param>
    public static AnalyticsService CreateUsual(bool isLive, int version)
    {
        var service = new AnalyticsService();
        // When not live, the empty platform takes the key, so that senders' calls still find an
        // entry and don't log an error.
        service.RegisterPlatform<IFirebaseAnalyticsPlatform>(isLive ? new FirebaseAnalyticsPlatform(version) : NopAnalyticsPlatform.Instance);
        service.RegisterPlatform<IAdjustAnalyticsPlatform>(isLive ? AdjustAnalyticsPlatform.Instance : NopAnalyticsPlatform.Instance);
        // The type is inferred here, so the key is the class ConsoleLogAnalyticsPlatform itself.
        // It is registered whether live or not.
        service.RegisterPlatform(ConsoleLogAnalyticsPlatform.Instance);
        return service;
    }

    /// <summary>
    /// A second platform under the same type makes Add throw, so a registration can't be replaced.
    /// </summary>
    public void RegisterPlatform<TPlatform>(TPlatform platform) where TPlatform : IAnalyticsPlatform => platforms.Add(typeof(TPlatform), platform);

    public void Send<TPlatform>(string? eventName, params IReadOnlyList<IAnalyticsParameter> parameters) where TPlatform : IAnalyticsPlatform
    {
        // An empty name or an unknown platform is logged and the event dropped; neither throws.
        // The name is checked first, so a call with both mistakes logs just the first.
        if (string.IsNullOrEmpty(eventName)) Log.Error("Tried to send null or empty  event");
        else if (platforms.TryGetValue(typeof(TPlatform), out var platform)) platform.Send(eventName, parameters);
        else Log.Error($"Tried to send {eventName} with unregistered {typeof(TPlatform).Name} platform");
    }

    /// <summary>
    /// The pack's list is passed without a copy, and AnalyticsPlatform has read it by the time Send
    /// returns, so the pack may be changed afterwards.
    /// </summary>
    public void Send<TPlatform>(string? eventName, IReadOnlyAnalyticsPack pack) where TPlatform : IAnalyticsPlatform =>
        Send<TPlatform>(eventName, pack.Parameters);
}

/// <summary>
/// It checks nothing either: an empty name or a type that nobody registered passes without a log
/// line.
/// </summary>
public sealed class NopAnalyticsService : IAnalyticsService
{
    public static NopAnalyticsService Instance { get; } = new();

    public void RegisterPlatform<TPlatform>(TPlatform platform) where TPlatform : IAnalyticsPlatform { }

    public void Send<TPlatform>(string? eventName, params IReadOnlyList<IAnalyticsParameter> parameters) where TPlatform : IAnalyticsPlatform { }

    public void Send<TPlatform>(string? eventName, IReadOnlyAnalyticsPack pack) where TPlatform : IAnalyticsPlatform { }
}
