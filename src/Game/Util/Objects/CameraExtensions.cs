using Dravik.Engine.Drawing;

namespace Dravik.Util.Objects;

/// <summary>How far away a perspective camera has to stand to see so much.</summary>
public static class CameraExtensions
{
    public static float GetDistanceAtFrustumHeight(this Camera camera, float height) => height / 2 / HalfHeight(camera);

    public static float GetDistanceAtFrustumWidth(this Camera camera, float width) =>
        width / 2 / (HalfHeight(camera) * camera.Aspect);

    static float HalfHeight(Camera camera) => MathF.Tan(camera.FieldOfView / 2 * Rotations.Radians);
}
