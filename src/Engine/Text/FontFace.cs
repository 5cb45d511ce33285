using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Dravik.Engine.Text;

/// <summary>One weight of a font, ready to shape and to draw. All measures are shares of the font size.</summary>
sealed class FontFace
{
    const int Precision = 4096;

    readonly SKFont letters;
    readonly Font shaper;

    public FontFace(SKTypeface typeface, bool embolden = false)
    {
        Typeface = typeface;
        Embolden = embolden;
        letters = new(typeface, Precision);
        var metrics = letters.Metrics;
        Ascent = -metrics.Ascent / Precision;
        Descent = metrics.Descent / Precision;
        LineHeight = Ascent + Descent + metrics.Leading / Precision;

        var data = typeface.OpenStream(out var index);
        var bytes = new byte[data.Length];
        data.Read(bytes, bytes.Length);
        data.Dispose();
        var memory = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        using var blob = new Blob(memory.AddrOfPinnedObject(), bytes.Length, MemoryMode.ReadOnly, memory.Free);
        using var face = new Face(blob, index);
        shaper = new Font(face);
        shaper.SetScale(Precision, Precision);
        shaper.SetFunctionsOpenType();
    }

    public SKTypeface Typeface { get; }
    public bool Embolden { get; }
    public float Ascent { get; }
    public float Descent { get; }
    public float LineHeight { get; }

    public bool Has(int codepoint) => letters.ContainsGlyph(codepoint);

    /// <summary>Appends the glyphs of a part of the text; clusters count from the start of the text.</summary>
    public void Shape(string text, int start, int length, int run, List<Glyph> glyphs)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text, start, length);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var position = positions[i];
            glyphs.Add(new((ushort)infos[i].Codepoint, (int)infos[i].Cluster, run, position.XAdvance / (float)Precision,
                new(position.XOffset / (float)Precision, -position.YOffset / (float)Precision)));
        }
    }

    /// <summary>The font to draw with, in pixels.</summary>
    public SKFont Sized(float size) => new(Typeface, size)
    {
        Subpixel = true,
        LinearMetrics = true,
        Embolden = Embolden,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
    };
}

/// <summary>A shaped letter: its number in the font, the character it stems from, its advance and offset for size 1.</summary>
readonly record struct Glyph(ushort Id, int Character, int Run, float Advance, Vector2 Offset);
