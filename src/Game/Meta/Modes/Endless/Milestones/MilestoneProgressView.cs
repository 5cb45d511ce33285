/*
 * Runs the milestone bar of a level-up popup and reveals the prize when the milestone was reached.
 * MilestoneProgressLayout builds the view on the object of a RewardReveal and wires up its parts.
 * Setup must come first, because it stores the step that Show, Write and the reveal read. Show
 * then tweens the total of cleared blocks through Write and ends in onComplete, either directly or
 * by way of Celebrate.
 */
using System.Globalization;
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Ui.Blocks;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Endless.Milestones;

/// <summary>The next prize fills with colour as the bar runs, and bursts out when that is full.</summary>
public sealed class MilestoneProgressView : Component
{
    const float FillTime = 1.5f, Linger = 0.5f;

    public RewardReveal Reveal;
    public UiImage Icon;

    /// <summary>The icon in its colours, as far as it is filled.</summary>
    public UiImage Fill;

    public ProgressBar Bar;
    public UiLabel ProgressText;

    MilestoneStep step;

    static Contexts Contexts => Contexts.sharedInstance;

    static DravikEndlessConfig Config => Contexts.config.dravikEndless;

    public void Setup(MilestoneStep shown)
    {
        step = shown;
        // A skin reward without data falls through to the currency sprites, just as coins do.
        Icon.Sprite = Fill.Sprite = step.Prize is SkinReward { Data: { } skin }
            ? skin.ProgressIconOverride ?? skin.Icon
            : Config.CurrencyMilestoneProgressSprite ?? Config.CurrencyMilestoneSprite;
        // Puts the old total on the bar at once, so it is right while Show still waits out its
        // delay.
        Write(step.From);
    }

    /// <summary>
    /// Unscaled, so a changed time scale doesn't hold it up: with the popup's delay of 0.7 s the
    /// bar stops after 2.2 s.
    /// </summary>
    public void Show(float delay, Action onComplete) => Tweens.Run(step.From, step.To, FillTime, Write).Delay(delay).Unscaled().Target(this).OnComplete(() =>
    {
        if (step.Owed is { } owed) Celebrate(owed, onComplete);
        else onComplete();
    });

    void Write(float total)
    {
        var length = step.Milestone.Next - step.Milestone.Last;
        // Counts from the last milestone, not from zero: with Last 100, Next 250 and a total of
        // 175 the way is 75 of 150, so the bar is half full. A total of 270 is held at 150, so a
        // step beyond the milestone stops at a full bar.
        var way = Math.Clamp(total - step.Milestone.Last, 0, length);
        Bar.Value = Fill.Image.FillAmount = way / length;
        ProgressText.Localize(texts => texts.EndlessMilestoneProgressLabel(string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(way)} / {length}")));
    }

    void Celebrate(OwedReward owed, Action onComplete)
    {
        Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        // The prize is named when the suspense ends, and onComplete follows half a second later.
        Reveal.Play(owed)
            .InsertCallback(RewardReveal.Suspense, NamePrize)
            .InsertCallback(RewardReveal.Suspense + Linger, onComplete);
        if (step.Prize is CoinReward) Reveal.Icon.Sprite = Config.CurrencyMilestoneSprite;
    }

    void NamePrize()
    {
        ProgressText.Localize(texts => step.Prize is CoinReward coins
            ? Plurals.Choose(string.Create(CultureInfo.InvariantCulture, $"{coins.Amount} {texts.EndlessMilestoneCurrency}"))
            : $"{texts.EndlessMilestoneUnlockedLabel} {step.Prize.Describe(texts)}");
        ProgressText.Transform.ScaleTo(1.1f, 1).Ease(Ease.OutElastic).Unscaled();
    }
}

public static class MilestoneProgressLayout
{
    const float PrizeSize = 320;

    public static MilestoneProgressView MilestoneProgress(this Box stage)
    {
        // The callback below assigns both, so it must have run before RewardReveal returns; the
        // lines after it already use them.
        var (icon, fill) = (default(UiImage)!, default(UiImage)!);
        var reveal = stage.RewardReveal(PrizeSize, cover =>
        {
            icon = cover.Picture(picture: null, PrizeSize).At(0.5f, 0.5f);
            // Same size and place as the icon, so the coloured part lines up with the dark one
            // while it fills.
            fill = cover.Picture(picture: null, PrizeSize).At(0.5f, 0.5f);
        });
        (icon.Color, fill.Image.Fill) = (Palette.Purple.Deep().WithAlpha(0.75f), ImageFill.Vertical);
        // NamePrize writes the prize into ProgressText instead.
        reveal.Label.SceneObject.SetActive(false);

        var view = reveal.SceneObject.Add<MilestoneProgressView>();
        (view.Reveal, view.Icon, view.Fill) = (reveal, icon, fill);
        var below = new Box(reveal.SceneObject, stage.Surface);
        view.Bar = below.ProgressBar(600, 44, Palette.Yellow).At(0.5f, 0, 0, 100);
        view.Bar.Track.Color = Palette.Purple.Deep().WithAlpha(0.6f);
        view.ProgressText = below.Heading(size: 56).Size(800, 80).At(0.5f, 0).Fitted();
        return view;
    }
}
