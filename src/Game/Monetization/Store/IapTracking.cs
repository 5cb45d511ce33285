/*
 * Turns a purchase record into log lines, Firebase events and attribution events. A start goes to
 * Firebase only, while a completed or failed purchase also goes to attribution, under the token of
 * that outcome. Both endings pass through TrackPurchaseEnd, so they share one Firebase event and
 * differ there by the result. Records carry prices before commission, and Net takes it off at the
 * moment of reporting.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Dravik.App.Config;
using Dravik.Services.Analytics;

namespace Dravik.Monetization.Store;

/// <summary>A purchase as reports describe it. Its start has neither a transaction nor a result.</summary>
/// <param name="Trigger">The place in the game where it began. None for one from an earlier run.</param>
public sealed record PurchaseTrackingData(string ProductId, string? FunnelId, string? Trigger)
{
    public string TransactionId { get; init; } = "";

    /// <summary>The local price, with a point.</summary>
    public string Price { get; init; } = "";

    /// <summary>
    /// Before commission, like Value: a net amount stored here would be reduced twice.
    /// </summary>
    public double PriceInUsd { get; init; }

    /// <summary>The local price.</summary>
    public double Value { get; init; }

    public string Currency { get; init; } = "";
    public string? Result { get; init; }

    /// <summary>
    /// A null Result marks a start, which leaves out transaction and result. The invariant culture
    /// keeps the point in PriceInUsd whatever the device's language.
    /// </summary>
    public override string ToString() => Result == null
        ? string.Create(CultureInfo.InvariantCulture,
            $"ProductId: {ProductId}, Price: {Price}, Currency: {Currency}, PriceInUsd: {PriceInUsd}, FunnelId: {FunnelId}, Trigger: {Trigger}")
        : string.Create(CultureInfo.InvariantCulture,
            $"ProductId: {ProductId}, TransactionId: {TransactionId}, Price: {Price}, Currency: {Currency}, "
            + $"PriceInUsd: {PriceInUsd}, Result: {Result}, FunnelId: {FunnelId}, Trigger: {Trigger}");
}

public static class IapTrackingEvents
{
    public const string PurchaseStart = "purchase_start", PurchaseEnd = "purchase_end";
    public const string Success = "success", InvalidProduct = "invalid_product", RestorePurchase = "restore_purchase";
}

/// <summary>Reports purchases, with the commission and the tokens that held when it was made.</summary>
public sealed partial class IapTracking(Tracking tracking, ServiceConfig config)
{
    readonly float commission = config.IapStoreCommission;
    readonly string completeToken = config.AdjustIapPurchase, failedToken = config.AdjustIapPurchaseFailed;

    /// <summary>
    /// Price must hold a number in invariant form, such as 4.99, because float.Parse throws on the
    /// empty default.
    /// </summary>
    public void TrackPurchaseStart(PurchaseTrackingData data) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackPurchaseStart Data: {data}"),
        tracker => tracker.LogFirebaseEvent(2, IapTrackingEvents.PurchaseStart,
            ("item_id", LastName().Replace(data.ProductId, "$1").ToLowerInvariant()),
            ("price", data.Value), ("location", data.Trigger), ("currency", data.Currency),
            ("price", float.Parse(data.Price, CultureInfo.InvariantCulture)), ("funnel_id", data.FunnelId),
            ("price_net", Net(data.Value)), ("price_usd_net", Net(data.PriceInUsd))));

    /// <summary>
    /// Attribution gets the net amount as revenue and the gross one as text, where 1234.5 becomes
    /// "1,234.50". Only with a commission of exactly 0 does revenue_type say gross, and then both
    /// amounts are equal.
    /// </summary>
    public void TrackPurchaseComplete(PurchaseTrackingData data) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackPurchaseComplete Data: {data}"),
        tracker => tracker.Attribution.TrackEvent(new(completeToken)
        {
            CallbackParameters =
            [
                .. Outcome(data),
                ("revenue_type", commission == 0 ? "gross" : "net"),
                ("gross_revenue", data.Value.ToString("N2", CultureInfo.InvariantCulture)),
            ],
            TransactionId = data.TransactionId,
            Revenue = (Net(data.Value), data.Currency),
        }),
        _ => TrackPurchaseEnd(data));

    public void TrackPurchaseFailed(PurchaseTrackingData data) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackPurchaseFailed Data: {data}"),
        tracker => tracker.Attribution.TrackEvent(new(failedToken) { CallbackParameters = Outcome(data) }),
        _ => TrackPurchaseEnd(data));

    void TrackPurchaseEnd(PurchaseTrackingData data) => tracking.LogFirebaseEvent(1, IapTrackingEvents.PurchaseEnd,
        ("item_id", data.ProductId), ("transaction_id", data.TransactionId), ("price", data.Value), ("currency", data.Currency), ("location", data.Trigger),
        ("result", data.Result), ("funnel_id", data.FunnelId), ("price_net", Net(data.Value)), ("price_usd_net", Net(data.PriceInUsd)));

    /// <summary>
    /// The commission is a share, not a percentage: 0.25 leaves 7.5 of a price of 10, and 0 leaves
    /// it whole.
    /// </summary>
    double Net(double price) => price * (1 - commission);

    /// <summary>
    /// A missing place or result is sent as empty text, as these pairs hold no null.
    /// </summary>
    static (string, string)[] Outcome(PurchaseTrackingData data) =>
        [("product_id", data.ProductId), ("location", data.Trigger ?? ""), ("result", data.Result ?? "")];

    /// <summary>
    /// Runs greedily to the last point that a word follows, so "shop.packs.Gems_5" gives "Gems_5".
    /// An id without a point does not match and stays whole.
    /// </summary>
    [GeneratedRegex(@".*\.(\w+)")]
    private static partial Regex LastName();
}
