/*
 * Turns the text of an SVG drawing into SvgData. Parse walks through the elements in document
 * order, builds the geometry of each known kind and passes it to ReadShapeData for paint and id.
 * Path text goes through GeneratePath, which has SvgCommand split it and SvgBSpline sample its
 * curves. Missing required attributes and malformed numbers in the geometry throw a
 * FormatException, while an unknown colour name is logged and becomes black.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Dravik.Engine.Logging;

namespace Dravik.Tools.Levels.Shapes.Svg;

/// <summary>Reads the outlines of simple drawings: paths of straight lines and cubic curves, rectangles, circles and ellipses.</summary>
public static partial class SvgParser
{
    /// <summary>
    /// In characters; the XML reader throws on a longer document.
    /// </summary>
    const int MaximumLength = 10_000_000;
    const int MaximumSamples = 10_000;

    public static SvgData Parse(string svg, float pointsPerUnit, float scaling)
    {
        // Drawing programs write a document type; what it refers to is nobody's business here.
        var settings = new XmlReaderSettings
        {
            DtdProcessing = DtdProcessing.Ignore,
            XmlResolver = null,
            MaxCharactersInDocument = MaximumLength,
        };
        using var reader = XmlReader.Create(new StringReader(svg), settings);
        var root = XDocument.Load(reader).Root!;
        var data = new SvgData { Width = Size("width"), Height = Size("height") };

        // Local names match with or without the SVG namespace, and nested shapes are found at any
        // depth.
        foreach (var element in root.DescendantsAndSelf())
            switch (element.Name.LocalName)
            {
                case "path":
                    data.Paths.Add(ReadShapeData(GeneratePath(Text(element, "d"), pointsPerUnit, scaling), element));
                    break;
                // A rectangle directly inside a clipPath limits what is visible and isn't drawn
                // itself, so it is left out.
                case "rect" when element.Parent?.Name.LocalName != "clipPath":
                    // Without a rotate( the match is empty, parsing fails and the rotation stays
                    // 0.
                    TryParseFloat(Rotation().Match((string?)element.Attribute("transform") ?? "").Value, out var rotation);
                    // A rectangle may leave out x and y, which then count as 0; its width and
                    // height must be there.
                    data.Rects.Add(ReadShapeData(new SvgRect
                    {
                        Position = Position(element, "x", "y", "0"),
                        Size = new(Number(element, "width"), Number(element, "height")),
                        Rotation = rotation,
                    }, element));
                    break;
                case "circle":
                    data.Circles.Add(ReadShapeData(
                        new SvgCircle { Position = Position(element, "cx", "cy"), Radius = Number(element, "r") }, element));
                    break;
                case "ellipse":
                    data.Ellipses.Add(ReadShapeData(new SvgEllipse
                    {
                        Position = Position(element, "cx", "cy"),
                        RadiusX = Number(element, "rx"),
                        RadiusY = Number(element, "ry"),
                    }, element));
                    break;
            }
        return data;

        float Size(string name) => Text(root, name).Contains('%') ? 100 : Number(root, name);

        Vector2 Position(XElement element, string x, string y, string? missing = null) =>
            new Vector2(Number(element, x, missing), -Number(element, y, missing)) * scaling;
    }

    /// <summary>
    /// Points are gathered in the drawing's own units and only placed at the end, so pointsPerUnit
    /// counts samples per unscaled unit.
    /// </summary>
    public static SvgPath GeneratePath(string path, float pointsPerUnit, float scaling)
    {
        var points = new List<Vector2>();
        var closed = false;
        var commands = SvgCommand.ParseAll(path).ToList();
        for (var i = 0; i < commands.Count; i++)
        {
            var (command, a) = commands[i];
            // Of several moves along one axis only the last one counts.
            if (command is 'H' or 'V' && i + 1 < commands.Count && commands[i + 1].Command == command) continue;
            var needed = command switch { 'M' or 'L' => 2, 'H' or 'V' => 1, 'C' => 6, _ => 0 };
            // H, V and C build on the last point, so they need one before them. This check also
            // guards points[^1] below.
            if (a.Length < needed || command is 'H' or 'V' or 'C' && points.Count == 0)
                throw new FormatException($"{commands[i]} lacks a number or a point to start from.");
            switch (command)
            {
                case 'M' or 'L': points.Add(new(a[0], a[1])); break;
                case 'H': points.Add(new(a[0], points[^1].Y)); break;
                case 'V': points.Add(new(points[^1].X, a[0])); break;
                // Closing only sets the flag; the start isn't added again.
                case 'Z': closed = true; break;
                case 'C':
                    var curve = new SvgBSpline(new(points[^1], 0), new(a[0], a[1], 0), new(a[2], a[3], 0), new(a[4], a[5], 0));
                    // A length of 12.4 at 2 points per unit gives 25 samples, both ends included.
                    // Fewer than 4 become 3, so that a short curve keeps a middle point. The cap
                    // is applied before the cast, which a huge length would overflow.
                    var wanted = MathF.Round(curve.Length * pointsPerUnit);
                    var samples = new Vector3[wanted < 4 ? 3 : (int)MathF.Min(wanted, MaximumSamples)];
                    curve.EvaluatePositions(samples);
                    points.AddRange(samples.Select(sample => new Vector2(sample.X, sample.Y)));
                    break;
            }
        }

        // SVG's y points down, so it is negated. The filter then drops a point that lies within
        // about 0.00001 of the one before it, such as a curve's first sample on the current point.
        // The first is compared with the last, so A B C A becomes B C A, and a lone point leaves
        // an empty list.
        var placed = points.Select(point => new Vector2(point.X, -point.Y) * scaling).ToList();
        return new()
        {
            IsClosed = closed,
            Points = [.. placed.Where((point, i) => Vector2.DistanceSquared(point, placed[i == 0 ? ^1 : i - 1]) >= 9.9999994e-11f)],
        };
    }

    /// <summary>
    /// A style attribute replaces the separate paint attributes altogether; they aren't consulted
    /// even for what it lacks. The same shape is returned, so that the call can wrap its creation.
    /// </summary>
    public static T ReadShapeData<T>(T shape, XElement element) where T : SvgShape
    {
        string fill, stroke, width;
        if ((string?)element.Attribute("style") is { } style)
        {
            (fill, stroke) = (FillStyle().Match(style).Value, StrokeStyle().Match(style).Value);
            width = WidthStyle().Match(style).Value;
        }
        else
        {
            (fill, stroke) = ((string?)element.Attribute("fill") ?? "", (string?)element.Attribute("stroke") ?? "");
            // Without a width, a stroke that is there and isn't "none" gets SVG's default of 1.
            width = (string?)element.Attribute("stroke-width") ?? (stroke.Length == 0 || stroke.Contains("none") ? "0" : "1");
        }

        shape.HasFill = TryParseColor(fill, out var fillColor);
        shape.FillColor = fillColor;
        // A failed parse leaves 0, so a style without a width means no stroke.
        shape.HasStroke = TryParseFloat(width, out var strokeWidth) && strokeWidth > 0;
        shape.StrokeWidth = strokeWidth;
        TryParseColor(stroke, out var strokeColor);
        shape.StrokeColor = strokeColor;
        shape.Id = (string?)element.Attribute("id") ?? "";
        // Channels run from 0 to 1: 1, 0.5, 0, 1 gives FF8000FF.
        shape.HTMLFillColor = string.Concat(new[] { fillColor.R, fillColor.G, fillColor.B, fillColor.A }
            .Select(channel => ((int)MathF.Round(channel * 255)).ToString("X2", CultureInfo.InvariantCulture)));
        return shape;
    }

    /// <summary>
    /// Tries rgb( and rgba( first, then hex digits, then names. On false the colour is still set:
    /// clear for empty or "none", black for text that fits no form.
    /// </summary>
    public static bool TryParseColor(string text, out Color color)
    {
        color = Color.Clear;
        text = text.Trim();
        if (text.Length == 0 || text.Contains("none")) return false;
        if (Channels().Match(text) is { Success: true } channels)
        {
            var parts = channels.Value.Split(',');
            // Alpha is written from 0 to 1, unlike the other channels: 0.5 becomes 128 of 255.
            var alpha = text.StartsWith("rgba") ? (byte)(int)MathF.Round(ParseFloat(parts[3]) * 255) : 255;
            color = new(Channel(0), Channel(1), Channel(2), alpha / 255f);
            return true;

            float Channel(int index) => int.Parse(parts[index], CultureInfo.InvariantCulture) / 255f;
        }

        // Short forms write each digit once.
        var digits = text is ['#', .. { Length: 3 or 4 } few] ? string.Concat(few.Select(digit => $"{digit}{digit}")) : text;
        // A short form arrives here without its "#": "#f80" has become "ff8800".
        if (text[0] == '#' && Color.TryHex(digits, out color)) return true;
        // FromName returns a colour even for unknown names, so IsKnownColor has to tell them
        // apart. Names of desktop colours are refused.
        if (System.Drawing.Color.FromName(text) is { IsKnownColor: true, IsSystemColor: false } named)
        {
            color = new(named.R / 255f, named.G / 255f, named.B / 255f, named.A / 255f);
            return true;
        }
        Log.Warn($"Color string: '{text}' could not be parsed. Returning black.");
        color = Color.Black;
        return false;
    }

    static string Text(XElement element, string name, string? missing = null) =>
        (string?)element.Attribute(name) ?? missing
        ?? throw new FormatException($"A {element.Name.LocalName} has no {name}.");

    static float Number(XElement element, string name, string? missing = null) => ParseFloat(Text(element, name, missing));

    /// <summary>
    /// Commas are skipped as thousands separators, so "1,000" is 1000 here, while TryParseFloat
    /// refuses it.
    /// </summary>
    public static float ParseFloat(string text) =>
        float.Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    public static bool TryParseFloat(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    [GeneratedRegex(@"(?<=rotate\()[-+]?[0-9]*\.?[0-9]+")]
    private static partial Regex Rotation();

    [GeneratedRegex("(?<=fill:)[^;]*")]
    private static partial Regex FillStyle();

    [GeneratedRegex("(?<=stroke:)[^;]*")]
    private static partial Regex StrokeStyle();

    /// <summary>
    /// Stops at the unit: "stroke-width:2px" gives "2".
    /// </summary>
    [GeneratedRegex("(?<=stroke-width:)[^px;]*")]
    private static partial Regex WidthStyle();

    /// <summary>
    /// Takes what stands between the brackets, and only if the text begins with rgb( or rgba(.
    /// </summary>
    [GeneratedRegex(@"(?<=^rgba?\()[^\)]*")]
    private static partial Regex Channels();
}
