using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>
/// Shows lit, moving scene objects in its rectangle, where it is covered, clipped and faded like any image. They stand
/// around the origin of a world of their own, which is drawn again only when something in it has changed.
/// </summary>
public sealed class ModelImage : Graphic
{
    const int Finer = 2, LargestSide = 2048;

    static readonly List<ModelImage> shown = [];

    OwnStage? world;
    SceneObject? model;

    public ModelImage() => CatchesPointer = false;

    /// <summary>What stands at the origin. It is made when it is first asked for or seen.</summary>
    public Blueprint? Blueprint { get; set; }

    /// <summary>So many units around the origin fill the rectangle's height.</summary>
    public float ViewHeight { get; set; } = 2;

    /// <summary>How the camera is turned while it looks at the origin; unturned it looks along z.</summary>
    public Vector3 CameraAngles { get; set; }

    public float FieldOfView { get; set; } = 20;

    /// <summary>The parent of all that is seen; more can be made under it.</summary>
    public Transform Root => World.Transform;

    public SceneObject Model => model ??= Blueprint!.Instantiate(Root);

    internal static List<ModelImage> Shown => shown;

    internal Stage Stage => World.Stage;

    /// <summary>The host draws into it.</summary>
    internal Texture Texture { get; private set; } = new(null);

    /// <summary>The size that the texture is to have; none before it was first seen.</summary>
    internal Vector2Int Pixels { get; private set; }

    /// <summary>How the texture's picture was seen.</summary>
    internal Matrix4x4 DrawnWith { get; set; }

    internal Quaternion CameraRotation => Rotations.Euler(CameraAngles);

    internal Vector3 Eye => CameraRotation.Rotate(new Vector3(0, 0, -Distance));

    internal Matrix4x4 ToClip =>
        Camera.ViewFrom(Eye, CameraRotation) * Camera.Perspective(FieldOfView, Rect.Size.X / Rect.Size.Y, Distance / 10, Distance * 10);

    float Distance => ViewHeight / 2 / MathF.Tan(FieldOfView * Rotations.Radians / 2);

    OwnStage World => world ??= new SceneObject($"{SceneObject.Name} world", active: IsActiveAndEnabled).Add<OwnStage>();

    /// <summary>Where on the screen a point of the model's world is seen.</summary>
    public Vector2 WorldToScreenPoint(Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), ToClip);
        var local = Rect.LocalRect.Center + new Vector2(clip.X, clip.Y) / clip.W * Rect.Size / 2;
        return Placement.Of(Rect).ToScreen(local.X, local.Y);
    }

    internal override void Draw(Painter painter)
    {
        var place = Place(painter, out _);
        var size = Rect.Size * painter.CanvasScale * Finer;
        if (size.X < 1 || size.Y < 1 || painter.Hides(place, Rect.LocalRect)) return;
        size *= Math.Min(1, LargestSide / Math.Max(size.X, size.Y));
        Pixels = new((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));
        // What the host draws begins at the bottom.
        painter.Add(place, Texture, Rect.LocalRect, new(0, 1, 1, -1), Color);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        World.SceneObject.SetActive(true);
        shown.Add(this);
    }

    protected override void OnStarted()
    {
        if (Blueprint != null) _ = Model;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        shown.Remove(this);
        World.SceneObject.SetActive(false);
        Texture.Dispose();
        (Texture, Pixels) = (new(null), default);
    }

    protected override void OnDestroyed() => world?.SceneObject.Destroy();
}
