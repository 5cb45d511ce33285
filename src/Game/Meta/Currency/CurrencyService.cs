using Dravik.App.Audio;
using Dravik.App.UserData;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Currency;

/// <summary>The player's coins.</summary>
public static class CurrencyService
{
    static Wallet Wallet => BackendService.Instance.GetWallet();

    public static int GetGoldCurrencyBalance() => Wallet.GetBalance(Wallet.GoldCurrencyId);

    /// <summary>Takes the whole amount or nothing.</summary>
    public static bool TryTakeGoldCurrency(int quantity) => Wallet.TryTakeCurrency(Wallet.GoldCurrencyId, quantity);

    /// <summary>Pays for something and reports it. False, with nothing taken, if the player can't afford it.</summary>
    public static bool TrySpend(int price, string location, string details = "")
    {
        if (GetGoldCurrencyBalance() < price || !TryTakeGoldCurrency(price)) return false;
        if (price > 0) CommonSounds.Purchase();
        Tracking.Instance.TrackCurrencySpendVrk(location, price, GetGoldCurrencyBalance(), details);
        return true;
    }

    public static void AddGoldCurrency(int quantity) => Wallet.AddCurrency(Wallet.GoldCurrencyId, quantity);
}
