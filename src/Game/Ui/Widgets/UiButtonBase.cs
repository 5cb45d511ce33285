using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>How a button's face stands: it comes towards the pointer and gives way to a press.</summary>
public enum ButtonPose { Rest, Raised, Pressed }

/// <summary>
/// What all buttons share. A button that nobody listens to is still: it neither sinks nor sounds.
/// </summary>
public abstract class UiButtonBase : Widget, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    protected const float PressTime = 0.05f, ReleaseTime = 0.28f;

    Action<UiButtonBase>? clicked;
    Tween? motion;
    ButtonPose pose;
    bool isUnderPointer;

    /// <summary>Off: the button looks as ever but takes no input.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>A click reaches the listeners of a disabled button too, so that they can say why it is.</summary>
    public bool AnswersWhenDisabled { get; set; }

    /// <summary>They play while the button is enabled.</summary>
    public UiAnimation[] Animations { get; set; } = [];

    /// <summary>The part that moves under the pointer.</summary>
    public RectTransform Face;

    public bool RespondsToInteraction => IsInteractable && (clicked != null || !NeedsListener) && UiElement.IsEnabledInHierarchy;

    /// <summary>Pressed, and a release now would click it.</summary>
    public bool IsHeld => pose == ButtonPose.Pressed && isUnderPointer;

    protected virtual bool NeedsListener => true;
    protected virtual bool RisesUnderPointer => true;

    protected abstract (AudioClip Sound, float Pitch) Sound { get; }

    public void AddClickListener(Action<UiButtonBase> onClick) => clicked += onClick;
    public void RemoveClickListener(Action<UiButtonBase> onClick) => clicked -= onClick;
    public void RemoveAllClickListeners() => clicked = null;

    public virtual void UpdateButtonUp() { }
    public virtual void UpdateButtonDown() { }
    public virtual void UpdateButtonDisabled() { }

    public override void UpdateState()
    {
        var isEnabled = UiElement.IsEnabledInHierarchy;
        if (UiElement.IsThemeable && isEnabled) UpdateButtonUp();
        else if (UiElement.IsThemeable) UpdateButtonDisabled();
        Animations.Toggle(isEnabled);
    }

    /// <summary>What a click does, for code that clicks in the player's place.</summary>
    public virtual void InvokeButtonClick()
    {
        PlaySound(isClick: true);
        TellListeners();
    }

    protected void TellListeners() => clicked?.Invoke(this);

    /// <summary>On the press, and pitched on the click if the style has a pitch: on a source of its own, or a fanfare would bend with it.</summary>
    protected virtual void PlaySound(bool isClick)
    {
        var (sound, pitch) = Sound;
        if (!isClick) Contexts.sharedInstance.audio.CreateAppAudio(sound);
        else if (pitch != 0) Contexts.sharedInstance.audio.CreatePooledAudio(sound).AddPitch(pitch);
    }

    protected virtual Tween Move(ButtonPose pose) => pose switch
    {
        ButtonPose.Pressed => Face.ScaleTo(0.9f, PressTime),
        ButtonPose.Raised => Face.ScaleTo(1.06f, ReleaseTime).Ease(Ease.OutBack),
        _ => Face.ScaleTo(1, ReleaseTime).Ease(Ease.OutBack),
    };

    void IPointerEnter.OnPointerEnter(PointerEvent e)
    {
        isUnderPointer = true;
        if (RespondsToInteraction && pose != ButtonPose.Pressed) Take(ButtonPose.Raised);
    }

    void IPointerExit.OnPointerExit(PointerEvent e)
    {
        isUnderPointer = false;
        if (pose != ButtonPose.Pressed) Take(ButtonPose.Rest);
    }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (!RespondsToInteraction) return;
        if (UiElement.IsThemeable) UpdateButtonDown();
        Take(ButtonPose.Pressed);
        PlaySound(isClick: false);
    }

    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        if (RespondsToInteraction && UiElement.IsThemeable) UpdateButtonUp();
        Take(isUnderPointer && RespondsToInteraction ? ButtonPose.Raised : ButtonPose.Rest);
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (RespondsToInteraction || AnswersWhenDisabled && IsInteractable) InvokeButtonClick();
    }

    void Take(ButtonPose next)
    {
        if (next == ButtonPose.Raised && !RisesUnderPointer) next = ButtonPose.Rest;
        if (pose == next) return;
        pose = next;
        motion?.Kill();
        motion = Move(next).Unscaled();
    }

    protected override void OnDisabled()
    {
        isUnderPointer = false;
        Take(ButtonPose.Rest);
        motion?.Complete();
    }
}
