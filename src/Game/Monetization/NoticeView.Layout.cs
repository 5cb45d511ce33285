/*
 * Builds a card with an emblem, a title, a text and one button for any NoticeView. The button goes
 * into OkButton, to which the view ties its closing.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;

namespace Dravik.Monetization;

static class NoticeLayout
{
    /// <summary>The card that says why something didn't work.</summary>
    public static SceneObject Regret<T>(string icon, Color color, string title, string text, string ok) where T : NoticeView, new()
    {
        var popup = Build.Popup(out T view);
        popup.IconEmblem(icon, color);
        popup.Title(title);
        popup.Text(text);
        popup.Space(8);
        view.OkButton = popup.Button(ok);
        return popup;
    }
}
