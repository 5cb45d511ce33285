using Dravik.Services.Analytics;

namespace Dravik.App.UserData;

/// <summary>What the player owns of each currency, and has ever spent of it.</summary>
public sealed class Wallet(LocalUserData userData)
{
    public const string GoldCurrencyId = "GC";

    static readonly string[] ids = [GoldCurrencyId];

    /// <summary>Hears of every payment: the currency and its new balance.</summary>
    public event Action<string, int>? OnBalanceChanged;

    public int GetBalance(string id) => Math.Max(0, userData.GetInt(Key("Currency", id)));

    /// <summary>A currency of which nothing is stored begins at 0. Nothing is written, and nobody is told.</summary>
    public void Initialize()
    {
        foreach (var id in ids)
        {
            userData.SetDefaultInt(Key("Currency", id), 0);
            userData.SetDefaultInt(Key("CurrencySpent", id), 0);
        }
    }

    /// <summary>Tells every balance as it is stored. What isn't stored yet is from now on.</summary>
    public void LoadWallet()
    {
        foreach (var id in ids)
        {
            TellAll(id, GetBalance(id));
            userData.GetInt(Key("CurrencySpent", id));
        }
    }

    /// <summary>A negative quantity lowers the balance, down to 0, without counting as spent.</summary>
    public void AddCurrency(string id, int quantity) => TellAll(id, SetBalance(id, Sum(GetBalance(id), quantity)));

    /// <summary>Takes the whole amount or nothing.</summary>
    public bool TryTakeCurrency(string id, int quantity)
    {
        var balance = GetBalance(id);
        if (quantity < 0 || balance < quantity)
        {
            Log.Error(quantity < 0 ? $"{quantity} is no price in {id}" : $"Not enough funds to retrieve from {id}");
            return false;
        }
        var spent = Sum(userData.GetInt(Key("CurrencySpent", id)), quantity);
        userData.SetInt(Key("CurrencySpent", id), spent);
        SetBalance(id, balance - quantity);
        Report("total_coins_spent", spent);
        TellAll(id, balance - quantity);
        return true;
    }

    int SetBalance(string id, int balance)
    {
        userData.SetInt(Key("Currency", id), balance);
        Report("coin_balance", balance);
        return balance;
    }

    void TellAll(string id, int balance)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(OnBalanceChanged)) Tell(listener, id, balance);
    }

    /// <summary>The money has changed hands: a listener that fails takes nothing back.</summary>
    static void Tell(Action<string, int> listener, string id, int balance)
    {
        try
        {
            listener(id, balance);
        }
        catch (Exception error)
        {
            Log.Error("A listener of the wallet failed", error);
        }
    }

    static void Report(string property, int value) =>
        Tracking.Instance.SetFirebaseUserProperty(property, value.ToText());

    static int Sum(int a, int b) => (int)Math.Clamp((long)a + b, 0, int.MaxValue);

    static string Key(string kind, string id) =>
        ids.Contains(id) ? $"Game.{kind}.{id}" : throw new KeyNotFoundException($"Currency {id} not found in wallet");
}
