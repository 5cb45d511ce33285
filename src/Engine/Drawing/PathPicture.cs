/*
 * Turns a small part of SVG into a flat list of layers that can be painted at any size. Parse
 * checks the viewBox, collects the gradients, and only then lets Read walk the tree, since PaintOf
 * looks gradients up by id. Read hands style and transform down from parent to child and adds one
 * layer for each shape, with its path already in viewBox units. Draw replays the layers in
 * document order, so later shapes cover earlier ones. Markup that isn't understood throws a
 * FormatException, which Picture.Find logs.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>
/// A picture of paths, written as a small part of SVG: g, path, rect, circle, ellipse, line, polyline and polygon with
/// fill, stroke, stroke-width, opacity and transform; vertical gradients as linearGradient. What is painted with
/// currentColor is white and takes the colour of the image that shows it. Strokes have round ends and corners.
/// </summary>
sealed class PathPicture : Picture
{
    /// <summary>
    /// Upper left corner of the viewBox. Draw subtracts it, so a viewBox that starts at (10, 10)
    /// still paints from (0, 0).
    /// </summary>
    readonly Vector2 origin;
    readonly List<Layer> layers = [];
    /// <summary>
    /// By id, filled before any shape is read. A second gradient with the same id replaces the
    /// first.
    /// </summary>
    readonly Dictionary<string, (SKColor Top, SKColor Bottom)> gradients = [];

    /// <summary>
    /// The path has its transforms applied, and the stroke width is scaled to match.
    /// </summary>
    readonly record struct Layer(SKPath Path, Paint Fill, Paint Stroke, float StrokeWidth);
    /// <summary>
    /// Two equal colours mean a flat paint, and the default, transparent at both ends, means none.
    /// </summary>
    readonly record struct Paint(SKColor Top, SKColor Bottom)
    {
        public bool IsSeen => Top.Alpha + Bottom.Alpha > 0;
    }

    /// <summary>
    /// What an element inherits. Place leads from the element's own coordinates to those of the
    /// viewBox.
    /// </summary>
    readonly record struct Style(string Fill, string Stroke, float StrokeWidth, float Opacity, SKMatrix Place);

    PathPicture(string name, Vector2 origin, Vector2 size)
    {
        Name = name;
        this.origin = origin;
        Size = size;
    }

    public override Vector2 Size { get; }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        // Skia applies the last call first: a point is moved by the origin and then scaled. In the
        // other order the origin would have to be scaled too.
        canvas.Scale(size.X / Size.X, size.Y / Size.Y);
        canvas.Translate(-origin.X, -origin.Y);
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        (paint.StrokeCap, paint.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
        foreach (var layer in layers)
        {
            paint.StrokeWidth = layer.StrokeWidth;
            Paint(layer.Fill, SKPaintStyle.Fill);
            Paint(layer.Stroke, SKPaintStyle.Stroke);

            void Paint(Paint with, SKPaintStyle style)
            {
                if (!with.IsSeen) return;
                // A gradient spans the height of the shape itself, whatever coordinates the markup
                // gives it. The stroke uses the same bounds, and clamping continues the end
                // colours into its outer half.
                var bounds = layer.Path.Bounds;
                using var shader = SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), [with.Top, with.Bottom], SKShaderTileMode.Clamp);

                // A gradient has its own opacity; that of the colour would count on top of it.
                (paint.Style, paint.Color, paint.Shader) = with.Top == with.Bottom ? (style, with.Top, null) : (style, SKColors.White, shader);
                canvas.DrawPath(layer.Path, paint);
                // The shader is disposed when this function returns, while the paint lives on for
                // the next layer.
                paint.Shader = null;
            }
        }
        canvas.Restore();
    }

    /// <exception cref="FormatException">The source is no picture.</exception>
    public static PathPicture Parse(string name, string source)
    {
        var root = XElement.Parse(source);
        var box = Numbers(Text(root, "viewBox") ?? throw new FormatException("A picture needs a viewBox."));
        if (box.Length != 4 || box[2] <= 0 || box[3] <= 0) throw new FormatException("A viewBox has x, y, width and height.");
        var picture = new PathPicture(name, new(box[0], box[1]), new(box[2], box[3]))
        {
            TakesColor = source.Contains("currentColor", StringComparison.Ordinal),
        };
        // Searches the whole tree, so a gradient may stand after the shapes that use it.
        foreach (var gradient in root.Descendants().Where(item => item.Name.LocalName == "linearGradient"))
        {
            // Offsets aren't read and only the outer stops count: red, green, blue becomes red to
            // blue.
            var stops = gradient.Elements().Select(stop => Colour(Text(stop, "stop-color") ?? "", 1)).ToList();
            if (stops.Count < 2) throw new FormatException("A gradient needs two stops.");
            picture.gradients[Text(gradient, "id") ?? ""] = (stops[0], stops[^1]);
        }
        picture.Read(root, new("currentColor", "none", 1, 1, SKMatrix.Identity));
        return picture;
    }

    /// <summary>
    /// An element's own attributes replace inherited ones, except that opacities multiply (0.5
    /// inside 0.5 gives 0.25) and transforms combine, the child's acting before its parent's.
    /// </summary>
    void Read(XElement element, Style style)
    {
        style = new(Text(element, "fill") ?? style.Fill, Text(element, "stroke") ?? style.Stroke,
            Number(element, "stroke-width", style.StrokeWidth), style.Opacity * Number(element, "opacity", 1),
            Text(element, "transform") is { } transform ? style.Place.PreConcat(Transform(transform)) : style.Place);
        if (element.Name.LocalName is "svg" or "g")
        {
            foreach (var child in element.Elements()) Read(child, style);
            return;
        }
        // Elements that are neither group nor shape end here with their children, so what lies
        // inside defs isn't drawn by itself.
        if (Shape(element) is not { } path) return;
        path.Transform(style.Place);
        if (Text(element, "fill-rule") == "evenodd") path.FillType = SKPathFillType.EvenOdd;
        // Square root of the change in area, as a stroke has one width in all directions. scale(2,
        // 8) makes a width of 1 into 4, and a rotation leaves it as it is.
        var scale = MathF.Sqrt(MathF.Abs(style.Place.ScaleX * style.Place.ScaleY - style.Place.SkewX * style.Place.SkewY));
        layers.Add(new(path, PaintOf(style.Fill, style.Opacity), PaintOf(style.Stroke, style.Opacity), style.StrokeWidth * scale));
    }

    /// <summary>
    /// Takes "none", a colour, or a reference such as url(#sky), from which the slice cuts out
    /// "sky". Opacity multiplies the alpha that the colours already have.
    /// </summary>
    Paint PaintOf(string text, float opacity)
    {
        if (text == "none") return default;
        if (!text.StartsWith("url(#", StringComparison.Ordinal)) return new(Colour(text, opacity), Colour(text, opacity));
        var (top, bottom) = gradients.TryGetValue(text[5..^1], out var found) ? found : throw new FormatException($"No gradient for {text}.");
        return new(top.WithAlpha((byte)(top.Alpha * opacity)), bottom.WithAlpha((byte)(bottom.Alpha * opacity)));
    }

    /// <summary>
    /// Null for an element that is no shape. Missing numbers count as 0, and the path belongs to
    /// the caller.
    /// </summary>
    static SKPath? Shape(XElement element)
    {
        using var path = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "path":
                return SKPath.ParseSvgPathData(Text(element, "d") ?? "") ?? throw new FormatException($"No path: {Text(element, "d")}");
            case "rect":
                // Only rx is read, and it rounds the corners on both axes.
                var (x, y, round) = (Number(element, "x", 0), Number(element, "y", 0), Number(element, "rx", 0));
                path.AddRoundRect(new(new(x, y, x + Number(element, "width", 0), y + Number(element, "height", 0)), round));
                break;
            case "circle" or "ellipse":
                var (cx, cy, r) = (Number(element, "cx", 0), Number(element, "cy", 0), Number(element, "r", 0));
                // A circle has only r, which then stands in for both radii.
                var (rx, ry) = (Number(element, "rx", r), Number(element, "ry", r));
                path.AddOval(new(cx - rx, cy - ry, cx + rx, cy + ry));
                break;
            case "line":
                path.MoveTo(Number(element, "x1", 0), Number(element, "y1", 0));
                path.LineTo(Number(element, "x2", 0), Number(element, "y2", 0));
                break;
            case "polyline" or "polygon":
                var points = Numbers(Text(element, "points") ?? "");
                // Values are taken in pairs, x then y. A polygon is closed back to its first
                // point, a polyline stays open.
                path.AddPoly([.. points.Chunk(2).Select(point => new SKPoint(point[0], point[1]))], element.Name.LocalName == "polygon");
                break;
            default:
                return null;
        }
        return path.Detach();
    }

    /// <summary>
    /// Reads the first transform and itself for the rest, where the rightmost acts first:
    /// "translate(2 3) scale(2)" takes (1, 1) to (2, 2) and then to (4, 5).
    /// </summary>
    static SKMatrix Transform(string text)
    {
        var open = text.IndexOf('(');
        var close = text.IndexOf(')', Math.Max(0, open));
        // Without both brackets there are no values, so no case below fits and the text is
        // refused.
        var values = open > 0 && close > 0 ? Numbers(text[(open + 1)..close]) : [];
        var matrix = (open > 0 ? text[..open].Trim() : text, values.Length) switch
        {
            ("translate", 1) => SKMatrix.CreateTranslation(values[0], 0),
            ("translate", 2) => SKMatrix.CreateTranslation(values[0], values[1]),
            ("scale", 1) => SKMatrix.CreateScale(values[0], values[0]),
            ("scale", 2) => SKMatrix.CreateScale(values[0], values[1]),
            ("rotate", 1) => SKMatrix.CreateRotationDegrees(values[0]),
            ("rotate", 3) => SKMatrix.CreateRotationDegrees(values[0], values[1], values[2]),
            _ => throw new FormatException($"No transform: {text}"),
        };
        var rest = text[(close + 1)..].Trim();
        return rest.Length > 0 ? matrix.PreConcat(Transform(rest)) : matrix;
    }

    static SKColor Colour(string text, float opacity)
    {
        // White is neutral when multiplied, so the image's colour comes through unchanged.
        if (text is "currentColor" or "white") text = "#FFFFFF";
        return Color.TryHex(text, out var color) ? (SKColor)color.WithAlpha(color.A * opacity).ToSkia() : throw new FormatException($"No colour: {text}");
    }

    static string? Text(XElement element, string name) => element.Attribute(name)?.Value;

    /// <summary>
    /// Only the first number of the attribute counts.
    /// </summary>
    static float Number(XElement element, string name, float otherwise) => Text(element, name) is { } text ? Numbers(text)[0] : otherwise;

    /// <summary>
    /// Numbers need a space, comma, line break or tab between them; "4-2" throws a FormatException.
    /// The invariant culture keeps the point as decimal sign on every machine.
    /// </summary>
    static float[] Numbers(string text) =>
        [.. text.Split([' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
}
