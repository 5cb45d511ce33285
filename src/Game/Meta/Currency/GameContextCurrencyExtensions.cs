using Dravik.App.UserData;

namespace Dravik.Meta.Currency;

/// <summary>
/// Pays a currency; coins, where none is named. The balance rises at once; what flies to the counter is only a picture of
/// it. The entity that comes back lasts for a frame.
/// </summary>
public static class GameContextCurrencyExtensions
{
    /// <summary>The counter counts, but nothing flies.</summary>
    public static GameEntity CollectCurrency(this GameContext context, int amount, string id = Wallet.GoldCurrencyId)
    {
        var grant = context.CreateEntity();
        grant.isCurrencyCollected = true;
        grant.AddCurrencyAmount(amount);
        BackendService.Instance.GetWallet().AddCurrency(id, amount);
        return grant;
    }

    /// <param name="position">The point of the screen where the coins come from.</param>
    public static GameEntity CollectCurrencyAt(this GameContext context, Vector2 position, int amount, string id = Wallet.GoldCurrencyId)
    {
        var grant = context.CollectCurrency(amount, id);
        grant.AddCurrencySourceScreen(position);
        return grant;
    }

    /// <param name="position">The point of the world where the coins come from.</param>
    public static GameEntity CollectCurrencyAt(this GameContext context, Vector3 position, int amount, string id = Wallet.GoldCurrencyId)
    {
        var grant = context.CollectCurrency(amount, id);
        grant.AddCurrencySourceWorld(position);
        return grant;
    }
}
