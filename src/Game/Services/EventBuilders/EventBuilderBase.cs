/*
 * Carries an event from the pool to its service and back. The pool calls Begin, the caller fills
 * the builder, and Send offers it to the blockers, the last of which to let go runs Deliver.
 * Deliver calls the hooks, validates, hands the event to the sink, and in the end resets the
 * builder and returns it to the pool. A caller must therefore drop its reference after Send, since
 * the same object may soon carry another event. Subclasses supply the hand-over and may extend
 * validation, reset and log text.
 */
using Dravik.Util.Logging;

namespace Dravik.Services.EventBuilders;

/// <summary>
/// An event that is filled in a chain of calls and then sent:
/// <c>FirebaseTrackingService.Instance.EventBuilder("gift").SetVersion(1).AddParameter("coins", 5).Send()</c>.
/// After that the builder belongs to its pool again.
/// </summary>
public abstract class EventBuilderBase<TBuilder, TSink> where TBuilder : EventBuilderBase<TBuilder, TSink>, new() where TSink : class
{
    protected const string Failed = "Event Builder Validation Failed. Reason: ", Warning = "Event Builder Validation Warning. ";
    protected const string Unintended = ", this may not be intended behaviour.", NoParameters = Warning + "This event has no parameters" + Unintended;

    /// <summary>
    /// Made once per builder and used again for each event, which works because a builder can't be
    /// sent again before Deliver has returned it to the pool.
    /// </summary>
    readonly BlockedAction sending;
    Action? onSend, onComplete;
    CancellationTokenSource? sendWarning;
    string logMessage = "";
    bool isOpen, isVerbose, isValidationSuppressed, isSendWarningSuppressed;

    protected EventBuilderBase() => sending = new(Deliver);

    public string EventName { get; private set; } = "";

    protected static ILogger Logger { get; } = new NamedLoggerAdapter(typeof(TBuilder).FullName!);

    protected EventBuilderPool<TBuilder, TSink> Pool { get; private set; } = null!;

    /// <summary>
    /// Keeps the order in which keys were first added. Setting a key again replaces its value in
    /// place.
    /// </summary>
    protected OrderedDictionary<string, object?> Parameters { get; } = [];

    /// <summary>Each change hands on the builder, for the next one in the chain.</summary>
    protected TBuilder This => (TBuilder)this;

    public virtual TBuilder AddParameter(string key, string value)
    {
        Parameters[key] = value;
        return This;
    }

    public TBuilder RemoveParameter(string key)
    {
        Parameters.Remove(key);
        return This;
    }

    public TBuilder SetEventName(string name)
    {
        EventName = name;
        return This;
    }

    /// <summary>It is logged when the event has gone out.</summary>
    public TBuilder SetLogMessage(string message)
    {
        logMessage = message;
        return This;
    }

    /// <summary>The whole event is logged then.</summary>
    public TBuilder EnableVerboseLogging(bool enable)
    {
        isVerbose = enable;
        return This;
    }

    /// <summary>
    /// Runs before validation, so also for an event that is then refused. Several callbacks run in
    /// the order they were added.
    /// </summary>
    public TBuilder AddOnSend(Action callback)
    {
        onSend += callback;
        return This;
    }

    /// <summary>
    /// Runs only after the sink has taken the event without throwing.
    /// </summary>
    public TBuilder AddOnComplete(Action callback)
    {
        onComplete += callback;
        return This;
    }

    public TBuilder SuppressBuilderValidation(bool suppress)
    {
        isValidationSuppressed = suppress;
        return This;
    }

    public TBuilder SuppressSendWarning(bool suppress)
    {
        isSendWarningSuppressed = suppress;
        return This;
    }

    public void Send()
    {
        // Only Begin opens a builder again, so a second Send fails here even while blockers still
        // hold the event.
        if (!isOpen) throw new InvalidOperationException("This builder was sent already.");
        isOpen = false;
        sendWarning?.Cancel();
        // With no blocker in the way, Deliver runs inside this call, and the builder is already
        // reset when it returns.
        sending.OfferTo(Pool.EventBlockers);
    }

    public async Task WarnAboutForgettingToSendEvent(int delayMilliseconds = 5000)
    {
        // The local keeps hold of this event's own source: by the end of the wait the field may be
        // null or belong to the builder's next event.
        var warning = sendWarning ??= new();
        await UnscaledEngineTimer.Await(TimeSpan.FromMilliseconds(delayMilliseconds), warning.Token);
        if (warning.IsCancellationRequested || isSendWarningSuppressed) return;
        Logger.Error($"Event {EventName} was created but was not sent within 5000 Milliseconds. You may have forgotten to call builder.Send().\n"
            + "If this is intended behaviour then try setting builder.SuppressSendWarning(true)");
    }

    public override string ToString() => $"EventName: {EventName}{Line("LogMessage", logMessage)}{Details()}{Section("Parameters", Parameters)}";

    /// <summary>
    /// The pool must be set before InitializeBuilder, which may read from it.
    /// </summary>
    internal void Begin(EventBuilderPool<TBuilder, TSink> pool)
    {
        (Pool, isOpen) = (pool, true);
        InitializeBuilder();
    }

    /// <summary>
    /// Starts with the line break, so that pieces can be joined freely and an absent value leaves
    /// no blank line. A zero is still written.
    /// </summary>
    protected static string Line(string name, object? value) => value is null or "" ? "" : FormattableString.Invariant($"\n{name}: {value}");

    protected static string Section(string title, OrderedDictionary<string, object?> pairs) =>
        pairs.Count == 0 ? "" : $"\n{title}:" + string.Concat(pairs.Select(pair => FormattableString.Invariant($"\n{pair.Key}: {pair.Value}")));

    protected static bool Refuse(string message)
    {
        Logger.Error(message);
        return false;
    }

    protected virtual string Details() => "";

    protected virtual void InitializeBuilder() { }

    protected virtual bool ValidateBuilder() => !string.IsNullOrEmpty(EventName) || Refuse(Failed + "EventName was not set.");

    protected abstract void TriggerTrackingSDK(TSink sink);

    /// <summary>
    /// Overrides must call this too, or values of one event leak into the next one that uses the
    /// builder.
    /// </summary>
    protected virtual void ResetBuilder()
    {
        Parameters.Clear();
        EventName = "";
        logMessage = "";
        onSend = null;
        onComplete = null;
        sendWarning = null;
        isVerbose = isValidationSuppressed = isSendWarningSuppressed = false;
    }

    void Deliver()
    {
        try
        {
            // Hook and callbacks come before validation, so what they still add to the event is
            // checked and sent as well.
            Pool.BeforeAnyTrackingEventSent?.Invoke((TBuilder)this);
            onSend?.Invoke();
            // A refused event skips the sink and the completion callbacks, but the finally block
            // still recycles the builder.
            if (!isValidationSuppressed && !ValidateBuilder()) return;
            TriggerTrackingSDK(Pool.Sink ?? throw new InvalidOperationException("The service isn't initialized."));
            if ((isVerbose ? ToString() : logMessage) is { Length: > 0 } text) Logger.Debug(text);
            onComplete?.Invoke();
            Pool.AfterAnyTrackingEventSent?.Invoke((TBuilder)this);
        }
        catch (Exception error)
        {
            // An exception from a callback, the validation or the sink ends here as a warning and
            // doesn't reach the caller of Send.
            Logger.Warn(error.Message);
        }
        finally
        {
            ResetBuilder();
            Pool.Keep((TBuilder)this);
        }
    }
}
