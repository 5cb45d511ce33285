using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>
/// What every widget shares: whether it is enabled and which theme it wears. Disabled, it takes the input from all
/// widgets that reach it through an unbroken chain of elements.
/// </summary>
public sealed class UiElement : Component, IAnyThemeConfigListener
{
    Widget? widget;
    ThemeConfig? theme;
    ConfigEntity? listener;
    bool isEnabled = true;

    /// <summary>Off: the widget keeps its authored pictures, colours and sizes.</summary>
    public bool IsThemeable { get; set; } = true;

    public ThemeConfig Theme => theme ?? (listener == null ? Current : theme = Current);

    /// <summary>The element's own state. It survives that the object is switched off.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            Update();
            foreach (var child in Transform.Children.ToArray()) child.SceneObject.Get<UiElement>()?.Update();
        }
    }

    public bool IsEnabledInHierarchy =>
        isEnabled && Transform.Parent?.SceneObject.Get<UiElement>() is not { IsEnabledInHierarchy: false };

    static ThemeConfig Current => Contexts.sharedInstance.config.theme;

    void IAnyThemeConfigListener.OnAnyThemeConfig(ConfigEntity entity, ThemeConfig value)
    {
        theme = value;
        Update();
    }

    protected override void OnEnabled()
    {
        listener = Contexts.sharedInstance.config.CreateListenerEntity(this);
        listener.AddAnyThemeConfigListener(this);
    }

    protected override void OnDisabled()
    {
        theme = null;
        listener?.DestroyListenerEntity(this);
        listener = null;
    }

    /// <summary>What is switched off updates when it appears.</summary>
    void Update()
    {
        widget ??= SceneObject.Get<Widget>();
        if (widget is { IsActiveAndEnabled: true }) widget.UpdateState();
    }
}
