using Dravik.Engine.Scene;

namespace Dravik.Engine.Physics;

/// <summary>A flat shape of closed paths in its object's xy plane. A path inside another is a hole.</summary>
public sealed class PolygonCollider2D : Component
{
    public IReadOnlyList<Vector2[]> Paths { get; set; } = [];

    public bool Contains(Vector3 worldPoint)
    {
        var point = Transform.ToLocal(worldPoint).AsVector2();
        return Paths.Count(path => Polygons.Contains(path, point)) % 2 == 1;
    }
}
