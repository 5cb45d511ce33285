/*
 * Reports how the offer of a box ended. The overload with the flag turns it into "open" or
 * "decline", shifts the layer, and hands over to the other one, which sends the event to the log
 * and to Firebase.
 */
using Dravik.Services.Analytics;

namespace Dravik.Meta.GiftBoxes;

public static class GameGiftBoxTrackingExtension
{
    /// <param name="endlessLayer">-1 outside of the endless mode.</param>
    public static void TrackGiftBoxVrk(this Tracking tracking, bool opened, string levelType, int endlessLayer, string details = "") =>
        tracking.TrackGiftBoxVrk(opened ? "open" : "decline", levelType, endlessLayer + 1, details);

    /// <summary>
    /// Expects a layer that is already shifted: -1, outside of the endless mode, arrives as 0, and
    /// layer 0 as 1.
    /// </summary>
    public static void TrackGiftBoxVrk(this Tracking tracking, string result, string progression, int layer, string details)
    {
        List<(string Name, object? Value)> parameters = [("result", result), ("progression", progression), ("layer", layer)];
        // Blank details leave the parameter out.
        if (!string.IsNullOrWhiteSpace(details)) parameters.Add(("details", details));
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackGiftBoxVrk:gift_box(result:{result}, progression:{progression}, layer:{layer})"),
            tracker => tracker.LogFirebaseEvent(1, "gift_box_vrk", [.. parameters]));
    }
}
