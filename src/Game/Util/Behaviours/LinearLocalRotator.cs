using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Util.Behaviours;

/// <summary>Keeps its object turning about its own axes.</summary>
public sealed class LinearLocalRotator : Component, IUpdated
{
    /// <summary>Degrees a second.</summary>
    public Vector3 Rotation { get; set; }

    void IUpdated.Update() => Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Rotations.Euler(Rotation * Clock.DeltaTime));
}
