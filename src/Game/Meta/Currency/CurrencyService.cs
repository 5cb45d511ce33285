namespace Dravik.Meta.Currency;

/// <summary>The player's coins.</summary>
public static class CurrencyService
{
    public const string GoldCurrencyId = "GC";
    const string BalanceKey = "Game.Currency." + GoldCurrencyId;

    public static int GetGoldCurrencyBalance() => PlayerPrefs.GetInt(BalanceKey);

    public static void AddGoldCurrency(int quantity) => PlayerPrefs.SetInt(BalanceKey, GetGoldCurrencyBalance() + quantity);
}
