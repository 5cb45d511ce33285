using Dravik.Services.Attribution;

namespace Dravik.Services.EventBuilders;

/// <summary>An event of the attribution service. Its name is its token, its parameters are the callback parameters.</summary>
public sealed class AdjustEventBuilder : EventBuilderBase<AdjustEventBuilder, IAttribution>
{
    readonly OrderedDictionary<string, object?> partnerParameters = [];
    (double Amount, string Currency)? revenue;
    string? transactionId, callbackId;

    public AdjustEventBuilder AddPartnerParameter(string key, string value) => With(partnerParameters[key] = value);

    public AdjustEventBuilder RemovePartnerParameter(string key) => With(partnerParameters.Remove(key));

    public AdjustEventBuilder SetRevenue(double amount, string currency) => With(revenue = (amount, currency));

    public AdjustEventBuilder SetTransactionId(string id) => With(transactionId = id == "" ? null : id);

    public AdjustEventBuilder SetCallbackId(string id) => With(callbackId = id == "" ? null : id);

    public override string ToString() => base.ToString() + Section("Partner Parameters", partnerParameters);

    protected override string Details() => Line("CallbackId", callbackId) + Line("TransactionId", transactionId)
        + (revenue is var (amount, currency) ? $"{Line("Revenue", amount)} {currency}" : "");

    protected override bool ValidateBuilder()
    {
        if (!base.ValidateBuilder()) return false;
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

    static (string, string)[] Texts(OrderedDictionary<string, object?> pairs) => [.. pairs.Select(pair => (pair.Key, (string)pair.Value!))];
}
