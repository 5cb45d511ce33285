/*
 * Brings an event's typed parameters into the form that a receiver takes and hands them over. In
 * AnalyticsPlatform, Send lets each parameter call back its Visit method, which converts the value
 * with ToValue and appends it to a list; Deliver then gets the whole. A derived class supplies the
 * conversion and the delivery. The classes for Firebase and Adjust deliver by way of Tracking, the
 * console one writes to the log.
 */
using Dravik.Services.Analytics;
using Dravik.Util.Logging;

namespace Dravik.Services.AnalyticsUtility;

public interface IAnalyticsPlatform
{
    void Send(string eventName, IReadOnlyList<IAnalyticsParameter> parameters);
}

/// <summary>
/// This and the next interface add no members. They are the keys under which AnalyticsService finds
/// a platform, so a sender can name a service without knowing which class stands behind it.
/// </summary>
public interface IFirebaseAnalyticsPlatform : IAnalyticsPlatform;

public interface IAdjustAnalyticsPlatform : IAnalyticsPlatform;

/// <summary>Turns each parameter into the kind of value that its service takes.</summary>
public abstract class AnalyticsPlatform<TValue> : IAnalyticsPlatform, IAnalyticsParameterVisitor<List<(string, TValue)>>
{
    /// <summary>
    /// The list belongs to this call and travels as the visitor's data, so the platform keeps
    /// nothing between events. The order of the parameters is kept, and an event without any is
    /// still delivered, with an empty array.
    /// </summary>
    public void Send(string eventName, IReadOnlyList<IAnalyticsParameter> parameters)
    {
        List<(string, TValue)> values = [];
        foreach (var parameter in parameters) parameter.Accept(this, values);
        Deliver(eventName, [.. values]);
    }

    public void Visit(StringAnalyticsParameter parameter, List<(string, TValue)> data) => data.Add((parameter.Name, ToValue(parameter.Value)));
    /// <summary>
    /// Widened to long, so that whole numbers have the same type as the 1 and 0 that Firebase gets
    /// for a bool.
    /// </summary>
    public void Visit(IntAnalyticsParameter parameter, List<(string, TValue)> data) => data.Add((parameter.Name, ToValue((long)parameter.Value)));
    /// <summary>
    /// Virtual because the console shows the value before rounding.
    /// </summary>
    public virtual void Visit(FloatAnalyticsParameter parameter, List<(string, TValue)> data) => data.Add((parameter.Name, ToValue(parameter.Rounded)));
    public void Visit(BoolAnalyticsParameter parameter, List<(string, TValue)> data) => data.Add((parameter.Name, ToValue(parameter.Value)));
    /// <summary>
    /// A Guid isn't IConvertible, so it has to become text before ToValue can take it.
    /// </summary>
    public void Visit(GuidAnalyticsParameter parameter, List<(string, TValue)> data) => data.Add((parameter.Name, ToValue(parameter.Value.ToString())));

    /// <summary>
    /// It gets a string, long, double or bool, and in the console platform a float as well.
    /// </summary>
    protected abstract TValue ToValue(IConvertible value);

    protected abstract void Deliver(string eventName, (string Name, TValue Value)[] values);
}

/// <summary>Its events wait for consent like all others.</summary>
public sealed class FirebaseAnalyticsPlatform(int version) : AnalyticsPlatform<object?>, IFirebaseAnalyticsPlatform
{
    /// <summary>
    /// A bool becomes 1 or 0 as a long; any other value passes unchanged.
    /// </summary>
    protected override object? ToValue(IConvertible value) => value is bool flag ? flag ? 1L : 0L : value;

    /// <summary>
    /// The action captures the finished array, so later changes to the sender's pack don't affect a
    /// waiting event. Its event_index is given when the action runs, not when the event is sent.
    /// </summary>
    protected override void Deliver(string eventName, (string Name, object? Value)[] values) =>
        Tracking.Instance.Track(tracker => tracker.LogFirebaseEvent(version, eventName, values));
}

/// <summary>An event's name is its token. It doesn't wait: a refusal switches the service itself off.</summary>
public sealed class AdjustAnalyticsPlatform : AnalyticsPlatform<string>, IAdjustAnalyticsPlatform
{
    public static AdjustAnalyticsPlatform Instance { get; } = new();

    protected override string ToValue(IConvertible value) => value.ToText();

    /// <summary>
    /// This calls the service outside Tracking.Track, so an exception isn't caught there but
    /// reaches the sender.
    /// </summary>
    protected override void Deliver(string eventName, (string Name, string Value)[] values) =>
        Tracking.Instance.Attribution.TrackEvent(new(eventName) { CallbackParameters = values });
}

/// <summary>Writes in a developer's start only.</summary>
public sealed class ConsoleLogAnalyticsPlatform : AnalyticsPlatform<string>
{
    public static ConsoleLogAnalyticsPlatform Instance { get; } = new();

    /// <summary>
    /// The log shows 0.126 as it is where the services get 0.13.
    /// </summary>
    public override void Visit(FloatAnalyticsParameter parameter, List<(string, string)> data) => data.Add((parameter.Name, ToValue(parameter.Value)));

    protected override string ToValue(IConvertible value) => value.ToText();

    protected override void Deliver(string eventName, (string Name, string Value)[] values)
    {
        if (!BrindleUtilsApplication.IsDebug) return;
        var name = LoggingStyleUtils.ColoredLog(LoggingStyleConstants.VariableColor, eventName);
        Log.Info($"Analytics event: {name}{string.Concat(values.Select(value => $"\n- {value.Name}: {value.Value}"))}");
    }
}

/// <summary>
/// It implements both service interfaces, so the one instance can be registered under either key.
/// </summary>
public sealed class NopAnalyticsPlatform : IFirebaseAnalyticsPlatform, IAdjustAnalyticsPlatform
{
    public static NopAnalyticsPlatform Instance { get; } = new();

    public void Send(string eventName, IReadOnlyList<IAnalyticsParameter> parameters) { }
}
