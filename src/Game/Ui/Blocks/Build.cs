using System.Reflection;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Blocks;

/// <summary>
/// The frames that views are authored in. Each gives the view, whose fields the authored method fills, and the box to
/// put its parts into:
/// <code>
/// [Blueprint("RatingPopup")]
/// static SceneObject Popup()
/// {
///     var popup = Build.Popup(out RatingPopupView view);
///     popup.Emblem("GoldStar");
///     popup.Title("Rating.Title");
///     popup.Text("Rating.Description");
///     view.RateButton = popup.Button("Rating.Rate");
///     view.LaterButton = popup.Button("Rating.Later", UiButtonStyle.Subtle);
///     return popup;
/// }
/// </code>
/// </summary>
public static class Build
{
    public const float PopupWidth = 872;

    /// <summary>How far controls stay from the screen's sides, and the header from its top.</summary>
    public const float Margin = 48, Top = 80;

    /// <summary>A card in the middle of the screen, as high as its column of parts.</summary>
    /// <param name="canClose">Gives it a button to close it, by which the back key closes it too.</param>
    public static Box Popup<T>(out T view, bool canClose = true) where T : ModalUiPopup, new()
    {
        var root = Root(out view);
        var popup = root.Add<UiPopup>();
        popup.CanvasGroup = root.Add<CanvasGroup>();

        var card = Card(root);
        popup.Popup = card.SceneObject.Add<UiImage>();
        if (canClose) popup.BackButton = card.IconButton("Close", 108).At(1, 1, 26, 26).Named("CloseButton");
        return card;
    }

    /// <summary>A popup without a card: a column of white texts and other parts, in the light of a stage of its own.</summary>
    /// <param name="color">A bright one of the palette. Without it there is no backdrop.</param>
    public static Box Stage<T>(out T view, Color? color, bool canClose = false) where T : ModalUiPopup, new()
    {
        var whole = new Box(Root(out view), Surface.Stage);
        var popup = whole.SceneObject.Add<UiPopup>();
        popup.CanvasGroup = whole.SceneObject.Add<CanvasGroup>();
        if (color is { } light)
        {
            var backdrop = whole.Add<Image>("Backdrop");
            backdrop.Color = light.Deep();
            backdrop.SceneObject.Add<FillWindow>();
            whole.Picture(Shapes.Glow, 2000).Named("Glow").Color = light;
            whole.Rays(1400, Palette.White.WithAlpha(0.16f));
        }
        var column = whole.Sheet("Content").LineUp<VerticalLayout>(40, new(72, 72, 200, 120));
        column.Aligned(0.5f, 0.5f);
        popup.Body = column.Rect;
        if (canClose) popup.BackButton = whole.IconButton("Close", 120).At(1, 1, -Margin, -Top).Named("CloseButton");
        return column;
    }

    /// <summary>A view of the whole window with a title, in which the parts follow below each other.</summary>
    /// <param name="title">An empty one is written by code, into the screen's <c>Title</c>.</param>
    /// <param name="color">A backdrop in a deep shade of it, with white texts, in place of the theme's.</param>
    public static Box Screen<T>(out T view, string? title = null, bool canGoBack = true, Color? color = null) where T : ModalUiScreen, new()
    {
        var root = Root(out view);
        var screen = root.Add<UiScreen>();
        var background = new SceneObject("Background", root.Rect);
        if (color is { } own) background.Add<Image>().Picture = Backdrop(own);
        else background.Add<UiBackground>();
        background.Add<FillWindow>();

        var whole = new Box(root, color == null ? Surface.Screen : Surface.Stage);
        var content = new Box(new("Content", root.Rect), whole.Surface).LineUp<VerticalLayout>(36, default);
        content.Rect.Stretch();
        content.Rect.SetTop(title == null && !canGoBack ? 0 : 240);
        if (title != null) screen.Title = whole.Title(title == "" ? null : title, 68).Size(680, 120).At(0.5f, 1, 0, -Top).Fitted();
        if (!canGoBack) return content;

        var strip = whole.Add<BackAreaView>("BackArea");
        strip.SceneObject.Add<HitArea>();
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (Vector2.Zero, new(0, 1), new(0, 0.5f));
        strip.Rect.SizeDelta = new(48, 0);
        screen.BackButton = whole.IconButton("Back", 120).At(0, 1, Margin, -Top).Named("BackButton");
        return content;
    }

    /// <summary>Of a screen with a colour of its own.</summary>
    public static Picture Backdrop(Color color) => new RoundedPicture { Radius = 0, Fill = color.Deep(), FillBottom = Color.Lerp(color.Deep(), color, 0.65f) };

    /// <summary>A view over the whole portrait screen whose parts stand freely on the scene.</summary>
    public static Box View<T>(out T view) where T : Component, new() => new(Root(out view), Surface.Scene);

    /// <summary>The interface of a level, or a part of it.</summary>
    public static Hud Hud<T>(out T view) where T : Component, new() => new(View(out view));

    /// <summary>A view of a size of its own, such as an entry of a list. Its parts stand freely.</summary>
    public static Box Part<T>(out T view, float width, float height, Surface surface = Surface.Card) where T : Component, new()
    {
        var root = new SceneObject(typeof(T).Name, ui: true);
        view = root.Add<T>();
        root.Rect.Size(width, height);
        return new(root, surface);
    }

    /// <summary>The column of a popup, without a picture yet.</summary>
    internal static Box Card(SceneObject root)
    {
        var card = new Box(new("Card", root.Rect), Surface.Card).LineUp<VerticalLayout>(32, new(72, 72, 84, 84));
        card.Rect.SizeDelta = new(PopupWidth, 0);
        card.SceneObject.Add<FitContent>();
        return card;
    }

    static SceneObject Root<T>(out T view) where T : Component, new()
    {
        var root = new SceneObject(typeof(T).Name, ui: true);
        root.Rect.Stretch();
        view = root.Add<T>();
        return root;
    }

    /// <summary>Names each part after the first of the view's fields that holds it.</summary>
    internal static SceneObject Finish(SceneObject part)
    {
        var root = part.Transform;
        while (root.Parent != null) root = root.Parent;
        if (root.SceneObject.Get<EngineView>() is not { } view) return root.SceneObject;
        foreach (var field in view.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).Reverse())
            if (field.GetValue(view) is Component held && held.SceneObject != root.SceneObject) held.SceneObject.Name = field.Name;
        return root.SceneObject;
    }
}
