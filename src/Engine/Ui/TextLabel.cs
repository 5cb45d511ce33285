using Dravik.Engine.Text;

namespace Dravik.Engine.Ui;

public enum FontWeight { Light, Regular, Medium, SemiBold, Bold, Black }

public enum TextAlign { Left, Center, Right }

public enum TextAnchor { Top, Middle, Bottom }

/// <summary>
/// Shaped text in its rectangle. Tags: &lt;b&gt;, &lt;color=#RRGGBB&gt;, &lt;link="id"&gt;, &lt;br&gt;.
/// </summary>
public sealed class TextLabel : Graphic
{
    string text = "";
    float fontSize = 48, minFontSize = 18, lineSpacing = 1, letterSpacing;
    FontWeight weight = FontWeight.SemiBold;
    string? font;
    TextAlign align = TextAlign.Center;
    TextAnchor anchor = TextAnchor.Middle;
    bool wraps = true, autoSize, isPlain;

    ShapedText? shaped;
    TextLayout? layout;
    Vector2 layoutRoom;
    TextRaster raster;

    public string Text { get => text; set => Set(ref text, value ?? "", reshapes: true); }
    /// <summary>Tags are shown as they stand: for what the player typed.</summary>
    public bool IsPlain { get => isPlain; set => Set(ref isPlain, value, reshapes: true); }
    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }
    public FontWeight Weight { get => weight; set => Set(ref weight, value, reshapes: true); }

    /// <summary>Family for the language at hand; none is the program's own.</summary>
    public string? Font { get => font; set => Set(ref font, value, reshapes: true); }
    public TextAlign Align { get => align; set => Set(ref align, value); }
    public TextAnchor Anchor { get => anchor; set => Set(ref anchor, value); }
    public bool Wraps { get => wraps; set => Set(ref wraps, value); }
    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }

    /// <summary>Added after each letter, in hundredths of the font size.</summary>
    public float LetterSpacing { get => letterSpacing; set => Set(ref letterSpacing, value); }

    /// <summary>Shrinks the text from the font size down to the smallest size until it fits.</summary>
    public bool AutoSize { get => autoSize; set => Set(ref autoSize, value); }
    public float MinFontSize { get => minFontSize; set => Set(ref minFontSize, value); }

    /// <summary>Room that the text takes at a width; without a width on one line for each paragraph.</summary>
    public Vector2 PreferredSize(float width = float.PositiveInfinity) =>
        TextLayout.Create(Shaped, Flow, fontSize, wraps ? width : float.PositiveInfinity).Size;

    /// <summary>The link under a screen point: its id and its visible text.</summary>
    public (string Id, string Text)? LinkAt(Vector2 screenPoint)
    {
        var point = Rect.ToLocal(new(screenPoint, 0));
        var block = Block;
        return Layout.LinkAt(new(point.X - block.X, block.Max.Y - point.Y));
    }

    /// <summary>How far the first characters reach on one line.</summary>
    internal float WidthOf(int characters) =>
        Shaped.Glyphs.Where(glyph => glyph.Character < characters).Sum(glyph => glyph.Advance + letterSpacing / 100) * fontSize;

    ShapedText Shaped => shaped ??= ShapedText.Shape(text, font, weight, isPlain);
    TextFlow Flow => new(align, lineSpacing, letterSpacing);

    /// <summary>The lines for the rectangle as it is now.</summary>
    internal TextLayout Layout
    {
        get
        {
            var room = Rect.LocalRect.Size;
            if (layout != null && (room == layoutRoom || !wraps && !autoSize)) return layout;
            layoutRoom = room;
            return layout = autoSize
                ? TextLayout.Fit(Shaped, Flow, Math.Min(minFontSize, fontSize), fontSize, room, wraps)
                : TextLayout.Create(Shaped, Flow, fontSize, wraps ? room.X : float.PositiveInfinity);
        }
    }

    /// <summary>Where the lines stand in the rectangle.</summary>
    internal Rect Block
    {
        get
        {
            var (room, size) = (Rect.LocalRect, Layout.Size);
            var spare = room.Size - size;
            var x = align switch { TextAlign.Left => 0, TextAlign.Right => spare.X, _ => spare.X / 2 };
            var y = anchor switch { TextAnchor.Bottom => 0, TextAnchor.Top => spare.Y, _ => spare.Y / 2 };
            return new(room.X + x, room.Y + y, size.X, size.Y);
        }
    }

    internal override void Draw(Painter painter)
    {
        if (text.Length == 0) return;
        var place = Place(painter, out var rests);
        raster.Draw(painter, place, rests, Block, Layout, Color);
    }

    private protected override void OnColorChanged() => Redraw();

    void Set<T>(ref T field, T value, bool reshapes = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (reshapes) shaped = null;
        layout = null;
        Redraw();
        Layouts.Mark(this);
    }
}
