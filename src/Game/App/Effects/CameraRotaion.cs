using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.App.Effects;

/// <summary>Keeps its object turning about its own upright axis.</summary>
public sealed class CameraRotaion : Component, IUpdated
{
    /// <summary>Degrees a second.</summary>
    public float Speed;

    void IUpdated.Update() => Transform.LocalRotation *= Rotations.Euler(new(0, Speed * Clock.DeltaTime, 0));
}
