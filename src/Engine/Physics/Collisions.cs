namespace Dravik.Engine.Physics;

/// <summary>Asks which colliders stand in the way, with the poses of this moment.</summary>
public static class Collisions
{
    /// <summary>The nearest hit of a ray.</summary>
    public static bool Raycast(Ray ray, out RayHit hit, float maxDistance = float.PositiveInfinity) => throw new NotImplementedException();

    /// <summary>Every collider that a moved box touches, nearest first.</summary>
    public static void SweepBox(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, float distance, List<RayHit> hits) => throw new NotImplementedException();

    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);
}
