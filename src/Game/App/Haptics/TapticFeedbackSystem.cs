namespace Dravik.App.Haptics;

/// <summary>
/// At most one vibration a frame: a notification before an impact, and of each kind the strongest. A selection is too
/// light to be felt.
/// </summary>
public sealed class TapticFeedbackSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.TapticImpactFeedback, AppMatcher.TapticNotificationFeedback);

    protected override bool Filter(AppEntity entity) =>
        contexts.app.isVibrationEnabled && (entity.hasTapticImpactFeedback || entity.hasTapticNotificationFeedback);

    protected override void Execute(List<AppEntity> entities)
    {
        var notification = entities.Max(entity => entity.hasTapticNotificationFeedback ? entity.tapticNotificationFeedback.Value : 0);
        var impact = entities.Max(entity => entity.hasTapticImpactFeedback ? entity.tapticImpactFeedback.Value : 0);
        var milliseconds = (notification, impact) switch
        {
            (not NotificationFeedback.None, _) => 20,
            (_, ImpactFeedback.Light) => 10,
            (_, ImpactFeedback.Medium) => 20,
            (_, ImpactFeedback.Heavy) => 50,
            _ => 0,
        };
        if (milliseconds > 0) Vibrator.Vibrate(milliseconds);
    }
}
