using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

/// <summary>What a renderer may have of its own beside its shared material. What isn't given stays.</summary>
public readonly record struct PropertyBlock(Color? Color = null, float? Mark = null, float? Glow = null);

public static class ComponentExtensions
{
    public static void SetEnabled(this IEnumerable<Component> components, bool enabled)
    {
        foreach (var component in components) component.Enabled = enabled;
    }

    public static void SetPropertyBlock(this IEnumerable<MeshRenderer> renderers, PropertyBlock block)
    {
        foreach (var renderer in renderers)
            (renderer.Color, renderer.Mark, renderer.Glow) = (block.Color ?? renderer.Color, block.Mark ?? renderer.Mark, block.Glow ?? renderer.Glow);
    }

    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(alpha);
    public static void SetAlpha(this SpriteRenderer sprite, float alpha) => sprite.Color = sprite.Color.WithAlpha(alpha);

    /// <summary>Takes a copy, so it has to come before the texture is first drawn: the window then lets go of the pixels.</summary>
    public static Picture ToSprite(this Texture texture) => new TexturePicture(texture);

    /// <summary>What the colliders of an object and its active children cover of the ground.</summary>
    public static Rect GetBounds(this SceneObject sceneObject) => sceneObject.GetAllInChildren<BoxCollider>().SelectMany(Corners).GetBounds().ToRectXZ();

    static IEnumerable<Vector3> Corners(BoxCollider box) => Enumerable.Range(0, 8).Select(corner =>
        box.Transform.ToWorld(box.Center + box.Size * (new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - Vector3.HalfOne)));
}
