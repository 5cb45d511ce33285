/*
 * Builds the rating popup under the blueprint name RatingPopup, which AppRating passes to
 * CreateModalPopup, and gives the view the button whose click answers yes.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;

namespace Dravik.App.Rating;

static class RatingPopupLayout
{
    [Blueprint("RatingPopup")]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out RatingPopupView view);
        var stars = popup.Row(8);
        foreach (var size in (int[])[100, 124, 160, 124, 100]) stars.Picture("GoldStar", size);
        popup.Title("Rating.Title");
        popup.Text("Rating.Description");
        popup.Space(8);
        view.RateButton = popup.Button("Settings.RateButton");
        return popup;
    }
}
