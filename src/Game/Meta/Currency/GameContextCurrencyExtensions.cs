namespace Dravik.Meta.Currency;

/// <summary>Pays coins. The balance rises at once; the entity asks for the coins that fly to the counter.</summary>
public static class GameContextCurrencyExtensions
{
    /// <param name="position">The point of the world where the coins come from.</param>
    public static GameEntity CollectCurrencyAt(this GameContext context, Vector3 position, int amount)
    {
        var grant = context.CreateEntity();
        grant.isCurrencyCollected = true;
        grant.AddCurrencyAmount(amount);
        CurrencyService.AddGoldCurrency(amount);
        grant.AddCurrencySourceWorld(position);
        return grant;
    }
}
