using System.Globalization;
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins;

/// <summary>Each level fills a skin a little more. A full one can be had for a video, or is given up for now.</summary>
public sealed class SkinProgressView : LevelEndWidget
{
    const float FillDuration = 1.1f, FadeDuration = 0.5f, SwellDuration = 1, Swollen = 1.1f;

    static readonly AdCallParameters video = new("skin", "get_extra_skin");

    public UiImage Icon;

    /// <summary>The icon in its colours, as far as it is filled.</summary>
    public UiImage Fill;
    public Transform ImageGroup;
    public SceneObject Flare;
    public ProgressBar Bar;
    public UiLabel ProgressText;

    /// <summary>Opens when the skin is full.</summary>
    public Fold Choice;
    public UiButton GetSkinButton;
    public UiButton LoseSkinButton;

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
        GetSkinButton.Label.Localize(texts => texts.SkinProgressGetSkinButton(texts[data.LocalizedName]));
        motion?.Kill();
        ImageGroup.LocalScale = Vector3.One;
        Flare.SetActive(false);
        Choice.Close();
        Write(oldProgress);
    }

    public override Tween? Motion => motion;

    public override void Show(float delay, Action onComplete)
    {
        complete = onComplete;
        motion = Tweens.Run(oldProgress, newProgress, FillDuration, Write).Delay(delay).Unscaled().Target(this)
            .OnComplete(newProgress < ProgressSkin.Full ? onComplete : Offer);
    }

    protected override void OnCreated()
    {
        GetSkinButton.AddClickListener(GetSkin);
        LoseSkinButton.AddClickListener(LoseSkin);
    }

    void Write(float progress)
    {
        Bar.Value = Fill.Image.FillAmount = progress / ProgressSkin.Full;
        ProgressText.Localize(texts => texts.SkinProgressProgressLabel(MathF.Round(progress).ToString(CultureInfo.InvariantCulture)));
    }

    void Offer()
    {
        Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        SetChoosable(true);
        Choice.Open();
        Swell();
    }

    void GetSkin(UiButtonBase button)
    {
        var won = skin;
        button.ShowRewardedVideo(video, () =>
        {
            ProgressSkin.Win(Contexts.game, won);
            if (!IsAlive || won != skin) return;
            Flare.SetActive(true);
            Swell();
            End(Localization.KeySkinProgressUnlockedLabel);
        });
    }

    void LoseSkin(UiButtonBase button)
    {
        ProgressSkin.GiveUp(Contexts.game, skin);
        End(Localization.KeySkinProgressLostLabel);
    }

    void End(string resultKey)
    {
        SetChoosable(false);
        ProgressText.LocalizeTextKey = resultKey;
        Choice.Shut();
        Tweens.After(FadeDuration, complete).Unscaled().Target(this);
    }

    void Swell()
    {
        motion?.Kill();
        ImageGroup.LocalScale = Vector3.One;
        motion = ImageGroup.ScaleTo(Swollen, SwellDuration).Ease(Ease.OutElastic).Unscaled();
    }

    void SetChoosable(bool on) => GetSkinButton.IsInteractable = LoseSkinButton.IsInteractable = on;
}
