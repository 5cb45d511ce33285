/*
 * Puts a camera behind an interface, so that code can be handed either a real one or one that does
 * nothing. The engine version passes its calls on to the camera and wraps the camera's transform
 * once. The Nop version stores the settings written to it and answers each projection or distance
 * with a default value. IsValid tells the two apart, and also tells when a real camera is gone.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.UiKits.Facades;

/// <summary>A camera for code that has to run without one too.</summary>
public interface ICameraFacade
{
    bool IsValid { get; }
    ITransformFacade Transform { get; }
    Vector2 PixelSize { get; }
    bool IsOrthographic { get; set; }
    float OrthographicSize { get; set; }
    float NearClipPlane { get; set; }
    float FarClipPlane { get; set; }

    Ray ScreenPointToRay(Vector2 screenPoint);

    /// <summary>Z is the distance in front of the camera.</summary>
    Vector3 ScreenToWorldPoint(Vector3 screenPoint);
    /// <summary>
    /// The depth is dropped, so going back through ScreenToWorldPoint needs a distance chosen by
    /// the caller.
    /// </summary>
    Vector2 WorldToScreenPoint(Vector3 worldPoint);

    /// <param name="aspect">None is the camera's own.</param>
    float GetPerspectiveCameraDistanceAtFrustumWidth(float width, float? aspect = null);
    float GetPerspectiveCameraDistanceAtFrustumHeight(float height);
}

public sealed class EngineCameraFacade(Camera camera) : ICameraFacade
{
    /// <summary>
    /// The only member here that asks whether the camera is still alive; code that may outlive the
    /// camera has to check it first.
    /// </summary>
    public bool IsValid => camera.IsAlive;
    /// <summary>
    /// This wrapper throws when it is used after the camera's object has died.
    /// </summary>
    public ITransformFacade Transform { get; } = new EngineTransformFacade(camera.Transform);
    /// <summary>
    /// Taken from the whole screen and not from the camera.
    /// </summary>
    public Vector2 PixelSize => Screen.Size;
    public bool IsOrthographic { get => camera.IsOrthographic; set => camera.IsOrthographic = value; }
    public float OrthographicSize { get => camera.OrthographicSize; set => camera.OrthographicSize = value; }
    public float NearClipPlane { get => camera.Near; set => camera.Near = value; }
    public float FarClipPlane { get => camera.Far; set => camera.Far = value; }

    public Ray ScreenPointToRay(Vector2 screenPoint) => camera.ScreenPointToRay(screenPoint);
    public Vector3 ScreenToWorldPoint(Vector3 screenPoint) => camera.ScreenToWorldPoint(screenPoint);
    public Vector2 WorldToScreenPoint(Vector3 worldPoint) => camera.WorldToScreenPoint(worldPoint).AsVector2();

    /// <summary>
    /// The camera measures by height, so the width is first divided by the aspect: a width of 16 at
    /// an aspect of 1.6 asks for the distance at height 10.
    /// </summary>
    public float GetPerspectiveCameraDistanceAtFrustumWidth(float width, float? aspect = null) =>
        camera.GetDistanceAtFrustumHeight(width / (aspect ?? camera.Aspect));

    public float GetPerspectiveCameraDistanceAtFrustumHeight(float height) => camera.GetDistanceAtFrustumHeight(height);
}

/// <summary>Keeps its settings and sees nothing.</summary>
public sealed class NopCameraFacade : Singleton<NopCameraFacade>, ICameraFacade
{
    public bool IsValid => false;
    /// <summary>
    /// One shared instance that keeps what is written to it, so its users see each other's values.
    /// </summary>
    public ITransformFacade Transform => NopTransformFacade.Instance;
    public Vector2 PixelSize => default;
    public bool IsOrthographic { get; set; }
    public float OrthographicSize { get; set; }
    public float NearClipPlane { get; set; }
    public float FarClipPlane { get; set; }

    public Ray ScreenPointToRay(Vector2 screenPoint) => default;
    public Vector3 ScreenToWorldPoint(Vector3 screenPoint) => default;
    public Vector2 WorldToScreenPoint(Vector3 worldPoint) => default;
    public float GetPerspectiveCameraDistanceAtFrustumWidth(float width, float? aspect = null) => 0;
    public float GetPerspectiveCameraDistanceAtFrustumHeight(float height) => 0;
}
