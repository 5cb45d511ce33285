using Dravik.Engine.Drawing;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.GiftBoxes;

/// <summary>What the popups of all gift boxes share: the offer, the video that earns the gift, and its reveal.</summary>
public abstract class GiftPopupView : ModalUiPopup, IModalDelegate
{
    public const float ShowDelay = 1.5f, LoseGiftDelay = 1.9f;
    protected const float FadeDuration = 0.5f;
    const float HintDelay = 1;

    public UiLabel Title;
    public UiButton GetGiftButton;
    public UiButton GetGiftFreeButton;
    public UiButton LoseGiftButton;

    /// <summary>Takes the taps on the box, and the one that closes the popup in the end.</summary>
    public BareButton BoxButton;

    /// <summary>Says how many taps open the box.</summary>
    public UiLabel TapsLeft;
    public CanvasGroup Openable;

    public CanvasGroup ShowBeforeComplete;
    public CanvasGroup ShowOnComplete;
    public RewardReveal Reveal;

    OwedReward? gift;
    Picture? coinIcon;

    /// <summary>The reward has been shown in full.</summary>
    protected bool IsRewarded { get; private set; }

    protected abstract bool RequiresVideo { get; }
    protected abstract bool HideAdButton { get; }
    protected abstract AdCallParameters Video { get; }

    /// <summary>What reports name as the origin of coins.</summary>
    protected virtual RewardSource CoinSource => new("gift_box", FormattableString.Invariant($"lvl_{LevelService.CurrentLevel}"));

    protected virtual RewardSource SkinSource => new("gift_box");

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        GetGiftButton.SceneObject.SetActive(!HideAdButton && RequiresVideo);
        GetGiftFreeButton.SceneObject.SetActive(!HideAdButton && !RequiresVideo);
        LoseGiftButton.SceneObject.SetActive(RequiresVideo);
        Openable.Alpha = ShowOnComplete.Alpha = 0;
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        Entrance.Play(SceneObject);
    }

    public void AddListeners()
    {
        GetGiftButton.AddClickListener(OnGetGift);
        GetGiftFreeButton.AddClickListener(OnGetGift);
        LoseGiftButton.AddClickListener(OnLoseGift);
        BoxButton.AddClickListener(OnBoxButton);
    }

    public void RemoveListeners()
    {
        foreach (var button in (UiButtonBase[])[GetGiftButton, GetGiftFreeButton, LoseGiftButton, BoxButton]) button.RemoveAllClickListeners();
    }

    /// <summary>The video was seen, or none is needed.</summary>
    protected abstract void OnEarned();

    /// <summary>The box was tapped before its reward is out.</summary>
    protected abstract void OnBoxTapped();

    /// <summary>Decides what is in the box and owes it, before anything is shown. Progress that goes with it is stored here too.</summary>
    protected abstract OwedReward GetReward(out Picture? coinIcon);

    protected virtual void OnLoseGift(UiButtonBase button) => Close();

    protected virtual void Close() => LinkedEntity.Close();

    protected void OnGetGift(UiButtonBase button) => Earn(button, Video);

    protected void Earn(UiButtonBase button, AdCallParameters video)
    {
        if (RequiresVideo) button.ShowRewardedVideo(video, Earned);
        else Earned();
    }

    protected OwedReward Owe(SkinData? skin, int coins) =>
        skin == null ? RewardService.Owe(new CoinReward(coins), CoinSource) : RewardService.Owe(new SkinReward(skin.Id, coins), SkinSource);

    protected void RevealAndCollectGift(float delay)
    {
        BoxButton.IsInteractable = false;
        ShowBeforeComplete.FadeTo(0, FadeDuration);
        Tweens.After(delay, RevealAndCollectGift).Target(this);
    }

    void RevealAndCollectGift()
    {
        if (IsClosed || gift == null) return;
        Reveal.Play(gift).AppendCallback(() => IsRewarded = BoxButton.IsInteractable = true);
        ShowOnComplete.FadeTo(1, FadeDuration).Delay(HintDelay + FadeDuration);
        Describe(gift.Reward.Settle());
    }

    void Describe(Reward reward)
    {
        if (reward is not CoinReward coins)
        {
            if (reward is SkinReward { Data.ProgressIconOverride: { } icon }) Reveal.Icon.Sprite = icon;
            Reveal.Label.Localize(texts => $"{texts[Localization.KeySkinProgressUnlockedLabel]} {reward.Describe(texts)}".TrimEnd());
            return;
        }
        Reveal.Icon.Sprite = coinIcon ?? coins.Icon;
        Reveal.Label.Localize(texts => texts.GiftBoxCurrencyReward(coins.Amount.ToText()));
    }

    void Earned()
    {
        if (IsClosed || gift != null) return;
        gift = GetReward(out coinIcon).DueWith(LinkedEntity);
        foreach (var button in (UiButton[])[GetGiftButton, GetGiftFreeButton, LoseGiftButton]) button.SceneObject.SetActive(false);
        BoxButton.OnEscape();
        OnEarned();
    }

    void OnBoxButton(UiButtonBase button)
    {
        if (IsRewarded) Close();
        else OnBoxTapped();
    }
}
