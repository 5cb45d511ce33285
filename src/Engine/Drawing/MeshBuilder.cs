namespace Dravik.Engine.Drawing;

/// <summary>Collects the points and triangles of a mesh.</summary>
/// <param name="points">How many there will be, if that is known; so for the corners of triangles.</param>
public sealed class MeshBuilder(int points = 0, int corners = 0)
{
    readonly List<Vector3> vertices = new(points), normals = new(points);
    readonly List<Color> colors = new(points);
    readonly List<int> triangles = new(corners);

    public int Count => vertices.Count;

    public int Add(Vector3 point, Vector3 normal, Color? color = null)
    {
        vertices.Add(point);
        normals.Add(normal);
        colors.Add(color ?? Color.White);
        return Count - 1;
    }

    /// <summary>Clockwise, seen from the front. Triangles without an area are left out.</summary>
    public void Triangle(int a, int b, int c)
    {
        if (vertices[a] == vertices[b] || vertices[b] == vertices[c] || vertices[c] == vertices[a]) return;
        triangles.AddRange(a, b, c);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    public Mesh Build(string name, Mesh? simpler = null)
    {
        var isWhite = colors.TrueForAll(color => color == Color.White);
        return new(name, [.. vertices], [.. normals], [.. triangles], isWhite ? null : [.. colors]) { Simpler = simpler };
    }
}
