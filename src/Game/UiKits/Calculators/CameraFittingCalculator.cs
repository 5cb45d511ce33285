using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.UiKits.Calculators;

/// <summary>Pixels kept free at the edges of the screen.</summary>
public readonly record struct Padding(float Top, float Bottom, float Left, float Right)
{
    public static Padding None => default;
}

public readonly record struct CameraFittingResult(Vector3 Position, float OrthographicSize);

public static class CameraFittingCalculator
{
    /// <summary>What the camera sees within the padding, at its own depth.</summary>
    public static Bounds CalculateScreenBounds(Camera camera, Padding padding) => Bounds.FromMinMax(
        camera.ScreenToWorldPoint(new(padding.Left, padding.Bottom, 0)),
        camera.ScreenToWorldPoint(new(Screen.Width - padding.Right, Screen.Height - padding.Top, 0)));

    /// <summary>The place and size at which a camera shows the target as large as fits within the padding. The camera isn't changed.</summary>
    public static CameraFittingResult GetOrthographicCameraFitting(
        Camera camera, Rect target, Padding padding, Func<Vector3, Vector2> toPlane, Func<Vector2, Vector3> toWorld)
    {
        var seen = CalculateScreenBounds(camera, padding);
        var fit = ScaleCalculator.GetScaleToFitInParent(Vector2.Abs(seen.Size.AsVector2()), toPlane(new(target.Size, 0)));
        var offCentre = (seen.Center - camera.Transform.Position).AsVector2() / fit;
        return new(toWorld(target.Center - offCentre), camera.OrthographicSize / fit);
    }
}
