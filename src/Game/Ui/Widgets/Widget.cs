using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>
/// A control that wears the theme. It updates its look when it appears, when it or what holds it is enabled or disabled,
/// and when the theme changes.
/// </summary>
public abstract class Widget : Component
{
    UiElement? element;

    public UiElement UiElement => element ??= SceneObject.GetOrAdd<UiElement>();

    protected ThemeConfig Theme => UiElement.Theme;

    public abstract void UpdateState();

    protected override void OnEnabled()
    {
        _ = UiElement;
        UpdateState();
    }
}
