namespace Dravik.Engine.Drawing;

// Bodies that are round about the y axis.
public static partial class Meshes
{
    /// <summary>Turns an outline (distance from the axis, height), given from bottom to top. Gentle corners are shaded round.</summary>
    public static Mesh Turned(string name, IReadOnlyList<Vector2> outline, int steps = 48)
    {
        List<(Vector2, Vector2)> line = [];
        for (var i = 0; i < outline.Count - 1; i++)
        {
            line.Add((outline[i], Blend(i, i - 1)));
            line.Add((outline[i + 1], Blend(i, i + 1)));
        }
        return Lathe(name, steps, [.. line]);

        Vector2 Outward(int edge) => Vector2.Normalize(new(outline[edge + 1].Y - outline[edge].Y, outline[edge].X - outline[edge + 1].X));

        Vector2 Blend(int edge, int next) => next >= 0 && next < outline.Count - 1 && Vector2.Dot(Outward(edge), Outward(next)) > 0.7f
            ? Vector2.Normalize(Outward(edge) + Outward(next))
            : Outward(edge);
    }

    /// <summary>A ring: the radius of its middle line and that of its tube.</summary>
    /// <param name="sides">Of the tube.</param>
    public static Mesh Torus(float radius, float tube, int steps = 64, int sides = 16) => Once(("Torus", radius, tube, steps, sides), () =>
        Lathe("Torus", steps, [.. Arc(new(radius, 0), tube, -180, 180, sides)]));

    /// <summary>A coin, hub or drum: a cylinder with round edges.</summary>
    /// <param name="bends">Steps of the rounding.</param>
    public static Mesh Disc(float radius, float height, float rounding, int steps = 48, int bends = 5) =>
        Once(("Disc", radius, height, rounding, steps, bends), () => Lathe("Disc", steps,
        [
            (new(0, -height / 2), -Vector2.UnitY),
            .. Arc(new(radius - rounding, rounding - height / 2), rounding, -90, 0, bends),
            .. Arc(new(radius - rounding, height / 2 - rounding), rounding, 0, 90, bends),
            (new(0, height / 2), Vector2.UnitY),
        ]));

    /// <summary>A slice of a wheel that faces along z: its tip is at the origin and it opens upwards, by less than 180 degrees.</summary>
    public static Mesh Wedge(float radius, float degrees, float depth, float bevel = 0) => Once(("Wedge", radius, degrees, depth, bevel), () =>
    {
        var (sin, cos) = MathF.SinCos(degrees / 2 * Rotations.Radians);
        var outline = FormattableString.Invariant($"M0 0L{-100 * sin} {-100 * cos}A100 100 0 0 1 {100 * sin} {-100 * cos}Z");
        return Merge("Wedge", (Extrude(outline, radius * MathF.Max(1, 2 * sin), depth, bevel), Matrix4x4.CreateTranslation(0, radius / 2, 0), Color.White));
    });

    static IEnumerable<(Vector2 Point, Vector2 Normal)> Arc(Vector2 center, float radius, float from, float to, int steps)
    {
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(from, to, (float)i / steps) * Rotations.Radians);
            yield return (center + new Vector2(cos, sin) * radius, new(cos, sin));
        }
    }
}
