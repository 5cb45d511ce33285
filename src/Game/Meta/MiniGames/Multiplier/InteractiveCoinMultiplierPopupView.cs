/*
 * Shows the coins found in blocks and lets the player multiply them. CoinMultiplierPopupLayout
 * builds the view and fills its public fields, which Link needs. Link makes the offer from the
 * entity's owed reward and hands it to the multiplier view; Show plays the entrance and brings up
 * the way to decline. The multiplier view reports the outcome to OnInteractiveCoinFinished, which
 * updates the amount and leaves after a pause. Derived popups word the find and may extend the
 * offer.
 */
using Dravik.App.Audio;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Dravik.Util.Behaviours;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>The coins of blocks that were collected in a level, with the offer to multiply them.</summary>
public abstract class InteractiveCoinMultiplierPopupView : ModalUiPopup
{
    /// <summary>Seconds after which the multiplier comes in.</summary>
    public const float OfferAt = 0.7f;
    static readonly AudioClip found = new("Treasure"), fanfare = new("RewardReveal");

    public UiLabel Title;
    public UiLabel Subtitle;
    public ModelImage Block;
    public ParticleEmitter Burst;

    /// <summary>The row of what was found.</summary>
    public RectTransform CurrencyUi;
    public UiLabel CurrencyUiText;
    public UiImage ExtraIcon;
    public UiLabel ExtraText;
    public InteractiveCoinMultiplierView InteractiveCoinMultiplierView;

    /// <summary>
    /// Set in Link; WriteFind reads it, so it must not run earlier.
    /// </summary>
    CoinMultiplierOffer offer;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        // Stays first, because CreateOffer reads Contexts and LinkedEntity, which this class does
        // not set itself.
        base.Link(contexts, entity);
        Title.LocalizeOneOf("LevelComplete.Title");
        // An entity without a count stands for one block.
        var count = entity.hasCurrencyRewardSourceCount ? entity.currencyRewardSourceCount.Value : 1;
        Subtitle.Localize(texts => DescribeFind(texts, count));
        // The entity must carry an owed reward, and that must be a CoinReward, since the offer
        // casts it.
        offer = CreateOffer(entity.owedReward.Value);
        InteractiveCoinMultiplierView.Setup(offer, OnInteractiveCoinFinished);
        ExtraIcon.SceneObject.SetActive(offer.Extra != null);
        ExtraText.SceneObject.SetActive(offer.Extra != null);
        ExtraIcon.Sprite = offer.Extra?.Reward.Icon;
        WriteFind(1);
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        // The layout lets the multiplier rise at the same OfferAt, so the two stay in step if the
        // constant changes.
        Entrance.Play(SceneObject).InsertCallback(OfferAt, InteractiveCoinMultiplierView.ShowCancelButton);
        Contexts.audio.CreateAppAudio(found);
        // Set to zero before the tween, or the block would stand at full size during the delay of
        // 0.15 seconds.
        Block.Model.Transform.LocalScale = Vector3.Zero;
        Block.Model.Transform.ScaleTo(1, 0.6f).Ease(Ease.OutBack).Delay(0.15f).Unscaled();
    }

    /// <summary>The line under the title.</summary>
    protected abstract string DescribeFind(Localization texts, int blocks);

    /// <summary>A popup that pays more than coins adds that as the offer's <c>Extra</c>.</summary>
    protected virtual CoinMultiplierOffer CreateOffer(OwedReward coins) => new(coins, CoinMultiplierLocation.GoldenBlock)
    {
        CancelDelay = Contexts.config.interactiveCoinMultiplier.GoldenBlockDelayToShowCancelButtonInSeconds,
        ShowsInterstitialOnCancel = true,
        CustomTrackingLocation = LinkedEntity.hasInteractiveCoinMultiplierLocation ? LinkedEntity.interactiveCoinMultiplierLocation.Value : "",
        CustomRewardCurrencyType = LinkedEntity.hasInteractiveCoinMultiplierCurrencyType ? LinkedEntity.interactiveCoinMultiplierCurrencyType.Value : "",
    };

    /// <summary>The player has seen the outcome.</summary>
    protected virtual void Leave() => LinkedEntity.Close();

    /// <summary>
    /// Only the display changes here; paying is the work of the offer's Pay. A multiplier of 0
    /// means that the player declined.
    /// </summary>
    void OnInteractiveCoinFinished(int multiplier)
    {
        // The popup may have gone while the video ran, and then there is nothing left to update or
        // close.
        if (IsClosed) return;
        // Scheduled before the check for 0, so that a declined offer closes the popup too.
        Tweens.After(InteractiveCoinMultiplierView.Linger, Leave).Unscaled().Target(this);
        if (multiplier == 0) return;
        WriteFind(multiplier);
        Contexts.audio.CreateAppAudio(fanfare);
        // Growing, holding and shrinking take 0.25, 0.35 and 0.3 seconds, 0.9 in all, and run
        // while the wait for Leave is already counting.
        Tweens.Sequence().Unscaled().Target(this)
            .Append(CurrencyUi.ScaleTo(1.35f, 0.25f).Ease(Ease.OutBack)).AppendCallback(Burst.Play).AppendInterval(0.35f).Append(CurrencyUi.ScaleTo(1, 0.3f));
    }

    void WriteFind(int factor)
    {
        // 50 coins with factor 3 read as 150; Link passes 1 for the plain amount.
        CurrencyUiText.Localize(new CoinReward(offer.Amount * factor).Describe);
        if (offer.Extra is { } extra) ExtraText.Localize(extra.Reward.Describe);
    }
}

public static class CoinMultiplierPopupLayout
{
    const float BlockSize = 500;

    /// <param name="block">It turns on the stage.</param>
    public static Box Build<T>(out T view, Color color, Blueprint block) where T : InteractiveCoinMultiplierPopupView, new()
    {
        // Creates the view, so its fields can be filled only from here on.
        var stage = Ui.Blocks.Build.Stage(out view, color);
        var heading = stage.Column(8);
        view.Title = heading.Rising(at: 0.2f).Title(size: 104).Fitted();
        view.Subtitle = heading.Rising(at: 0.4f).Text(size: 50);

        var prize = stage.Column(0);
        var light = prize.Area(BlockSize, BlockSize - 40);
        light.Glow(2 * BlockSize, Palette.Yellow.WithAlpha(0.7f));
        view.Burst = light.PaperBurst().At(0.5f, 0.5f);
        // The model's frame is 800 a side, so it reaches past the area of 500 by 460 in which it
        // is centred.
        view.Block = light.Model(OnTurntable(block), 1.6f * BlockSize, 1.6f * BlockSize, 3.2f, new(24, -35, 0)).At(0.5f, 0.5f);

        var find = prize.Row(20);
        // The rect of the whole row, so the coin, its amount and the extra grow together after a
        // multiplication.
        view.CurrencyUi = find.SceneObject.Add<CanvasGroup>().Popping(at: 1).Rect;
        find.Picture("Coin", 104);
        view.CurrencyUiText = find.Title(size: 104).Fitted();
        // Left without a picture, since the extra is known only when Link has made the offer.
        view.ExtraIcon = find.Picture((Picture?)null, 104);
        view.ExtraText = find.Title(size: 104).Fitted();

        view.InteractiveCoinMultiplierView = stage.Rising(InteractiveCoinMultiplierPopupView.OfferAt).CoinMultiplier();
        stage.HeaderCoins();
        return stage;
    }

    /// <summary>
    /// The rotator sits on a parent of the block, so the block turns without a change to its own
    /// local rotation. The table is made inside the factory, a new one each time that runs.
    /// </summary>
    public static Blueprint OnTurntable(Blueprint block) => new(block.Name, () =>
    {
        var table = new SceneObject("Turntable");
        table.Add<LinearLocalRotator>().Rotation = new(0, 40, 0);
        block.Instantiate(table.Transform);
        return table;
    });
}
