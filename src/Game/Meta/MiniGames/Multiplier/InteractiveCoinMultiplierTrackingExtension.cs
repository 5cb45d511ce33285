/*
 * Turns the multiplier's payments and outcomes into analytics events, as extension methods on
 * Tracking. A payment is passed on to the general currency event with three parameters added. An
 * outcome is gathered in one list that feeds both the debug log and Firebase. Its progression and
 * level type come from the current level kind in LevelService.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;
using static Dravik.Meta.MiniGames.Multiplier.InteractiveCoinMultiplierTrackingParameters;

namespace Dravik.Meta.MiniGames.Multiplier;

public static class InteractiveCoinMultiplierTrackingExtension
{
    /// <summary>
    /// Sends the multiplier even when it is 0, unlike TrackCoinMultiplierEnd. The constant needs
    /// its class name, as Multiplier alone would mean the namespace.
    /// </summary>
    public static void TrackCurrencyCoinMultiplier(
        this Tracking tracking, string trigger, int amount, int balance, string details,
        int multiplier, int blocksRemaining, int levelId, string currencyType) =>
        tracking.TrackCurrencyReceived(trigger, amount, balance, details, currencyType,
            (InteractiveCoinMultiplierTrackingParameters.Multiplier, multiplier), (BlocksRemaining, blocksRemaining), (LevelId, levelId));

    /// <param name="result">"accept" or "reject".</param>
    public static void TrackCoinMultiplierEnd(
        this Tracking tracking, CoinMultiplierLocation location, string result, string additionalCurrencyType, int multiplier)
    {
        var (progression, levelType) = tracking.GetProgressionAndLevelType();
        // Only the normal progression sends its own level number, raised by one: a stored Level of
        // 6 goes out as 7. Other progressions send 1.
        List<(string Name, object? Value)> parameters =
        [
            ("progression", progression), ("level_type", levelType), ("location", NameOf(location)), ("result", result),
            ("level", progression == LevelType.Normal ? Contexts.sharedInstance.game.currentLevelMetaData.Level + 1 : 1),
            ("currency_types", additionalCurrencyType == "" ? "Coins" : "Coins&" + additionalCurrencyType),
        ];
        // At 0 the event goes out without this parameter.
        if (multiplier > 0) parameters.Add((InteractiveCoinMultiplierTrackingParameters.Multiplier, multiplier));
        tracking.Track(
            tracker => tracker.Logger.Debug("TrackCoinMultiplierEnd\n" + string.Join("\n", parameters)),
            tracker => tracker.LogFirebaseEvent(1, CoinMultiplierEnd, [.. parameters]));
    }

    /// <summary>
    /// Falls back to a fixed pair when there is no level kind, so callers can take it apart without
    /// a null check.
    /// </summary>
    public static (string Progression, string LevelType) GetProgressionAndLevelType(this Tracking tracking) => LevelService.Kind?.Progression ?? ("", "");

    static string NameOf(CoinMultiplierLocation location) => location switch
    {
        CoinMultiplierLocation.RankUp => "rank_up",
        CoinMultiplierLocation.LevelEnd => LevelEnd,
        CoinMultiplierLocation.GoldenBlock => "golden_block_popup",
        _ => "",
    };
}

/// <summary>
/// CoinMultiplier also ends the trigger and the video location that
/// InteractiveCoinMultiplierService builds, so changing it renames those too.
/// </summary>
public static class InteractiveCoinMultiplierTrackingParameters
{
    public const string Multiplier = "multiplier";
    public const string LevelEnd = "level_end";
    public const string LevelMid = "level_mid";
    public const string MaxComboEnd = "max_combo_end";
    public const string BattlePassReward = "battle_pass_reward";
    public const string CoinMultiplier = "coin_multiplier";
    public const string BlocksRemaining = "blocks_remaining";
    public const string LevelId = "level_id";
    public const string ChallengeComplete = "challenge_complete";
    public const string ChallengeSuffix = "challenge_";
    public const string CoinMultiplierEnd = "coin_multiplier_end";
}
