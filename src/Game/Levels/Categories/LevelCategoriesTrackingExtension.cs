/*
 * Reports the unlocking of the level list, writing a debug line and sending a Firebase event whose
 * real name travels as the "event" parameter.
 */
using Dravik.Services.Analytics;

namespace Dravik.Levels.Categories;

public static class LevelCategoriesTrackingExtension
{
    public const string LevelCategoriesUnlockEventName = "vrk_level_unlock";

    /// <summary>
    /// Blank or null details leave the "details" parameter out of the event altogether.
    /// </summary>
    public static void TrackLevelCategoriesUnlock(this Tracking tracking, string? details)
    {
        (string, object?)[] more = string.IsNullOrWhiteSpace(details) ? [] : [("details", details)];
        tracking.Track(
            tracker => tracker.Logger.Debug($"TrackLevelCategoriesUnlock:{LevelCategoriesUnlockEventName}(details:{details})"),
            tracker => tracker.LogFirebaseEvent(1, "temp_event", [("event", LevelCategoriesUnlockEventName), .. more]));
    }
}
