using System.Text.Json;
using Dravik.App.UserData;
using Dravik.Meta.Currency;

namespace Dravik.Meta.Rewards;

/// <summary>
/// Keeps what the player has earned until it is paid. The rule that decides on a reward owes it in the same step in which
/// it stores its own progress; views only say when.
/// </summary>
public static class RewardService
{
    const string Key = "Dravik.Rewards.Owed";

    static GameContext Game => Contexts.sharedInstance.game;
    static LocalUserData UserData => BackendService.Instance.GetUserData();

    /// <summary>Nothing while no game runs: what is left then waits in the store.</summary>
    public static IReadOnlyList<OwedReward> Owed => Game.hasOwedRewards ? Game.owedRewards.Value : [];

    public static OwedReward Owe(Reward reward, RewardSource source)
    {
        var owed = new OwedReward(reward, source);
        var all = Game.hasOwedRewards ? Game.owedRewards.Value : Load();
        all.Add(owed);
        Store(all);
        return owed;
    }

    /// <summary>Pays on the spot, and tells what the player got.</summary>
    public static Reward Give(Reward reward, RewardSource source, Vector2? from = null)
    {
        var owed = Owe(reward, source);
        owed.Pay(from);
        return owed.Reward;
    }

    /// <summary>Hands a reward to a popup, which finds it as <c>owedReward</c>. It is paid when the popup ends, if not before.</summary>
    public static GameEntity Paying(this GameEntity popup, OwedReward owed)
    {
        popup.ReplaceOwedReward(owed.DueWith(popup));
        return popup;
    }

    /// <summary>Only the picture of a payment. Nothing flies while its counter isn't shown.</summary>
    public static void Fly(Reward reward, Vector2 from)
    {
        if (reward.Flight is var (type, count))
            Game.CreateEntity().AddStartFlyingParticles(type, from, Math.Min(count, Contexts.sharedInstance.config.currency.FlyingMoneyParticles));
    }

    /// <summary>The first reward that is stored would hold up the frame in which a level ends. This one is thrown away.</summary>
    internal static void RehearseStoring() => StoredFormats.Json<List<OwedReward>>(new()).Write(Key, [new(new CoinReward(1), new(""))]);

    internal static List<OwedReward> Load() => [.. (UserData.GetObject<JsonElement[]>(Key) ?? []).Select(Read).OfType<OwedReward>()];

    internal static bool Remove(OwedReward owed)
    {
        if (!Game.hasOwedRewards || !Game.owedRewards.Value.Remove(owed)) return false;
        Store(Game.owedRewards.Value);
        return true;
    }

    /// <summary>One that can't be read, such as a kind that the game no longer has, takes no other with it.</summary>
    static OwedReward? Read(JsonElement stored)
    {
        try
        {
            return stored.Deserialize<OwedReward>(StoredFormats.JsonOptions) is { Reward: not null, Source: not null } owed ? owed : null;
        }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException or ArgumentException)
        {
            Log.Error($"A reward that was owed can't be read: {stored.GetRawText()}", error);
            return null;
        }
    }

    static void Store(List<OwedReward> all) => UserData.SetObject(Key, all);
}
