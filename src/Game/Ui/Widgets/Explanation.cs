using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Widgets;

/// <summary>
/// Says what a control is for while the pointer rests on it. A press ends that: then the control itself answers. A pointer
/// that stood there already, under a popup, asks for nothing before it moves.
/// </summary>
public sealed class Explanation : Component, IUpdated, IPointerEnter, IPointerExit, IPointerDown
{
    public const float Duration = 6;

    const float Delay = 0.2f;

    /// <summary>A hand that trembles still rests. A share of the screen's height.</summary>
    const float Tremor = 0.004f;

    public Tooltip Tooltip;
    public string Key;

    Tween? rest;
    Vector2 restsAt;
    bool awaitsRest, isShown;

    public void Show()
    {
        var text = Contexts.sharedInstance.app.localization.value[Key];
        (awaitsRest, isShown) = (false, true);
        Tooltip.Show(Rect, text, Math.Max(Duration, text.ReadingTime()));
    }

    /// <summary>In the frame in which the pointer comes, too.</summary>
    public void Update()
    {
        if (!awaitsRest || Pointer.Delta == default) return;
        if (rest is { IsActive: true } && Vector2.Distance(Pointer.Position, restsAt) < Tremor * Screen.Height) return;
        restsAt = Pointer.Position;
        rest?.Kill();
        rest = Tweens.After(Delay, Show).Unscaled().Target(this);
    }

    void IPointerEnter.OnPointerEnter(PointerEvent e) => awaitsRest = true;

    void IPointerExit.OnPointerExit(PointerEvent e) => Hide();

    void IPointerDown.OnPointerDown(PointerEvent e) => Hide();

    /// <summary>Nobody tells a hidden control that the pointer leaves.</summary>
    protected override void OnDisabled() => Hide();

    void Hide()
    {
        awaitsRest = false;
        rest?.Kill();
        // The other controls of the view share it.
        if (isShown) Tooltip.Hide();
        isShown = false;
    }
}

public static class ExplanationLayout
{
    /// <summary>In the tooltip of the control's view.</summary>
    public static Explanation Explained(this Component control, string key)
    {
        var view = Box.On(control).Whole;
        var explanation = control.SceneObject.Add<Explanation>();
        (explanation.Tooltip, explanation.Key) = (view.SceneObject.GetInChildren<Tooltip>(includeInactive: true) ?? view.Tooltip(), key);
        return explanation;
    }
}
