namespace Dravik.App.Physics;

/// <summary>Which way things fall, and how fast.</summary>
public sealed class PhysicsConfig
{
    public required Vector3 Gravity3D { get; init; }

    public required Vector2 Gravity2D { get; init; }
}
