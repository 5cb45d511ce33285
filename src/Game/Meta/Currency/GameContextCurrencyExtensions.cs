namespace Dravik.Meta.Currency;

/// <summary>
/// Pays coins. The balance rises at once; what flies to the counter is only a picture of it. The entity that comes back
/// lasts for a frame.
/// </summary>
public static class GameContextCurrencyExtensions
{
    /// <summary>The counter counts, but nothing flies.</summary>
    public static GameEntity CollectCurrency(this GameContext context, int amount)
    {
        var grant = context.CreateEntity();
        grant.isCurrencyCollected = true;
        grant.AddCurrencyAmount(amount);
        CurrencyService.AddGoldCurrency(amount);
        return grant;
    }

    /// <param name="position">The point of the screen where the coins come from.</param>
    public static GameEntity CollectCurrencyAt(this GameContext context, Vector2 position, int amount)
    {
        var grant = context.CollectCurrency(amount);
        grant.AddCurrencySourceScreen(position);
        return grant;
    }

    /// <param name="position">The point of the world where the coins come from.</param>
    public static GameEntity CollectCurrencyAt(this GameContext context, Vector3 position, int amount)
    {
        var grant = context.CollectCurrency(amount);
        grant.AddCurrencySourceWorld(position);
        return grant;
    }
}
