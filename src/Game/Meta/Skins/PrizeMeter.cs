using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins;

/// <summary>A prize that fills with colour, beside a bar and its percentage.</summary>
public sealed class PrizeMeter : Component
{
    const float Full = 100, SwellDuration = 1, Swollen = 1.1f, FadeDuration = 0.5f;

    public UiImage Icon;

    /// <summary>The icon in its colours, as far as it is filled.</summary>
    public UiImage Fill;

    public Transform ImageGroup;
    public SceneObject Flare;
    public ProgressBar Bar;
    public UiLabel ProgressText;
    public CanvasGroup ProgressTextCanvasGroup;

    Tween? swelling, verdict;

    /// <summary>What the won level has added, for a card that shows it. Without a step the meter stands still.</summary>
    public static (int From, int To) GetStep(int progress) =>
        Contexts.sharedInstance.game.levelCompleteEntity is { hasPrizeMeterStep: true, prizeMeterStep: var step } ? (step.From, step.To) : (progress, progress);

    public Picture Prize { set => Icon.Sprite = Fill.Sprite = value; }

    public void Begin(Picture prize, float progress)
    {
        swelling?.Kill();
        verdict?.Kill();
        (Prize, ProgressTextCanvasGroup.Alpha) = (prize, 1);
        ImageGroup.LocalScale = ProgressText.Transform.LocalScale = Vector3.One;
        Flare.SetActive(false);
        Write(progress);
    }

    public void Write(float progress)
    {
        Bar.Value = Fill.Image.FillAmount = progress / Full;
        ProgressText.Localize(texts => texts.SkinProgressProgressLabel(MathF.Round(progress).ToText()));
    }

    public void Swell()
    {
        swelling?.Kill();
        ImageGroup.LocalScale = Vector3.One;
        swelling = ImageGroup.ScaleTo(Swollen, SwellDuration).Ease(Ease.OutElastic).Unscaled();
    }

    /// <param name="lostKey">What it says of a prize that wasn't won. A skin can still be had later.</param>
    public void End(bool isWon, string lostKey = Localization.KeySkinProgressLostLabel)
    {
        Flare.SetActive(isWon);
        verdict?.Kill();
        verdict = isWon ? Celebrate() : Regret(lostKey);
    }

    Tween Celebrate()
    {
        Swell();
        ProgressText.LocalizeTextKey = Localization.KeySkinProgressUnlockedLabel;
        return ProgressText.Transform.ScaleTo(Swollen, SwellDuration).Ease(Ease.OutElastic).Unscaled();
    }

    Sequence Regret(string lostKey) => Tweens.Sequence().Unscaled()
        .Append(ProgressTextCanvasGroup.FadeTo(0, FadeDuration))
        .InsertCallback(FadeDuration, () => ProgressText.LocalizeTextKey = lostKey)
        .Append(ProgressTextCanvasGroup.FadeTo(1, FadeDuration));
}
