using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames;

/// <summary>
/// Holds a model, one unit wide, in front of the camera, and hangs a lit backdrop behind it. Both are in the scene: a
/// popup without a backdrop of its own lies over them.
/// </summary>
public sealed class MiniGameStage : Component, ILateUpdated
{
    const float FadeDuration = 0.4f;

    /// <summary>As a share of the way to the level's middle: nothing that is left in the level comes so near.</summary>
    const float Distance = 0.4f;

    /// <summary>How much farther away than the model the backdrop hangs.</summary>
    const float Behind = 1.4f;

    (Vector3 Place, Quaternion Rotation, float Size)? origin;
    float arrival;
    Transform? backdrop;
    (SpriteRenderer Sprite, float Alpha)[] layers = [];
    Tween? fade;

    /// <summary>A bright one of the palette.</summary>
    public Color Color { get; set; }

    /// <summary>Degrees by which the model is turned away from facing the player.</summary>
    public Vector3 Tilt { get; set; }

    /// <summary>Where the model's middle is seen, in shares of the screen.</summary>
    public Vector2 Center { get; set; } = new(0.5f, 0.48f);

    /// <summary>As a share of the screen's width.</summary>
    public float Width { get; set; } = 0.82f;

    /// <summary>The middle of the model on the screen.</summary>
    public Vector2 ScreenPoint => Center * Screen.Size;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The model fills this part of a view.</summary>
    public void SeatIn(RectTransform seat)
    {
        Center = seat.Position.AsVector2() / Screen.Size;
        Width = seat.LocalRect.Width * seat.WorldScale.X / Screen.Width;
    }

    public void ShowBackdrop()
    {
        if (backdrop != null || !Game.hasCamera) return;
        backdrop = new SceneObject("Backdrop", Game.camera.Value.Transform).Transform;
        layers = [Layer(new RoundedPicture { Radius = 0 }, 60, Color.Deep(), -4),
            Layer(Shapes.Glow, 1.9f, Color, -3), Layer(Shapes.Rays, 1.5f, Palette.White.WithAlpha(0.18f), -2)];
        var (shown, rays) = (layers, layers[^1].Sprite.Transform);
        Tweens.Run(360, 0, 45, angle => rays.LocalAngles = new(0, 0, angle)).Ease(Ease.Linear).Loops(-1).Target(rays);
        fade = Tweens.Run(0, 1, FadeDuration, share => Fade(shown, share)).Target(backdrop);
    }

    /// <summary>The model flies to its place from where it stands. One that isn't seen yet grows there.</summary>
    public Tween Enter(float duration)
    {
        origin = (Transform.Position, Transform.Rotation, Transform.LocalScale.X);
        arrival = 0;
        return Tweens.Run(0, 1, duration, share => arrival = share).Ease(Transform.LocalScale.X == 0 ? Ease.OutBack : Ease.InOutQuad).Target(this);
    }

    /// <summary>Lets go of the model. The backdrop fades, also if the model is gone before.</summary>
    public void Leave()
    {
        origin = null;
        if (backdrop is not { SceneObject.IsAlive: true } leaving) return;
        var shown = layers;
        backdrop = null;
        fade?.Kill();
        Tweens.Run(1, 0, FadeDuration, share => Fade(shown, share)).Unscaled().Target(leaving).OnComplete(leaving.SceneObject.Destroy);
    }

    public void LateUpdate()
    {
        if (origin == null && backdrop == null || Game is not { hasCamera: true, hasLevelBounds: true }) return;
        var camera = Game.camera.Value;
        var depth = Distance * Vector3.Distance(camera.Transform.Position, Game.levelBounds.Value.Center);
        if (origin is { } from)
        {
            var (place, way) = (camera.ViewportToWorldPoint(new(Center, depth)), from.Size == 0 ? 1 : arrival);
            Transform.Position = Vector3.Lerp(from.Place, place, way);
            Transform.Rotation = Quaternion.Slerp(from.Rotation, camera.Transform.Rotation * Rotations.Euler(Tilt), way);
            Transform.LocalScale = new(float.Lerp(from.Size, Width * ScreenWidthAt(camera, depth), arrival));
            depth = camera.WorldToViewportPoint(Transform.Position).Z;
        }
        if (backdrop == null) return;
        backdrop.Position = camera.ViewportToWorldPoint(new(Center, depth * Behind));
        backdrop.LocalScale = new(ScreenWidthAt(camera, depth * Behind));
    }

    static float ScreenWidthAt(Camera camera, float depth) =>
        Vector3.Distance(camera.ViewportToWorldPoint(new(0, 0, depth)), camera.ViewportToWorldPoint(new(1, 0, depth)));

    static void Fade((SpriteRenderer Sprite, float Alpha)[] layers, float share)
    {
        foreach (var (sprite, alpha) in layers) sprite.Color = sprite.Color.WithAlpha(alpha * share);
    }

    (SpriteRenderer, float) Layer(Picture picture, float size, Color color, int order) =>
        (backdrop!.AddSprite(picture, size, color: color.WithAlpha(0), order: order), color.A);
}
