/*
 * Draws a text as a picture on a sprite renderer. New words arrive through Shown, a new weight or
 * font through UpdateFont, and both end in Draw, which remembers what it drew last.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>A text that stands in the scene or on a model. One that wears no theme keeps its colour and scale.</summary>
public sealed class WorldLabel : BaseLabel
{
    (string Text, FontWeight Weight, string? Font) drawn = ("", FontWeight.Bold, null);

    public SpriteRenderer Label => field ??= SceneObject.GetOrAdd<SpriteRenderer>();

    public Color Color { get => Label.Color; set => Label.Color = value; }

    public string? Font => drawn.Font;

    protected override string Shown { get => drawn.Text; set => Draw(drawn with { Text = value }); }

    public override void UpdateState()
    {
        UpdateFont();
        if (UiElement.IsThemeable) (Color, Transform.LocalScale) = (Theme.WorldText.Color, new(Theme.WorldText.MaxSize));
    }

    /// <summary>
    /// A font set for the current language goes before the theme's, even on a label that wears no
    /// theme. With neither, the text is bold and no font is named.
    /// </summary>
    protected override void UpdateFont() => Draw(
        Theme.WorldFontOverwrite.FirstOrDefault(overwrite => overwrite.Language == Language) is { } own ? (Shown, own.Weight, own.Font)
        : UiElement.IsThemeable ? (Shown, Theme.WorldText.Weight, Theme.WorldText.Font)
        : (Shown, FontWeight.Bold, null));

    void Draw((string Text, FontWeight Weight, string? Font) next)
    {
        // Tuples compare by value, so a new picture is made only when text, weight or font differ.
        if (drawn == next) return;
        drawn = next;
        Label.Picture = next.Text == "" ? null : new TextPicture(next.Text, next.Weight, next.Font);
    }
}
