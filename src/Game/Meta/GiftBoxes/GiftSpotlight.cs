/*
 * Dims and lights a stack of sprites as one. FadeTo tweens a single share through Light, which
 * scales each layer's own alpha by it, while LateUpdate places the stack anew each frame. Layers
 * must be filled before the first FadeTo.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.GiftBoxes;

/// <summary>A backdrop with light that stands right behind its parent, as the camera sees it, and hides the level.</summary>
public sealed class GiftSpotlight : Component, ILateUpdated
{
    /// <summary>In sizes of the parent.</summary>
    const float Distance = 1.3f;

    const float DegreesPerSecond = 8;

    public SpriteRenderer[] Layers = [];

    float[]? alphas;
    float share;
    Tween? fade;

    public void FadeTo(float end, float duration)
    {
        // Read only once, since Light overwrites the colours. A layer of alpha 0.18 gets 0.09 at
        // half the light.
        alphas ??= [.. Layers.Select(layer => layer.Color.A)];
        // Applied before the object is activated, so that it doesn't flash up at full alpha.
        Light(share);
        SceneObject.SetActive(true);
        fade?.Kill();
        // Starts from the current share, so a fade that is cut short turns round without a jump.
        fade = Tweens.Run(share, end, duration, Light).Target(this);
    }

    public void LateUpdate()
    {
        if (Camera.Main is not { Transform: var lens }) return;
        var parent = Transform.Parent!;
        Transform.Position = parent.Position + lens.Forward * Distance * parent.LocalScale.X;
        Transform.Rotation = lens.Rotation;
        Layers[^1].Transform.LocalAngles += new Vector3(0, 0, DegreesPerSecond * Clock.DeltaTime);
    }

    void Light(float value)
    {
        share = value;
        foreach (var (i, layer) in Layers.Index()) layer.Color = layer.Color.WithAlpha(alphas![i] * share);
    }
}
