using Dravik.Services.Analytics;

namespace Dravik.Services.RemoteConfig;

public static class RemoteConfigTrackingExtension
{
    /// <summary>Experiments have reports of their own.</summary>
    const string ExperimentPrefix = "brindle_exp_";

    const int LongestText = 100;

    /// <summary>Reports the values that are new or other than before.</summary>
    public static void TrackRemoteConfigChanges(
        this Tracking tracking, IReadOnlyDictionary<string, RemoteConfigEntry> values, IReadOnlyDictionary<string, RemoteConfigEntry> previous)
    {
        foreach (var (name, entry) in values)
        {
            if (entry.Source != RemoteConfigSource.Remote || name.StartsWith(ExperimentPrefix, StringComparison.Ordinal)) continue;
            var old = previous.GetValueOrDefault(name);
            if (old?.Text != entry.Text) tracking.TrackRemoteConfigChanged(name, entry.Text, old?.Text ?? "");
        }
    }

    static void TrackRemoteConfigChanged(this Tracking tracking, string name, string value, string previous)
    {
        var changed = value != previous;
        (value, previous) = RemoteConfigEntry.IsSecret(name) ? ("", "") : (Cut(value), Cut(previous));
        tracking.Track(
            _ => Log.Debug($"TrackRemoteConfigChanged name={name}, value={value}, previousValue={previous}, changed={changed}"),
            tracker => tracker.LogFirebaseEvent(1, "remote_config_value",
                ("name", name), ("value", value), ("previous_value", previous), ("has_changed", changed ? "true" : "false")));
    }

    /// <summary>Never leaves half of a character.</summary>
    static string Cut(string text) =>
        text.Length <= LongestText ? text : text[..(char.IsHighSurrogate(text[LongestText - 1]) ? LongestText - 1 : LongestText)];
}
