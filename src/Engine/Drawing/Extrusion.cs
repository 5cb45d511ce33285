/*
 * Turns an SVG path into a solid mesh with two faces, walls and an optional bevel. Build has
 * Outlines flatten the path into closed, scaled lines, then Walls and Face add their triangles to
 * one MeshBuilder. Outlines also settles the direction of each line, and the rest depends on it:
 * Outward takes the left side of an edge for the outside. Walls and Face inset corners with the
 * same Miter, so the slopes end exactly where the faces begin.
 */
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>Makes a body out of a flat outline.</summary>
static class Extrusion
{
    public static Mesh Build(string svgPath, float size, float depth, float bevel)
    {
        using var path = SKPath.ParseSvgPathData(svgPath) ?? throw new FormatException($"'{svgPath}' is no outline.");
        var bounds = path.TightBounds;
        // The longer side becomes size: an outline of 20 by 10 with size 2 is scaled by 0.1 to 2
        // by 1.
        var scale = size / MathF.Max(bounds.Width, bounds.Height);
        var outlines = Outlines(path, bounds, scale);
        var builder = new MeshBuilder();
        var half = depth / 2;
        foreach (var outline in outlines) Walls(builder, outline, half, bevel);
        Face(builder, outlines, bevel, -half);
        Face(builder, outlines, bevel, half);
        return builder.Build("Extrusion");
    }

    /// <summary>Closed lines around the centre with y up; the body lies to the right of each.</summary>
    static List<Vector2[]> Outlines(SKPath path, SKRect bounds, float scale)
    {
        const int Steps = 10;
        List<Vector2[]> outlines = [];
        List<Vector2> line = [];
        // True closes open contours, so each line comes back to its start.
        using var iterator = path.CreateIterator(true);
        var points = new SKPoint[4];
        while (iterator.Next(points) is var verb && verb != SKPathVerb.Done)
            switch (verb)
            {
                case SKPathVerb.Move:
                    Close();
                    line.Add(Place(points[0]));
                    break;
                case SKPathVerb.Line:
                    line.Add(Place(points[1]));
                    break;
                case SKPathVerb.Quad:
                case SKPathVerb.Conic:
                    // A quad is a conic of weight 1: a, b and c then add up to 1 and the division
                    // changes nothing. The loop starts at 1 because points[0] is the end of the
                    // segment before and already in the line.
                    var weight = verb == SKPathVerb.Conic ? iterator.ConicWeight() : 1;
                    for (var i = 1; i <= Steps; i++)
                    {
                        var t = (float)i / Steps;
                        var (a, b, c) = ((1 - t) * (1 - t), 2 * t * (1 - t) * weight, t * t);
                        line.Add((Place(points[0]) * a + Place(points[1]) * b + Place(points[2]) * c) / (a + b + c));
                    }
                    break;
                case SKPathVerb.Cubic:
                    for (var i = 1; i <= Steps; i++)
                    {
                        var t = (float)i / Steps;
                        var u = 1 - t;
                        line.Add(Place(points[0]) * (u * u * u) + Place(points[1]) * (3 * u * u * t)
                            + Place(points[2]) * (3 * u * t * t) + Place(points[3]) * (t * t * t));
                    }
                    break;
            }
        Close();
        for (var i = 0; i < outlines.Count; i++)
        {
            // Nesting is judged by the line's first point: within one other line it is a hole,
            // within two it is body again. This holds as long as lines don't cross.
            var isHole = outlines.Where((other, index) => index != i && Polygons.Contains(other, outlines[i][0])).Count() % 2 == 1;
            // Bodies must run clockwise, with a negative area, and holes against the clock. A body
            // with a positive area is turned round, and so is a hole without one.
            if (Area(outlines[i]) > 0 != isHole) Array.Reverse(outlines[i]);
        }
        return outlines;

        // SVG counts y downwards, so y is flipped here.
        Vector2 Place(SKPoint point) => new((point.X - bounds.MidX) * scale, (bounds.MidY - point.Y) * scale);

        void Close()
        {
            // Drops points that nearly coincide, across the seam too, because Outward can't
            // normalize an edge without length. Lines with fewer than three points left enclose
            // nothing and are skipped, which also covers the call at the first Move, when the line
            // is empty.
            List<Vector2> clean = [];
            foreach (var point in line)
                if (clean.Count == 0 || Vector2.Distance(clean[^1], point) > 1e-5f) clean.Add(point);
            while (clean.Count > 1 && Vector2.Distance(clean[^1], clean[0]) <= 1e-5f) clean.RemoveAt(clean.Count - 1);
            if (clean.Count > 2) outlines.Add([.. clean]);
            line.Clear();
        }
    }

    static void Walls(MeshBuilder builder, Vector2[] line, float half, float bevel)
    {
        for (var i = 0; i < line.Length; i++)
        {
            var (a, b) = (line[i], line[(i + 1) % line.Length]);
            var (before, after) = (Outward(line, i - 1), Outward(line, i + 1));
            var here = Outward(line, i);
            // Gentle corners are shaded round, sharp ones stay edges.
            var normalA = Vector2.Dot(before, here) > 0.7f ? Vector2.Normalize(before + here) : here;
            // A dot product of 0.7 is a turn of about 45 degrees.
            var normalB = Vector2.Dot(after, here) > 0.7f ? Vector2.Normalize(after + here) : here;
            // At a square corner with the normals (1, 0) and (0, 1) the miter is (1, 1), so a
            // bevel of 0.1 moves the point by 0.1 on both axes.
            var (insetA, insetB) = (a - Miter(before, here) * bevel, b - Miter(here, after) * bevel);
            // With half 0.5 and bevel 0.1 the upright wall runs from -0.4 to 0.4, and the slopes
            // fill the rest.
            Strip(a, b, -half + bevel, half - bevel, new(normalA, 0), new(normalB, 0));
            if (bevel <= 0) continue;
            Slope(insetA, insetB, -half, a, b, -half + bevel, -1);
            Slope(a, b, half - bevel, insetA, insetB, half, 1);

            // Side tilts the normal towards one face. Both calls pass the lower z first, as Strip
            // does, so all quads wind alike.
            void Slope(Vector2 a0, Vector2 b0, float z0, Vector2 a1, Vector2 b1, float z1, float side)
            {
                var (na, nb) = (Vector3.Normalize(new(normalA, side)), Vector3.Normalize(new(normalB, side)));
                builder.Quad(
                    builder.Add(new(a0, z0), na), builder.Add(new(a1, z1), na),
                    builder.Add(new(b1, z1), nb), builder.Add(new(b0, z0), nb));
            }
        }

        void Strip(Vector2 a, Vector2 b, float z0, float z1, Vector3 na, Vector3 nb) => builder.Quad(
            builder.Add(new(a, z0), na), builder.Add(new(a, z1), na), builder.Add(new(b, z1), nb), builder.Add(new(b, z0), nb));
    }

    static void Face(MeshBuilder builder, List<Vector2[]> outlines, float bevel, float z)
    {
        // Point i is where edge i - 1 ends and edge i starts.
        var inset = outlines.Select(line => line
            .Select((point, i) => point - Miter(Outward(line, i - 1), Outward(line, i)) * bevel).ToArray()).ToList();
        var normal = new Vector3(0, 0, MathF.Sign(z));
        foreach (var (a, b, c) in Triangulation.Of(inset))
        {
            // The face gets its own vertices, since those of the walls and slopes carry other
            // normals.
            var (i, j, k) = (builder.Add(new(a, z), normal), builder.Add(new(b, z), normal), builder.Add(new(c, z), normal));
            // The faces look in opposite directions, so their triangles wind in opposite ways.
            if (z < 0) builder.Triangle(i, j, k);
            else builder.Triangle(i, k, j);
        }
    }

    /// <summary>
    /// The normal of the edge that starts at index; adding the length lets -1 stand for the last
    /// edge. An edge along (1, 0) gives (0, 1), its left side.
    /// </summary>
    static Vector2 Outward(Vector2[] line, int index)
    {
        var a = line[(index + line.Length) % line.Length];
        var b = line[(index + 1 + line.Length) % line.Length];
        var along = Vector2.Normalize(b - a);
        return new(-along.Y, along.X);
    }

    /// <summary>Moves a corner so that both its edges move by one; long spikes are cut.</summary>
    static Vector2 Miter(Vector2 a, Vector2 b) => (a + b) / MathF.Max(1 + Vector2.Dot(a, b), 0.5f);

    /// <summary>Positive when counted against the clock.</summary>
    internal static float Area(ReadOnlySpan<Vector2> line)
    {
        // Sums cross products: the square (0,0), (1,0), (1,1), (0,1) gives 0 + 1 + 1 + 0, halved
        // to 1, and -1 when walked backwards.
        var area = 0f;
        for (var i = 0; i < line.Length; i++)
        {
            var (a, b) = (line[i], line[(i + 1) % line.Length]);
            area += a.X * b.Y - b.X * a.Y;
        }
        return area / 2;
    }
}
