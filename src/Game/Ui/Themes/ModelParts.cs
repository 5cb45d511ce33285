/*
 * Hangs empty groups and flat sprites under a model's transform. AddSprite builds on AddGroup, and
 * Facing returns the sprite it was given, so that it can end a chain of calls.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Ui.Themes;

/// <summary>What a model has besides its solid pieces.</summary>
public static class ModelParts
{
    public static Transform AddGroup(this Transform model, string name, Vector3 at = default, Vector3 angles = default)
    {
        var group = new SceneObject(name, model).Transform;
        (group.LocalPosition, group.LocalAngles) = (at, angles);
        return group;
    }

    public static SpriteRenderer AddSprite(this Transform model, Picture? picture, float size, Vector3 at = default, Color? color = null, int order = 0)
    {
        // The group makes and places the child, without a turn of its own; the size then becomes
        // its scale, alike on all axes.
        var sprite = model.AddGroup("Sprite", at).SceneObject.Add<SpriteRenderer>();
        sprite.Picture = picture;
        sprite.Color = color ?? Palette.White;
        sprite.Order = order;
        sprite.Transform.LocalScale = new(size);
        return sprite;
    }

    /// <summary>It turns to the camera, however the model lies.</summary>
    public static SpriteRenderer Facing(this SpriteRenderer sprite)
    {
        sprite.FacesCamera = true;
        return sprite;
    }
}
