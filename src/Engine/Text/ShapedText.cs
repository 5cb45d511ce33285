using System.Globalization;
using System.Text;
using Dravik.Engine.Ui;

namespace Dravik.Engine.Text;

/// <summary>The letters of a text in the order they are drawn, for size 1: lines of any size and width come out of it.</summary>
sealed class ShapedText
{
    /// <summary>The run of the glyph that ends a paragraph.</summary>
    public const int NewLine = -1;

    readonly Markup markup;

    ShapedText(Markup markup, FontFace font, object key)
    {
        this.markup = markup;
        Font = font;
        Key = key;
    }

    /// <summary>Equal for texts that look the same.</summary>
    public object Key { get; }

    public string Text => markup.Text;
    public FontFace Font { get; }
    public List<Glyph> Glyphs { get; } = [];
    public List<(FontFace Face, Mark Mark)> Runs { get; } = [];
    public bool HasColors { get; private set; }

    public static ShapedText Shape(string source, string? family, FontWeight weight, bool isPlain = false)
    {
        var markup = isPlain ? Markup.Plain(source) : Markup.Parse(source);
        var result = new ShapedText(markup, Fonts.Get(family, weight), (source, family, weight, isPlain));
        for (var i = 0; i < markup.Marks.Count; i++)
        {
            var (start, mark) = markup.Marks[i];
            var end = i + 1 < markup.Marks.Count ? markup.Marks[i + 1].Start : markup.Text.Length;
            var markWeight = mark.Bold && weight < FontWeight.Bold ? FontWeight.Bold : weight;
            result.HasColors |= mark.Color != null && start < end;
            result.AddRuns(start, end, mark, Fonts.Get(family, markWeight), markWeight);
        }
        return result;
    }

    /// <summary>Splits at new lines and wherever the font has no letter and another one must step in.</summary>
    void AddRuns(int start, int end, Mark mark, FontFace font, FontWeight weight)
    {
        var (runStart, runFace) = (start, font);
        for (var i = start; i < end;)
        {
            Rune.DecodeFromUtf16(Text.AsSpan(i, end - i), out var rune, out var length);
            if (rune.Value == '\n')
            {
                Close(i);
                Glyphs.Add(new(0, i, NewLine, 0, default));
                runStart = i + 1;
            }
            else if (!Joins(rune))
            {
                var face = font.Has(rune.Value) ? font : Fonts.For(rune.Value, weight) ?? font;
                if (face != runFace)
                {
                    Close(i);
                    (runStart, runFace) = (i, face);
                }
            }
            i += length;
        }
        Close(end);

        void Close(int at)
        {
            if (at <= runStart) return;
            Runs.Add((runFace, mark));
            runFace.Shape(Text, runStart, at - runStart, Runs.Count - 1, Glyphs);
        }
    }

    /// <summary>Stays in the font of the letter before it.</summary>
    static bool Joins(Rune rune) => rune.Value is ' ' or 0xA0 or 0x200D or 0xFE0F
        || Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    public bool IsSpace(int glyph) => char.IsWhiteSpace(Text[Glyphs[glyph].Character]);

    /// <summary>A line may begin with this glyph.</summary>
    public bool MayBreakBefore(int glyph)
    {
        var at = Glyphs[glyph].Character;
        if (at == 0) return false;
        var (before, after) = (Text[at - 1], Text[at]);
        if (char.IsWhiteSpace(after)) return false;
        if (before is ' ' or '\t' or '\u200B' or '\u2014') return true;
        if (before is '-' or '\u2013') return at > 1 && char.IsLetter(Text[at - 2]) && char.IsLetter(after);
        return IsIdeograph(before) && !IsClosing(after) || IsIdeograph(after) && !IsOpening(before) && before != '\u00A0';
    }

    static bool IsIdeograph(char c) => c is >= '\u3041' and <= '\u30FF' or >= '\u3400' and <= '\u9FFF';
    static bool IsClosing(char c) => char.IsPunctuation(c) && !IsOpening(c) || c is 'ー' or 'ッ' or 'っ' or 'ゃ' or 'ゅ' or 'ょ';
    static bool IsOpening(char c) => char.GetUnicodeCategory(c) is UnicodeCategory.OpenPunctuation or UnicodeCategory.InitialQuotePunctuation;

    /// <summary>The link that a character belongs to, with the whole text it is written on.</summary>
    public (string Id, string Text)? LinkOf(int character)
    {
        var marks = markup.Marks;
        var at = marks.FindLastIndex(item => item.Start <= character);
        if (marks[at].Mark.Link is not { } link) return null;
        var (first, last) = (at, at);
        while (first > 0 && marks[first - 1].Mark.Link == link) first--;
        while (last + 1 < marks.Count && marks[last + 1].Mark.Link == link) last++;
        var end = last + 1 < marks.Count ? marks[last + 1].Start : Text.Length;
        return (link, Text[marks[first].Start..end]);
    }
}
