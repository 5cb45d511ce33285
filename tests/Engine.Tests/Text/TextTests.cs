/*
 * Checks text from source string to laid-out lines: markup parsing, shaping into glyphs, line
 * breaking, fitting to a room and finding links in a label. Most tests shape a string with no
 * colour or style set up, then ask TextLayout for lines using the shared left-aligned flow. The
 * label test instead goes through a UI stage and pixel positions.
 */
using Dravik.Engine.Text;
using Dravik.Engine.Ui;
using Xunit;

namespace Dravik.Engine.Tests.Text;

public sealed class TextTests
{
    static readonly TextFlow flow = new(TextAlign.Left, 1, 0);

    /// <summary>
    /// Lays the source out at size 20 and rebuilds each line by mapping its glyphs back to
    /// characters. Trailing spaces are trimmed, so the expected strings need not show the space a
    /// line broke at.
    /// </summary>
    static string[] Lines(string source, float width)
    {
        var text = ShapedText.Shape(source, null, FontWeight.Regular);
        return [.. TextLayout.Create(text, flow, 20, width).Lines.Select(line =>
            string.Concat(text.Glyphs[line.First..line.End].Select(glyph => text.Text[glyph.Character])).TrimEnd())];
    }

    /// <summary>
    /// A word without a break point is cut between letters, a no-break space keeps "000 coins"
    /// together, and "。" may not begin a line.
    /// </summary>
    [Theory]
    [InlineData("one two three", 80, "one two|three")]
    [InlineData("one<br>two\r\n\nthree", 500, "one|two||three")]
    [InlineData("well-known fact", 65, "well-|known|fact")]
    [InlineData("10 000\u00A0coins", 110, "10|000 coins")]
    [InlineData("-5 up", 30, "-5|up")]
    [InlineData("unbreakable", 60, "unbre|akabl|e")]
    [InlineData("日本語の文章。", 45, "日本|語の|文|章。")]
    public void Lines_break_where_a_reader_expects_it(string source, float width, string expected) =>
        Assert.Equal(expected.Split('|'), Lines(source, width).Select(line => line.Replace('\u00A0', ' ')));

    [Theory]
    [InlineData("a <b>b</b> c", "a b c", "2b 3")]
    [InlineData("<color=#FF0000>r<b>rb</color>x", "rrbx", "0c 1bc 3")]
    [InlineData("<link=\"x\">x</link>", "x", "0l 1")]
    [InlineData("1 < 2 > 0 <3 <i>i</i>", "1 < 2 > 0 <3 <i>i</i>", "0")]
    [InlineData("</b>end", "end", "0")]
    public void Tags_are_read_and_anything_else_stays(string source, string text, string marks)
    {
        var markup = Markup.Parse(source);
        Assert.Equal(text, markup.Text);
        var described = markup.Marks.Select(item => item.Start + (item.Mark.Bold ? "b" : "") + (item.Mark.Color != null ? "c" : "") + (item.Mark.Link != null ? "l" : ""));
        // Drops a plain mark at 0 unless it is the expected result, so "2b 3" means bold from
        // character 2 and plain from 3.
        Assert.Equal(marks, string.Join(' ', described.SkipWhile((mark, i) => i == 0 && mark == "0" && marks != "0")));
    }

    [Fact]
    public void The_programs_font_has_every_letter_of_its_languages()
    {
        const string letters = "ÄßçŁőșğİ ΆλφάΏ ЖщЇєѓ ẬữỷĐ 0123456789 €%×…–“„";
        foreach (var weight in Enum.GetValues<FontWeight>())
        {
            var text = ShapedText.Shape(letters, null, weight);
            Assert.Single(text.Runs);
            // Glyph 0 is the one fonts use for a missing character.
            Assert.DoesNotContain(text.Glyphs, glyph => glyph.Id == 0);
        }
    }

    [Fact]
    public void Text_shrinks_until_it_fits()
    {
        var text = ShapedText.Shape("A title too long for its place", null, FontWeight.Bold);
        var room = new Vector2(300, 40);
        var layout = TextLayout.Fit(text, flow, 10, 60, room, wraps: false);
        // The lower bound of 285 proves that the text shrinks no further than the 300 units
        // require.
        Assert.True(layout.Size.X <= 300.1f && layout.Size.X > 285 && layout.Lines.Count == 1);
        // Too small a room still gives the minimum size, and ample room stops at the maximum.
        Assert.Equal(10, TextLayout.Fit(text, flow, 10, 60, new(20, 5), wraps: true).FontSize);
        Assert.Equal(30, TextLayout.Fit(text, flow, 10, 30, new(900, 90), wraps: true).FontSize);
    }

    [Fact]
    public void A_label_tells_the_link_under_the_pointer()
    {
        using var stage = new Ui.Stage();
        var label = stage.Add<TextLabel>(width: 900, height: 200);
        (label.Align, label.FontSize, label.Text) = (TextAlign.Left, 40, "Read <link=\"https://a.b\">our <b>terms</b></link> first");
        // The label is 900 wide and centred, so its text begins at -450. Measuring the whole text
        // and then "Read " tells where the link starts; the full text must be set again before
        // asking for links.
        var start = label.PreferredSize().X;
        label.Text = "Read ";
        var before = label.PreferredSize().X;
        label.Text = "Read <link=\"https://a.b\">our <b>terms</b></link> first";
        Assert.Equal(("https://a.b", "our terms"), label.LinkAt(Ui.Stage.Pixel(-450 + before + 30, 0)));
        Assert.Null(label.LinkAt(Ui.Stage.Pixel(-440, 0)));
        Assert.Null(label.LinkAt(Ui.Stage.Pixel(-450 + start - 5, 0)));
        Assert.Null(label.LinkAt(Ui.Stage.Pixel(-450 + before + 30, 60)));
    }
}
