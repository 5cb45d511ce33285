/*
 * Builds the settings screen as one column of rows and hands SettingsScreenView the parts it works
 * with. SwitchRow and LinkRow both start with Row, which makes tile, icon and label, and end in
 * Cover, which lays a button over the row. The view gets rows as well as buttons, because it hides
 * whole rows that don't apply.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Monetization.Vip;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.App.Settings;

public static class SettingsScreenLayout
{
    [Blueprint("SettingsScreen")]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out SettingsScreenView view, "Settings.Title");
        var rows = screen.Column(36, new(72, 72, 0, 200));
        rows.Rect.Grow().GrowHeight();
        // The view also puts the features' sections in here, and turns this layout off while the
        // rows move in.
        view.SectionContent = rows.SceneObject.Get<VerticalLayout>()!;
        view.SectionContent.ChildAlignment = new(0.5f, 0.5f);
        // It gives way to the rows.
        rows.Logo(480).Size(480, 480).SceneObject.Get<LayoutElement>()!.MinHeight = 0;

        (view.SoundButton, view.SoundSwitch) = rows.SwitchRow("Sound", Palette.Blue, "Settings.SoundButton");
        (view.VibrationButton, view.VibrationSwitch) = rows.SwitchRow("Vibration", Palette.Green, "Settings.VibrationButton");
        // Cover puts the button directly under the row, so its parent is the row, and hiding that
        // takes icon and label along.
        view.VibrationRow = view.VibrationButton.Transform.Parent!.SceneObject;
        view.VipRows = [rows.VipRow(VIPService.PopupType.SpecialBlock, "Block"), rows.VipRow(VIPService.PopupType.RankUp, "Chart")];
        view.RateButton = rows.LinkRow("Star", Palette.Yellow, "Settings.RateButton");
        view.RateRow = view.RateButton.Transform.Parent!.SceneObject;
        view.PrivacyButton = rows.LinkRow("Shield", Palette.Orange, "Settings.GdprOptOutButton");
        view.PrivacyRow = view.PrivacyButton.Transform.Parent!.SceneObject;
        // Row adds the icon tile before the label, so it is child 0. A part put in front of it
        // would break this lookup.
        view.PrivacyIconBackground = view.PrivacyRow.Transform.Children[0].SceneObject.Get<UiImage>()!;
        view.RestorePurchasesButton = rows.LinkRow("Cart", Palette.Red, "Settings.RestorePurchasesButton");
        view.RestorePurchasesRow = view.RestorePurchasesButton.Transform.Parent!.SceneObject;
        return screen;
    }

    /// <summary>A choice between on and off. The whole row is the button; the switch only shows.</summary>
    public static (UiImageButton Button, UiSwitch Switch) SwitchRow(this Box rows, string icon, Color color, string key)
    {
        var row = Row(rows, icon, color, key);
        var toggle = row.Switch();
        return (Cover(row, toggle.Rect), toggle);
    }

    /// <summary>A row that leads somewhere.</summary>
    public static UiImageButton LinkRow(this Box rows, string icon, Color color, string key)
    {
        var row = Row(rows, icon, color, key);
        return Cover(row, row.Icon("Forward", 56).Rect);
    }

    static Box Row(Box rows, string icon, Color color, string key)
    {
        var row = rows.Tile();
        row.IconTile(icon, color, 92, out _);
        var label = row.Heading(key).Grow();
        (label.Label.Align, label.Label.AutoSize, label.Label.Wraps) = (TextAlign.Left, true, false);
        return row;
    }

    /// <param name="moving">Answers to the press.</param>
    static UiImageButton Cover(Box row, RectTransform moving)
    {
        // Made after the other parts, so it lies over them and takes the press for the whole row,
        // the switch included.
        var button = row.Add<UiImageButton>("Button");
        button.Rect.Stretch();
        // Otherwise the row's layout would place the button as one more item beside the label, and
        // Stretch would have no effect.
        button.SceneObject.GetOrAdd<LayoutElement>().IgnoresLayout = true;
        button.SceneObject.Add<HitArea>();
        (button.Image, button.Face) = (row.SceneObject.Get<UiImage>()!, moving);
        return button;
    }
}
