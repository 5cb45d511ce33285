using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.App.MainMenu;

/// <summary>
/// Covers the scene behind a screen. It stays over the window while the screen slides in or out, and fades instead.
/// </summary>
public sealed class MenuVeil : Component, ILateUpdated
{
    public CanvasGroup CanvasGroup;
    public RectTransform Screen;

    protected override void OnEnabled() => LateUpdate();

    public void LateUpdate()
    {
        var away = Screen.AnchorMin.X;
        var place = Rect.AnchoredPosition with { X = -away * Screen.LocalRect.Width };
        if (Rect.AnchoredPosition != place) Rect.AnchoredPosition = place;
        CanvasGroup.Alpha = Math.Clamp(1 - Math.Abs(away), 0, 1);
    }
}

public static class MenuVeilLayout
{
    public static void Veil(this Box screen)
    {
        var veil = screen.Add<MenuVeil>("Veil");
        (veil.Screen, veil.CanvasGroup) = (screen.Rect, veil.SceneObject.Add<CanvasGroup>());
        veil.SceneObject.Add<UiBackground>();
        veil.SceneObject.Add<FillWindow>();
    }
}
