/*
 * Turns collected currency grants into requests for flying particles. It changes no balance: each
 * grant entity is marked for removal, and a grant whose source can be placed on the screen starts
 * a flight there.
 */
using Dravik.Engine.Drawing;

namespace Dravik.Meta.Currency;

/// <summary>Lets the coins of a payment fly from where they come from.</summary>
public sealed class CollectCurrencySystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.CurrencyAmount.AllOf(GameMatcher.CurrencyCollected));

    protected override bool Filter(GameEntity entity) => entity is { hasCurrencyAmount: true, isCurrencyCollected: true };

    protected override void Execute(List<GameEntity> grants)
    {
        foreach (var grant in grants)
        {
            // Marked before the source is looked up, so grants without one are removed too.
            grant.isDestroyed = true;
            if (FindSource(grant) is not { } source) continue;
            // With a limit of 20, 500 coins send 20 particles and 3 coins send 3.
            var count = Math.Min(grant.currencyAmount.Value, contexts.config.currency.FlyingMoneyParticles);
            contexts.game.CreateEntity().AddStartFlyingParticles(FlyingParticleTypeCollection.Currency, source, count);
        }
    }

    static Vector2? FindSource(GameEntity grant)
    {
        if (grant.hasCurrencySourceScreen) return grant.currencySourceScreen.Value;
        if (!grant.hasCurrencySourceWorld || Camera.Main is not { } camera) return null;
        var point = camera.WorldToScreenPoint(grant.currencySourceWorld.Value);
        // A depth of 0 or less is not in front of the camera, so its screen point would mislead.
        return point.Z > 0 ? point.AsVector2() : null;
    }
}
