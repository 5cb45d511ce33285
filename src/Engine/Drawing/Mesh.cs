namespace Dravik.Engine.Drawing;

/// <summary>Triangles, clockwise when seen from their front. Never changed after it was made.</summary>
public sealed class Mesh(string name, Vector3[] vertices, Vector3[] normals, int[] triangles, Color[]? colors = null)
{
    public string Name { get; } = name;
    public Vector3[] Vertices { get; } = vertices;
    public Vector3[] Normals { get; } = normals;
    public int[] Triangles { get; } = triangles;

    /// <summary>Multiplied with the renderer's colour; none is white.</summary>
    public Color[]? Colors { get; } = colors;
}

/// <summary>Meshes that many things are built from; each is made once for its sizes.</summary>
public static class Meshes
{
    /// <summary>A box with round edges around the origin.</summary>
    public static Mesh RoundedBox(Vector3 size, float radius, int steps = 3) => throw new NotImplementedException();
    public static Mesh Sphere(int steps = 16) => throw new NotImplementedException();

    /// <summary>Height 1 and diameter 1 along y.</summary>
    public static Mesh Cylinder(int steps = 24, float topRadius = 0.5f, float bottomRadius = 0.5f) => throw new NotImplementedException();

    /// <summary>A flat shape given by a picture's outline, made thick along z.</summary>
    public static Mesh Extrude(string svgPath, float size, float depth, float bevel = 0) => throw new NotImplementedException();
    public static Mesh Quad { get; } = null!;
    public static Mesh Merge(string name, params (Mesh Mesh, Matrix4x4 Pose, Color Color)[] parts) => throw new NotImplementedException();
}
