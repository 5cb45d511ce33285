using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>Looks along its object's forward axis. Screen points are pixels of the portrait screen, viewport points its shares.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> active = [];

    /// <summary>The first active camera that draws to the screen.</summary>
    public static Camera? Main => active.Count > 0 ? active[0] : null;

    /// <summary>Vertical, in degrees, of the portrait screen.</summary>
    public float FieldOfView { get; set; } = 60;
    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 5;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;

    /// <summary>Fills the window behind everything, from top to bottom.</summary>
    public Color BackgroundTop { get; set; } = Color.Hex("#E9F0FF");
    public Color BackgroundBottom { get; set; } = Color.Hex("#FFE8E0");

    public float Aspect => (float)Screen.Width / Screen.Height;

    public Ray ScreenPointToRay(Vector2 point) => ViewportPointToRay(point / Screen.Size);

    public Ray ViewportPointToRay(Vector2 point)
    {
        var near = ViewportToWorldPoint(new(point, Near));
        var direction = IsOrthographic ? Transform.Forward : Vector3.Normalize(near - Transform.Position);
        return new(near, direction);
    }

    /// <summary>Z is the distance along the camera's forward axis; behind the camera it is negative.</summary>
    public Vector3 WorldToScreenPoint(Vector3 point)
    {
        var shares = WorldToViewportPoint(point);
        return new(shares.X * Screen.Width, shares.Y * Screen.Height, shares.Z);
    }

    public Vector3 WorldToViewportPoint(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var half = HalfSizeAt(seen.Z);
        return new(seen.X / half.X / 2 + 0.5f, seen.Y / half.Y / 2 + 0.5f, seen.Z);
    }

    public Vector3 ScreenToWorldPoint(Vector3 pointAndDistance) => ViewportToWorldPoint(
        new(pointAndDistance.X / Screen.Width, pointAndDistance.Y / Screen.Height, pointAndDistance.Z));

    public Vector3 ViewportToWorldPoint(Vector3 pointAndDistance)
    {
        var half = HalfSizeAt(pointAndDistance.Z);
        var seen = new Vector3(
            (pointAndDistance.X - 0.5f) * 2 * half.X, (pointAndDistance.Y - 0.5f) * 2 * half.Y, pointAndDistance.Z);
        return Transform.Position + Transform.Rotation.Rotate(seen);
    }

    /// <summary>World to camera: x right, y up, z away from the viewer.</summary>
    internal Matrix4x4 View => ViewFrom(Transform.Position, Transform.Rotation);

    internal static Matrix4x4 ViewFrom(Vector3 position, Quaternion rotation) =>
        Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation));

    /// <summary>Camera to clip space with depths from -1 to 1, for the portrait screen.</summary>
    internal Matrix4x4 Projection => IsOrthographic
        ? new(
            1 / (OrthographicSize * Aspect), 0, 0, 0,
            0, 1 / OrthographicSize, 0, 0,
            0, 0, 2 / (Far - Near), 0,
            0, 0, -(Far + Near) / (Far - Near), 1)
        : Perspective(FieldOfView, Aspect, Near, Far);

    internal static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        var scale = 1 / MathF.Tan(fieldOfView * Rotations.Radians / 2);
        return new(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    protected override void OnEnabled() => active.Add(this);
    protected override void OnDisabled() => active.Remove(this);

    Vector2 HalfSizeAt(float distance)
    {
        var height = IsOrthographic ? OrthographicSize : distance * MathF.Tan(FieldOfView * Rotations.Radians / 2);
        return new(height * Aspect, height);
    }
}
