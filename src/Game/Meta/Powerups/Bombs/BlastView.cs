/*
 * Plays the picture of an explosion: three sprites grow and fade while the particle emitters fire.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.Powerups.Bombs;

/// <summary>Flash, ring, fire and smoke, authored for a blast with a radius of 1.</summary>
public sealed class BlastView : Component
{
    public SpriteRenderer Flash;
    public SpriteRenderer Core;
    public SpriteRenderer Ring;
    public ParticleEmitter[] Emitters;

    /// <summary>
    /// Sizes are multiples of the radius, because the whole object is scaled by it: at radius 2 the
    /// flash grows from 6 to 14.
    /// </summary>
    public void Play(Vector3 center, float radius)
    {
        (Transform.Position, Transform.LocalScale) = (center, new(radius));
        Burst(Flash, from: 3, to: 7, seconds: 0.45f);
        Burst(Core, from: 3.5f, to: 4.5f, seconds: 0.2f);
        Burst(Ring, from: 1, to: 5, seconds: 0.45f);
        foreach (var emitter in Emitters) emitter.Play();
    }

    /// <summary>
    /// Starts from full alpha and the first size, since the sprite is transparent when built and
    /// after an earlier blast.
    /// </summary>
    static void Burst(SpriteRenderer sprite, float from, float to, float seconds)
    {
        (sprite.Color, sprite.Transform.LocalScale) = (sprite.Color.WithAlpha(1), new(from));
        sprite.Transform.ScaleTo(to, seconds).Ease(Ease.OutCubic);
        sprite.FadeTo(0, seconds).Ease(Ease.InSine);
    }
}
