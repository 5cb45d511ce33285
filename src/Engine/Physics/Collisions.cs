/*
 * Answers ray and box-sweep queries by walking the list of active colliders. Each collider first
 * brings its bounding sphere up to date, and that sphere discards distant boxes before the exact
 * test. Rays are then tested by Enter in the box's local space, sweeps by OrientedBox in world
 * space. Raycast keeps one nearest hit, while SweepBox fills and sorts the caller's list.
 */
namespace Dravik.Engine.Physics;

/// <summary>Asks which colliders stand in the way, with the poses of this moment.</summary>
public static class Collisions
{
    internal static readonly Vector3 EarthGravity = new(0, -9.81f, 0);

    public static Vector3 Gravity { get; set; } = EarthGravity;

    /// <summary>For what falls in a plane.</summary>
    public static Vector2 Gravity2D { get; set; } = new(0, EarthGravity.Y);

    /// <summary>The nearest hit of a ray. A box around the ray's origin is not hit.</summary>
    public static bool Raycast(Ray ray, out RayHit hit, float maxDistance = float.PositiveInfinity, LayerMask? layers = null)
    {
        hit = default;
        // The negated comparison also turns away a direction with NaN in it, which a test for <= 0
        // would let through.
        if (!(ray.Direction.LengthSquared() > 0)) return false;
        var (origin, direction) = (ray.Origin, Vector3.Normalize(ray.Direction));
        foreach (var collider in BoxCollider.Active.Items)
        {
            collider.FollowObject();
            var (center, squaredRadius) = collider.Sphere;
            var toCenter = center - origin;
            var along = Vector3.Dot(toCenter, direction);
            // By Pythagoras this is the squared distance from the sphere's centre to the ray's
            // line: toCenter (3, 4, 0) along x gives 25 - 9 = 16.
            if (toCenter.LengthSquared() - along * along > squaredRadius) continue;
            if (Enter(collider, origin, direction) is not var (distance, normal)) continue;
            if (distance > maxDistance || !collider.IsAlive || layers?.ContainsLayer(collider.SceneObject.Layer) == false) continue;
            // Shrinking the range makes later colliders beat this hit, which finds the nearest one
            // in an unordered list.
            maxDistance = distance;
            hit = new(collider, origin + direction * distance, normal, distance);
        }
        return hit.Collider != null;
    }

    /// <summary>
    /// Every collider that a moved box touches, nearest first. One that it overlaps from the start has the distance 0
    /// and the normal against the movement; grazing sides don't touch.
    /// </summary>
    public static void SweepBox(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, float distance, List<RayHit> hits)
    {
        hits.Clear();
        var move = direction.LengthSquared() > 0 ? Vector3.Normalize(direction) * distance : default;
        var moving = new OrientedBox(center, halfSize, rotation);
        // A sphere around the middle of the move with this radius encloses the moving box from
        // start to end.
        var reach = halfSize.Length() + move.Length() / 2;
        foreach (var collider in BoxCollider.Active.Items)
        {
            collider.FollowObject();
            var (other, squaredRadius) = collider.Sphere;
            var limit = reach + MathF.Sqrt(squaredRadius);
            if (Vector3.DistanceSquared(center + move / 2, other) > limit * limit || squaredRadius == 0 || !collider.IsAlive) continue;
            var standing = new OrientedBox(collider);
            if (standing.MeetsMoving(moving, move) is not var (share, normal)) continue;
            hits.Add(new(collider, standing.Nearest(center + move * share), normal, move.Length() * share));
        }
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>
    /// Cuts the ray with the three pairs of faces: it is inside the box from the last entry to the
    /// first exit.
    /// </summary>
    static (float Distance, Vector3 Normal)? Enter(BoxCollider collider, Vector3 origin, Vector3 direction)
    {
        // A pose flattened by a zero scale has no inverse, so such a box is not hit.
        if (!Matrix4x4.Invert(collider.Transform.LocalToWorld, out var toLocal)) return null;
        var start = Vector3.Transform(origin, toLocal) - collider.Center;
        // The step is not normalized again, so distances stay in world units: at scale 2 it has
        // length 0.5, and 1 local unit counts as 2.
        var step = Vector3.TransformNormal(direction, toLocal);
        var half = Vector3.Abs(collider.Size) / 2;
        var (enter, leave, axis) = (float.NegativeInfinity, float.PositiveInfinity, 0);
        for (var i = 0; i < 3; i++)
        {
            if (step[i] == 0)
            {
                if (MathF.Abs(start[i]) > half[i]) return null;
                continue;
            }
            var near = (-MathF.CopySign(half[i], step[i]) - start[i]) / step[i];
            var far = (MathF.CopySign(half[i], step[i]) - start[i]) / step[i];
            if (near > enter) (enter, axis) = (near, i);
            leave = MathF.Min(leave, far);
        }
        // A negative entry means that the origin is already inside or the box lies behind it.
        if (enter < 0 || enter > leave) return null;
        var side = Vector3.Zero;
        side[axis] = -MathF.Sign(step[axis]);
        // The transposed inverse keeps the normal upright on its face under uneven scale.
        return (enter, Vector3.Normalize(Vector3.TransformNormal(side, Matrix4x4.Transpose(toLocal))));
    }
}
