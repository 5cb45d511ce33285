/*
 * Shorthands for changing part of a transform, in world space or relative to its parent, and for
 * walking or destroying its children. The vectors are values behind properties, so a setter copies
 * the whole vector, replaces the named axes and assigns it back. Overloads that take a Vector2 and
 * the XY resets go through the setters with separate numbers. Nothing is kept between calls.
 */
using Dravik.Engine.Scene;

namespace Dravik.Util.Objects;

/// <summary>Resets, and setters that leave the other axes alone.</summary>
public static class TransformExtensions
{
    /// <summary>
    /// Position and rotation are set in the world but scale relative to the parent, so under a
    /// parent of scale 2 the object still appears at double size.
    /// </summary>
    public static void Reset(this Transform t) => (t.Position, t.Rotation, t.LocalScale) = (default, Quaternion.Identity, Vector3.One);
    public static void PositionReset(this Transform t) => t.Position = default;
    /// <summary>
    /// Z stays as it is, unlike in PositionReset.
    /// </summary>
    public static void PositionXYReset(this Transform t) => t.SetPositionXY(0, 0);
    public static void RotationReset(this Transform t) => t.Rotation = Quaternion.Identity;

    /// <summary>
    /// Everything here is relative to the parent: the object ends up exactly where its parent is,
    /// with the parent's rotation and scale.
    /// </summary>
    public static void LocalReset(this Transform t) => (t.LocalPosition, t.LocalRotation, t.LocalScale) = (default, Quaternion.Identity, Vector3.One);
    public static void LocalPositionReset(this Transform t) => t.LocalPosition = default;
    /// <summary>
    /// Keeps the local Z, which often decides the depth among siblings.
    /// </summary>
    public static void LocalPositionXYReset(this Transform t) => t.SetLocalPositionXY(0, 0);
    public static void LocalRotationReset(this Transform t) => t.LocalRotation = Quaternion.Identity;
    public static void LocalScaleReset(this Transform t) => t.LocalScale = Vector3.One;

    /// <summary>
    /// A single axis can't be assigned through the property, because that would change only a copy;
    /// hence the read, the replacement and the write.
    /// </summary>
    public static void SetPositionX(this Transform t, float x) => t.Position = t.Position with { X = x };
    public static void SetPositionY(this Transform t, float y) => t.Position = t.Position with { Y = y };
    public static void SetPositionZ(this Transform t, float z) => t.Position = t.Position with { Z = z };
    public static void SetPositionXY(this Transform t, float x, float y) => t.Position = t.Position with { X = x, Y = y };
    public static void SetPositionXZ(this Transform t, float x, float z) => t.Position = t.Position with { X = x, Z = z };
    public static void SetPositionYZ(this Transform t, float y, float z) => t.Position = t.Position with { Y = y, Z = z };
    public static void SetPositionXY(this Transform t, Vector2 xy) => t.SetPositionXY(xy.X, xy.Y);
    /// <summary>
    /// The second number of the pair goes to Z: (3, 7) sets X to 3 and Z to 7.
    /// </summary>
    public static void SetPositionXZ(this Transform t, Vector2 xz) => t.SetPositionXZ(xz.X, xz.Y);
    /// <summary>
    /// The pair shifts by one axis: its X goes to Y and its Y to Z.
    /// </summary>
    public static void SetPositionYZ(this Transform t, Vector2 yz) => t.SetPositionYZ(yz.X, yz.Y);
    /// <summary>
    /// Moves from the current position instead of replacing it, so repeated calls add up.
    /// </summary>
    public static void AddPositionXY(this Transform t, Vector2 xy) => t.Position += xy.AsVector3();

    public static void SetLocalPositionX(this Transform t, float x) => t.LocalPosition = t.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Transform t, float y) => t.LocalPosition = t.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Transform t, float z) => t.LocalPosition = t.LocalPosition with { Z = z };
    public static void SetLocalPositionXY(this Transform t, float x, float y) => t.LocalPosition = t.LocalPosition with { X = x, Y = y };
    public static void SetLocalPositionXZ(this Transform t, float x, float z) => t.LocalPosition = t.LocalPosition with { X = x, Z = z };
    public static void SetLocalPositionYZ(this Transform t, float y, float z) => t.LocalPosition = t.LocalPosition with { Y = y, Z = z };
    public static void SetLocalPositionXY(this Transform t, Vector2 xy) => t.SetLocalPositionXY(xy.X, xy.Y);

    /// <summary>
    /// Reads the three angles, replaces one and writes them back together, so the other two return
    /// as they were read.
    /// </summary>
    public static void SetRotationX(this Transform t, float degrees) => t.Angles = t.Angles with { X = degrees };
    public static void SetRotationY(this Transform t, float degrees) => t.Angles = t.Angles with { Y = degrees };
    public static void SetRotationZ(this Transform t, float degrees) => t.Angles = t.Angles with { Z = degrees };
    /// <summary>
    /// Relative to the parent's rotation, where SetRotationX works in the world.
    /// </summary>
    public static void SetLocalRotationX(this Transform t, float degrees) => t.LocalAngles = t.LocalAngles with { X = degrees };
    public static void SetLocalRotationY(this Transform t, float degrees) => t.LocalAngles = t.LocalAngles with { Y = degrees };
    public static void SetLocalRotationZ(this Transform t, float degrees) => t.LocalAngles = t.LocalAngles with { Z = degrees };

    public static void SetLocalScaleX(this Transform t, float x) => t.LocalScale = t.LocalScale with { X = x };
    public static void SetLocalScaleY(this Transform t, float y) => t.LocalScale = t.LocalScale with { Y = y };
    public static void SetLocalScaleZ(this Transform t, float z) => t.LocalScale = t.LocalScale with { Z = z };
    /// <summary>
    /// Takes width and height from the pair and hands the current Z back unchanged.
    /// </summary>
    public static void SetLocalScaleXY(this Transform t, Vector2 xy) => t.LocalScale = new(xy, t.LocalScale.Z);

    /// <summary>Children that come or go during the walk count.</summary>
    public static IEnumerable<T> GetChildrenEnumerable<T>(this Transform t) where T : Transform
    {
        // Count and index are looked up again at each step, so nothing is copied and the walk runs
        // only as far as the caller goes. A child that isn't a T throws InvalidCastException when
        // it is reached.
        for (var i = 0; i < t.Children.Count; i++) yield return (T)t.Children[i];
    }

    /// <summary>Their last hooks run within the call.</summary>
    public static void DestroyImmediateChildren(this Transform t)
    {
        // The array is a copy taken before the first child goes, because destroying children
        // changes the list being walked. Children A, B and C go in the order C, B, A.
        foreach (var child in t.Children.Reverse().ToArray()) child.SceneObject.DestroyNow();
    }
}
