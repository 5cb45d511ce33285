/*
 * Builds the popup with the news of an update and the two kinds of entry in it. The popup has a
 * sideways list for the main news and one for skins, both empty here; the view adds entries when
 * it is linked. Entries share one builder and take the height of the list they go into.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.News;

static class NewContentPopupLayout
{
    const float ListWidth = 728, MainHeight = 420, SkinHeight = 250;

    [Blueprint(NewContentPopupService.Asset)]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out NewContentPopup view);
        popup.Emblem("Gift");
        popup.Title("NewContentPopup.Title");
        // The view gets the section as well as the list, so that it can hide an empty one whole,
        // with its heading.
        var main = popup.Column();
        (view.MainSection, view.MainList) = (main.SceneObject, main.SidewaysList(MainHeight));
        var skins = popup.Column(16);
        skins.Heading("NewContentPopup.SkinsTitle", 46);
        (view.SkinSection, view.SkinList) = (skins.SceneObject, skins.SidewaysList(SkinHeight));
        view.ContinueButton = popup.Button("NewContentPopup.ContinueButton");
        return popup;
    }

    /// <summary>
    /// The view creates entries by this name, so the two strings must match.
    /// </summary>
    [Blueprint("NewContentPopupMainItem")]
    static SceneObject MainItem() => Item(320, MainHeight, picture: 230, typeSize: 38);

    [Blueprint("NewContentPopupSkinItem")]
    static SceneObject SkinItem() => Item(200, SkinHeight, picture: 140, typeSize: 30);

    static SceneObject Item(float width, float height, float picture, float typeSize)
    {
        var item = Build.Part(out NewContentPopupItem view, width, height);
        item.Layer("Plate", Shapes.Panel, Palette.Mist);
        view.Icon = item.Picture("Logo", picture).At(0.5f, 1, 0, -24);
        // The label gets the height that the picture leaves: 420 - 230 - 48 = 142 for main news.
        // The 48 covers 24 above the picture, 16 below the label and 8 between them.
        view.Label = item.Heading(size: typeSize).Size(width - 32, height - picture - 48).At(0.5f, 0, 0, 16);
        view.Label.Label.AutoSize = true;
        return item;
    }

    /// <summary>Entries that don't fill it stand in its middle.</summary>
    static ScrollView SidewaysList(this Box box, float height)
    {
        var viewport = box.Area(ListWidth, height);
        viewport.SceneObject.Add<HitArea>();
        viewport.SceneObject.Add<RectMask>();
        var row = viewport.Row(20);
        // The row is at least as wide as the viewport and grows with its content. Two main entries
        // take 320 + 20 + 320 = 660 of 728 and are centred; three take 1000 and scroll.
        row.Rect.At(0, 0.5f).SceneObject.Add<LayoutElement>().MinWidth = ListWidth;
        row.SceneObject.Add<FitContent>().Width = true;
        var list = viewport.SceneObject.Add<ScrollView>();
        list.Viewport = viewport.Rect;
        list.Content = row.Rect;
        list.Horizontal = true;
        list.Vertical = false;
        return list;
    }
}
