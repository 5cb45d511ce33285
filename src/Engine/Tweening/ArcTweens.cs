/*
 * Builds tweens that lead a transform along a Bezier curve or through a row of jumps, in world or
 * local space. The curves run a number from 0 to 1 and set the point at that share. Both jumps
 * hand their own getter and setter to Jump, which adds the arcs to a straight way.
 */
using Dravik.Engine.Scene;

namespace Dravik.Engine.Tweening;

/// <summary>Moves along curves, and jumps. Each targets the transform.</summary>
public static class ArcTweens
{
    /// <summary>
    /// The curve starts at p0 and not where the transform stands, so another p0 makes it leap there
    /// first.
    /// </summary>
    public static Tween BezierMove(this Transform transform, Vector3 p0, Vector3 p1, Vector3 p2, float duration) =>
        Tweens.Run(0, 1, duration, t => transform.Position = Bezier.GetPoint(p0, p1, p2, t)).Target(transform);

    public static Tween BezierMove(this Transform transform, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float duration) =>
        Tweens.Run(0, 1, duration, t => transform.Position = Bezier.GetPoint(p0, p1, p2, p3, t)).Target(transform);

    public static Tween LocalBezierMove(this Transform transform, Vector3 p0, Vector3 p1, Vector3 p2, float duration) =>
        Tweens.Run(0, 1, duration, t => transform.LocalPosition = Bezier.GetPoint(p0, p1, p2, t)).Target(transform);

    public static Tween LocalBezierMove(this Transform transform, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float duration) =>
        Tweens.Run(0, 1, duration, t => transform.LocalPosition = Bezier.GetPoint(p0, p1, p2, p3, t)).Target(transform);

    /// <summary>From where the object stands, in so many equal arcs that rise by the height above the straight way.</summary>
    public static Tween JumpTo(this Transform transform, Vector3 end, float height, int jumps, float duration) =>
        Jump(() => transform.Position, value => transform.Position = value, end, height, jumps, duration).Target(transform);

    /// <inheritdoc cref="JumpTo"/>
    public static Tween LocalJumpTo(this Transform transform, Vector3 end, float height, int jumps, float duration) =>
        Jump(() => transform.LocalPosition, value => transform.LocalPosition = value, end, height, jumps, duration).Target(transform);

    /// <summary>
    /// Fewer than one jump counts as one. Linear ease gives all arcs the same time.
    /// </summary>
    static Tween Jump(Func<Vector3> get, Action<Vector3> set, Vector3 end, float height, int jumps, float duration) =>
        new ValueTween<Vector3>(get, set, end, duration, (from, to, share) =>
        {
            // With two jumps a share of 0.25 is 0.5 of an arc, where 4 * 0.5 * 0.5 gives the full
            // height; shares of 0.5 and 1 give 0, on the ground.
            var inArc = Math.Clamp(share, 0, 1) * Math.Max(1, jumps) % 1;
            return Vector3.Lerp(from, to, share) + Vector3.UnitY * (4 * height * inArc * (1 - inArc));
        }).Ease(Ease.Linear);
}
