/*
 * Implements a switch that is toggled by a click, by leaving it while pressed, or from code. These
 * ways meet in SetIsToggled, which stores the state, redraws through Update and then tells the
 * listeners. UpdateState redraws alone, without animation, sound or listeners. Each redraw kills
 * the tween before it, so an older one can't pull the knob or the colour back.
 */
using Dravik.App.Audio;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>On or off. Pressing it and sliding off toggles it too.</summary>
public sealed class UiSwitch : Widget, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    Action<UiSwitch>? toggled;
    Tween? move, tint;
    /// <summary>
    /// The first is true while a press can still toggle. Pointer up moves it to the second for the
    /// click to read, which relies on up arriving before click.
    /// </summary>
    bool isPointerDown, wasPointerDown;

    public UiImage Outer;
    public UiImage Inner;
    public UiImage Knob;
    public float ToggleDuration { get; set; } = 0.2f;
    public Vector2 ToggleOnPosition { get; set; }
    public Vector2 ToggleOffPosition { get; set; }

    public bool IsToggled { get; private set; } = true;

    public void AddToggleListener(Action<UiSwitch> onToggle) => toggled += onToggle;
    public void RemoveToggleListener(Action<UiSwitch> onToggle) => toggled -= onToggle;
    public void RemoveAllToggleListeners() => toggled = null;

    /// <summary>Tells the listeners in any case. Animated, it also sounds and can be felt.</summary>
    public void SetIsToggled(bool isToggled, bool animated)
    {
        IsToggled = isToggled;
        Update(animated);
        if (animated)
        {
            Contexts.sharedInstance.audio.CreateAppAudio(Theme.Button.Sound);
            Contexts.sharedInstance.app.CreateEntity().isTapticSelectionFeedback = true;
        }
        toggled?.Invoke(this);
    }

    public override void UpdateState() => Update(animated: false);

    void Update(bool animated)
    {
        var place = IsToggled ? ToggleOnPosition : ToggleOffPosition;
        move?.Kill();
        if (animated) move = Knob.Rect.AnchorTo(place, ToggleDuration).Ease(Ease.OutBack).Unscaled();
        else Knob.Rect.AnchoredPosition = place;
        // Without a theme the knob still moves, but sprites and colours stay as they are.
        if (!UiElement.IsThemeable) return;

        var look = UiElement.IsEnabledInHierarchy ? Theme.Switch : Theme.DisabledSwitch;
        var inner = IsToggled ? look.InnerOn : look.InnerOff;
        (Outer.Sprite, Inner.Sprite, Knob.Sprite) = (Theme.SwitchOuterSprite, Theme.SwitchInnerSprite, Theme.SwitchKnobSprite);
        (Outer.Color, Knob.Color) = (look.Outer, look.Knob);
        tint?.Kill();
        if (animated) tint = Inner.Image.ColorTo(inner, ToggleDuration).Unscaled();
        else Inner.Color = inner;
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => isPointerDown = UiElement.IsEnabledInHierarchy;

    void IPointerUp.OnPointerUp(PointerEvent e) => (wasPointerDown, isPointerDown) = (isPointerDown, false);

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (wasPointerDown) Toggle();
    }

    void IPointerExit.OnPointerExit(PointerEvent e)
    {
        // Toggle clears isPointerDown, so a later pointer up copies false into wasPointerDown and
        // the same press can't toggle a second time.
        if (isPointerDown) Toggle();
    }

    void Toggle()
    {
        isPointerDown = false;
        // Asked again, because the switch may have been disabled since the press began.
        if (UiElement.IsEnabledInHierarchy) SetIsToggled(!IsToggled, animated: true);
    }
}
