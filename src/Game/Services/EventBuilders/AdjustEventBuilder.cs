/*
 * Adds partner parameters, revenue and two ids to what the shared builder collects, and turns it
 * all into one event for the attribution service. The setters only store values; the base class
 * calls the overrides once the event is let through: validation, hand-over, then reset. The
 * builder is pooled, so a field added here must also be cleared in the reset.
 */
using Dravik.Services.Attribution;

namespace Dravik.Services.EventBuilders;

/// <summary>An event of the attribution service. Its name is its token, its parameters are the callback parameters.</summary>
public sealed class AdjustEventBuilder : EventBuilderBase<AdjustEventBuilder, IAttribution>
{
    readonly OrderedDictionary<string, object?> partnerParameters = [];
    (double Amount, string Currency)? revenue;
    string? transactionId, callbackId;

    public AdjustEventBuilder AddPartnerParameter(string key, string value)
    {
        partnerParameters[key] = value;
        return This;
    }

    public AdjustEventBuilder RemovePartnerParameter(string key)
    {
        partnerParameters.Remove(key);
        return This;
    }

    public AdjustEventBuilder SetRevenue(double amount, string currency)
    {
        revenue = (amount, currency);
        return This;
    }

    public AdjustEventBuilder SetTransactionId(string id)
    {
        // An empty id counts as not set: it reaches the service as null and is left out of the log
        // text.
        transactionId = id == "" ? null : id;
        return This;
    }

    public AdjustEventBuilder SetCallbackId(string id)
    {
        callbackId = id == "" ? null : id;
        return This;
    }

    public override string ToString() => base.ToString() + Section("Partner Parameters", partnerParameters);

    protected override string Details() => Line("CallbackId", callbackId) + Line("TransactionId", transactionId)
        + (revenue is var (amount, currency) ? $"{Line("Revenue", amount)} {currency}" : "");

    protected override bool ValidateBuilder()
    {
        if (!base.ValidateBuilder()) return false;
        // Parameters of either kind are enough to avoid the warning, and an event with none is
        // still sent.
        if (Parameters.Count + partnerParameters.Count == 0) Logger.Warn(NoParameters);
        return true;
    }

    protected override void TriggerTrackingSDK(IAttribution sink) => sink.TrackEvent(new(EventName)
    {
        CallbackParameters = Texts(Parameters),
        PartnerParameters = Texts(partnerParameters),
        CallbackId = callbackId,
        TransactionId = transactionId,
        Revenue = revenue,
    });

    protected override void ResetBuilder()
    {
        base.ResetBuilder();
        partnerParameters.Clear();
        (revenue, transactionId, callbackId) = (null, null, null);
    }

    /// <summary>
    /// The cast holds because both dictionaries are filled through methods that take only strings.
    /// The result is a new array, so clearing the dictionaries afterwards doesn't touch it.
    /// </summary>
    static (string, string)[] Texts(OrderedDictionary<string, object?> pairs) => [.. pairs.Select(pair => (pair.Key, (string)pair.Value!))];
}
