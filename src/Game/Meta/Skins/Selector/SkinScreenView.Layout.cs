using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

static class SkinScreenLayout
{
    const float Margin = 48, TabHeight = 128;

    [Blueprint("Custom SkinScreen")]
    static SceneObject SkinScreen()
    {
        var content = Build.Screen(out SkinScreenView view);
        view.SceneObject.GetInChildren<BackAreaView>(includeInactive: true)!.ModalCategory = ModalCategory.Popup;
        var whole = new Box(view.SceneObject, Surface.Screen);
        view.Title = whole.Title().Size(300, 120).At(0.5f, 1, 0, -80);
        view.Title.Label.AutoSize = true;
        whole.CoinCounter().At(1, 1, -Margin, -92);

        var tabs = content.Row(0, new(Margin, 0));
        tabs.Rect.Height(TabHeight).Grow();
        var strip = tabs.Add<UiImage>("Strip").Grow();
        strip.Rect.Height(TabHeight);
        (strip.Sprite, strip.Color) = (Shapes.FloatingPill, Palette.White);
        view.TabContainer = new Box(strip.SceneObject, Surface.Card).LineUp<HorizontalLayout>(0, default).Rect;

        var pages = content.Area(0, 0);
        pages.Rect.Grow().GrowHeight();
        pages.SceneObject.Add<RectMask>();
        view.PageContainer = pages.Rect;

        view.InputBlock = whole.Add("InputBlock");
        view.InputBlock.Add<HitArea>();
        view.InputBlock.Add<FillWindow>();
        view.InputBlock.SetActive(false);
        return content;
    }

    public static Blueprint Tab(Picture icon) => new("SkinTab", () =>
    {
        const float Rim = 10;
        var tab = Build.Part(out SkinTabButton view, 0, TabHeight);
        tab.Rect.Grow();
        view.Mark = tab.Add<UiImage>("Mark");
        view.Mark.Rect.Stretch();
        view.Mark.Rect.AddRectOffsets(new(Rim));
        (view.Mark.Sprite, view.Mark.Color, view.Mark.Image.CatchesPointer) = (Shapes.Pill, Palette.Purple, false);
        view.Icon = tab.Add<UiImage>("Icon", 68, 68).At(0.5f, 0.5f);
        (view.Icon.Sprite, view.Icon.Image.PreserveAspect, view.Icon.Image.CatchesPointer) = (icon, true, false);
        view.Button = tab.Cover(view.Icon);
        return tab;
    });

    /// <summary>The whole part is a button and keeps its own look.</summary>
    /// <param name="face">Answers to the press.</param>
    public static UiButtonBase Cover(this Box part, UiImage face)
    {
        part.SceneObject.Add<HitArea>();
        var button = part.SceneObject.Add<UiImageButton>();
        (button.Face, button.Image, button.UiElement.IsThemeable) = (face.Rect, face, false);
        return button;
    }
}
