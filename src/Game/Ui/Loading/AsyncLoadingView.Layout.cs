/*
 * Builds the objects of the "AsyncLoading" blueprint and hands them to the fields of
 * AsyncLoadingView.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Loading;

static class AsyncLoadingLayout
{
    [Blueprint("AsyncLoading")]
    static SceneObject AsyncLoading()
    {
        // Logo, CloseButton and Background must all be set here, as the view's Link uses them
        // without a null check.
        var overlay = Build.View(out AsyncLoadingView view);
        view.Background = overlay.Add<UiBackground>("Background");
        view.Background.Style = UiBackgroundStyle.AsyncLoadingBackground;
        view.Background.SceneObject.Add<FillWindow>();
        view.Logo = overlay.Logo(320).At(0.5f, 0.5f);
        view.CloseButton = overlay.IconButton("Close").At(0.5f, 0.5f, 0, -420);
        return overlay;
    }
}
