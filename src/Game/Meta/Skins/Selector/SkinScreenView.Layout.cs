/*
 * Lays out the skin screen under the name that the skin button opens, and fills the fields that
 * SkinScreenView works with. The pages themselves are not made here: the view puts them into
 * PageContainer when it is linked. Cover is a helper that turns a whole cell into a button.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

static class SkinScreenLayout
{
    [Blueprint("Custom SkinScreen")]
    static SceneObject SkinScreen()
    {
        // The title stays empty because SetPage writes the name of the page that is shown.
        var content = Build.Screen(out SkinScreenView view, title: "");
        view.SceneObject.GetInChildren<BackAreaView>(includeInactive: true)!.ModalCategory = ModalCategory.Popup;
        view.Title = view.UiScreen.Title!;
        view.MoneyPool = content.HeaderCoins().SceneObject.Add<CanvasGroup>();
        view.Tabs = content.Tabs();

        var pages = content.Area(0, 0);
        pages.Rect.Grow().GrowHeight();
        pages.SceneObject.Add<RectMask>();
        view.PageContainer = pages.Rect;

        view.InputBlock = content.Whole.Add("InputBlock");
        view.InputBlock.Add<HitArea>();
        view.InputBlock.Add<FillWindow>();
        // Off until a draw starts; left on, it would hold back all input to the screen.
        view.InputBlock.SetActive(false);
        return content;
    }

    /// <summary>The whole part is a button and keeps its own look.</summary>
    /// <param name="face">Answers to the press.</param>
    public static UiButtonBase Cover(this Box part, UiImage face)
    {
        part.SceneObject.Add<HitArea>();
        // The button takes the face for its press and its image, and is kept out of theming so
        // that the colours set by the layout remain.
        var button = part.SceneObject.Add<UiImageButton>();
        (button.Face, button.Image, button.UiElement.IsThemeable) = (face.Rect, face, false);
        return button;
    }
}
