using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>
/// What all buttons share. A button that nobody listens to is still: it neither sinks nor sounds.
/// </summary>
public abstract class UiButtonBase : Widget, IPointerDown, IPointerUp, IPointerClick
{
    Action<UiButtonBase>? clicked;
    Tween? motion;

    /// <summary>Off: the button looks as ever but takes no input.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>They play while the button is enabled.</summary>
    public UiAnimation[] Animations { get; set; } = [];

    /// <summary>The part that moves under the pointer.</summary>
    public RectTransform Face;

    public bool RespondsToInteraction => IsInteractable && clicked != null && UiElement.IsEnabledInHierarchy;

    protected abstract (AudioClip Sound, float Pitch) Sound { get; }

    public void AddClickListener(Action<UiButtonBase> onClick) => clicked += onClick;
    public void RemoveClickListener(Action<UiButtonBase> onClick) => clicked -= onClick;
    public void RemoveAllClickListeners() => clicked = null;

    public abstract void UpdateButtonUp();
    public abstract void UpdateButtonDown();
    public abstract void UpdateButtonDisabled();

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
        var (sound, pitch) = Sound;
        if (pitch != 0) Contexts.sharedInstance.audio.CreateAppAudio(sound).AddPitch(pitch);
        clicked?.Invoke(this);
    }

    /// <summary>The way of the face under the pointer and back.</summary>
    protected abstract Tween Move(bool down);

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (!RespondsToInteraction) return;
        if (UiElement.IsThemeable) UpdateButtonDown();
        Restart(down: true);
        Contexts.sharedInstance.audio.CreateAppAudio(Sound.Sound);
    }

    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        if (RespondsToInteraction && UiElement.IsThemeable) UpdateButtonUp();
        Restart(down: false);
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (RespondsToInteraction) InvokeButtonClick();
    }

    void Restart(bool down)
    {
        if (!down && motion == null) return;
        motion?.Kill();
        motion = Move(down).Unscaled();
    }

    protected override void OnDisabled()
    {
        if (motion == null) return;
        motion.Kill();
        motion = null;
        Move(down: false).Complete();
    }
}
