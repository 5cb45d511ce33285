using System.Globalization;
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins;

/// <summary>Each level fills a skin a little more.</summary>
public sealed class SkinProgressView : LevelEndWidget
{
    const float FillDuration = 1.1f, SwellDuration = 1, Swollen = 1.1f;

    public UiImage Icon;

    /// <summary>The icon in its colours, as far as it is filled.</summary>
    public UiImage Fill;
    public Transform ImageGroup;
    public SceneObject Flare;
    public ProgressBar Bar;
    public UiLabel ProgressText;
    public SkinChoice Choice;

    GameEntity skin;
    int oldProgress, newProgress;
    Action complete;
    Tween? motion;

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>What the level adds counts at once, whatever happens to the popup.</summary>
    public override void Setup(Contexts contexts)
    {
        var chosen = ProgressSkin.Choose(contexts.game);
        SceneObject.SetActive(chosen != null);
        if (chosen == null) return;
        skin = chosen;
        (oldProgress, newProgress) = ProgressSkin.Advance(contexts);
        var data = skin.skinData.Value;
        Icon.Sprite = Fill.Sprite = data.ProgressIconOverride ?? data.Icon;
        motion?.Kill();
        ImageGroup.LocalScale = Vector3.One;
        Flare.SetActive(false);
        Choice.Fold.Close();
        Write(oldProgress);
    }

    public override Tween? Motion => motion;

    public override void Show(float delay, Action onComplete)
    {
        complete = onComplete;
        motion = Tweens.Run(oldProgress, newProgress, FillDuration, Write).Delay(delay).Unscaled().Target(this)
            .OnComplete(newProgress < ProgressSkin.Full ? onComplete : Offer);
    }

    void Write(float progress)
    {
        Bar.Value = Fill.Image.FillAmount = progress / ProgressSkin.Full;
        ProgressText.Localize(texts => texts.SkinProgressProgressLabel(MathF.Round(progress).ToString(CultureInfo.InvariantCulture)));
    }

    void Offer()
    {
        Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        Choice.Offer(skin, End);
        Swell();
    }

    void End(bool isWon)
    {
        if (!IsAlive) return;
        Flare.SetActive(isWon);
        if (isWon) Swell();
        ProgressText.LocalizeTextKey = isWon ? Localization.KeySkinProgressUnlockedLabel : Localization.KeySkinProgressLostLabel;
        Tweens.After(SkinChoice.FadeDuration, complete).Unscaled().Target(this);
    }

    void Swell()
    {
        motion?.Kill();
        ImageGroup.LocalScale = Vector3.One;
        motion = ImageGroup.ScaleTo(Swollen, SwellDuration).Ease(Ease.OutElastic).Unscaled();
    }
}
