using System.Globalization;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;

namespace Dravik.App.UserData;

/// <summary>What the player owns of each currency, and has ever spent of it.</summary>
public sealed class Wallet(IBackendUserData userData)
{
    readonly Dictionary<string, int> balances = [];

    /// <summary>Hears of every change, and of every balance when the wallet is loaded: the currency and its new balance.</summary>
    public event Action<string, int>? OnBalanceChanged;

    public void LoadWallet()
    {
        foreach (var id in CurrencyService.AllCurrencyIds)
        {
            balances[id] = userData.GetInt(BalanceKey(id));
            Notify(id);
        }
    }

    public int GetBalance(string id) =>
        balances.TryGetValue(id, out var balance) ? balance : throw new KeyNotFoundException($"Currency {id} not found in wallet");

    /// <summary>Takes the whole amount or nothing.</summary>
    public bool TryTakeCurrency(string id, int quantity)
    {
        var balance = GetBalance(id);
        if (quantity < 0)
        {
            Log.Error($"{quantity} can't be taken from {id}");
            return false;
        }
        if (balance < quantity)
        {
            Log.Error($"Not enough funds to retrieve from {id}");
            return false;
        }
        var spent = Sum(userData.GetInt(SpentKey(id)), quantity);
        userData.SetInt(SpentKey(id), spent);
        Tracking.Instance.SetFirebaseUserProperty("total_coins_spent", spent.ToString(CultureInfo.InvariantCulture));
        SetBalance(id, balance - quantity);
        return true;
    }

    public void AddCurrency(string id, int quantity) => SetBalance(id, Sum(GetBalance(id), quantity));

    void SetBalance(string id, int balance)
    {
        balances[id] = balance;
        userData.SetInt(BalanceKey(id), balance);
        Tracking.Instance.SetFirebaseUserProperty("coin_balance", balance.ToString(CultureInfo.InvariantCulture));
        Notify(id);
    }

    /// <summary>The money has changed hands, so a listener that fails must not undo the answer.</summary>
    void Notify(string id)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(OnBalanceChanged))
        {
            try
            {
                listener(id, balances[id]);
            }
            catch (Exception error)
            {
                Log.Error("A listener of the wallet failed", error);
            }
        }
    }

    static int Sum(int a, int b) => (int)Math.Clamp((long)a + b, int.MinValue, int.MaxValue);

    static string BalanceKey(string id) => $"Game.Currency.{id}";
    static string SpentKey(string id) => $"Game.CurrencySpent.{id}";
}
