using System.Text.Json.Serialization;
using Dravik.Engine.Drawing;
using Dravik.Meta.Currency;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Rewards;

/// <summary>
/// Something that the player can be given. A feature adds a kind by deriving a record in its own folder: it is stored
/// under its name without "Reward" and with its settable properties, and so it stands in configurations too:
/// <c>{ "Kind": "Coin", "Amount": 50 }</c>.
/// </summary>
[JsonConverter(typeof(RewardConverter))]
public abstract record Reward
{
    public abstract Picture Icon { get; }

    /// <summary>What flies to where it is kept, and how many of them.</summary>
    public virtual (FlyingParticleType Type, int Count)? Flight => null;

    /// <summary>The line under its picture: an amount or a name.</summary>
    public abstract string Describe(Localization texts);

    /// <summary>What it comes to at this moment. One that can't be had any more names what stands in for it.</summary>
    public virtual Reward Settle() => this;

    /// <summary>What can't be counted stays as it is.</summary>
    public virtual Reward Times(int factor) => this;

    /// <summary>Makes it the player's, and reports that.</summary>
    protected internal abstract void Grant(RewardSource source, RewardBonus? bonus);

    protected static string Plus(int amount) => "+" + amount.ToText();
}

/// <summary>Which feature pays and for what, as reports name them.</summary>
public sealed record RewardSource(string Location, string Details = "")
{
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public InitialReward? Initial { get; init; }
}

/// <summary>What a reward came to before another feature changed it, and which one that was.</summary>
public sealed record InitialReward(int Amount, string Source);

/// <summary>Another feature has multiplied a reward.</summary>
/// <param name="Source">As reports name it.</param>
public sealed record RewardBonus(int Factor, string Source);
