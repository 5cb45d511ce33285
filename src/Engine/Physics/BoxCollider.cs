using Dravik.Engine.Scene;

namespace Dravik.Engine.Physics;

/// <summary>A box that rays and sweeps hit, moved, turned and scaled with its object.</summary>
public sealed class BoxCollider : Component
{
    Vector3 center, size = Vector3.One;
    Transform place = null!;
    int version = -1;

    /// <summary>All that can be hit now.</summary>
    internal static ActiveList<BoxCollider> Active { get; } = new();

    public Vector3 Center { get => center; set => (center, version) = (value, -1); }
    public Vector3 Size { get => size; set => (size, version) = (value, -1); }

    /// <summary>The sphere around the box, in world space.</summary>
    internal (Vector3 Center, float SquaredRadius) Sphere { get; private set; }

    internal void FollowObject()
    {
        if (place.Version == version) return;
        var pose = place.LocalToWorld;
        version = place.Version;
        var (x, y, z) = (Edge(pose.X, size.X), Edge(pose.Y, size.Y), Edge(pose.Z, size.Z));
        var radius = MathF.Max(
            MathF.Max((x + y + z).LengthSquared(), (x + y - z).LengthSquared()),
            MathF.Max((x - y + z).LengthSquared(), (x - y - z).LengthSquared()));
        Sphere = (Vector3.Transform(center, pose), radius);

        static Vector3 Edge(Vector4 axis, float length) => new Vector3(axis.X, axis.Y, axis.Z) * (length / 2);
    }

    protected override void OnEnabled()
    {
        place = Transform;
        Active.Add(this);
    }

    protected override void OnDisabled() => Active.Remove(this);
}

/// <param name="Normal">Of the surface, in world space.</param>
public readonly record struct RayHit(BoxCollider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject SceneObject => Collider.SceneObject;
}
