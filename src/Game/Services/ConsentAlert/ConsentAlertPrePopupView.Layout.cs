/*
 * Lays out the two explanations that can come before the system's question. ShowConsentAlertSystem
 * finds them by name, with the configured type as the ending, so a third needs a Blueprint ending
 * in its own type. Page builds both, and they differ only in icon, colour and top text.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Services.Consent.Popups;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Services.ConsentAlert;

static class ConsentAlertPrePopupLayout
{
    [Blueprint("ConsentAlertPrePopup1")]
    static SceneObject Explaining() => Page("Chart", Palette.Purple, "ConsentAlert.Popup1.TopText");

    [Blueprint("ConsentAlertPrePopup2")]
    static SceneObject Reassuring() => Page("Shield", Palette.Blue, "ConsentAlert.Popup2.TopText");

    static SceneObject Page(string icon, Color color, string text)
    {
        // The view's three buttons have to be filled below, because AddListeners uses each of
        // them.
        var page = ConsentPopupsLayout.Page(out ConsentAlertPrePopupView view, icon, color);
        view.GameName = page.Label("ConsentAlert.Popup1.Header", UiLabelStyle.GdprTitle).Naming((texts, game) => texts.ConsentAlertPopup1Header(game));
        // The keys of Popup1 serve both pages here; a change to them shows in both.
        page.Label("ConsentAlert.Popup1.Subheader", UiLabelStyle.GdprTitle, 46);
        page.Label(text, UiLabelStyle.GdprCopy);
        page.Space(12);
        view.AllowButton = page.Button("ConsentAlert.Popup1.Allow");
        view.DenyButton = page.Button("ConsentAlert.Popup1.Deny", UiButtonStyle.Light);
        view.LaterButton = page.Button("ConsentAlert.Popup1.Later", UiButtonStyle.Light).Small(420);
        page.Label("ConsentAlert.Popup1.BottomText", UiLabelStyle.GdprCopy, 32);

        // The back key means the same.
        view.SceneObject.Get<UiScreen>()!.BackButton = view.LaterButton;
        return page;
    }
}
