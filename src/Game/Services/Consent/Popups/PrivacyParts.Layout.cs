using Dravik.App.Platform;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Services.Consent.Popups;

/// <summary>What the views about privacy are made of.</summary>
static class PrivacyParts
{
    /// <summary>A sign on the card's edge, and the title below it.</summary>
    public static UiLabel Head(this Box card, string icon, Color color, string title)
    {
        card.IconEmblem(icon, color);
        return card.Title(title, 64);
    }

    /// <summary>Shows a text with the game's name in it.</summary>
    public static UiLabel Naming(this UiLabel label, Func<Localization, string, string> text)
    {
        label.Localize(texts => text(texts, AppInfo.ProductName));
        return label;
    }

    /// <summary>A line of a list, with a sign before it.</summary>
    public static Box Item(this Box list, string icon, Color color, string key)
    {
        var row = list.Row(24);
        row.Rect.Grow();
        row.IconTile(icon, color, 88, out _);
        row.Heading(key, 40).FromLeft();
        return row;
    }

    /// <summary>A thing to agree to. Its sign and its name are a button.</summary>
    public static (UiButtonBase Button, UiSwitch Switch, UiButtonBase Details) Question(this Box list, string icon, Color color, string key)
    {
        var row = list.Row(24);
        row.Rect.Height(112).Grow();
        var name = row.Item(icon, color, key);
        var button = name.SceneObject.Add<UiImageButton>();
        name.SceneObject.Add<HitArea>();
        (button.Image, button.Face) = (name.Layer("Plate", null, Color.Clear), name.Rect.Children[0].SceneObject.Rect);
        button.UiElement.IsThemeable = false;
        var details = row.IconButton("Info", 76);
        return (button, row.Switch(), details);
    }

    /// <summary>A window of a height onto running text.</summary>
    public static void Reading(this Box card, float height, params string[] keys)
    {
        var frame = card.Section(0, 8);
        frame.Rect.Height(height);
        var page = frame.Scroll(48, new(32, 40, 24, 24));
        foreach (var key in keys) page.Label(key, UiLabelStyle.PopupCopy, 36).FromLeft();
    }

    public static void Policy(this Box card, float height) => card.Reading(height, "Gdpr.AppPrivacyPolicy.Text.Part1", "Gdpr.AppPrivacyPolicy.Text.Part2");
}
