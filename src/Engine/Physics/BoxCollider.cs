using Dravik.Engine.Scene;

namespace Dravik.Engine.Physics;

/// <summary>A box that rays and sweeps hit, moved, turned and scaled with its object.</summary>
public sealed class BoxCollider : Component
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
}

/// <param name="Normal">Of the surface, in world space.</param>
public readonly record struct RayHit(BoxCollider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject SceneObject => Collider.SceneObject;
}
