using Dravik.App.Audio;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Ui.Widgets;

namespace Dravik.UiKits.Buttons;

/// <summary>The feel that several buttons share.</summary>
public sealed record AnimatedButtonStyle
{
    /// <summary>None is the theme's click.</summary>
    public AudioClip? ButtonClickSfx { get; init; }
    public float ButtonDownPitch { get; init; } = 1;
    public float ButtonClickPitch { get; init; } = 1.3f;
    public Ease ButtonAnimationCurve { get; init; } = Ease.Linear;
    public float ButtonAnimationTime { get; init; } = 0.15f;
    public float ButtonOnPointerDownScale { get; init; } = 0.9f;
}

/// <summary>
/// A button whose face shrinks while it is held, and that sounds on the press and again on the click. The face is the
/// button itself, or a part of it if the area that takes the pointer is to keep its size.
/// </summary>
public sealed class AnimatedButton : UiButtonBase
{
    /// <summary>Takes the theme's colours, if there is one.</summary>
    public UiImage? Image;

    public AnimatedButtonStyle Style { get; set; } = new();
    public bool IsAnimated { get; set; } = true;

    /// <summary>Of the pressed scale. At rest the scale is 1 all the same.</summary>
    public float ScaleMultiplier { get; set; } = 1;

    protected override bool NeedsListener => false;
    protected override bool RisesUnderPointer => false;

    protected override (AudioClip Sound, float Pitch) Sound => (Style.ButtonClickSfx ?? Theme.Button.Sound, Style.ButtonClickPitch);

    public override void UpdateButtonUp() => Image?.Color = Theme.UiImageButton.UpColor;
    public override void UpdateButtonDown() => Image?.Color = Theme.UiImageButton.DownColor;
    public override void UpdateButtonDisabled() => Image?.Color = Theme.UiImageButton.DisabledColor;

    public override void InvokeButtonClick()
    {
        TellListeners();
        PlaySound(isClick: true);
    }

    protected override void OnCreated() => Face ??= Rect;

    protected override void PlaySound(bool isClick) =>
        Contexts.sharedInstance.audio.CreateGameAudio(Sound.Sound).AddPitch(isClick ? Sound.Pitch : Style.ButtonDownPitch);

    protected override Tween Move(ButtonPose pose)
    {
        if (!IsAnimated) return Tweens.Sequence();
        Tweens.Kill(Face);
        var scale = pose == ButtonPose.Pressed ? Style.ButtonOnPointerDownScale * ScaleMultiplier : 1;
        return Face.ScaleTo(scale, Style.ButtonAnimationTime).Ease(Style.ButtonAnimationCurve);
    }
}
