using Dravik.Services.Analytics;

namespace Dravik.Meta.Currency;

public static class GameCurrencyTrackingExtension
{
    /// <param name="trigger">The feature that pays.</param>
    /// <param name="balance">What the player has now.</param>
    public static void TrackCurrencyReceived(this Tracking tracking, string trigger, int amount, int balance, string details) =>
        tracking.Track(
            _ => Log.Debug($"TrackCurrencyReceived Trigger: {trigger} Amount: {amount}"),
            tracker => tracker.LogFirebaseEvent(1, "currency_receive", Parameters(trigger, amount, balance, details)));

    /// <param name="trigger">What the player got for it.</param>
    /// <param name="balance">What is left.</param>
    public static void TrackCurrencySpend(this Tracking tracking, string trigger, int amount, int balance, string details) =>
        tracking.Track(
            _ => Log.Debug($"TrackCurrencySpend Trigger: {trigger} amount: {amount}"),
            tracker => tracker.LogFirebaseEvent(1, "currency_spend", Parameters(trigger, amount, balance, details)));

    static (string, object?)[] Parameters(string trigger, int amount, int balance, string details) =>
        [("location", trigger), ("amount", amount), ("balance", balance), ("details", details), ("currency_type", "SoftCurrency")];
}
