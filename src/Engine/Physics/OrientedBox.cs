/*
 * Tests a moving box against a standing one by separating axes, and finds the standing box's point
 * nearest to a given one. Both constructors reduce their input to a centre and three half edges
 * that already contain turn and scale, so the tests need no pose. MeetsMoving uses Reach to
 * measure both boxes on each axis and narrows the share of the move in which they overlap.
 */
namespace Dravik.Engine.Physics;

/// <summary>A turned box in world space: its centre and the three half edges.</summary>
readonly struct OrientedBox
{
    readonly Vector3 center, x, y, z;

    public OrientedBox(Vector3 center, Vector3 halfSize, Quaternion rotation)
    {
        this.center = center;
        x = rotation.Rotate(new(halfSize.X, 0, 0));
        y = rotation.Rotate(new(0, halfSize.Y, 0));
        z = rotation.Rotate(new(0, 0, halfSize.Z));
    }

    public OrientedBox(BoxCollider collider)
    {
        var pose = collider.Transform.LocalToWorld;
        var half = collider.Size / 2;
        center = Vector3.Transform(collider.Center, pose);
        x = Vector3.TransformNormal(new(half.X, 0, 0), pose);
        y = Vector3.TransformNormal(new(0, half.Y, 0), pose);
        z = Vector3.TransformNormal(new(0, 0, half.Z), pose);
    }

    /// <summary>
    /// When (as a share of the move) another box reaches this one, and the side it meets. The boxes are apart as long
    /// as one of the fifteen axes shows a gap.
    /// </summary>
    public (float Share, Vector3 Normal)? MeetsMoving(in OrientedBox other, Vector3 move)
    {
        Span<Vector3> axes =
        [
            Vector3.Cross(y, z), Vector3.Cross(z, x), Vector3.Cross(x, y),
            Vector3.Cross(other.y, other.z), Vector3.Cross(other.z, other.x), Vector3.Cross(other.x, other.y),
            Vector3.Cross(x, other.x), Vector3.Cross(x, other.y), Vector3.Cross(x, other.z),
            Vector3.Cross(y, other.x), Vector3.Cross(y, other.y), Vector3.Cross(y, other.z),
            Vector3.Cross(z, other.x), Vector3.Cross(z, other.y), Vector3.Cross(z, other.z),
        ];
        // Starting at 0 gives boxes that overlap from the start the share 0 and this normal, since
        // only a later entry replaces them.
        var (enter, leave, normal) = (0f, 1f, move == default ? Vector3.UnitY : -Vector3.Normalize(move));
        foreach (var candidate in axes)
        {
            var length = candidate.Length();
            // Parallel edges have a cross product near zero, which gives no direction to test.
            if (length < 1e-6f) continue;
            var axis = candidate / length;
            var reach = Reach(axis) + other.Reach(axis);
            var gap = Vector3.Dot(other.center - center, axis);
            var speed = Vector3.Dot(move, axis);
            if (MathF.Abs(speed) < 1e-7f)
            {
                // Without movement along this axis the gap stays as it is, so one gap here rules
                // out the hit.
                if (MathF.Abs(gap) >= reach) return null;
                continue;
            }
            // With reach 2, gap -5 and speed 10, the boxes meet at (-2 + 5) / 10 = 0.3 and part at
            // 0.7.
            var near = (-MathF.CopySign(reach, speed) - gap) / speed;
            var far = (MathF.CopySign(reach, speed) - gap) / speed;
            if (near > enter) (enter, normal) = (near, axis * -MathF.Sign(speed));
            leave = MathF.Min(leave, far);
            if (enter >= leave) return null;
        }
        return (enter, normal);
    }

    /// <summary>The point of the box that is nearest to another one.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        var from = point - center;
        return center + Along(x, from) + Along(y, from) + Along(z, from);

        static Vector3 Along(Vector3 edge, Vector3 from)
        {
            var squared = edge.LengthSquared();
            // The share is held to the edge's ends: a half edge of length 2 and a point 3 along it
            // give 6 / 4, held to 1. A flat edge adds nothing.
            return squared == 0 ? default : edge * Math.Clamp(Vector3.Dot(from, edge) / squared, -1, 1);
        }
    }

    /// <summary>
    /// Half the box's extent along the axis, which must have length 1 for the result to be a
    /// distance.
    /// </summary>
    float Reach(Vector3 axis) =>
        MathF.Abs(Vector3.Dot(x, axis)) + MathF.Abs(Vector3.Dot(y, axis)) + MathF.Abs(Vector3.Dot(z, axis));
}
