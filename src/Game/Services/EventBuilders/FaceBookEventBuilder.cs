/*
 * Builds events for the social network, whose parameters keep their own types instead of becoming
 * text, and which can carry one number to be summed. The base class drives the overrides when the
 * event is delivered.
 */
using Dravik.Services.Social;

namespace Dravik.Services.EventBuilders;

/// <summary>An event of the social network.</summary>
public sealed class FaceBookEventBuilder : EventBuilderBase<FaceBookEventBuilder, ISocial>
{
    float? valueToSum;

    public FaceBookEventBuilder AddParameter(string key, object? value)
    {
        Parameters[key] = value;
        return This;
    }

    public FaceBookEventBuilder SetValue(float value)
    {
        valueToSum = value;
        return This;
    }

    protected override string Details() => Line("Value", valueToSum);

    protected override bool ValidateBuilder()
    {
        if (!base.ValidateBuilder()) return false;
        if (Parameters.Count == 0) Logger.Warn(NoParameters);
        // Only a warning, so the event still goes out. An unset value compares as false and passes
        // silently.
        if (valueToSum < 0) Logger.Warn(Warning + "Revenue Value is below zero" + Unintended);
        return true;
    }

    protected override void TriggerTrackingSDK(ISocial sink) =>
        sink.LogAppEvent(EventName, valueToSum, Parameters.Count == 0 ? null : [.. Parameters.Select(pair => (pair.Key, pair.Value))]);

    protected override void ResetBuilder()
    {
        base.ResetBuilder();
        valueToSum = null;
    }
}
