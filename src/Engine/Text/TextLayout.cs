/*
 * Breaks glyphs shaped once at size 1 into lines for one font size and width, measures and draws
 * them, and finds the link under a point. Create makes one layout; Fit makes several and keeps the
 * best size. The constructor does all the breaking, through Break and, for centred text, Balance,
 * and the lines stay as they are afterwards. Advances and line widths are in units of the font
 * size, so Draw and LinkAt have to scale.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;
using SkiaSharp;

namespace Dravik.Engine.Text;

/// <summary>A line of glyphs, its width without the spaces at its end.</summary>
readonly record struct TextLine(int First, int End, float Width);

/// <summary>How the lines of a text stand to each other. Spacing of letters is in hundredths of the font size.</summary>
readonly record struct TextFlow(TextAlign Align, float LineSpacing, float LetterSpacing);

/// <summary>A text broken into lines for one font size and width. It counts from its upper left corner, y downwards.</summary>
sealed class TextLayout
{
    readonly ShapedText text;
    readonly TextFlow flow;
    readonly float room;
    readonly List<TextLine> lines = [];

    TextLayout(ShapedText text, TextFlow flow, float fontSize, float width)
    {
        this.text = text;
        this.flow = flow;
        FontSize = fontSize;
        room = width;
        // An empty text keeps no lines and a size of zero, so nothing is drawn and no link is
        // found.
        if (text.Text.Length == 0) return;
        // The small extra keeps a rounding error from pushing off a word that just fits.
        Break(width / fontSize + 1e-3f);
        if (flow.Align == TextAlign.Center && lines.Count > 1 && !SplitsWords) Balance();
        var widest = 0f;
        foreach (var line in lines) widest = Math.Max(widest, line.Width);
        // Only the lines after the first are spaced: three at a spacing of 1.2 are 1 + 2 * 1.2 =
        // 3.4 line heights tall.
        Size = new Vector2(widest, text.Font.LineHeight * (1 + (lines.Count - 1) * flow.LineSpacing)) * fontSize;
    }

    public float FontSize { get; }
    public Vector2 Size { get; }
    public IReadOnlyList<TextLine> Lines => lines;
    public bool SplitsWords { get; private set; }
    public bool HasColors => text.HasColors;

    /// <summary>Equal for layouts that look the same.</summary>
    public object Key => (text.Key, flow, FontSize, lines.Count > 1 ? room : 0);

    float LetterSpace => flow.LetterSpacing / 100;

    /// <summary>
    /// The least size keeps the constructor from dividing by zero. Without a width, only new lines
    /// break the text.
    /// </summary>
    public static TextLayout Create(ShapedText text, TextFlow flow, float fontSize, float width = float.PositiveInfinity) =>
        new(text, flow, Math.Max(fontSize, 0.01f), Math.Max(width, 0));

    /// <summary>The largest size that fits into the room, or the smallest allowed.</summary>
    public static TextLayout Fit(ShapedText text, TextFlow flow, float minimum, float maximum, Vector2 room, bool wraps)
    {
        var best = At(maximum);
        if (Fits(best) || minimum >= maximum) return best;
        // Stays the answer if no larger size fits, even when it overflows the room itself.
        best = At(minimum);
        // Halves the range until it is at most 0.5 wide, which takes five layouts from 10 to 20.
        // The best layout is the one at the low end.
        for (var (low, high) = (minimum, maximum); high - low > 0.5f;)
        {
            var middle = (low + high) / 2;
            var layout = At(middle);
            if (Fits(layout)) (best, low) = (layout, middle);
            else high = middle;
        }
        return best;

        TextLayout At(float size) => Create(text, flow, size, wraps ? room.X : float.PositiveInfinity);
        bool Fits(TextLayout layout) =>
            !layout.SplitsWords && layout.Size.X <= room.X + 0.1f && layout.Size.Y <= room.Y + 0.1f;
    }

    /// <summary>Centred lines share the words evenly, so that no word is left alone on the last one.</summary>
    void Balance()
    {
        // Searches for the narrowest width that needs no more lines than now and splits no word.
        var count = lines.Count;
        var (narrow, wide) = (0f, lines.Max(line => line.Width) + 1e-3f);
        while (wide - narrow > 0.1f)
        {
            var middle = (narrow + wide) / 2;
            Break(middle);
            if (SplitsWords || lines.Count > count) narrow = middle;
            else wide = middle;
        }
        // The last try may have been too narrow, so the lines are broken once more at the width
        // that did.
        Break(wide);
    }

    /// <summary>
    /// Fills each line as far as it goes, then returns to the last opportunity. With a widest of
    /// 2.5 and glyphs 1 wide, "ab cd" overflows at c: the first line takes "ab" and the space, but
    /// its width is 2.
    /// </summary>
    void Break(float widest)
    {
        lines.Clear();
        SplitsWords = false;
        var glyphs = text.Glyphs;
        var (first, opportunity) = (0, 0);
        var (width, visible, visibleThere) = (0f, 0f, 0f);
        for (var i = 0; i < glyphs.Count; i++)
        {
            if (glyphs[i].Run == ShapedText.NewLine)
            {
                End(i, visible, next: i + 1);
                continue;
            }
            if (i > first && text.MayBreakBefore(i)) (opportunity, visibleThere) = (i, visible);
            var before = visible;
            width += glyphs[i].Advance;
            if (!text.IsSpace(i)) visible = width;
            width += LetterSpace;
            // The first glyph stays on its line however narrow that is, or the loop would not end.
            // Spaces may hang over the edge.
            if (visible <= widest || i == first || text.IsSpace(i)) continue;
            // Without an opportunity the word itself is split, but never between glyphs of the
            // same character.
            if (opportunity > first) End(opportunity, visibleThere, next: opportunity);
            else if (glyphs[i].Character != glyphs[i - 1].Character)
            {
                SplitsWords = true;
                End(i, before, next: i);
            }
            else continue;
            // Measures again from the start of the new line, as its glyphs were counted into the
            // old one.
            i = first - 1;
        }
        End(glyphs.Count, visible, glyphs.Count);

        void End(int end, float lineWidth, int next)
        {
            lines.Add(new(first, end, lineWidth));
            first = next;
            opportunity = next;
            width = 0;
            visible = 0;
        }
    }

    /// <summary>
    /// Lines are aligned within the widest line, not within the room given.
    /// </summary>
    float Left(TextLine line) => flow.Align switch
    {
        TextAlign.Left => 0,
        TextAlign.Right => Size.X - line.Width * FontSize,
        _ => (Size.X - line.Width * FontSize) / 2,
    };

    /// <summary>Draws at a number of pixels for each unit, from the canvas's origin. Baselines stand on whole pixels.</summary>
    public void Draw(SKCanvas canvas, float scale, Color color)
    {
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        var size = FontSize * scale;
        // Half of what the line height leaves over goes above the letters.
        var baseline = text.Font.Ascent + (text.Font.LineHeight - text.Font.Ascent - text.Font.Descent) / 2;
        for (var i = 0; i < lines.Count; i++)
        {
            var y = MathF.Round((baseline + i * text.Font.LineHeight * flow.LineSpacing) * size);
            DrawLine(canvas, paint, lines[i], new(Left(lines[i]) * scale, y), size, color);
        }
    }

    void DrawLine(SKCanvas canvas, SKPaint paint, TextLine line, Vector2 pen, float size, Color color)
    {
        // One blob for each run, as a run has one font and colour; the pen carries on between
        // them. Lines leave out the new line glyphs, whose run of -1 would be no valid index.
        for (var i = line.First; i < line.End;)
        {
            var run = text.Glyphs[i].Run;
            var end = i;
            while (end < line.End && text.Glyphs[end].Run == run) end++;
            var (face, mark) = text.Runs[run];
            using var font = face.Sized(size);
            using var builder = new SKTextBlobBuilder();
            var buffer = builder.AllocatePositionedRun(font, end - i);
            for (var at = 0; i < end; i++, at++)
            {
                var glyph = text.Glyphs[i];
                var place = pen + glyph.Offset * size;
                buffer.Glyphs[at] = glyph.Id;
                buffer.Positions[at] = new(place.X, place.Y);
                pen.X += (glyph.Advance + LetterSpace) * size;
            }
            using var blob = builder.Build();
            paint.ColorF = (mark.Color ?? color).ToSkia();
            if (blob != null) canvas.DrawText(blob, 0, 0, paint);
        }
    }

    public (string Id, string Text)? LinkAt(Vector2 point)
    {
        var at = (int)MathF.Floor(point.Y / (text.Font.LineHeight * flow.LineSpacing * FontSize));
        if (at < 0 || at >= lines.Count) return null;
        var x = (point.X - Left(lines[at])) / FontSize;
        for (var i = lines[at].First; i < lines[at].End && x >= 0; i++)
        {
            x -= text.Glyphs[i].Advance + LetterSpace;
            if (x < 0) return text.LinkOf(text.Glyphs[i].Character);
        }
        return null;
    }
}
