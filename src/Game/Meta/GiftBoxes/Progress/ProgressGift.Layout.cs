/*
 * Builds the two faces of the level gift: the meter in the level's end, and the popup that is
 * created under the name ProgressGift.Popup.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.GiftBoxes.Progress;

public static class ProgressGiftLayout
{
    static readonly Blueprint gift = new("Gift", () => GiftBoxesLayout.Animated(PrizeModels.Gift(Palette.Purple, Palette.Yellow), null).SceneObject);

    /// <summary>The gift that fills with each level.</summary>
    public static GiftProgressView GiftProgress(this Box box)
    {
        var column = box.Column(8);
        column.Rect.Grow();
        var view = column.SceneObject.Add<GiftProgressView>();
        // Setup and Show use the meter without a check, so it has to be there before either runs.
        view.Meter = column.PrizeMeter("GiftBox.Next", Palette.Purple);
        return view;
    }

    /// <summary>
    /// The popup view reaches its box through Model, so the stage's gift model is handed over here.
    /// </summary>
    [Blueprint(ProgressGift.Popup)]
    static SceneObject Popup() =>
        GiftBoxesLayout.Popup(out ProgressGiftPopupView _, Palette.Blue, (stage, view) =>
            view.Model = stage.Model(gift, 1000, 1200, 3.2f, new(20, -35, 0)).At(0.5f, 0.5f));
}
