/*
 * Turns a gain or a spend of currency into an analytics event, with a debug line beside it. Both
 * directions build the same five parameters through Parameters, under the names in
 * CurrencyTrackingEvents. The receiving path can append further pairs, which its Vrk variant uses
 * to tell of a raised reward. No balance is changed here: callers pass the one that stands after
 * the payment.
 */
using Dravik.Services.Analytics;
using static Dravik.Meta.Currency.CurrencyTrackingEvents;

namespace Dravik.Meta.Currency;

public static class GameCurrencyTrackingExtension
{
    /// <summary>
    /// Sent as the currency type where a caller names none. As a constant default it is compiled
    /// into the callers, so a new value reaches them only when they are built again.
    /// </summary>
    public const string DefaultCurrencyType = "SoftCurrency";

    /// <param name="trigger">The feature that pays.</param>
    /// <param name="balance">What the player has now.</param>
    public static void TrackCurrencyReceived(this Tracking tracking, string trigger, int amount, int balance, string details,
        string currencyType = DefaultCurrencyType, params (string, object?)[] otherParams) =>
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackCurrencyReceived Trigger: {trigger} Amount: {amount}"),
            tracker => tracker.LogFirebaseEvent(1, CurrencyReceive, [.. Parameters(trigger, amount, balance, details, currencyType), .. otherParams]));

    /// <param name="initial">For a reward that another feature has raised: what it was before, and who raised it.</param>
    public static void TrackCurrencyReceivedVrk(this Tracking tracking, string trigger, int amount, int balance, string details,
        (int Amount, string Source) initial = default, string currencyType = DefaultCurrencyType) =>
        tracking.TrackCurrencyReceived(trigger, amount, balance, details, currencyType,
            initial.Amount < 1 ? [] : [(ParameterCurrencyExtraRewardSource, initial.Source), (ParameterCurrencyInitialAmount, initial.Amount)]);

    /// <param name="trigger">What the player got for it.</param>
    /// <param name="balance">What is left.</param>
    public static void TrackCurrencySpend(this Tracking tracking, string trigger, int amount, int balance, string details,
        string currencyType = DefaultCurrencyType) =>
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackCurrencySpend Trigger: {trigger} amount: {amount}"),
            tracker => tracker.LogFirebaseEvent(1, CurrencySpend, Parameters(trigger, amount, balance, details, currencyType)));

    /// <summary>
    /// Passes everything on unchanged and so sends the same event as TrackCurrencySpend; unlike the
    /// receiving variant it takes no initial amount.
    /// </summary>
    public static void TrackCurrencySpendVrk(this Tracking tracking, string trigger, int amount, int balance, string details,
        string currencyType = DefaultCurrencyType) =>
        tracking.TrackCurrencySpend(trigger, amount, balance, details, currencyType);

    /// <summary>
    /// The amount goes in as the caller gives it, so only the event's name tells a gain from a
    /// spend.
    /// </summary>
    static (string, object?)[] Parameters(string trigger, int amount, int balance, string details, string currencyType) =>
    [
        (ParameterCurrencyTrigger, trigger), (ParameterCurrencyAmount, amount), (ParameterCurrencyBalance, balance),
        (ParameterCurrencyDetails, details), (ParameterCurrencyType, currencyType),
    ];
}

public static class CurrencyTrackingEvents
{
    public const string CurrencyReceive = "currency_receive";
    public const string CurrencySpend = "currency_spend";
    /// <summary>
    /// What the methods call the trigger travels under this key.
    /// </summary>
    public const string ParameterCurrencyTrigger = "location";
    public const string ParameterCurrencyAmount = "amount";
    public const string ParameterCurrencyBalance = "balance";
    public const string ParameterCurrencyDetails = "details";
    public const string ParameterCurrencyType = "currency_type";
    /// <summary>
    /// Goes out together with the initial amount, and only if that amount is at least 1: an initial
    /// of 20 adds both pairs, the default of 0 adds neither.
    /// </summary>
    public const string ParameterCurrencyExtraRewardSource = "extra_reward_source";
    public const string ParameterCurrencyInitialAmount = "initial_amount";
}
