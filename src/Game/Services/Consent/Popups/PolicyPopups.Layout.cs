/*
 * Builds the popups that show or explain the privacy policy. Each Blueprint name is what other
 * code opens the popup by: GdprPopup, for example, opens GdprPrivacyPolicyPopup and
 * GdprDetailsPopup. A method builds the popup from top to bottom and puts its button into the
 * view, because PrivacyPopup goes through those fields when it adds its listeners.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Services.Consent.Popups;

static class PolicyPopupsLayout
{
    [Blueprint("NewPolicyAgreementPopup")]
    static SceneObject Agreement()
    {
        // Without the means to close it, the popup is left through AcceptButton, which stores the
        // acceptance and answers the entity.
        var popup = Build.Popup(out NewPolicyAgreementPopup view, canClose: false);
        popup.Head("Document", Palette.Blue, "Gdpr.NewPolicy.Title");
        popup.Text("Gdpr.NewPolicy.Text", 38);
        popup.Policy(640);
        view.AcceptButton = popup.Button("Gdpr.NewPolicy.AcceptButton");
        return popup;
    }

    [Blueprint("PrivacyPolicyMigrationPopup")]
    static SceneObject Changed()
    {
        // This one may be closed without its button, since the view answers true when its entity
        // is destroyed.
        var popup = Build.Popup(out MigrationNotificationPopup view);
        popup.Head("Document", Palette.Orange, "Gdpr.Migration.Title");
        popup.Text("Gdpr.Migration.Text", 38);
        popup.Policy(640);
        view.OkButton = popup.Button("Gdpr.Reminder.Button");
        return popup;
    }

    [Blueprint("GdprPrivacyPolicyPopup")]
    static SceneObject Policy()
    {
        // Nothing here needs a click of its own, so the plain ModalUiPopup serves and the view is
        // dropped.
        var popup = Build.Popup(out ModalUiPopup _);
        popup.Head("Document", Palette.Blue, "Gdpr.AppPrivacyPolicy.Title");
        popup.Policy(1000);
        return popup;
    }

    [Blueprint("GdprDetailsPopup")]
    static SceneObject Details()
    {
        var popup = Build.Popup(out PrivacyNoticePopup view);
        // Naming localizes the label anew with a text that takes the product's name.
        popup.Head("Info", Palette.Blue, "Gdpr.Details.Title").Naming((texts, game) => texts.GdprDetailsTitle(game));
        popup.Text("Gdpr.Details.Text", 38);
        var list = popup.Section(28);
        list.Item("Video", Palette.Orange, "Gdpr.Details.Text.Advertising");
        list.Item("Chart", Palette.Purple, "Gdpr.Details.Text.Statistics");
        list.Item("Settings", Palette.Green, "Gdpr.Details.Text.Bugs");
        popup.Text("Gdpr.Details.Text2", 38);
        view.OkButton = popup.Button("Gdpr.Details.Text.BackButton");
        return popup;
    }

    [Blueprint("GdprAdvertisingPartnersPopup")]
    static SceneObject AdvertisingPartners() => Partners("Video", Palette.Orange, "Gdpr.Advertising");

    [Blueprint("GdprAnalyticsPartnersPopup")]
    static SceneObject AnalyticsPartners() => Partners("Chart", Palette.Purple, "Gdpr.Analytics");

    [Blueprint("GdprFailPopup")]
    static SceneObject Failed()
    {
        var popup = Build.Popup(out PrivacyNoticePopup view);
        popup.Head("NoSignal", Palette.Red, "Gdpr.Fail.Title");
        popup.Text("Gdpr.Fail.Subtitle");
        view.OkButton = popup.Button("Gdpr.Fail.ContinueButton");
        return popup;
    }

    /// <summary>
    /// Takes the beginning of the text keys: "Gdpr.Analytics" gives "Gdpr.Analytics.Title",
    /// "Gdpr.Analytics.Text" and "Gdpr.Analytics.Partners". A new kind of partner needs all three.
    /// </summary>
    static SceneObject Partners(string icon, Color color, string texts)
    {
        var popup = Build.Popup(out ModalUiPopup _);
        popup.Head(icon, color, $"{texts}.Title");
        popup.Text($"{texts}.Text", 38);
        popup.Heading($"{texts}.Partners", 44);
        popup.Reading(180, "Gdpr.NoPartners");
        return popup;
    }
}
