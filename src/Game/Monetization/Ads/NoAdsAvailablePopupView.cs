using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Monetization.Ads;

public sealed class NoAdsAvailablePopupView : NoticeView
{
    public const string Asset = "NoAdsAvailablePopup";

    [Blueprint(Asset)]
    static SceneObject Popup()
    {
        var popup = Build.Popup(out NoAdsAvailablePopupView view);
        popup.IconEmblem("Video", Palette.Orange);
        popup.Title("NoAdsAvailable.Title");
        popup.Text("NoAdsAvailable.Subtitle");
        popup.Space(8);
        view.OkButton = popup.Button("NoAdsAvailable.ContinueButton");
        return popup;
    }
}
