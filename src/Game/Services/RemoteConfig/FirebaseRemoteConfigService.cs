/*
 * Carries the source's active values into the config context and keeps track of the player's
 * experiments. UpdateRemoteConfigsComponent compares the new values with the previous ones, stores
 * them and lets each bound configuration read them again. UpdateAbTestTracking works apart from
 * that: it compares the experiments among the values with a record in the preferences, which
 * outlives the run.
 */
using Dravik.Services.Analytics;

namespace Dravik.Services.RemoteConfig;

/// <summary>Takes over what the source has activated, and reports what is other than in the run before.</summary>
public sealed class FirebaseRemoteConfigService(
    Contexts contexts, IRemoteValues source, Tracking tracking, Action<IRemoteConfig>? overrideRemoteConfigAction = null)
{
    public const string BrindleExperimentPrefix = "brindle_exp_";

    const string TrackedAbTestsPrefKey = "Rovudez.Firebase.TrackedAbTests";

    readonly Group<ConfigEntity> remoteConfigs = contexts.config.GetGroup(ConfigMatcher.IRemoteConfig);

    public void UpdateRemoteConfigsComponent(bool shouldUpdateValuesFromFirebase)
    {
        var values = source.AllValues;
        // Must precede the replacement, which drops the values compared with. Without earlier
        // values nothing is reported.
        if (contexts.config.hasRemoteConfigValues) tracking.TrackRemoteConfigChanges(values, contexts.config.remoteConfigValues.Value);
        // Must precede Apply, because a MarkedConfig reads its values from this component and not
        // from the source.
        contexts.config.ReplaceRemoteConfigValues(values);
        if (values.Count == 0) return;
        // The list is a copy, so a callback may change the group during the walk.
        foreach (var config in remoteConfigs.Select(entity => entity.iRemoteConfig.Value).ToList())
        {
            if (shouldUpdateValuesFromFirebase) RemoteConfigService.Apply(config);
            overrideRemoteConfigAction?.Invoke(config);
        }
    }

    /// <summary>Reports the experiments that have begun or ended. A move to another group is only recorded.</summary>
    public void UpdateAbTestTracking()
    {
        // With a=1 and b=2 recorded and b=3 and c=1 present, c begins, a ends with its recorded
        // group 1, and b is silently stored as 3.
        var (recorded, present) = (StoredTexts.Read(TrackedAbTestsPrefKey), GetRemoteAbTests());
        foreach (var (name, group) in present.Where(test => !recorded.ContainsKey(test.Key)))
        {
            tracking.SetFirebaseUserProperty(BrindleExperimentPrefix + name, group);
            tracking.TrackAbTestStart(name, group);
        }
        foreach (var (name, group) in recorded.Where(test => !present.ContainsKey(test.Key)))
        {
            tracking.SetFirebaseUserProperty(BrindleExperimentPrefix + name, null);
            tracking.TrackAbTestEnd(name, group);
        }
        // Written last: if a report throws, the old record stays and the next call reports the
        // difference again.
        StoredTexts.Write(TrackedAbTestsPrefKey, present);
    }

    /// <summary>The player's group in each running experiment.</summary>
    public Dictionary<string, string> GetRemoteAbTests()
    {
        Dictionary<string, string> tests = [];
        foreach (var (key, entry) in source.AllValues)
        {
            // An empty text counts as no experiment, so one that was recorded before is reported
            // as ended.
            if (!key.StartsWith(BrindleExperimentPrefix, StringComparison.Ordinal) || entry.Text == "") continue;
            if (!tests.TryAdd(key.Replace(BrindleExperimentPrefix, ""), entry.Text)) Log.Warn($"{key} names an experiment for the second time");
        }
        return tests;
    }
}
