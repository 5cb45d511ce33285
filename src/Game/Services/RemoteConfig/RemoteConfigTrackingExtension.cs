/*
 * Turns changes of remote values and experiments into analytics events.
 * FirebaseRemoteConfigService hands over the new and the previous values, and
 * TrackRemoteConfigChanges picks those worth an event; it also calls the two experiment methods,
 * which share TrackAbTest. Each report goes to Tracking.Track as two actions, one for the debug
 * log and one for the event. Secrets are blanked before either sees them.
 */
using System.Runtime.CompilerServices;
using Dravik.Services.Analytics;
using static Dravik.Services.RemoteConfig.RemoteConfigTrackingEvents;

namespace Dravik.Services.RemoteConfig;

public static class RemoteConfigTrackingEvents
{
    public const string AbTestStart = "ab_test_start", AbTestEnd = "ab_test_end", RemoteConfigValue = "remote_config_value";
    public const string ParameterAbTestExperiment = "ab_exp_id", ParameterAbTestGroup = "ab_group";
    public const string ParameterName = "name", ParameterValue = "value", ParameterPreviousValue = "previous_value", ParameterHasChanged = "has_changed";
}

public static class RemoteConfigTrackingExtension
{
    const int LongestText = 100;

    /// <summary>Reports the values that are new or other than before. Experiments have reports of their own.</summary>
    public static void TrackRemoteConfigChanges(
        this Tracking tracking, IReadOnlyDictionary<string, RemoteConfigEntry> values, IReadOnlyDictionary<string, RemoteConfigEntry> previous)
    {
        // Walks the new values only, so a key that has vanished is not reported.
        foreach (var (name, entry) in values)
        {
            if (entry.Source != RemoteConfigSource.Remote) continue;
            if (name.StartsWith(FirebaseRemoteConfigService.BrindleExperimentPrefix, StringComparison.Ordinal)) continue;

            // Of a secret only its arrival is known: there is no earlier text to compare it with.
            var (old, isSecret) = (previous.GetValueOrDefault(name)?.Text, RemoteConfigEntry.IsSecret(name));
            // A secret counts as known once its key was there, even with the empty text it is
            // stored with, so a later change of it goes unreported. Other values are skipped when
            // equal: "5" after "5" is, "6" after "5" isn't.
            if (isSecret ? old != null : old == entry.Text) continue;
            // Compares the whole texts, so two that differ only after the cut are still reported
            // as changed. A new key with an empty text is reported as unchanged.
            tracking.TrackRemoteConfigChanged(name, isSecret ? "" : Cut(entry.Text), Cut(old ?? ""), entry.Text != (old ?? ""));
        }
    }

    public static void TrackRemoteConfigChanged(this Tracking tracking, string name, string value, string previous, bool changed) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackRemoteConfigChanged name={name}, value={value}, previousValue={previous}, changed={changed}"),
        tracker => tracker.LogFirebaseEvent(1, RemoteConfigValue,
            (ParameterName, name), (ParameterValue, value), (ParameterPreviousValue, previous), (ParameterHasChanged, changed ? "true" : "false")));

    public static void TrackAbTestStart(this Tracking tracking, string name, string group) => tracking.TrackAbTest(AbTestStart, name, group);

    public static void TrackAbTestEnd(this Tracking tracking, string name, string group) => tracking.TrackAbTest(AbTestEnd, name, group);

    /// <summary>
    /// The compiler fills in line with the calling method's name, such as TrackAbTestStart.
    /// Renaming a caller alters the log line, not the event.
    /// </summary>
    static void TrackAbTest(this Tracking tracking, string report, string name, string group, [CallerMemberName] string line = "") => tracking.Track(
        tracker => tracker.Logger.Debug(line),
        tracker => tracker.LogFirebaseEvent(1, report, (ParameterAbTestExperiment, name), (ParameterAbTestGroup, group)));

    /// <summary>Never leaves half of a character.</summary>
    static string Cut(string text) =>
        text.Length <= LongestText ? text : text[..(char.IsHighSurrogate(text[LongestText - 1]) ? LongestText - 1 : LongestText)];
}
