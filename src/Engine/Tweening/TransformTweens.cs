/*
 * Builds tweens for transforms and interface rectangles by handing Tweens.To a getter, a setter,
 * an end value and a duration. The getter runs when the tween starts, not when it is made, so a
 * delayed tween sets out from wherever the object then stands. PathTo and Turn use that moment to
 * capture a path or a rotation, return a plain zero as the start value and work out the real value
 * in the setter.
 */
using Dravik.Engine.Scene;

namespace Dravik.Engine.Tweening;

/// <summary>
/// Fast interpolates quaternions and FastBeyond360 the three angles one by one. The two adding
/// modes go through Turn, which counts from the rotation at the start.
/// </summary>
public enum RotateMode
{
    /// <summary>The short way, never beyond 360 degrees.</summary>
    Fast,
    /// <summary>All the angles given, also beyond 360 degrees.</summary>
    FastBeyond360,
    /// <summary>Adds the angles about the world's axes.</summary>
    WorldAxisAdd,
    /// <summary>Adds the angles about the object's own axes.</summary>
    LocalAxisAdd,
}

/// <summary>Tweens of place, turn and size. Each targets the transform.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform transform, Vector3 end, float duration) =>
        Tweens.To(() => transform.Position, value => transform.Position = value, end, duration).Target(transform);

    public static Tween LocalMoveTo(this Transform transform, Vector3 end, float duration) =>
        Tweens.To(() => transform.LocalPosition, value => transform.LocalPosition = value, end, duration).Target(transform);

    public static Tween ScaleTo(this Transform transform, Vector3 end, float duration) =>
        Tweens.To(() => transform.LocalScale, value => transform.LocalScale = value, end, duration).Target(transform);

    public static Tween ScaleTo(this Transform transform, float end, float duration) => transform.ScaleTo(new Vector3(end), duration);

    /// <summary>
    /// From no rotation to 270 degrees about Y, Fast turns 90 degrees the other way, while
    /// FastBeyond360 goes through all 270. For the adding modes the mode alone picks world or local
    /// rotation, so LocalAxisAdd changes LocalRotation here too.
    /// </summary>
    public static Tween RotateTo(this Transform transform, Vector3 angles, float duration, RotateMode mode = RotateMode.Fast) => mode switch
    {
        RotateMode.Fast => Tweens.To(() => transform.Rotation, value => transform.Rotation = value, Rotations.Euler(angles), duration).Target(transform),
        RotateMode.FastBeyond360 => Tweens.To(() => transform.Angles, value => transform.Angles = value, angles, duration).Target(transform),
        _ => transform.Turn(angles, duration, mode),
    };

    public static Tween LocalRotateTo(this Transform transform, Vector3 angles, float duration, RotateMode mode = RotateMode.Fast) => mode switch
    {
        RotateMode.Fast => transform.LocalRotateTo(Rotations.Euler(angles), duration),
        RotateMode.FastBeyond360 => Tweens.To(() => transform.LocalAngles, value => transform.LocalAngles = value, angles, duration).Target(transform),
        _ => transform.Turn(angles, duration, mode),
    };

    /// <summary>
    /// Takes the shorter way round. At exactly half a turn both are equal and the sign of the given
    /// end decides: from no rotation, 180 and -180 degrees about Y turn opposite ways.
    /// </summary>
    public static Tween LocalRotateTo(this Transform transform, Quaternion end, float duration) =>
        Tweens.To(() => transform.LocalRotation, value => transform.LocalRotation = value, end, duration).Target(transform);

    /// <summary>Along a path through the points, from where the object stands, at an even speed.</summary>
    public static Tween PathTo(this Transform transform, IReadOnlyList<Vector3> points, float duration, bool smooth = true)
    {
        TweenPath? path = null;
        return Tweens.To(
            () =>
            {
                // Copies the points at the start, so later changes to the list have no effect.
                // With no points the path is the object's own place and it stays there. The share
                // is eased before it reaches the path: steady speed needs Ease.Linear, as the
                // default is OutQuad.
                path = new([transform.Position, .. points], smooth);
                return 0;
            },
            share => transform.Position = path!.At(share), 1, duration).Target(transform);
    }

    public static Tween AnchorTo(this RectTransform rect, Vector2 anchoredPosition, float duration) =>
        Tweens.To(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value, anchoredPosition, duration).Target(rect);

    /// <summary>
    /// Reads the whole position again at each step and replaces X alone, so it can run beside
    /// AnchorYTo. AnchorTo writes both parts and would override it.
    /// </summary>
    public static Tween AnchorXTo(this RectTransform rect, float x, float duration) =>
        Tweens.To(() => rect.AnchoredPosition.X, value => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }, x, duration).Target(rect);

    public static Tween AnchorYTo(this RectTransform rect, float y, float duration) =>
        Tweens.To(() => rect.AnchoredPosition.Y, value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }, y, duration).Target(rect);

    public static Tween AnchorMinTo(this RectTransform rect, Vector2 anchor, float duration) =>
        Tweens.To(() => rect.AnchorMin, value => rect.AnchorMin = value, anchor, duration).Target(rect);

    public static Tween AnchorMaxTo(this RectTransform rect, Vector2 anchor, float duration) =>
        Tweens.To(() => rect.AnchorMax, value => rect.AnchorMax = value, anchor, duration).Target(rect);

    public static Tween PivotTo(this RectTransform rect, Vector2 pivot, float duration) =>
        Tweens.To(() => rect.Pivot, value => rect.Pivot = value, pivot, duration).Target(rect);

    public static Tween SizeTo(this RectTransform rect, Vector2 sizeDelta, float duration) =>
        Tweens.To(() => rect.SizeDelta, value => rect.SizeDelta = value, sizeDelta, duration).Target(rect);

    static Tween Turn(this Transform transform, Vector3 angles, float duration, RotateMode mode)
    {
        var isWorld = mode == RotateMode.WorldAxisAdd;
        var start = Quaternion.Identity;
        return Tweens.To(
            () =>
            {
                start = isWorld ? transform.Rotation : transform.LocalRotation;
                return Vector3.Zero;
            },
            turned =>
            {
                // The turn is applied to the captured start each time, so no rounding builds up.
                // On the left it acts after start, about the world's axes; on the right it acts
                // about the object's own.
                if (isWorld) transform.Rotation = Rotations.Euler(turned) * start;
                else transform.LocalRotation = start * Rotations.Euler(turned);
            },
            angles, duration).Target(transform);
    }
}
