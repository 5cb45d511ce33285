/*
 * Builds the consent popups and their confirmation screen in code. The names in the Blueprint
 * attributes are those the consent code gives to CreateAppPopup, so both have to change together.
 * Each builder creates a view with its frame, adds the parts from top to bottom and assigns the
 * view's fields, which the view needs for its clicks and in Link. Choices, Form and Page hold the
 * parts that can be shared.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

static class ConsentPopupsLayout
{
    [Blueprint("GdprPopup")]
    static SceneObject Questions()
    {
        // It can't be closed, since ShowGdprPopupLoader has the start-up wait for its answer.
        var popup = Build.Popup(out GdprPopup view, canClose: false);
        popup.Head("Shield", Palette.Blue, "Gdpr.Title").Naming((texts, game) => texts.GdprTitle(game));
        popup.Text("Gdpr.Text", 38);
        (view.AgeButton, view.AgeSwitch, view.AgeDetailsButton) = Choices(popup, view).Question("Calendar", Palette.Green, "Gdpr.Age");
        view.StartButton = popup.Button("Gdpr.StartButton");
        view.DetailsButton = popup.Button("Gdpr.DetailsButton", UiButtonStyle.Subtle).Small(360);
        return popup;
    }

    [Blueprint("GdprOptOutPopup")]
    static SceneObject Settings()
    {
        // This one has a back button. GdprOptOutPopup.Link relies on it and hides it while the
        // start-up waits.
        var popup = Build.Popup(out GdprOptOutPopup view);
        popup.Head("Shield", Palette.Blue, "Gdpr.OptOut.Title");
        popup.Text("Gdpr.OptOut.Subtitle", 38);
        Choices(popup, view);
        popup.Policy(340);
        // The two buttons share a row so that Link can hide them together when no
        // GdprDeleteDataUrl is configured.
        var data = popup.Row(24);
        view.DataButtons = data.SceneObject;
        view.AccessDataButton = data.Button("Gdpr.OptOut.AccessDataButton", UiButtonStyle.Subtle).Small(352);
        view.DeleteDataButton = data.Button("Gdpr.OptOut.DeleteDataButton", UiButtonStyle.Subtle).Small(352);
        view.SaveButton = popup.Button("Gdpr.OptOut.SaveButton");
        return popup;
    }

    [Blueprint("GdprOptOutConfirmationScreen")]
    static SceneObject Confirmation()
    {
        var page = Page(out GdprOptOutConfirmationScreenView view, "Question", Palette.Purple);
        page.Label("Gdpr.OptOut.Confirmation.Title", UiLabelStyle.GdprTitle);
        page.Label("Gdpr.OptOut.Confirmation.Text", UiLabelStyle.GdprCopy, 44);
        page.Space(60);
        // The screen attaches its clicks in AddListeners, by these two fields, and not through a
        // Buttons list as the popups do.
        view.ConfirmButton = page.Button("Gdpr.OptOut.Confirmation.ConfirmButton");
        view.GoBackButton = page.Button("Gdpr.OptOut.Confirmation.GoBackButton", UiButtonStyle.Light);
        return page;
    }

    [Blueprint("GdprAccessDataPopup")]
    static SceneObject Access() => Form<GdprAccessDataPopup>("Mail", Palette.Blue, "Gdpr.Data.Access");

    [Blueprint("GdprDeleteDataPopup")]
    static SceneObject Delete() => Form<GdprDeleteDataPopup>("Trash", Palette.Red, "Gdpr.Data.Delete");

    /// <summary>A screen without a way back, whose parts stand in the middle below a large sign.</summary>
    internal static Box Page<T>(out T view, string icon, Color color) where T : ModalUiScreen, new()
    {
        var page = Build.Screen(out view, canGoBack: false);
        // Inactive children are searched too. The screen must come with a background, or this line
        // throws.
        view.SceneObject.GetInChildren<UiBackground>(includeInactive: true)!.Style = UiBackgroundStyle.GdprBackground;
        var column = page.SceneObject.Get<VerticalLayout>()!;
        (column.Padding, column.ChildAlignment) = (new(120, 0), new(0.5f));
        // The column keeps 400 by 400 free for the sign, and the tile of 280 sits in its middle.
        var emblem = page.Area(400, 400);
        emblem.Rays(900, Palette.White.WithAlpha(0.7f));
        emblem.IconTile(icon, color, 280, out _).At(0.5f, 0.5f);
        return page;
    }

    /// <summary>
    /// Takes the base class, so that the first questions and the later settings fill the same
    /// fields and show the same two rows.
    /// </summary>
    static Box Choices(Box popup, ConsentChoicePopup view)
    {
        var list = popup.Section(12, 24);
        (view.AdvertisingButton, view.AdvertisingSwitch, view.AdvertisingDetailsButton) = list.Question("Video", Palette.Orange, "Gdpr.Advertising");
        (view.AnalyticsButton, view.AnalyticsSwitch, view.AnalyticsDetailsButton) = list.Question("Chart", Palette.Purple, "Gdpr.Analytics");
        // Returned so that Questions can add the age to the same section as a third row.
        return list;
    }

    /// <summary>
    /// The prefix gives each form its own title and subtitle: Gdpr.Data.Access leads to
    /// Gdpr.Data.Access.Title. The keys of the fields and the send button are the same for both
    /// forms.
    /// </summary>
    static SceneObject Form<T>(string icon, Color color, string texts) where T : DataRequestPopup, new()
    {
        var popup = Build.Popup(out T view);
        popup.Head(icon, color, $"{texts}.Title");
        popup.Text($"{texts}.Subtitle", 38);
        // The address may have 254 characters and the id 64.
        view.EmailInputLabel = Field("Gdpr.Data.EmailLabel", 254, 40);
        view.AdvertisingIdLabel = Field("Gdpr.Data.AdvertisingIdLabel", 64, 28);
        popup.Space(8);
        view.SendRequestButton = popup.Button("Gdpr.Data.SendButton");
        return popup;

        TextField Field(string key, int maxLength, float size)
        {
            // One key serves twice: Gdpr.Data.EmailLabel is the heading, and
            // Gdpr.Data.EmailLabel.Placeholder the text in the field.
            var field = popup.Column(12);
            field.Heading(key, 36).FromLeft();
            return field.TextField($"{key}.Placeholder", maxLength, size: size);
        }
    }
}
