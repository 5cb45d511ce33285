using SkiaSharp;

namespace Dravik.Meta.Jigsaws;

/// <summary>Where the saw goes through a picture of 3 by 3 cells, each <see cref="Cell"/> wide.</summary>
public static class JigsawCut
{
    public const float Cell = 100, Side = Cell * PuzzleData.Columns, Corner = 14;

    /// <summary>How far knobs and shadow reach beyond a cell.</summary>
    public const float Margin = 30;

    /// <summary>An edge with its knob as curves: so far along the edge, and so far out of it.</summary>
    static readonly Vector2[] knob =
    [
        new(15, -2), new(30, -5), new(38, -3), new(47, 0), new(41, 7), new(39, 12), new(36, 20), new(43, 24), new(50, 24),
        new(57, 24), new(64, 20), new(61, 12), new(59, 7), new(53, 0), new(62, -3), new(70, -5), new(85, -2), new(100, 0),
    ];

    public static SKRoundRect Board => new(new(0, 0, Side, Side), Corner);

    public static Vector2 CornerOf(int piece) => new Vector2(piece % PuzzleData.Columns, piece / PuzzleData.Columns) * Cell;

    public static SKPath Outline(int patternId, int piece)
    {
        const int Last = PuzzleData.Columns - 1;
        var (row, column) = Math.DivRem(piece, PuzzleData.Columns);

        // Neighbours take turns, so each knob finds its hole.
        var across = (row + column + patternId) % 2 == 0 ? 1 : -1;
        var down = patternId > 2 ? across : -across;
        var (at, along) = (CornerOf(piece), Vector2.UnitX);
        using var builder = new SKPathBuilder();
        builder.MoveTo(at.X, at.Y);
        foreach (var bulge in (int[])[row == 0 ? 0 : down, column == Last ? 0 : across, row == Last ? 0 : down, column == 0 ? 0 : across])
        {
            var outward = new Vector2(along.Y, -along.X) * bulge;
            SKPoint[] points = [.. knob.Select(point => at + along * point.X + outward * point.Y).Select(point => new SKPoint(point.X, point.Y))];
            if (bulge == 0) builder.LineTo(points[^1]);
            else for (var i = 0; i < points.Length; i += 3) builder.CubicTo(points[i], points[i + 1], points[i + 2]);
            (at, along) = (at + along * Cell, new(-along.Y, along.X));
        }
        builder.Close();
        using var sharp = builder.Detach();
        builder.AddRoundRect(Board);
        using var board = builder.Detach();
        return sharp.Op(board, SKPathOp.Intersect);
    }
}
