/*
 * Builds the two places where a VIP decides about a popup: the panel that covers the popup, and
 * the settings row that can reverse the answer. Each method creates the scene objects, adds the
 * component that drives them and fills its public fields, which that component uses without a
 * check for null.
 */
using Dravik.App.Settings;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Vip;

public static class VipLayout
{
    /// <summary>Lies unseen over the whole popup until it is asked to appear. It comes last in the popup's layout.</summary>
    public static VIPPreventFuturePopupsView VipPanel(this Box popup, VIPService.PopupType popupType)
    {
        var sheet = popup.Whole.Sheet("VipPanel");
        var view = sheet.SceneObject.Add<VIPPreventFuturePopupsView>();
        view.CanvasGroup = sheet.SceneObject.Add<CanvasGroup>();
        var shade = sheet.Add<Image>("Shade");
        shade.Color = Palette.Ink.WithAlpha(0.55f);
        shade.SceneObject.Add<FillWindow>();

        var card = Build.Card(sheet.SceneObject);
        // The view scales only the card up from zero. The shade lies outside it and just fades
        // with the sheet's canvas group.
        view.Panel = card.Rect;
        var plate = card.SceneObject.Add<UiImage>();
        (plate.Sprite, plate.Color) = (Shapes.Card, Palette.White);
        card.Emblem("Crown");
        card.Title("VIPRemovePopup.Title");
        card.Heading(NameOf(popupType), 46);
        card.Text("VIPRemovePopup.Description");
        var answers = card.Row(24, new(0, 12));
        // The escape key answers Keep, so leaving the panel that way never removes a popup.
        view.KeepButton = answers.Button("VIPRemovePopup.Keep", UiButtonStyle.Subtle).Small(352, 136).Named("KeepButton").OnEscape();
        view.RemoveButton = answers.Button("VIPRemovePopup.Remove").Small(352, 136).Named("RemoveButton");
        card.Text("VIPRemovePopup.YouCanReactivate", 36);
        view.Particles = card.PaperBurst().At(0.5f, 1);
        return view;
    }

    public static VipSettingsRow VipRow(this Box rows, VIPService.PopupType popupType, string icon)
    {
        var (button, toggle) = rows.SwitchRow(icon, Palette.Orange, NameOf(popupType));
        // Refresh switches its own scene object on or off, so the component sits on the button's
        // parent and takes the button along.
        var row = button.Named($"{popupType}Button").Transform.Parent!.SceneObject.Add<VipSettingsRow>();
        (row.Button, row.Switch, row.PopupType) = (button, toggle, popupType);
        return row;
    }

    /// <summary>The question and the settings call a popup the same.</summary>
    static string NameOf(VIPService.PopupType popupType) => $"Settings.VIPRemovePopup{popupType}";
}
