/*
 * Splits a tagged string into plain text and the stretches of style that apply to it. Parse goes
 * through the source once; its local functions Read and Set share the text, the marks and the list
 * of open tags. Starts in Marks count characters of the finished text, not of the source.
 */
using System.Text;

namespace Dravik.Engine.Text;

/// <summary>What the tags say of a part of the text.</summary>
readonly record struct Mark(bool Bold, Color? Color, string? Link);

/// <summary>A text without its tags, and what they said. Anything that is no known tag stays as it stands.</summary>
sealed class Markup
{
    Markup(string text, List<(int Start, Mark Mark)> marks) => (Text, Marks) = (text, marks);

    public string Text { get; }

    /// <summary>Each holds up to the start of the next; the first starts at 0.</summary>
    public List<(int Start, Mark Mark)> Marks { get; }

    public static Markup Plain(string source) => new(source, [(0, default)]);

    public static Markup Parse(string source)
    {
        if (!source.Contains('<') && !source.Contains('\r')) return Plain(source);
        var text = new StringBuilder(source.Length);
        var marks = new List<(int Start, Mark Mark)> { (0, default) };
        var open = new List<(string Name, Mark Before)>();
        for (var i = 0; i < source.Length; i++)
        {
            if (source[i] == '\r')
            {
                // A CR before an LF is dropped, since the LF follows by itself; a lone CR becomes
                // a line break.
                if (i + 1 == source.Length || source[i + 1] != '\n') text.Append('\n');
                continue;
            }
            var end = source[i] == '<' ? source.IndexOf('>', i) : -1;
            // Of a refused tag only the '<' is copied and the scan goes on behind it, so in "a < b
            // <b>c" the later tag still counts.
            if (end < 0 || !Read(source[(i + 1)..end])) text.Append(source[i]);
            else i = end;
        }
        return new(text.ToString(), marks);

        bool Read(string tag)
        {
            if (tag is "br" or "br/" or "br /")
            {
                text.Append('\n');
                return true;
            }
            var now = marks[^1].Mark;
            if (tag.StartsWith('/'))
            {
                var opened = open.FindLastIndex(item => item.Name == tag[1..]);
                // A known closing tag with nothing to close vanishes; an unknown one stays
                // visible.
                if (opened < 0) return tag is "/b" or "/color" or "/link";
                Set(open[opened].Before);
                // Tags opened inside end too: in "<b><link=a>x</b>y</link>" the y is plain, and
                // the last tag is dropped.
                open.RemoveRange(opened, open.Count - opened);
                return true;
            }
            var equals = tag.IndexOf('=');
            var name = equals < 0 ? tag : tag[..equals];
            var value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"');
            Color colour = default;
            // A colour that can't be read leaves its tag in the text.
            if (name == "color" ? !Color.TryHex(value, out colour) : name is not "b" and not "link") return false;
            open.Add((name, now));
            Set(name switch
            {
                "b" => now with { Bold = true },
                "link" => now with { Link = value },
                _ => now with { Color = colour },
            });
            return true;
        }

        void Set(Mark mark)
        {
            // A mark that would cover no text is replaced, so starts strictly rise: "<b>x</b>"
            // gives bold at 0 and plain at 1, which is the text's end.
            if (marks[^1].Start == text.Length) marks.RemoveAt(marks.Count - 1);
            marks.Add((text.Length, mark));
        }
    }
}
