using Dravik.Engine.Drawing;

namespace Dravik.Util.Objects;

/// <summary>How much a camera sees, and how far away it has to stand to see so much.</summary>
public static class CameraExtensions
{
    public static float GetDistanceAtFrustumHeight(this Camera camera, float height) => height / camera.GetFrustumHeightAtDistance(1);
    public static float GetDistanceAtFrustumWidth(this Camera camera, float width) => camera.GetDistanceAtFrustumWidth(width, camera.Aspect);
    public static float GetDistanceAtFrustumWidth(this Camera camera, float width, float aspect) => camera.GetDistanceAtFrustumHeight(width / aspect);

    /// <summary>One distance for the width, one for the height.</summary>
    public static Vector2 GetDistanceAtFrustumSize(this Camera camera, Vector2 size) => size / camera.GetFrustumSizeAtDistance(1);

    public static float GetFrustumHeightAtDistance(this Camera camera, float distance) => 2 * distance * MathF.Tan(camera.FieldOfView / 2 * Rotations.Radians);
    public static float GetFrustumWidthAtDistance(this Camera camera, float distance) => camera.GetFrustumSizeAtDistance(distance).X;
    public static Vector2 GetFrustumSizeAtDistance(this Camera camera, float distance) =>
        new Vector2(camera.Aspect, 1) * camera.GetFrustumHeightAtDistance(distance);

    /// <summary>What an orthographic camera has in place of a distance, for a height or a width.</summary>
    public static float GetOrthographicSizeAtFrustumLength(float length) => length / 2;

    /// <summary>A point beside the screen counts as one on its edge. Without a distance it lies on the near plane.</summary>
    public static Vector3 ClampedViewportToWorldPoint(this Camera camera, Vector2 viewportPosition, float? distance = null) =>
        camera.ViewportToWorldPoint(new(Clamped(viewportPosition), distance ?? camera.Near));

    /// <summary>For an orthographic view of that half height, whatever the camera's own is. Before the camera's turn the point has the given z.</summary>
    public static Vector3 ClampedViewportWithOrthographicSizeToWorldPoint(this Camera camera, float orthographicSize, Vector2 viewportPosition, float z)
    {
        var place = camera.Transform.Position;
        var offset = (Clamped(viewportPosition) * 2 - Vector2.One) * new Vector2(camera.Aspect, 1) * orthographicSize;
        return camera.Transform.Rotation.RotatePointAroundPivot(new(place.AsVector2() + offset, z), place);
    }

    static Vector2 Clamped(Vector2 viewportPosition) => Vector2.Clamp(viewportPosition, Vector2.Zero, Vector2.One);
}
