/*
 * Builds the blueprints of the two canvases and of the app's camera. Both canvases come from
 * SafeCanvas, which makes three stretched layers under one root and puts a dimmer into the content
 * layer for each popup category it is given. The layers are stored in the SafeCanvasView, from
 * which the init systems take them after instantiating a blueprint.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Canvases;

/// <summary>What all views hang under. The app's canvas lies above the game's.</summary>
public static class CanvasesLayout
{
    [Blueprint("SafeGameCanvas")]
    static SceneObject GameCanvas() => SafeCanvas("SafeGameCanvas", order: 0, ModalCategory.Popup);

    [Blueprint("SafeAppCanvas")]
    static SceneObject AppCanvas()
    {
        var root = SafeCanvas("SafeAppCanvas", order: 10, ModalCategory.Popup, ModalCategory.ModalPopup);
        // SafeCanvas has already put the SafeCanvasView on the root, so the lookup finds it.
        var banner = new SceneObject("Banner", root.Get<SafeCanvasView>()!.UnsafeForeground.Transform).Add<UiBanner>();
        banner.Strip = new SceneObject("Strip", banner.Rect).Add<UiImage>();
        banner.Strip.Rect.Stretch();
        return root;
    }

    /// <summary>Shows the backdrop while no game brings a camera of its own.</summary>
    [Blueprint("AppCamera")]
    static SceneObject AppCamera()
    {
        var root = new SceneObject("AppCamera");
        root.Transform.Position = new(0, 0, -10);
        var view = root.Add<CameraView>();
        view.Camera = root.Add<Camera>();
        view.Camera.IsOrthographic = true;
        // Takes the camera's size and this object's position as its base when created, and from
        // then on shifts only the height, so the depth of -10 stays.
        root.Add<SafeAreaCamera>().Camera = view.Camera;
        return root;
    }

    /// <param name="dimmed">The categories of popups that hang here.</param>
    static SceneObject SafeCanvas(string name, int order, params ModalCategory[] dimmed)
    {
        var root = new SceneObject(name, ui: true);
        var canvas = root.Add<Canvas>();
        canvas.Order = order;
        var view = root.Add<SafeCanvasView>();
        view.UnsafeBackground = Layer("UnsafeBackground");
        view.Content = Layer("Content");
        view.UnsafeForeground = Layer("UnsafeForeground");
        view.UnsafeBackground.SceneObject.Add<FillWindow>();
        view.UnsafeForeground.SceneObject.Add<FillWindow>();
        // Only the content layer is handed to the safe area; the other two fill the window
        // instead.
        var safeArea = root.Add<SafeAreaCanvas>();
        (safeArea.Canvas, safeArea.Content) = (canvas, view.Content.Rect);
        // The app's canvas gets two dimmers this way, PopupBackground and ModalPopupBackground,
        // and the game's only the first.
        foreach (var category in dimmed) AddDimmer(category);
        return root;

        void AddDimmer(ModalCategory category)
        {
            var dimmer = new SceneObject($"{category}Background", view.Content.Transform).Add<UiPopupBackground>();
            dimmer.Image = dimmer.SceneObject.Add<Image>();
            dimmer.Category = category;
            // The dimmer's parent is the content layer, which is tied to the safe area, so
            // stretching to the parent would not be enough to cover the window.
            dimmer.SceneObject.Add<FillWindow>();
        }

        EngineView Layer(string layer)
        {
            var made = new SceneObject(layer, root.Transform);
            made.Rect.Stretch();
            return made.Add<EngineView>();
        }
    }
}
