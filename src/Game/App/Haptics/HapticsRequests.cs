/*
 * Wraps an impact strength in a new app entity, which TapticFeedbackSystem turns into a vibration
 * while vibration is enabled.
 */
namespace Dravik.App.Haptics;

public static class HapticsRequests
{
    public static AppEntity CreateTapticFeedbackEntity(this AppContext context, ImpactFeedback strength)
    {
        var entity = context.CreateEntity();
        entity.AddTapticImpactFeedback(strength);
        return entity;
    }
}
