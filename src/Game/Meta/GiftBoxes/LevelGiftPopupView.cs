/*
 * Runs the offer from the tap on a button to the open box. The base class calls GetReward and then
 * OnEarned once the gift is earned; from then on OnBoxTapped counts taps until Open starts the
 * reveal. The popup doesn't touch the box's view: it sets flags on the entity in
 * giftBoxToCollectEntity, which can be gone at any step, so each one checks for it.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Tweening;
using Dravik.Levels.Flow;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.GiftBoxes;

/// <summary>Offers the box that has come to the middle of the scene. Once it is earned, taps open it.</summary>
public class LevelGiftPopupView : GiftPopupView
{
    const float UnwrapAnimationDuration = 0.5f, HintDelay = 1;

    int taps;
    Tween? hint;

    /// <summary>None once it has left.</summary>
    protected GameEntity? GiftBox => Contexts.game.giftBoxToCollectEntity;

    protected DravikGiftBoxConfig Config => Contexts.config.dravikGiftBox;
    protected override bool RequiresVideo => true;
    protected override bool HideAdButton => Config.HideAdButton;
    protected override AdCallParameters Video => new("gift_box", "GiftBoxPopUpView", "OnGetGift");

    protected virtual bool TryGetNextSkinReward(out SkinData? skinData) => (skinData = GiftBoxService.FindNextSkin(SkinUnlockType.GiftBox)) != null;

    /// <summary>Also stands in for a skin that the player has already.</summary>
    protected virtual int GetCoinReward(out Picture icon)
    {
        icon = Config.CurrencyRewardIcon;
        return RandomService.Game.Int(Config.CurrencyRewardMin, Config.CurrencyRewardMax);
    }

    /// <summary>
    /// A box without a layer passes -1, which the report turns into 0.
    /// </summary>
    protected virtual void TrackGiftBox(bool collected) => Tracking.Instance.TrackGiftBoxVrk(
        collected,
        Contexts.game.isChallengeEndless ? "endless" : Contexts.game.levelType.Value.ToLowerInvariant(),
        GiftBox is { hasEndlessLayer: true } box ? box.endlessLayer.Value : -1);

    protected override OwedReward GetReward(out Picture? coinIcon)
    {
        TrackGiftBox(collected: true);
        // Marks the box as used up when the reward is decided, not when it is shown: on the main
        // track for the level, otherwise for the endless layer.
        if (LevelService.IsOnMainTrack) GiftBoxService.LevelBox.Take();
        else if (GiftBox is { } box) GiftBoxService.SpendEndlessLayer(Contexts.game, box);
        // The coins are drawn even when a skin is found, as the skin reward carries them as its
        // substitute.
        return Owe(TryGetNextSkinReward(out var skin) ? skin : null, GetCoinReward(out coinIcon));
    }

    protected override void OnLoseGift(UiButtonBase button)
    {
        TrackGiftBox(collected: false);
        Close();
    }

    protected override void OnEarned()
    {
        if (GiftBox is not { } box) return;
        box.isOpenable = true;
        box.isBoxBounce = Config.TapsToOpen <= 1;
        // With 0 taps the box opens by itself and the reveal follows after 0.5 + 1 = 1.5 seconds.
        // With 1, taps and hint are held back for those 1.5 seconds. With more, taps count at once
        // and the hint comes after 1.
        if (Config.TapsToOpen <= 0) Open(box, UnwrapAnimationDuration + GiftBoxView.OpeningTime);
        else if (Config.TapsToOpen == 1) HoldBack(UnwrapAnimationDuration + GiftBoxView.OpeningTime);
        else ShowHint(HintDelay);
    }

    protected override void OnBoxTapped()
    {
        // The order matters: an earned box counts the tap before the hidden button is considered,
        // so no second video starts. An unearned box asks for the video only if the offer has no
        // button, and just bounces otherwise.
        if (GiftBox is not { } box) Close();
        else if (box.isOpenable) Count(box);
        else if (HideAdButton) Earn(BoxButton, new("giftbox_hidden_ad", "GiftBoxPopUpView", "OnBoxButton"));
        else box.isBoxBounce = true;
    }

    void Count(GameEntity box)
    {
        // Stops a fade that is still waiting, which would bring back the old count.
        hint?.Kill();
        Openable.Alpha = 0;
        // With TapsToOpen at 3, the first two taps bounce the box and show 2 and 1 left; the third
        // opens it.
        if (++taps >= Config.TapsToOpen)
        {
            Open(box, GiftBoxView.OpeningTime);
            return;
        }
        box.isBoxBounce = true;
        ShowHint(HintDelay / 2);
    }

    void Open(GameEntity box, float revealDelay)
    {
        box.isOpened = true;
        // Also disables the box button, so further taps aren't counted while the box opens.
        RevealAndCollectGift(revealDelay);
    }

    void HoldBack(float seconds)
    {
        BoxButton.IsInteractable = false;
        Tweens.After(seconds, () => BoxButton.IsInteractable = true).Target(this);
        ShowHint(seconds);
    }

    void ShowHint(float delay)
    {
        var left = Config.TapsToOpen - taps;
        TapsLeft.Localize(texts => texts.GiftBoxTapToOpen(left.ToText()));
        hint = Openable.FadeTo(1, FadeDuration).Delay(delay);
    }
}
