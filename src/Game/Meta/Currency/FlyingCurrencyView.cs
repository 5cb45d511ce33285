/*
 * Animates particles from a point on the screen to the counter for their kind. A
 * StartFlyingParticles event reaches the view through the listener added in Link; Fly then takes
 * images from a shared stack, moves them all with one tween and puts them back when it completes.
 */
using Dravik.App.Audio;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Ui.Blocks;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Currency;

/// <summary>Draws all that flies to a counter, above every screen and popup. A flight goes to the target of its kind that came last.</summary>
public sealed class FlyingCurrencyView : EngineView, IAnyStartFlyingParticlesListener
{
    /// <summary>
    /// Bend serves as both inner control points of the curve, and Delay is in units of one flight,
    /// not in seconds.
    /// </summary>
    sealed record Particle(UiImage Image, Vector2 Bend, float Delay);

    static readonly AudioClip coinsLanding = new("CoinsLanding");

    readonly Stack<UiImage> idle = [];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyStartFlyingParticlesListener(this);
    }

    public void OnAnyStartFlyingParticles(GameEntity entity, FlyingParticleType type, Vector2 screenPosition, int amount)
    {
        Transform.SetAsLastSibling();
        // Without a target for the kind nothing flies. The target's position is read once, so a
        // flight doesn't follow a counter that moves.
        if (Contexts.game.GetEntitiesWithTargetFlyingParticles(type).LastOrDefault() is { } target)
            Fly(type, screenPosition, target.targetFlyingParticles.ScreenPosition(), amount);
    }

    void Fly(FlyingParticleType type, Vector2 start, Vector2 end, int count)
    {
        var config = Contexts.config.currency;
        // The bend grows with the way: 1000 units at a curve distance of 0.3 shift it by up to 300
        // on each axis.
        var (random, spread) = (RandomService.View, Vector2.Distance(start, end) * config.FlyingMoneyCurveDistance);
        var particles = new Particle[Math.Max(0, count)];
        for (var i = 0; i < count; i++)
        {
            var bend = start + new Vector2(random.Float(-spread, spread), random.Float(-spread, spread));
            // The first particle has no delay, so one always lands at time 1, when the sound
            // plays.
            particles[i] = new(Take(type), bend, i == 0 ? 0 : random.Float(0, config.FlyingMoneyDelay));
        }
        var isToLand = count > 0;
        // With a delay limit of 0.25 time runs to 1.25, so even the latest particle finishes its
        // flight before the images go back.
        Tweens.Run(0, config.FlyingMoneyDelay + 1, config.FlyingMoneyDuration, time =>
        {
            Place(particles, start, end, time);
            // The landing sounds once per flight, and not at all for a count of 0.
            if (time < 1 || !isToLand) return;
            isToLand = false;
            if (type == FlyingParticleTypeCollection.Currency) Contexts.audio.CreateAppAudio(coinsLanding);
            else CommonSounds.Landing();
        }).Target(this).OnComplete(() => PutBack(particles));
    }

    static void Place(Particle[] particles, Vector2 start, Vector2 end, float time)
    {
        foreach (var (image, bend, delay) in particles)
        {
            var share = time - delay;
            // Hidden before its start and from its landing on, while the others still fly.
            image.SceneObject.SetActive(share is > 0 and < 1);
            image.Transform.Position = new(Bezier.GetPoint(start, bend, bend, end, share), 0);
        }
    }

    UiImage Take(FlyingParticleType type)
    {
        // A reused image may come from another kind, so sprite and size are set again each time.
        if (!idle.TryPop(out var image)) image = new Box(SceneObject, Surface.Card).Picture("Coin");
        (image.Sprite, image.Rect.SizeDelta) = type.GetLook();
        image.SceneObject.SetActive(false);
        return image;
    }

    void PutBack(Particle[] particles)
    {
        foreach (var particle in particles)
        {
            particle.Image.SceneObject.SetActive(false);
            idle.Push(particle.Image);
        }
    }
}

static class FlyingCurrencyLayout
{
    /// <summary>
    /// The name must match the one InitializeFlyingCurrencySystem asks for.
    /// </summary>
    [Blueprint("FlyingCurrency")]
    static SceneObject FlyingCurrency() => Build.View<FlyingCurrencyView>(out _);
}
