/*
 * Runs the popup for a full meter, from the tap on the box to the result that GiftProgressView
 * listens for. GetReward draws the gift, remembers it and empties the meter; OnEarned plays the
 * opening. Close settles an unearned gift as declined, and Leave then publishes the outcome and
 * closes the entity.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;

namespace Dravik.Meta.GiftBoxes.Progress;

/// <summary>Offers the gift of a full meter. Once it is earned it opens by itself.</summary>
public sealed class ProgressGiftPopupView : GiftPopupView
{
    const float UnwrapAnimationDuration = 1.5f, LeaveDuration = 1;

    public ModelImage Model;

    (GiftBoxRewardType Type, string Id, int Amount) gift = (GiftBoxRewardType.None, "", 0);

    /// <summary>
    /// Only the gift at index 0 can be free, and only if the configuration allows it.
    /// </summary>
    protected override bool RequiresVideo => !ProgressGift.IsFree;
    protected override bool HideAdButton => Contexts.config.giftBox.HideAdButton;
    protected override AdCallParameters Video => new("gift_box", "gift_box_popup_view", "get_gift");

    GiftBoxView Gift => Model.Model.Get<GiftBoxView>()!;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Gift.IsRotate = true;
    }

    protected override void OnBoxTapped()
    {
        Gift.BoxBounce();
        OnGetGift(BoxButton);
    }

    protected override void OnEarned()
    {
        Gift.BoxBounce();
        Gift.UnwrapGift();
        Gift.OpenGift(delay: UnwrapAnimationDuration);
        // The reveal waits for the unwrapping, 1.5 seconds, and then for the opening.
        RevealAndCollectGift(UnwrapAnimationDuration + GiftBoxView.OpeningTime);
    }

    protected override OwedReward GetReward(out Picture? coinIcon)
    {
        // Both draws come before Take, because DrawSkin prefers the configured first skin only
        // while the gift index is still 0.
        var (skin, coins) = (ProgressGift.DrawSkin(), ProgressGift.DrawCoins());
        gift = skin == null ? (GiftBoxRewardType.Coin, "coin", coins) : (GiftBoxRewardType.Skin, skin.Id, 0);
        coinIcon = Contexts.config.giftBox.CurrencySprite;
        ProgressGift.Take();
        return Owe(skin, coins);
    }

    /// <summary>An unopened box takes a moment to tumble away; no button answers meanwhile.</summary>
    protected override void Close()
    {
        RemoveListeners();
        if (!IsRewarded)
        {
            ProgressGift.Decline();
            CommonSounds.Loss();
        }
        // Without a drawn reward, the gift is still None with an empty id and amount 0.
        Tracking.Instance.TrackGiftBox(gift.Type, gift.Id, "normal", gift.Amount, LevelService.CompletedLevels + 1, IsRewarded);
        Gift.LostGiftBox();
        Tweens.After(IsRewarded ? 0 : LeaveDuration, Leave).Target(this);
    }

    void Leave()
    {
        // The popup may have been closed during the wait; then no result is published.
        if (IsClosed) return;
        Contexts.game.ReplaceGiftBoxResult(gift.Id, IsRewarded, gift.Type, gift.Amount);
        LinkedEntity.Close();
    }
}
