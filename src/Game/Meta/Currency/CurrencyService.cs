using Dravik.App.UserData;

namespace Dravik.Meta.Currency;

/// <summary>The player's coins.</summary>
public static class CurrencyService
{
    public const string GoldCurrencyId = "GC";

    /// <summary>What a wallet holds.</summary>
    public static IReadOnlyList<string> AllCurrencyIds { get; } = [GoldCurrencyId];

    static Wallet Wallet => BackendService.Instance.GetWallet();

    public static int GetGoldCurrencyBalance() => Wallet.GetBalance(GoldCurrencyId);

    /// <summary>Takes the whole amount or nothing.</summary>
    public static bool TryTakeGoldCurrency(int quantity) => Wallet.TryTakeCurrency(GoldCurrencyId, quantity);

    public static void AddGoldCurrency(int quantity) => Wallet.AddCurrency(GoldCurrencyId, quantity);
}
