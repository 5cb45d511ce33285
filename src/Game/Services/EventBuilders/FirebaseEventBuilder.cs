/*
 * Builds analytics events, turning numbers into text before they are stored. Each event starts
 * with its index as a parameter, and version, key and step are parameters under fixed names. In
 * generic mode other parameters are numbered instead of named, and validation then insists on key
 * and step.
 */
using Dravik.Services.Analytics;

namespace Dravik.Services.EventBuilders;

/// <summary>An event of the analytics service. All its values travel as text.</summary>
public sealed class FirebaseEventBuilder : EventBuilderBase<FirebaseEventBuilder, IAnalytics>
{
    public const string VersionKey = "version", KeyKey = "key", StepKey = "step", EventIndexKey = "event_index";

    int genericIndex;
    bool isGeneric;

    /// <summary>A generic event drops the name.</summary>
    public override FirebaseEventBuilder AddParameter(string key, string value) => isGeneric ? AddGeneric(value) : base.AddParameter(key, value);

    public FirebaseEventBuilder AddParameter(string key, long value) => AddParameter(key, value.ToText());

    public FirebaseEventBuilder AddParameter(string key, double value) => AddParameter(key, value.ToText());

    /// <summary>Adds "arg0", then "arg1" and so on.</summary>
    public FirebaseEventBuilder AddGeneric(string value) => base.AddParameter($"arg{genericIndex++}", value);

    public FirebaseEventBuilder AddGeneric(long value) => AddGeneric(value.ToText());

    public FirebaseEventBuilder AddGeneric(double value) => AddGeneric(value.ToText());

    /// <summary>
    /// Goes to the base method, as do key and step, so that the name survives in generic mode.
    /// </summary>
    public FirebaseEventBuilder SetVersion(int version) => base.AddParameter(VersionKey, version.ToText());

    public FirebaseEventBuilder SetKey(string key) => base.AddParameter(KeyKey, key);

    public FirebaseEventBuilder SetStep(string step) => base.AddParameter(StepKey, step);

    /// <summary>
    /// Affects only parameters added afterwards. With it on, AddParameter("coins", 5) stores "arg0"
    /// = "5"; one added earlier keeps its name.
    /// </summary>
    public FirebaseEventBuilder SetIsGeneric(bool generic)
    {
        isGeneric = generic;
        return This;
    }

    /// <summary>
    /// The pool raises its count only after this, so the first event gets 0.
    /// </summary>
    protected override void InitializeBuilder() => base.AddParameter(EventIndexKey, Pool.Taken.ToText());

    protected override bool ValidateBuilder()
    {
        if (Pool.Sink == null) return Refuse(Failed + "FirebaseAnalytics have not been set.");
        if (!base.ValidateBuilder()) return false;
        if (isGeneric && !(Parameters.ContainsKey(StepKey) && Parameters.ContainsKey(KeyKey)))
            return Refuse(Warning + "Event is marked as generic, but does not have Step and Key specified.");
        // The index is there from the start, so a count of one normally means that the caller
        // added nothing.
        if (Parameters.Count == 1) Logger.Warn(NoParameters);
        if (!Parameters.ContainsKey(VersionKey)) Logger.Warn(Warning + "This event has no specified Version" + Unintended);
        return true;
    }

    protected override void TriggerTrackingSDK(IAnalytics sink) => sink.LogEvent(EventName, [.. Parameters.Select(pair => (pair.Key, pair.Value))]);

    /// <summary>
    /// The numbering goes back to 0, so the next event begins with "arg0" again.
    /// </summary>
    protected override void ResetBuilder()
    {
        base.ResetBuilder();
        (genericIndex, isGeneric) = (0, false);
    }
}
