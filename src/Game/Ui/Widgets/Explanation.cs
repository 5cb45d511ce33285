using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Widgets;

/// <summary>Says what a control is for while the pointer rests on it. A press ends that: then the control itself answers.</summary>
public sealed class Explanation : Component, IPointerEnter, IPointerExit, IPointerDown
{
    const float Delay = 0.2f, Duration = 6;

    public Tooltip Tooltip;
    public string Key;

    Tween? rest;

    public void Show() => Tooltip.Show(Rect, Contexts.sharedInstance.app.localization.value[Key], Duration);

    void IPointerEnter.OnPointerEnter(PointerEvent e) => rest = Tweens.After(Delay, Show).Unscaled().Target(this);

    void IPointerExit.OnPointerExit(PointerEvent e) => Hide();

    void IPointerDown.OnPointerDown(PointerEvent e) => Hide();

    void Hide()
    {
        rest?.Kill();
        Tooltip.Hide();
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
