namespace Dravik.Engine.Ui;

public enum FontWeight { Light, Regular, Medium, SemiBold, Bold, Black }

public enum TextAlign { Left, Center, Right }

public enum TextAnchor { Top, Middle, Bottom }

/// <summary>
/// Shaped text in its rectangle. Tags: &lt;b&gt;, &lt;color=#RRGGBB&gt;, &lt;link="id"&gt;, &lt;br&gt;.
/// </summary>
public sealed class TextLabel : Graphic
{
    public string Text { get; set; } = "";
    public float FontSize { get; set; } = 48;
    public FontWeight Weight { get; set; } = FontWeight.SemiBold;

    /// <summary>Family for the language at hand; none is the program's own.</summary>
    public string? Font { get; set; }
    public TextAlign Align { get; set; } = TextAlign.Center;
    public TextAnchor Anchor { get; set; } = TextAnchor.Middle;
    public bool Wraps { get; set; } = true;
    public float LineSpacing { get; set; } = 1;
    public float LetterSpacing { get; set; }

    /// <summary>Shrinks the text from the font size down to the smallest size until it fits.</summary>
    public bool AutoSize { get; set; }
    public float MinFontSize { get; set; } = 18;

    /// <summary>Room that the text takes at a width; without a width on one line for each paragraph.</summary>
    public Vector2 PreferredSize(float width = float.PositiveInfinity) => throw new NotImplementedException();

    /// <summary>The link under a screen point: its id and its visible text.</summary>
    public (string Id, string Text)? LinkAt(Vector2 screenPoint) => throw new NotImplementedException();
}
