using System.ComponentModel.DataAnnotations;
using System.Text.Json.Serialization;
using Dravik.Engine.Scene;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Ui.Views;
using Dravik.Util.Serialization;

namespace Dravik.Meta.Events.DailyRewards;

/// <summary>What a day of the calendar brings.</summary>
[JsonConverter(typeof(DayRewardConverter))]
public abstract record DayReward : IValidatableObject
{
    protected const string Location = "daily_reward";

    /// <summary>The view of the day.</summary>
    public required string Asset { get; init; }

    /// <summary>What stands under its picture, where no sentence is made of it.</summary>
    public virtual string Label => "";

    /// <param name="from">Where the day stands on the screen.</param>
    public abstract void Pay(Vector2 from);

    public IEnumerable<ValidationResult> Validate(ValidationContext validationContext) =>
        Assets.Find(Asset) == null ? [new($"There is no view \"{Asset}\".")] : [];
}

sealed class DayRewardConverter() : KindConverter<DayReward>(nameof(DayReward));

public sealed record CoinDayReward([property: Range(1, 1_000_000)] int Amount) : DayReward
{
    public override string Label => Amount.ToText();

    public override void Pay(Vector2 from) => RewardService.Give(new CoinReward(Amount), new(Location), from);
}

/// <summary>The next skin of these kinds, which is put on before the player's eyes; or coins, when none is left.</summary>
public sealed record SkinDayReward(SkinUnlockType[] UnlockTypes, [property: Range(0, 1_000_000)] int FallbackAmount) : DayReward
{
    const float SelectDelay = 0.3f;

    public override void Pay(Vector2 from)
    {
        if (SkinReward.FindLeft(UnlockTypes).MinBy(left => left.skinUnlockOrder.Value) is not { } skin)
        {
            RewardService.Give(new CoinReward(FallbackAmount), new(Location, "skin_fallback_currency"), Screen.Size / 2);
            return;
        }
        var contexts = Contexts.sharedInstance;
        RewardService.Give(new SkinReward(skin.skinId.Value, FallbackAmount), new(Location));
        skin.ReplaceSkinAutoSelectDelay(contexts.config.theme.ScreenAnimationDuration + SelectDelay);
        contexts.game.CreateGamePopup("Custom SkinScreen", isPooled: true).AddFeaturedSkin(skin);
    }
}
