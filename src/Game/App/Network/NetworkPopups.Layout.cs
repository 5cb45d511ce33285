/*
 * Builds the two network popups on a shared NoSignal body, then adds one button to each and stores
 * it on the view.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.App.Network;

static class NetworkPopupsLayout
{
    [Blueprint("ReachabilityPopup")]
    static SceneObject Reachability()
    {
        // Unlike the popup below, this one is built with canClose false, so the retry button is
        // the control it offers.
        var popup = Build.Popup(out ReachabilityPopupView view, canClose: false).NoSignal("Reachability.Title", "Reachability.Copy");
        view.RetryButton = popup.Button("Reachability.RetryButton", icon: "Retry");
        return popup;
    }

    [Blueprint(NoInternetPopupView.Asset)]
    static SceneObject NoInternet()
    {
        var popup = Build.Popup(out NoInternetPopupView view).NoSignal("NoInternet.Title", "NoInternet.Description");
        view.OkButton = popup.Button("NoInternet.OkButton");
        return popup;
    }

    /// <summary>
    /// Returns the same popup, so the call can follow Build.Popup directly; buttons are added after
    /// the closing space.
    /// </summary>
    static Box NoSignal(this Box popup, string title, string text)
    {
        popup.IconEmblem("NoSignal", Palette.Red);
        popup.Title(title);
        popup.Text(text);
        popup.Space(8);
        return popup;
    }
}
