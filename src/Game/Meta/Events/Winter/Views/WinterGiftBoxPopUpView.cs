/*
 * Adapts the general gift popup to a box of the calendar: no video, no ad button, and skin, coins
 * and reports that depend on the box's day. Link reads that day before anything is shown, and Show
 * then opens the box at once through OnGetGift. GetReward marks the day as claimed before it hands
 * over to the base class.
 */
using Dravik.Engine.Drawing;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Services.Analytics;
using Dravik.Ui.Views;

namespace Dravik.Meta.Events.Winter.Views;

/// <summary>Opens a day's box. It takes no video, and can't be declined.</summary>
public sealed class WinterGiftBoxPopUpView : LevelGiftPopupView
{
    int day;

    protected override bool RequiresVideo => false;

    protected override bool HideAdButton => true;

    protected override RewardSource CoinSource => base.CoinSource with { Location = ReportedDate };

    protected override RewardSource SkinSource => new("seasonal_winter_2021");

    string ReportedDate => FormattableString.Invariant($"adventure_date_ {day}");

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // A box without a day gets -1, which leaves the title alone and is no day of the calendar.
        day = GiftBox is { hasAssignedWinterDay: true } box ? box.assignedWinterDay.Value : -1;
        if (day > 0) Title.Localize(texts => WinterEventService.GetWinterEventDate(texts, day));
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        OnGetGift(BoxButton);
    }

    /// <summary>
    /// This is no plain lookup: DrawSkin can use up today's try at the pool, so a second call may
    /// give null where the first gave a skin.
    /// </summary>
    protected override bool TryGetNextSkinReward(out SkinData? skinData) => (skinData = WinterEventService.DrawSkin(day)) != null;

    protected override int GetCoinReward(out Picture icon)
    {
        icon = Config.CurrencyRewardIcon;
        return WinterEventService.GetReward(day)?.CoinFallbackAmount ?? Contexts.config.dravik.WinterEventFallbackCoinReward;
    }

    protected override void TrackGiftBox(bool collected) => Tracking.Instance.TrackGiftBoxVrk(collected, "", -1, ReportedDate);

    protected override OwedReward GetReward(out Picture? coinIcon)
    {
        // The change of this flag triggers WinterEventUserDataSystem, which stores the claim.
        if (Contexts.game.GetEntityWithWinterEventDay(day) is { } claimed) claimed.isWinterRewardClaimed = true;
        else Log.Warn("unable to mark winter reward as collected.. can't find winter-giftbox that is getting collected");
        return base.GetReward(out coinIcon);
    }
}
