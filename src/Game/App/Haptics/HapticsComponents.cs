/*
 * Declares the feedback requests, which are marked to last one frame, and the flag for the
 * player's vibration switch.
 */
namespace Dravik.App.Haptics;

/// <summary>
/// Numbers must rise with strength, since TapticFeedbackSystem takes the highest of a frame and
/// counts a missing impact as 0.
/// </summary>
public enum ImpactFeedback
{
    None = 0,
    Light = 1,
    Medium = 2,
    Heavy = 3,
}

public enum NotificationFeedback
{
    None = 0,
    Success = 1,
    Warning = 2,
    Error = 3,
}

[App, DestroyAfterFrame]
public sealed class TapticImpactFeedbackComponent : IComponent { public ImpactFeedback Value; }

[App, DestroyAfterFrame]
public sealed class TapticNotificationFeedbackComponent : IComponent { public NotificationFeedback Value; }

[App, DestroyAfterFrame]
public sealed class TapticSelectionFeedbackComponent : IComponent;

[App, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class VibrationEnabledComponent : IComponent;
