using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>A flat picture in the world, one unit high unless scaled.</summary>
public sealed class SpriteRenderer : Component, IEffect
{
    Stage? stage;

    public Picture? Picture { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Always turned to the camera.</summary>
    public bool FacesCamera { get; set; }

    /// <summary>Drawn over everything of a lower order; above 0 also over solid things that hide it.</summary>
    public int Order { get; set; }

    protected override void OnEnabled() => (stage = Stage.Of(Transform)).Effects.Add(this);
    protected override void OnDisabled() => stage?.Effects.Remove(this);

    void IEffect.Draw(Stage stage, FlatDrawing drawing)
    {
        if (Picture == null || Color.A <= 0) return;
        if ((Picture is ObjectPicture solid ? solid.TextureFor(ObjectPicture.LargestSide) : WorldPictures.TextureOf(Picture)) is not { } texture) return;
        var half = new Vector2(Picture.Size.X / Picture.Size.Y, 1) * (Picture.WorldHeight / 2);
        var scale = Transform.WorldScale;
        var (right, up) = FacesCamera ? (drawing.Right, drawing.Up) : (Transform.Right, Transform.Up);
        drawing.Add(texture, Transform.Position, right * half.X * scale.X, up * half.Y * scale.Y, Color, Order);
    }
}
