using Dravik.Services.Analytics;

namespace Dravik.Meta.Currency;

public static class GameCurrencyTrackingExtension
{
    /// <param name="trigger">The feature that pays.</param>
    /// <param name="balance">What the player has now.</param>
    public static void TrackCurrencyReceived(this Tracking tracking, string trigger, int amount, int balance, string details) =>
        tracking.Track(analytics => analytics.LogFirebaseEvent(1, "currency_receive",
            ("location", trigger), ("amount", amount), ("balance", balance), ("details", details), ("currency_type", "SoftCurrency")));

    /// <param name="trigger">What the player got for it.</param>
    /// <param name="balance">What is left.</param>
    public static void TrackCurrencySpent(this Tracking tracking, string trigger, int amount, int balance, string details) =>
        tracking.Track(analytics => analytics.LogFirebaseEvent(1, "currency_spend",
            ("location", trigger), ("amount", amount), ("balance", balance), ("details", details), ("currency_type", "SoftCurrency")));
}
