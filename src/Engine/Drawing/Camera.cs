using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>Looks along its object's forward axis. Screen points are pixels of the portrait screen, viewport points its shares.</summary>
public sealed class Camera : Component
{
    /// <summary>The first active camera that draws to the screen.</summary>
    public static Camera? Main => throw new NotImplementedException();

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
    public Color BackgroundColor { set => (BackgroundTop, BackgroundBottom) = (value, value); get => BackgroundTop; }

    public float Aspect => (float)Scene.Screen.Width / Scene.Screen.Height;

    public Ray ScreenPointToRay(Vector2 point) => throw new NotImplementedException();
    public Ray ViewportPointToRay(Vector2 point) => throw new NotImplementedException();

    /// <summary>Z is the distance along the camera's forward axis; behind the camera it is negative.</summary>
    public Vector3 WorldToScreenPoint(Vector3 point) => throw new NotImplementedException();
    public Vector3 WorldToViewportPoint(Vector3 point) => throw new NotImplementedException();
    public Vector3 ScreenToWorldPoint(Vector3 pointAndDistance) => throw new NotImplementedException();
    public Vector3 ViewportToWorldPoint(Vector3 pointAndDistance) => throw new NotImplementedException();
}
