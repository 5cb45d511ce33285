/*
 * Lets the player open chests and owes a prize for each. Link decides beforehand which chest holds
 * the skin; a tap or the callback of a video then leads to OpenChest, which owes the prize, plays
 * the opening and brings in the continue button. Continue queues the usual end popup and closes
 * this one.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Chests;

/// <summary>The first chest opens with a tap, each further one for a video. Then the level ends as usual.</summary>
public sealed class ChestsPopupView : ModalUiPopup, IModalDelegate
{
    const float FadeDuration = 0.3f;

    static readonly AdCallParameters video = new("skin", "chest_open");

    public UiButton ContinueButton;
    public CanvasGroup ContinueButtonCanvasGroup;
    public CanvasGroup InfoLabelCanvasGroup;
    public ChestView[] Chests;
    public SceneObject BestReward;
    public UiImage BestRewardIcon;

    (int Chest, string SkinId)? best;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // A pooled popup can come back with chests that were opened last time.
        foreach (var chest in Chests) chest.Setup();
        var skin = SkinReward.FindNext(SkinUnlockType.Chest)?.skinData.Value;
        // Stays null when there is no skin left to find, and then all chests hold coins.
        best = skin == null ? null : (RandomService.View.Int(Chests.Length), skin.Id);
        BestReward.SetActive(skin != null);
        BestRewardIcon.Sprite = skin?.Icon;
        (ContinueButton.IsInteractable, ContinueButtonCanvasGroup.Alpha, InfoLabelCanvasGroup.Alpha) = (false, 0, 1);
    }

    public void AddListeners()
    {
        foreach (var (index, chest) in Chests.Index())
        {
            // Each round has its own index, so each handler keeps the number of its chest.
            chest.AddClickListener(_ => OpenChest(index));
            chest.RewardedButton!.AddClickListener(button => button.ShowRewardedVideo(video, () => OpenChest(index)));
        }
        ContinueButton.AddClickListener(Continue);
    }

    public void RemoveListeners()
    {
        foreach (var chest in Chests)
        {
            // The handlers are lambdas that nobody kept, so they can't be removed one by one as
            // Continue can.
            chest.RemoveAllClickListeners();
            chest.RewardedButton!.RemoveAllClickListeners();
        }
        ContinueButton.RemoveClickListener(Continue);
    }

    public void OpenChest(int idx)
    {
        // A video's callback may arrive after the popup was closed or the chest opened; no second
        // prize is owed then.
        if (IsClosed || Chests[idx].IsOpen) return;
        // The button doubles as the mark that no chest has been opened yet, so the fades run once
        // per showing.
        if (!ContinueButton.IsInteractable)
        {
            ContinueButtonCanvasGroup.FadeTo(1, FadeDuration).Unscaled();
            InfoLabelCanvasGroup.FadeTo(0, FadeDuration).Unscaled();
            ContinueButton.IsInteractable = true;
        }
        Chests[idx].Open(Owe(idx).DueWith(LinkedEntity));
        // Must follow Open, because EnableRewarded reads IsOpen to hide the button of the opened
        // chest and show the others.
        foreach (var chest in Chests) chest.EnableRewarded();
    }

    OwedReward Owe(int idx)
    {
        var config = Contexts.config.skin;
        // Max keeps the range valid if the configured maximum is below the minimum: 50 and 20 give
        // 50 to 50.
        var coins = RandomService.Game.Int(config.ChestMinCurrency, Math.Max(config.ChestMinCurrency, config.ChestMaxCurrency));
        // The pattern fails on a null best too, which leads to plain coins.
        Reward prize = best is var (chest, skinId) && chest == idx ? new SkinReward(skinId, coins) { IsSeen = true } : new CoinReward(coins);
        return RewardService.Owe(prize, new("chest", "chest_" + (idx + 1).ToText()));
    }

    void Continue(UiButtonBase button)
    {
        // OpenChestPopupSystem can open the popup without a completed level; then it just closes.
        if (Contexts.game.isLevelComplete) Contexts.game.ReplaceNextLevelEndPopup("Dravik LevelCompletePopup");
        LinkedEntity.Close();
    }
}
