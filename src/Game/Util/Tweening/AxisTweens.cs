/*
 * Builds tweens that change a single axis of a transform, rectangle or scroll view. Position,
 * scale, pivot and scroll tweens go through a getter and a setter that replace one component of
 * the current value at each write, so changes made meanwhile to the other axes survive. Rotation
 * and size tweens instead hand a complete target to the general tween, with the other components
 * fixed when the tween is made.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Util.Tweening;

/// <summary>Tweens of one axis. Like all tweens they fit a configuration: <c>configuration.Build(transform.MoveXTo)</c>.</summary>
public static class AxisTweens
{
    /// <summary>
    /// These index a Vector3 in Along, both to read the element and to replace it.
    /// </summary>
    const int X = 0, Y = 1, Z = 2;

    public static Tween MoveXTo(this Transform transform, float end, float duration) => transform.Move(X, end, duration);
    public static Tween MoveYTo(this Transform transform, float end, float duration) => transform.Move(Y, end, duration);
    public static Tween MoveZTo(this Transform transform, float end, float duration) => transform.Move(Z, end, duration);

    public static Tween LocalMoveXTo(this Transform transform, float end, float duration) => transform.LocalMove(X, end, duration);
    public static Tween LocalMoveYTo(this Transform transform, float end, float duration) => transform.LocalMove(Y, end, duration);
    public static Tween LocalMoveZTo(this Transform transform, float end, float duration) => transform.LocalMove(Z, end, duration);

    public static Tween ScaleXTo(this Transform transform, float end, float duration) => transform.Scale(X, end, duration);
    public static Tween ScaleYTo(this Transform transform, float end, float duration) => transform.Scale(Y, end, duration);
    public static Tween ScaleZTo(this Transform transform, float end, float duration) => transform.Scale(Z, end, duration);

    // The other two angles of a turn are those in the world when the tween is made, also for a local one.
    public static Tween RotateXTo(this Transform transform, float angle, float duration, RotateMode mode = RotateMode.Fast) =>
        transform.RotateTo(transform.Angles with { X = angle }, duration, mode);

    /// <summary>
    /// With angles (10, 20, 30) and an angle of 90 the target is (10, 90, 30). Two such tweens on
    /// different axes at once each aim at all three angles, unlike two moves.
    /// </summary>
    public static Tween RotateYTo(this Transform transform, float angle, float duration, RotateMode mode = RotateMode.Fast) =>
        transform.RotateTo(transform.Angles with { Y = angle }, duration, mode);

    public static Tween RotateZTo(this Transform transform, float angle, float duration, RotateMode mode = RotateMode.Fast) =>
        transform.RotateTo(transform.Angles with { Z = angle }, duration, mode);

    public static Tween LocalRotateXTo(this Transform transform, float angle, float duration, RotateMode mode = RotateMode.Fast) =>
        transform.LocalRotateTo(transform.Angles with { X = angle }, duration, mode);

    public static Tween LocalRotateYTo(this Transform transform, float angle, float duration, RotateMode mode = RotateMode.Fast) =>
        transform.LocalRotateTo(transform.Angles with { Y = angle }, duration, mode);

    public static Tween LocalRotateZTo(this Transform transform, float angle, float duration, RotateMode mode = RotateMode.Fast) =>
        transform.LocalRotateTo(transform.Angles with { Z = angle }, duration, mode);

    /// <summary>
    /// The pivot is read again at each write, so a tween of its Y can run at the same time without
    /// either undoing the other.
    /// </summary>
    public static Tween PivotXTo(this RectTransform rect, float end, float duration) =>
        Tweens.To(() => rect.Pivot.X, value => rect.Pivot = rect.Pivot with { X = value }, end, duration).Target(rect);

    public static Tween PivotYTo(this RectTransform rect, float end, float duration) =>
        Tweens.To(() => rect.Pivot.Y, value => rect.Pivot = rect.Pivot with { Y = value }, end, duration).Target(rect);

    /// <summary>Keeps the height that the rectangle has when the tween is made.</summary>
    public static Tween SizeXTo(this RectTransform rect, float end, float duration) => rect.SizeTo(rect.SizeDelta with { X = end }, duration);

    /// <summary>
    /// Only the horizontal part is replaced, so vertical scrolling during the tween is kept.
    /// </summary>
    public static Tween ScrollXTo(this ScrollView view, float end, float duration) =>
        Tweens.To(() => view.NormalizedPosition.X, value => view.NormalizedPosition = view.NormalizedPosition with { X = value }, end, duration).Target(view);

    static Tween Move(this Transform transform, int axis, float end, float duration) =>
        Along(axis, () => transform.Position, value => transform.Position = value, end, duration).Target(transform);

    static Tween LocalMove(this Transform transform, int axis, float end, float duration) =>
        Along(axis, () => transform.LocalPosition, value => transform.LocalPosition = value, end, duration).Target(transform);

    static Tween Scale(this Transform transform, int axis, float end, float duration) =>
        Along(axis, () => transform.LocalScale, value => transform.LocalScale = value, end, duration).Target(transform);

    /// <summary>
    /// Takes accessors instead of a vector because the whole vector must be written back to change
    /// one element. If the position is (1, 2, 3) and the tween of axis 1 delivers 3.5, it writes
    /// (1, 3.5, 3); if something else has moved X to 4 by the next write, that 4 stays. The callers
    /// set the target, since only they know the object behind the accessors.
    /// </summary>
    static Tween Along(int axis, Func<Vector3> get, Action<Vector3> set, float end, float duration) =>
        Tweens.To(() => get()[axis], value => set(get().WithElement(axis, value)), end, duration);
}
