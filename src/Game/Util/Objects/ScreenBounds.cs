using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Util.Objects;

/// <summary>The part of the screen in which the game shows its content.</summary>
public interface IScreenBounds
{
    Rect CalculateScreenSpaceRect();

    /// <summary>At a distance from the game's camera, else on its near plane.</summary>
    Bounds CalculateWorldSpaceBounds(float? cameraDistance = null);
}

/// <summary>Marks it with a rectangle of the interface.</summary>
public sealed class ScreenBounds : Component, IScreenBounds
{
    /// <summary>Its own unless another is given.</summary>
    public RectTransform Area { get => field ?? Rect; set; }

    public Rect CalculateScreenSpaceRect() => Area.GetScreenRect();

    /// <summary>The lower left and the upper right corner, as shares of the screen.</summary>
    public (Vector2 Min, Vector2 Max) CalculateViewportMinMax() => (InViewport(Area.LocalRect.Min), InViewport(Area.LocalRect.Max));

    public Bounds CalculateWorldSpaceBounds(float? cameraDistance = null)
    {
        var camera = Contexts.sharedInstance.game.camera.Value;
        var (min, max) = CalculateViewportMinMax();
        return Bounds.FromMinMax(camera.ClampedViewportToWorldPoint(min, cameraDistance), camera.ClampedViewportToWorldPoint(max, cameraDistance));
    }

    Vector2 InViewport(Vector2 corner) => Area.ToWorld(corner.AsVector3()).AsVector2() / Screen.Size;
}

public sealed class NopScreenBounds : IScreenBounds
{
    public static readonly NopScreenBounds Instance = new();

    public Rect CalculateScreenSpaceRect() => default;
    public Bounds CalculateWorldSpaceBounds(float? cameraDistance = null) => default;
}

/// <summary>The ratios of an area without width or height are 0.</summary>
public static class ScreenBoundsServices
{
    public static float GetVerticalAspectRatio(this IScreenBounds bounds) => Ratio(bounds.CalculateScreenSpaceRect().Size.SwapAxis());
    public static float GetHorizontalAspectRatio(this IScreenBounds bounds) => Ratio(bounds.CalculateScreenSpaceRect().Size);
    public static float GetAspectRatioDifferenceFromCamera(this IScreenBounds bounds) => Ratio(Screen.Size.SwapAxis()).Divide(bounds.GetVerticalAspectRatio());

    /// <summary>The box around the world's origin and the area's corners at the camera itself.</summary>
    public static Bounds CalculateWorldSpaceBounds(this IScreenBounds bounds, Camera camera)
    {
        var area = bounds.CalculateScreenSpaceRect();
        return default(Bounds).Include(camera.ScreenToWorldPoint(area.Max.AsVector3())).Include(camera.ScreenToWorldPoint(area.Min.AsVector3()));
    }

    static float Ratio(Vector2 size) => size.X.Divide(size.Y);
}
