using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.App.MainMenu;

/// <summary>
/// Softens the scene behind a screen. It stays over the window while the screen slides in or out, and fades instead.
/// </summary>
public sealed class MenuVeil : Component, ILateUpdated
{
    public CanvasGroup CanvasGroup;
    public RectTransform Screen;

    /// <summary>How dense it is while the screen stands, from 0 to 1.</summary>
    public float Density { get; set; }

    protected override void OnEnabled() => LateUpdate();

    public void LateUpdate()
    {
        var away = Screen.AnchorMin.X;
        var place = new Vector2(-away * Screen.LocalRect.Width, 0);
        if (Rect.AnchoredPosition != place) Rect.AnchoredPosition = place;
        CanvasGroup.Alpha = Density * Math.Clamp(1 - Math.Abs(away), 0, 1);
    }
}
