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

    /// <summary>Where each vertex lies on a texture. The surfaces of the game are computed and need none.</summary>
    public Vector2[]? Uvs { get; init; }

    /// <summary>Shown in its place where it is small.</summary>
    public Mesh? Simpler { get; init; }

    public Bounds Bounds { get; } = vertices.Length == 0 ? default
        : Bounds.FromMinMax(vertices.Aggregate(Vector3.Min), vertices.Aggregate(Vector3.Max));

    /// <summary>The same body; where it is small, the other is shown.</summary>
    public Mesh WithSimpler(Mesh simpler) => new(Name, Vertices, Normals, Triangles, Colors) { Uvs = Uvs, Simpler = simpler };
}
