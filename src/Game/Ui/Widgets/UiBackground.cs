/*
 * Paints its rectangle from the theme's background style and shifts it with the safe area. While
 * enabled it listens for safe area changes through an entity that it creates and destroys itself;
 * UpdateState picks the picture and colour.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;
using Dravik.Ui.Canvases;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>Fills its rectangle with a background of the theme.</summary>
public sealed class UiBackground : Widget, IAnySafeAreaListener
{
    Image? image;
    AppEntity? listener;

    public Image Image => image ??= SceneObject.GetOrAdd<Image>();
    public UiBackgroundStyle Style { get; set; }

    public float Alpha { get => Image.Color.A; set => Image.Color = Image.Color.WithAlpha(value); }

    public override void UpdateState()
    {
        if (!UiElement.IsThemeable) return;
        var style = Theme.StyleOf(Style);
        // A style with a bottom colour becomes a picture with two fills, and the image turns white
        // because the colours are already in that picture.
        Image.Picture = style.Bottom is { } bottom ? new RoundedPicture { Radius = 0, Fill = style.Color, FillBottom = bottom } : style.Sprite;
        Image.Color = style.Bottom == null ? style.Color : Color.White;
    }

    /// <summary>It is as large as the window, and stays in its middle when the content keeps clear of an edge.</summary>
    public void OnAnySafeArea(AppEntity entity, int top, int bottom, int left, int right) =>
        Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = SafeAreaUtil.CalculatePhysicalHeight((top - bottom) / 2) };

    protected override void OnEnabled()
    {
        var app = Contexts.sharedInstance.app;
        listener = app.CreateListenerEntity(this);
        listener.AddAnySafeAreaListener(this);
        // Takes the current insets at once instead of waiting for the next change.
        OnAnySafeArea(app.safeAreaEntity!, app.safeArea.Top, app.safeArea.Bottom, app.safeArea.Left, app.safeArea.Right);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }
}
