using System.Text.Json.Serialization;
using Dravik.Engine.Drawing;
using Dravik.Util.Serialization;

namespace Dravik.Meta.BattlePass.Track;

/// <summary>
/// What one level pays on one track, as the season's file names it: <c>{ "Kind": "Coins", "CoinAmount": 50 }</c>. What
/// that does and how it looks is up to its <see cref="BattlePassPlugin{T}"/>.
/// </summary>
[JsonConverter(typeof(Converter))]
public abstract record BattlePassRewardConfiguration
{
    /// <summary>As reports name it.</summary>
    public abstract string RewardName { get; }

    sealed class Converter() : KindConverter<BattlePassRewardConfiguration>(nameof(BattlePassRewardConfiguration));
}

public record EmptyBattlePassRewardConfiguration : BattlePassRewardConfiguration
{
    public override string RewardName => "EmptyReward";
}

/// <summary>Stands for another reward, and is reported under its own name.</summary>
public sealed record TemplateBattlePassRewardConfiguration(BattlePassRewardConfiguration Template) : BattlePassRewardConfiguration
{
    public override string RewardName => "TemplateReward";
}

/// <param name="Position">The point of the screen from which it flies.</param>
/// <param name="CanOpenPopup">It is claimed by itself, not with all others.</param>
public readonly record struct GrantBattlePassRewardRequest(string BattlePassId, Vector2 Position, bool IsPremium, bool CanOpenPopup)
{
    public BattlePassConfig Config => Contexts.sharedInstance.battlePass.GetBattlePassConfigById(BattlePassId)!;
}

/// <param name="NameText">Its label on the track.</param>
/// <param name="CountText">Writes the sum of the quantities of all rewards of its <paramref name="Type"/>.</param>
public readonly record struct InitializeBattlePassRewardData(IText0 NameText, StaticText1 CountText, int Quantity, string Type, Picture? Sprite)
{
    public static InitializeBattlePassRewardData Counted(int amount, string type, string picture) =>
        new(StaticText1.JustTheElement.ToText0(amount), StaticText1.CharacterPlusAndTheElement, amount, type, Picture.Find(picture));

    public static InitializeBattlePassRewardData Named(string key, string type, Picture? picture) =>
        new(new LocalizedText0(key), StaticText1.LowercaseCharacterXAndTheElement, 1, type, picture);
}
