using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Ui.Widgets;

/// <summary>Turns its object round and round, as the light behind something won.</summary>
public sealed class Spin : Component, IUpdated
{
    float angle;

    public float DegreesPerSecond { get; set; } = 90;

    void IUpdated.Update()
    {
        angle = (angle + DegreesPerSecond * Clock.UnscaledDeltaTime) % 360;
        Transform.LocalRotation = Rotations.Euler(0, 0, angle);
    }
}
