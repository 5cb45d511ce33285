/*
 * Turns what happens in a pass into analytics reports. The methods gather the parameters of an
 * event, and Report hands them to the tracker in two forms, as text for the debug log and as a
 * Firebase event. Claims and reward stages take their parameters from Milestone, so the two carry
 * the same fields. Coins go another way, through the general currency report, with the track's
 * name as their source.
 */
using Dravik.Meta.BattlePass.Track;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;

namespace Dravik.Meta.BattlePass;

public static class BattlePassTrackingExtensions
{
    /// <param name="completeTs">-1 at the start.</param>
    /// <param name="status">"start", "complete" or "incomplete".</param>
    public static void TrackBattlePassMain(
        this Tracking tracking, string id, long startTs, int totalHours, long completeTs, int totalLevels, string status, bool isPremium) =>
        tracking.Report(nameof(TrackBattlePassMain), "battle_pass_main",
            ("event_id", id), ("event_start_ts", startTs), ("total_hours", totalHours), ("event_complete_ts", completeTs),
            ("total_pp_levels", totalLevels), ("event_status", status), ("is_premium", $"{isPremium}"));

    /// <summary>
    /// Takes an index that already counts from 1, as BattlePassService.Claim passes it.
    /// TrackRewardStage adds the 1 itself.
    /// </summary>
    public static void TrackBattlePassRewardCollect(
        this Tracking tracking, string id, string rewardName, int milestoneIndex, string currency, int cost, bool claimedAll, bool isPremium) =>
        tracking.Report(nameof(TrackBattlePassRewardCollect), "reward_claim", Milestone(id, rewardName, milestoneIndex, currency, cost, claimedAll, isPremium));

    /// <summary>
    /// Announces the two rewards that the player works towards next. The level counts from 0.
    /// </summary>
    public static void TrackRewardStageOnNewLevelUnlock(this Tracking tracking, BattlePassConfig config, int newBattlePassLevel, bool isClaimedAll)
    {
        // After the last level there is nothing to announce. With 30 levels, a new level of 30
        // lies past the end of the array, gives null and reports nothing.
        if (config.Levels.ElementAtOrDefault(newBattlePassLevel) is not { } level) return;
        tracking.TrackRewardStage(config, level.Free, newBattlePassLevel, level.LevelUpCost, isClaimedAll, isPremium: false);
        tracking.TrackRewardStage(config, level.Premium, newBattlePassLevel, level.LevelUpCost, isClaimedAll, isPremium: true);
    }

    public static void TrackRewardStage(
        this Tracking tracking, BattlePassConfig config, BattlePassRewardConfiguration reward, int milestone, int cost, bool isClaimedAll, bool isPremium)
    {
        // An empty place on a track isn't a stage, so a level with only one real reward gives one
        // report.
        if (reward is EmptyBattlePassRewardConfiguration) return;
        // The added 1 brings the index in line with the claim reports, where the first level is 1
        // too.
        tracking.Report(nameof(TrackRewardStageOnNewLevelUnlock), "reward_stage",
            Milestone(config.TrackingId, reward.RewardName, milestone + 1, config.TokenTrackingId, cost, isClaimedAll, isPremium));
    }

    public static void TrackBattlePassTokensReceived(
        this Tracking tracking, BattlePassConfig config, string? location, int quantity, int battlePassLevel, bool booster)
    {
        // This only warns; the report below is still sent with the quantity as it is.
        if (quantity < 1) Log.Warn($"TrackBattlePassTokensReceived received an incorrect token value of {quantity} which is <= 0.");
        // The level isn't raised by 1 here, only capped. With 30 levels, a player at 12 reports
        // "12" and the cost of Levels[12]; one at 30 reports "30" and "-1", as no further level
        // has a cost.
        List<(string, object?)> parameters =
        [
            ("currency_type", config.TokenTrackingId),
            ("level", Math.Min(battlePassLevel, config.Levels.Length).ToText()),
            ("level_tokens", (config.Levels.ElementAtOrDefault(battlePassLevel)?.LevelUpCost ?? -1).ToText()),
            ("currency", config.TokenTrackingId), ("location", location ?? ""), ("amount", quantity),
        ];
        // Without a booster the parameter is left out, not sent empty.
        if (booster) parameters.Add(("boosters", "token_multiplier_iap"));
        tracking.Report(nameof(TrackBattlePassTokensReceived), CurrencyTrackingEvents.CurrencyReceive, [.. parameters]);
    }

    /// <summary>Coins from the track.</summary>
    public static void TrackBattlePassCurrencyReceived(this Tracking tracking, BattlePassConfig config, int reward, int balance, bool isPremium) =>
        tracking.TrackCurrencyReceived(config.TrackName(isPremium), reward, balance, "", config.TokenTrackingId);

    /// <summary>As reports name one of the two tracks.</summary>
    public static string TrackName(this BattlePassConfig config, bool isPremium) => config.TrackingId + (isPremium ? "_premium" : "_free");

    /// <summary>
    /// The index has to count from 1 already. The two flags are sent as the texts "True" and
    /// "False".
    /// </summary>
    static (string, object?)[] Milestone(string id, string rewardName, int index, string currency, int cost, bool isClaimedAll, bool isPremium) =>
    [
        ("event_name", id), ("reward_name", rewardName), ("milestone_index", index), ("currency", currency), ("cost", cost),
        ("is_claimed_all", $"{isClaimedAll}"), ("is_premium", $"{isPremium}"),
    ];

    /// <summary>
    /// The debug name appears only in the log; Firebase gets the event name. Both forms are built
    /// from the same parameters.
    /// </summary>
    static void Report(this Tracking tracking, string debugName, string eventName, params (string, object?)[] parameters) => tracking.Track(
        tracker => tracker.Logger.Debug(debugName + "\n" + string.Join("\n", parameters)),
        tracker => tracker.LogFirebaseEvent(1, eventName, parameters));
}
