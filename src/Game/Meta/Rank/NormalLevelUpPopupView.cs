/*
 * Celebrates a rank and brings its reward. Link takes the rank and the debt from the entity and
 * fills the texts; Show then plays the entrance and starts the reveal, which needs the debt that
 * Link has set. Claiming closes the popup, either through the VIP question or directly with an
 * interstitial after it. Derived popups can override the reveal, the coins and the claim.
 */
using Dravik.Meta.Currency;
using Dravik.Meta.Rank.Moves;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Vip;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rank;

/// <summary>A new rank, and the mystery box that comes with it.</summary>
public class NormalLevelUpPopupView : ModalUiPopup, IModalDelegate
{
    protected const float RevealDelay = 0.25f;
    const float VipPanelDelay = 0.5f;

    static readonly AdCallParameters rankUp = new("level", LevelUpTrackingEvents.NormalLevelUp);

    public UiLabel Title;
    public UiLabel Subtitle;
    public RewardReveal MysteryReward;
    public UiLabel MysteryBoxText;
    public Tag MovesReward;
    public UiButton ClaimRewardButton;
    public VIPPreventFuturePopupsView VipPreventFuturePopupsView;

    /// <summary>None for a rank that pays nothing.</summary>
    protected OwedReward? Owed { get; private set; }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var game = contexts.game;
        // The popup may wait in a queue while the player's rank goes on, so the rank it was made
        // for comes first: one queued for rank 4 still says 4 when the player has reached 5.
        var rank = entity.hasReachedRank ? entity.reachedRank.Value : game.userLevelBar.Value;
        // Assigned in both cases, so no earlier debt stays in the view.
        Owed = entity.hasOwedReward ? entity.owedReward.Value : null;
        Title.LocalizeOneOf("LevelComplete.Title");
        Subtitle.Localize(texts => texts.EndlessLevelUpDescription(rank.ToText()));
        MysteryReward.SceneObject.SetActive(Owed != null);
        MysteryBoxText.SceneObject.SetActive(Owed != null);
        MovesReward.SceneObject.SetActive(MovesOnRankUpService.Enabled);
        MovesReward.Label.Localize(texts => "+ " + texts.RankMovesAwarded($"{MovesOnRankUpService.Config.NumberOfMovesAwardedOnRankUp}"));
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        Entrance.Play(SceneObject);
        RevealMysteryBox();
    }

    public virtual void AddListeners() => ClaimRewardButton.AddClickListener(ClaimReward);

    public virtual void RemoveListeners() => ClaimRewardButton.RemoveClickListener(ClaimReward);

    /// <summary>
    /// RaiseRank has already emptied the bar before the popup is queued, so closing is all that is
    /// left to do.
    /// </summary>
    public void ClearBarAndCloseThis() => LinkedEntity.Close();

    protected virtual void RevealMysteryBox()
    {
        Tracking.Instance.OpenMysteryBox(LevelUpTrackingEvents.NormalLevelUp);
        if (Owed == null) return;
        // What the reward settles as decides the text and the path, so one that turns into coins
        // is shown as coins whatever it was owed as.
        var areCoins = Owed.Reward.Settle() is CoinReward;
        MysteryBoxText.LocalizeTextKey = areCoins ? Localization.KeyCurrencyName : Localization.KeySkinProgressUnlockedLabel;
        if (areCoins) RewardCoins(Owed);
        else MysteryReward.Play(Owed, RevealDelay);
    }

    protected virtual void RewardCoins(OwedReward coins)
    {
        MysteryReward.Play(coins, RevealDelay);
        MysteryReward.Icon.Sprite = Contexts.config.dravikLevelUp.CurrencyRewardIcon;
    }

    protected virtual void ClaimReward(UiButtonBase button)
    {
        if (VIPService.ShouldAsk(VIPService.PopupType.RankUp))
        {
            // The panel gets the closing as its callback, so the popup stays open under the
            // question, and this path returns before the interstitial.
            VipPreventFuturePopupsView.Ask(VIPService.PopupType.RankUp, ClearBarAndCloseThis, VipPanelDelay);
            return;
        }
        ClearBarAndCloseThis();
        AdService.Instance.ShowInterstitial(rankUp, null);
    }
}
