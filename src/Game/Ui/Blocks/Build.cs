using System.Reflection;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Popups;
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

    /// <summary>A card in the middle of the screen, as high as its column of parts.</summary>
    /// <param name="canClose">Gives it a button to close it, by which the back key closes it too.</param>
    public static Box Popup<T>(out T view, bool canClose = true) where T : ModalUiPopup, new()
    {
        var root = Root(out view);
        var popup = root.Add<UiPopup>();
        popup.CanvasGroup = root.Add<CanvasGroup>();

        var card = new Box(new("Card", root.Rect), Surface.Card).LineUp<VerticalLayout>(32, new(72, 72, 84, 84));
        card.Rect.SizeDelta = new(PopupWidth, 0);
        card.SceneObject.Add<FitContent>();
        popup.Popup = card.SceneObject.Add<UiImage>();
        if (canClose) popup.BackButton = card.IconButton("Close", 108).At(1, 1, 26, 26).Named("CloseButton");
        return card;
    }

    /// <summary>A view of the whole window with a title, in which the parts follow below each other.</summary>
    public static Box Screen<T>(out T view, string? title = null, bool canGoBack = true) where T : ModalUiScreen, new()
    {
        var root = Root(out view);
        var screen = root.Add<UiScreen>();
        var background = new SceneObject("Background", root.Rect);
        background.Add<UiBackground>();
        background.Add<FillWindow>();

        var whole = new Box(root, Surface.Screen);
        var content = new Box(new("Content", root.Rect), Surface.Screen).LineUp<VerticalLayout>(36, default);
        content.Rect.Stretch();
        content.Rect.SetTop(title == null && !canGoBack ? 0 : 250);
        if (title != null) whole.Title(title).Size(680, 120).At(0.5f, 1, 0, -80).Label.AutoSize = true;
        if (!canGoBack) return content;

        var strip = whole.Add<BackAreaView>("BackArea");
        strip.SceneObject.Add<HitArea>();
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (Vector2.Zero, new(0, 1), new(0, 0.5f));
        strip.Rect.SizeDelta = new(48, 0);
        screen.BackButton = whole.IconButton("Back", 120).At(0, 1, 48, -80).Named("BackButton");
        return content;
    }

    /// <summary>A view over the whole portrait screen whose parts stand freely on the scene.</summary>
    public static Box View<T>(out T view) where T : Component, new() => new(Root(out view), Surface.Scene);

    /// <summary>A view of a size of its own, such as an entry of a list. Its parts stand freely.</summary>
    public static Box Part<T>(out T view, float width, float height, Surface surface = Surface.Card) where T : Component, new()
    {
        var root = new SceneObject(typeof(T).Name, ui: true);
        view = root.Add<T>();
        root.Rect.Size(width, height);
        return new(root, surface);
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
