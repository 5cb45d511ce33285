using System.Collections.Concurrent;

namespace Dravik.Engine.Drawing;

/// <summary>Meshes that many things are built from; each is made once for its sizes, on any thread.</summary>
public static partial class Meshes
{
    static readonly ConcurrentDictionary<object, Mesh> made = [];

    public static Mesh Quad { get; } = new("Quad",
        [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
        [0, 1, 2, 0, 2, 3]);

    /// <summary>A box with round edges around the origin.</summary>
    public static Mesh RoundedBox(Vector3 size, float radius, int steps = 3) => Once((size, radius, steps), () =>
    {
        var builder = new MeshBuilder();
        var inner = size / 2 - new Vector3(radius);
        foreach (var (normal, right, up) in sides)
        {
            // Each side reaches half around its edges, where it meets the next one. Points of a side:
            // the turn away from the side's normal at first, then the flat middle, then the turn on the far side.
            var first = builder.Count;
            var line = 2 * (steps + 1);
            for (var row = 0; row < line; row++)
                for (var column = 0; column < line; column++)
                {
                    var (x, y) = (Turn(column), Turn(row));
                    var direction = Vector3.Normalize(normal + right * MathF.Tan(x) + up * MathF.Tan(y));
                    var corner = (normal + right * (column <= steps ? -1 : 1) + up * (row <= steps ? -1 : 1)) * inner;
                    builder.Add(corner + direction * radius, direction);
                }
            for (var row = 0; row < line - 1; row++)
                for (var column = 0; column < line - 1; column++)
                {
                    var a = first + row * line + column;
                    builder.Quad(a, a + line, a + line + 1, a + 1);
                }
        }
        // Large roundings lose their steps one by one.
        return builder.Build($"RoundedBox {size}", steps > 1 ? RoundedBox(size, radius, radius > 0.15f ? steps - 1 : 1) : null);

        float Turn(int place) =>
            (place <= steps ? place - steps : place - steps - 1) * MathF.PI / 4 / steps;
    });

    public static Mesh Sphere(int steps = 16) => Once(("Sphere", steps), () =>
        Lathe("Sphere", steps * 2, [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / steps);
            return (new Vector2(sin, -cos) / 2, new Vector2(sin, -cos));
        })]));

    /// <summary>Height 1 and diameter 1 along y.</summary>
    public static Mesh Cylinder(int steps = 24, float topRadius = 0.5f, float bottomRadius = 0.5f) =>
        Once(("Cylinder", steps, topRadius, bottomRadius), () =>
        {
            var side = Vector2.Normalize(new(1, bottomRadius - topRadius));
            var (bottom, top) = (new Vector2(bottomRadius, -0.5f), new Vector2(topRadius, 0.5f));
            return Lathe("Cylinder", steps,
            [
                (new(0, -0.5f), -Vector2.UnitY), (bottom, -Vector2.UnitY),
                (bottom, side), (top, side),
                (top, Vector2.UnitY), (new(0, 0.5f), Vector2.UnitY),
            ]);
        });

    /// <summary>A low round knob on the plane below it, with a diameter of 1.</summary>
    public static Mesh Knob(float height, int steps = 14) => Once(("Knob", height, steps), () => Lathe("Knob", steps,
        [(new(0.5f, 0), Vector2.UnitX), (new(0.5f, height), Vector2.UnitX), (new(0.5f, height), Vector2.UnitY), (new(0, height), Vector2.UnitY)],
        steps > 7 ? Knob(height, steps / 2) : null));

    /// <summary>A flat shape given by a picture's outline, made thick along z. Its larger side gets the size.</summary>
    public static Mesh Extrude(string svgPath, float size, float depth, float bevel = 0) =>
        Once((svgPath, size, depth, bevel), () => Extrusion.Build(svgPath, size, depth, bevel));

    public static Mesh Merge(string name, params (Mesh Mesh, Matrix4x4 Pose, Color Color)[] parts)
    {
        var builder = new MeshBuilder(parts.Sum(part => part.Mesh.Vertices.Length), parts.Sum(part => part.Mesh.Triangles.Length));
        foreach (var (mesh, pose, color) in parts)
        {
            var first = builder.Count;
            Matrix4x4.Invert(pose, out var inverse);
            var forNormals = Matrix4x4.Transpose(inverse);
            for (var i = 0; i < mesh.Vertices.Length; i++)
                builder.Add(
                    Vector3.Transform(mesh.Vertices[i], pose),
                    Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], forNormals)),
                    mesh.Colors == null ? color : mesh.Colors[i] * color);
            var isMirrored = pose.GetDeterminant() < 0;
            for (var i = 0; i < mesh.Triangles.Length; i += 3)
            {
                var (a, b, c) = (mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
                if (isMirrored) (b, c) = (c, b);
                builder.Triangle(first + a, first + b, first + c);
            }
        }
        var canBeSimpler = parts.Any(part => part.Mesh.Simpler != null);
        return builder.Build(name, canBeSimpler ? Merge(name, [.. parts.Select(part => part with { Mesh = part.Mesh.Simpler ?? part.Mesh })]) : null);
    }

    /// <summary>Turns a line of points and normals (from the axis, along it) about the y axis, from bottom to top.</summary>
    static Mesh Lathe(string name, int steps, (Vector2 Point, Vector2 Normal)[] line, Mesh? simpler = null)
    {
        var builder = new MeshBuilder((steps + 1) * line.Length, steps * line.Length * 6);
        for (var step = 0; step <= steps; step++)
        {
            var (sin, cos) = MathF.SinCos(2 * MathF.PI * step / steps);
            foreach (var (point, normal) in line)
                builder.Add(new(point.X * cos, point.Y, point.X * sin), new(normal.X * cos, normal.Y, normal.X * sin));
        }
        for (var step = 0; step < steps; step++)
            for (var i = 0; i < line.Length - 1; i++)
            {
                var a = step * line.Length + i;
                builder.Quad(a, a + 1, a + line.Length + 1, a + line.Length);
            }
        return builder.Build(name, simpler);
    }

    static readonly (Vector3 Normal, Vector3 Right, Vector3 Up)[] sides =
    [
        (Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitX, -Vector3.UnitZ, Vector3.UnitY),
        (Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ), (-Vector3.UnitY, Vector3.UnitX, -Vector3.UnitZ),
        (Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY),
    ];

    static Mesh Once(object key, Func<Mesh> make) => made.TryGetValue(key, out var mesh) ? mesh : made.GetOrAdd(key, make());
}
