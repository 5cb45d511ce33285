/*
 * Shows the coins a level owes the player and, on some levels, a button that multiplies them for a
 * rewarded video. Setup reads the debt and decides on the offer, and must run before
 * ShowAnimation, which fades the offer in only if there is one. A click leads through Watch to
 * PayBonus, which pays the extra coins, settles the debt and switches the texts to the claimed
 * state. CoinLine builds the layout and fills the view's fields.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Currency;

/// <summary>The coins that a level has earned. On some levels a rewarded video multiplies them.</summary>
public sealed class BonusCurrencyView : Component
{
    static readonly AdCallParameters bonus = new("level", "bonus_currency_level_complete");

    public UiLabel BonusCurrency;
    public UiButton BonusButton;
    public CanvasGroup BonusCurrencyParent;
    public UiImage Multiplier;
    public UiLabel MultiplierLabel;

    OwedReward? owed;
    int currency;
    bool isOffered;

    static Contexts Contexts => Contexts.sharedInstance;
    static LevelCurrencyConfig Config => Contexts.config.levelCurrency;

    /// <summary>What it pays in all.</summary>
    int Multiplied => currency * Config.CurrencyMultiplier;

    /// <summary>A lost level has no coins, and the line takes no room.</summary>
    public void Setup(Contexts contexts)
    {
        owed = LevelEndCoins.Owed;
        // No debt, or one no longer owed, counts as 0 coins and hides the whole line below.
        currency = owed?.IsOwed() == true ? contexts.game.levelEndCurrency.Value : 0;
        SceneObject.SetActive(currency > 0);
        if (contexts.game.isLevelFailed) RewardService.Give(new CoinReward(0), LevelEndCoins.Source);
        // A multiplier of 1 would add nothing, so it makes no offer. The configured start counts
        // levels from 1 but is compared with completed levels: a start of 5 is passed as 4.
        isOffered = Config.CurrencyMultiplier > 1
            && LevelService.CompletedLevels.IsInIntervalSequence(Config.CurrencyMultiplierLevelStart - 1, Config.CurrencyMultiplierLevelInterval);
        // Needs currency to be set already, and brings back the button if an earlier bonus had
        // been claimed.
        ShowClaimed(false);
        MultiplierLabel.Localize(texts => texts.CurrencyMultiplier(Config.CurrencyMultiplier.ToText()));
        BonusCurrencyParent.SceneObject.SetActive(isOffered);
        // The offer already takes its room in the layout, but can't be seen or clicked until
        // ShowAnimation.
        BonusCurrencyParent.Alpha = 0;
        BonusCurrencyParent.Interactable = false;
    }

    /// <summary>Brings the offer in.</summary>
    public void ShowAnimation()
    {
        if (!isOffered) return;
        BonusCurrencyParent.Interactable = true;
        // Unscaled, so it also plays while game time stands still.
        BonusCurrencyParent.FadeTo(1, 0.2f).Unscaled();
        BonusCurrencyParent.Transform.PunchScale(new(0.1f, 0.1f, 0), 0.5f, vibrato: 7).Unscaled();
    }

    protected override void OnCreated() => BonusButton.AddClickListener(Watch);

    /// <summary>
    /// The loop never ends by itself; the id lets OnDisabled find and kill it.
    /// </summary>
    protected override void OnEnabled() => Tweens.Sequence().Id(Multiplier)
        .Append(Multiplier.Transform.ScaleTo(1.1f, 0.5f)).Append(Multiplier.Transform.ScaleTo(1, 0.5f)).Loops(-1);

    protected override void OnDisabled()
    {
        Tweens.Kill(Multiplier);
        // The kill can catch the scale midway, and the next loop should start from 1.
        Multiplier.Transform.LocalScale = Vector3.One;
    }

    void Watch(UiButtonBase button) => button.ShowRewardedVideo(bonus, PayBonus);

    /// <summary>The report names the level's own coins, and the balance with the bonus.</summary>
    void PayBonus()
    {
        // Pays only the difference, since owed.Pay() settles the level's own coins: 40 coins with
        // a multiplier of 3 give 80 here. The view may be gone when the video ends; the player is
        // still paid, just without a point for the coins to come from.
        if (IsAlive) Contexts.game.CollectCurrencyAt(BonusButton.Transform.Position.AsVector2(), Multiplied - currency);
        else Contexts.game.CollectCurrency(Multiplied - currency);
        owed?.Pay();
        if (!IsAlive) return;
        ShowClaimed(true);
        BonusCurrency.Transform.PunchScale(new(0.2f, 0.2f, 0), 0.5f, vibrato: 7).Unscaled();
    }

    /// <summary>
    /// Before the claim the label shows the level's coins and the button the total, such as +40 and
    /// +120; afterwards the label shows +120. Disabling the button keeps the bonus from being
    /// claimed twice.
    /// </summary>
    void ShowClaimed(bool isClaimed)
    {
        BonusCurrency.Text = "+" + (isClaimed ? Multiplied : currency).ToText();
        if (isClaimed) BonusButton.LocalizeTextKey = "Currency.LevelComplete.BonusClaimed";
        else BonusButton.Text = "+" + Multiplied.ToText();
        BonusButton.UiElement.IsEnabled = !isClaimed;
        BonusButton.Icon!.SceneObject.SetActive(!isClaimed);
        Multiplier.SceneObject.SetActive(!isClaimed);
    }
}

public static class CoinLineLayout
{
    /// <summary>What the level has earned, with the offer to multiply it below.</summary>
    public static BonusCurrencyView CoinLine(this Box box)
    {
        var line = box.Column(32);
        // The view sits on the outer column, so hiding it in Setup hides coins and offer together.
        var view = line.SceneObject.Add<BonusCurrencyView>();
        line.Rect.Grow();
        var earned = line.Row(24);
        earned.Picture("Coin", 88);
        view.BonusCurrency = earned.Heading(size: 84);

        // The offer has its own column and canvas group, so it can fade while the earned coins
        // stay visible.
        var offer = line.Column(0);
        view.BonusCurrencyParent = offer.SceneObject.Add<CanvasGroup>();
        view.BonusButton = offer.VideoButton().Named(nameof(view.BonusButton));
        view.Multiplier = Box.On(view.BonusButton).Add<UiImage>("Multiplier", 96, 64).At(1, 1, 16, 16);
        (view.Multiplier.Sprite, view.Multiplier.Color, view.Multiplier.Image.CatchesPointer) = (Shapes.FloatingPill, Palette.Red, false);
        view.MultiplierLabel = Box.On(view.Multiplier).Label(null, UiLabelStyle.ButtonText, 38).At(0.5f, 0.5f);
        view.MultiplierLabel.Rect.SizeDelta = new(96, 64);
        Box.On(view.Multiplier).Layer("Rim", Shapes.Rim).Rect.AddRectOffsets(new(-2));
        return view;
    }
}
