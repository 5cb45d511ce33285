/*
 * Scales a drawing to a number of cells across and keeps the cells whose centres lie in a filled
 * shape and in no hole. Shapes turns each kind of figure into a test for a point, and Cut asks
 * these tests for each cell of the box. Depth plays no part in the tests, so all layers look
 * alike.
 */
using Dravik.Tools.Levels.Shapes.Svg;

namespace Dravik.Tools.Levels.Shapes;

/// <summary>Cuts a drawing out of a plate of cells. Shapes with a fill belong to it, those without are holes.</summary>
public static class Outline
{
    public static IEnumerable<Vector3Int> Cut(string svg, int width, int depth)
    {
        var drawing = SvgParser.Parse(svg, 2, 1);
        // Drawing units for a cell: a drawing 200 wide and 155 high, cut 20 cells wide, has a unit
        // of 10 and needs 16 rows.
        var unit = drawing.Width / width;
        var height = (int)MathF.Ceiling(drawing.Height / unit);
        var shapes = Shapes(drawing).ToList();
        return Shape.Box(Vector3Int.Zero, new(width, height, depth)).Where(cell =>
        {
            // Drawings reach down from Y 0, so the top row lies half a unit below it.
            var point = new Vector2(cell.X + 0.5f, cell.Y + 0.5f - height) * unit;
            return shapes.Exists(shape => shape.Filled && shape.Contains(point))
                && !shapes.Exists(shape => !shape.Filled && shape.Contains(point));
        });
    }

    static IEnumerable<(bool Filled, Predicate<Vector2> Contains)> Shapes(SvgData drawing)
    {
        foreach (var path in drawing.Paths) yield return (path.HasFill, point => Polygons.Contains(path.Points, point));
        foreach (var circle in drawing.Circles)
            yield return (circle.HasFill, point => Vector2.Distance(point, circle.Position) <= circle.Radius);
        // Dividing by the radii makes the ellipse a circle of radius 1.
        foreach (var ellipse in drawing.Ellipses)
            yield return (ellipse.HasFill, point =>
                ((point - ellipse.Position) / new Vector2(ellipse.RadiusX, ellipse.RadiusY)).LengthSquared() <= 1);
        // Position is the upper left corner, and the height goes down from it.
        foreach (var rect in drawing.Rects)
            yield return (rect.HasFill, point =>
                point.X >= rect.Position.X && point.X <= rect.Position.X + rect.Size.X
                && point.Y <= rect.Position.Y && point.Y >= rect.Position.Y - rect.Size.Y);
    }
}
