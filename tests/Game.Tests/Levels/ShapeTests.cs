/*
 * Checks the readers that turn text into shapes: SketchBook for block sketches, SvgParser for
 * paths and drawings, and SvgBSpline for lengths along a curve. The tests feed short texts in and
 * compare cells, points or colours, or expect an exception for input that is malformed.
 */
using System.Numerics;
using System.Xml;
using Dravik.Engine.Maths;
using Dravik.Tools.Levels.Shapes;
using Dravik.Tools.Levels.Shapes.Svg;
using Xunit;

namespace Dravik.Tests.Levels;

public class ShapeTests
{
    [Fact]
    public void Sketch_stands_as_it_is_drawn()
    {
        var shapes = SketchBook.Read("""
            = Table   // with two legs in front and two behind
            front 3
            33
            oo

            = Steps
            plan
            #.
            plan x2
            ##
            cut 0 -2 0 1 1 1

            = Shell
            box 0 0 0 3 3 3
            hollow
            """);

        Assert.Equal(["Table", "Steps", "Shell"], shapes.Select(shape => shape.Name));
        // The row 33 is two columns of three cells, and each o fills only the front and back of
        // the same depth: 6 + 4 = 10, with (0, 0, 1) left open.
        Assert.Equal(10, shapes[0].Cells.Count);
        Assert.DoesNotContain(new Vector3Int(0, 0, 1), shapes[0].Cells);
        // Plans stack downwards: one cell at height 0, then two layers of two at -1 and -2. The
        // cut removes (0, -2, 0), and the rest is raised by 2 so that the lowest cell stands at 0.
        Assert.Equal([new(0, 1, 0), new(0, 2, 0), new(1, 0, 0), new(1, 1, 0)], shapes[1].Cells);
        // Only the one cell enclosed on all sides goes: 27 - 1 = 26.
        Assert.Equal(26, shapes[2].Cells.Count);
    }

    [Theory]
    [InlineData("= Odd\nspin 3")]
    [InlineData("= Odd\nbox 0 0")]
    [InlineData("box 0 0 0 1 1 1")]
    public void Mistake_in_a_sketch_names_its_line(string sketch) =>
        Assert.Contains("Line ", Assert.Throws<FormatException>(() => SketchBook.Read(sketch)).Message);

    /// <summary>
    /// Heights change sign, because y points down in SVG. A point in the middle of a straight run
    /// is dropped, a start that the end repeats is listed once, and a curve whose points coincide
    /// adds none.
    /// </summary>
    [Theory]
    [InlineData("M 0 0 L 10 0 L 10 10 Z", true, "0,0 10,0 10,-10")]
    [InlineData("M 0 0 H 5 H 10", false, "0,0 10,0")]
    [InlineData("M0,0L10 1e1 0-5", false, "0,0 10,-10")]
    [InlineData("M 0 0 L 4 0 L 4 4 L 0 0", false, "4,0 4,-4 0,0")]
    [InlineData("M 0 0 C 1 0 2 0 3 0", false, "0,0 1.5,0 3,0")]
    [InlineData("M 1 1 C 1 1 1 1 1 1 L 2 1", false, "1,-1 2,-1")]
    public void Path_gives_its_points(string path, bool closed, string points)
    {
        var read = SvgParser.GeneratePath(path, 1, 1);
        Assert.Equal(closed, read.IsClosed);
        // Adding 0 turns a negative zero, which the change of sign can produce, into a plain one.
        // Otherwise the text would read -0.
        Assert.Equal(points, string.Join(' ', read.Points.Select(point => FormattableString.Invariant($"{point.X},{point.Y + 0}"))));
    }

    [Theory]
    [InlineData("M 0 0 L 1")]
    [InlineData("H 5")]
    [InlineData("M 0 0 L 1 #")]
    public void Broken_path_is_refused(string path) =>
        Assert.Throws<FormatException>(() => SvgParser.GeneratePath(path, 1, 1));

    [Fact]
    public void Drawing_gives_its_shapes_with_their_colours()
    {
        var drawing = SvgParser.Parse("""
            <!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 1.1//EN" "http://example.org/nowhere.dtd">
            <svg xmlns="http://www.w3.org/2000/svg" width="50%" height="20">
              <clipPath><rect width="1" height="1"/></clipPath>
              <rect id="box" x="1" y="2" width="3" height="4" transform="rotate(45 10 10)" style="fill:none;stroke:#ff0000;stroke-width:2px"/>
              <circle cx="1" cy="2" r="3" fill="rgba(255,0,0,0.5)" stroke="blue"/>
            </svg>
            """, 1, 10);

        Assert.Equal((100f, 20f), (drawing.Width, drawing.Height));
        // There is one rectangle because the one inside clipPath is not drawn. The position (1, 2)
        // becomes (10, -20), scaled by ten and flipped, while the size is kept and the rotation is
        // reported separately.
        var rect = Assert.Single(drawing.Rects);
        Assert.Equal(("box", new Vector2(10, -20), new Vector2(3, 4), 45f), (rect.Id, rect.Position, rect.Size, rect.Rotation));
        Assert.Equal((false, true, 2f, new Color(1, 0, 0)), (rect.HasFill, rect.HasStroke, rect.StrokeWidth, rect.StrokeColor));
        var circle = Assert.Single(drawing.Circles);
        // An alpha of 0.5 is 127.5 of 255, rounded to 128 or hex 80. Without a stated width the
        // stroke counts as 1.
        Assert.Equal(("FF000080", 1f, new Color(0, 0, 1)), (circle.HTMLFillColor, circle.StrokeWidth, circle.StrokeColor));
    }

    [Fact]
    public void Entities_of_a_foreign_drawing_are_not_followed() =>
        Assert.ThrowsAny<XmlException>(() => SvgParser.Parse(
            """<!DOCTYPE svg [<!ENTITY secret SYSTEM "file:///etc/hostname">]><svg width="1" height="1" id="&secret;"/>""", 1, 1));

    [Fact]
    public void Distance_and_progress_along_a_curve_belong_together()
    {
        var curve = new SvgBSpline(Vector3.Zero, new(0, 8, 0), new(10, 8, 0), new(10, 0, 0));
        // The four points mirror each other about x = 5, so half of the length must lie at
        // progress 0.5. A distance beyond the end is held at 1.
        Assert.Equal(0.5f, curve.DistanceToProgress(curve.Length / 2), 3);
        Assert.Equal(curve.Length / 4, curve.ProgressToDistance(curve.DistanceToProgress(curve.Length / 4)), 3);
        Assert.Equal(1, curve.DistanceToProgress(curve.Length + 5));
    }
}
