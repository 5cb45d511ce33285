/*
 * Sends two analytics events, one when a mini-game is offered and one when its reward is claimed.
 * The overloads of each form a chain: a play count becomes the details text, then the current
 * level and progression are filled in, and the longest overload hands named values to Send. Send
 * supplies both a debug line and a Firebase event. The constants at the end hold the event names
 * and the words for their parameters.
 */
using Dravik.Levels.Flow;
using Dravik.Services.Analytics;
using static Dravik.Meta.MiniGames.MiniGamesTrackingEvents;

namespace Dravik.Meta.MiniGames;

public static class MiniGamesTrackingExtension
{
    /// <summary>
    /// Looked up at each use, so the shared contexts must exist before CurrentLevel or a short
    /// overload is called.
    /// </summary>
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Counted from 1, in the way of playing that runs.</summary>
    public static int CurrentLevel =>
        1 + (Game is { isChallengeEndless: true, hasEndlessLevel: true } ? Game.endlessLevel.Value
            : LevelService.IsChallenge ? LevelService.CurrentLevel
            : LevelService.CompletedLevels);

    /// <param name="playCount">Of the play that is offered, from 1.</param>
    public static void TrackMiniGameShow(this Tracking tracking, string gameName, string unlockType, string location, int playCount) =>
        tracking.TrackMiniGameShow(gameName, unlockType, location, GetMiniGamePlayCountDetails(playCount));

    /// <summary>
    /// The type of the last argument picks the overload: a string goes out as the details
    /// unchanged, while an int is first turned into text.
    /// </summary>
    public static void TrackMiniGameShow(this Tracking tracking, string gameName, string unlockType, string location, string details) =>
        tracking.TrackMiniGameShow(gameName, CurrentLevel, LevelService.CurrentProgression, unlockType, location, details);

    /// <summary>
    /// Reads no game state, so level and progression may belong to another level than the one that
    /// runs.
    /// </summary>
    public static void TrackMiniGameShow(
        this Tracking tracking, string gameName, int level, string progression, string unlockType, string location, string details) =>
        tracking.Send(nameof(TrackMiniGameShow), Show, ("game_name", gameName), ("level", level), ("progression", progression),
            ("unlock_type", unlockType), ("location", location), ("details", details));

    /// <summary>
    /// Types and amounts are joined in the same order, so the nth type belongs to the nth amount:
    /// (coin, 50) and (skin, 1) become "coin,skin" and "50,1". Without rewards both texts are
    /// empty.
    /// </summary>
    public static void TrackMiniGameRewardClaim(
        this Tracking tracking, string gameName, string unlockType, string result, string location,
        int playCount, params (string Type, int Amount)[] rewards) =>
        tracking.TrackMiniGameRewardClaim(gameName, unlockType, result, location, playCount,
            string.Join(",", rewards.Select(reward => reward.Type)),
            string.Join(",", rewards.Select(reward => reward.Amount.ToText())));

    public static void TrackMiniGameRewardClaim(
        this Tracking tracking, string gameName, string unlockType, string result, string location, int playCount, string rewardType, string rewardAmount) =>
        tracking.TrackMiniGameRewardClaim(gameName, unlockType, result, location, GetMiniGamePlayCountDetails(playCount), rewardType, rewardAmount);

    /// <summary>
    /// Differs from the overload before it only in taking text where that takes a play count.
    /// </summary>
    public static void TrackMiniGameRewardClaim(
        this Tracking tracking, string gameName, string unlockType, string result, string location, string details, string rewardType, string rewardAmount) =>
        tracking.TrackMiniGameRewardClaim(
            gameName, CurrentLevel, LevelService.CurrentProgression, unlockType, result, location, details, rewardType, rewardAmount);

    public static void TrackMiniGameRewardClaim(
        this Tracking tracking, string gameName, int level, string progression, string unlockType,
            string result, string location, string details, string rewardType, string rewardAmount) =>
        tracking.Send(nameof(TrackMiniGameRewardClaim), RewardClaim, ("game_name", gameName), ("level", level), ("progression", progression),
            ("unlock_type", unlockType), ("result", result), ("location", location), ("details", details),
            ("reward_type", rewardType), ("reward_amount", rewardAmount));

    /// <summary>
    /// The action appears only in the debug line, which reads like
    /// TrackMiniGameShow:minigame_show(game_name:wheel, level:4, ...). The event itself carries the
    /// name and the pairs.
    /// </summary>
    static void Send(this Tracking tracking, string action, string name, params (string Name, object? Value)[] parameters) =>
        tracking.Track(
            tracker => tracker.Logger.Debug($"{action}:{name}({string.Concat(parameters.Select(parameter => $"{parameter.Name}:{parameter.Value}, "))})"),
            tracker => tracker.LogFirebaseEvent(1, name, parameters));
}

public static class MiniGamesTrackingEvents
{
    /// <summary>
    /// These values leave the game as event names, so a changed one is counted as a different
    /// event.
    /// </summary>
    public const string Show = "minigame_show", RewardClaim = "minigame_reward_claim";

    // The reports that are collected know the dice by this spelling.
    public const string GameSlot = "slot", GameWheel = "wheel", GameHigherLower = "challengegameble", GameHammer = "slam";

    public const string Free = "free", Rewarded = "rewarded";
    public const string Win = "win", Lost = "lost", Decline = "decline";
    public const string PreLevelEnd = "pre_level_end", LevelEnd = "level_end";
    public const string Coin = "coin", Skin = "skin";

    /// <summary>
    /// The number says which play it is and is no factor on the reward: the second play gives
    /// reward_x2.
    /// </summary>
    public static string GetMiniGamePlayCountDetails(int playCount) => "reward_x" + playCount.ToText();
}
