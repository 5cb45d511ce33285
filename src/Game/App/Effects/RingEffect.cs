/*
 * Linking the view tints both ring sprites and starts one joined sequence that grows and fades
 * them; destroying it kills that sequence, so no tween goes on changing the sprites.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Tweening;

namespace Dravik.App.Effects;

/// <summary>Two rings that grow and fade, the second a little later.</summary>
public sealed class RingEffect : EffectView
{
    const float StartAlpha = 0.3f, ShareOfFadeIn = 0.25f;

    public Ring First, Second;

    Tween? playing;

    public sealed record Ring(SpriteRenderer Sprite, float StartScale, float EndScale, float Duration, float Delay = 0);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var color = entity.hasEffectColor ? entity.effectColor.Value : Color.White;
        playing = Tweens.Sequence().Join(Grow(First, color)).Join(Grow(Second, color));
    }

    public override void OnDestroyed(GameEntity entity)
    {
        playing?.Kill();
        base.OnDestroyed(entity);
    }

    static Sequence Grow(Ring ring, Color color)
    {
        var sprite = ring.Sprite;
        // Set at once, so the ring already stands at its start size and alpha while its delay
        // runs.
        sprite.Color = color.WithAlpha(StartAlpha);
        sprite.Transform.LocalScale = new(ring.StartScale);
        // With a Duration of 2 and a Delay of 1, the ring grows from 1 to 3, reaches full alpha at
        // 1.5 and fades out until 3, so growth and fade end together.
        return Tweens.Sequence()
            .AppendInterval(ring.Delay)
            .Append(sprite.Transform.ScaleTo(ring.EndScale, ring.Duration))
            .Insert(ring.Delay, sprite.FadeTo(1, ring.Duration * ShareOfFadeIn))
            .Insert(ring.Delay + ring.Duration * ShareOfFadeIn, sprite.FadeTo(0, ring.Duration * (1 - ShareOfFadeIn)));
    }
}
