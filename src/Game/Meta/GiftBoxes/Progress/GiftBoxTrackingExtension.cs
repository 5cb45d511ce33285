/*
 * Reports the outcome of a progress gift. The typed overload turns the reward type and the flag
 * into words, and the other one sends a single parameter array to the social service and to
 * Firebase under the same event name, besides a debug line.
 */
using Dravik.Services.Analytics;

namespace Dravik.Meta.GiftBoxes.Progress;

public static class GiftBoxTrackingExtension
{
    public static void TrackGiftBox(
        this Tracking tracking, GiftBoxRewardType rewardType, string rewardId, string progression, int amount, int level, bool isOpened) =>
        tracking.TrackGiftBox(NameOf(rewardType), rewardId, progression, amount, level, isOpened ? "open" : "decline");

    /// <summary>
    /// The level is sent as text, whereas the amount stays a number.
    /// </summary>
    public static void TrackGiftBox(this Tracking tracking, string rewardType, string rewardId, string progression, int amount, int level, string result)
    {
        (string Name, object? Value)[] parameters =
        [
            ("reward_type", rewardType), ("reward_id", rewardId), ("progression", progression), ("amount", amount),
            ("level", level.ToText()), ("result", result),
        ];
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackGiftBoxVrk {rewardType}:{rewardId}:{progression}:{amount}:{level}:{result}"),
            tracker => tracker.Social.LogAppEvent("gift_box", parameters: parameters),
            tracker => tracker.LogFirebaseEvent(1, "gift_box", parameters));
    }

    /// <summary>
    /// These words are what the reports contain, so renaming an enum member doesn't change them. A
    /// value outside the three yields an empty string instead of an exception.
    /// </summary>
    static string NameOf(GiftBoxRewardType type) => type switch
    {
        GiftBoxRewardType.Coin => "coins",
        GiftBoxRewardType.Puzzle => "puzzle_piece",
        GiftBoxRewardType.Skin => "skin",
        _ => "",
    };
}
