/*
 * Holds a triangle mesh and reads it from an OBJ file. ReadObj collects vertices and cuts faces
 * into triangles, whose indices count from 0; Triangles looks the corners up again. IsPointInside
 * tests a point against the plane of each triangle, and a point on a plane isn't outside of it.
 */
using System.Globalization;

namespace Dravik.Tools.Levels.Shapes;

/// <summary>A surface from a modelling program. Three indices make a triangle.</summary>
public sealed record TriangleMesh(string Name, IReadOnlyList<Vector3> Vertices, IReadOnlyList<int> Indices)
{
    /// <summary>
    /// Built anew at each enumeration. One or two indices left over at the end are ignored.
    /// </summary>
    public IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Triangles =>
        Enumerable.Range(0, Indices.Count / 3).Select(i => (Vertices[Indices[3 * i]], Vertices[Indices[3 * i + 1]], Vertices[Indices[3 * i + 2]]));

    /// <summary>Reads the corners and faces of an OBJ file, and nothing else.</summary>
    public static TriangleMesh ReadObj(string file)
    {
        var (vertices, indices) = (new List<Vector3>(), new List<int>());
        foreach (var line in File.ReadLines(file))
        {
            // Text after "#" is a comment. Other kinds of line, such as normals, match no case and
            // are passed over.
            switch (line.Split('#')[0].Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries))
            {
                case ["v", var x, var y, var z, ..]:
                    vertices.Add(new(Number(x), Number(y), Number(z)));
                    break;
                case ["f", .. var corners]:
                    // A fan around the first corner: 0 1 2 3 gives 0 1 2 and 0 2 3, which keeps
                    // the direction the face is wound in. Index checks against the vertices read
                    // so far, so a face has to come after its corners.
                    for (var i = 2; i < corners.Length; i++) indices.AddRange(Index(corners[0]), Index(corners[i - 1]), Index(corners[i]));
                    break;
            }
        }
        return new(Path.GetFileNameWithoutExtension(file), vertices, indices);

        // Parsing accepts NaN and infinity, which would spoil the mesh's measurements, so they are
        // refused here.
        float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture) is var number && float.IsFinite(number)
            ? number
            : throw new FormatException($"{file}: '{text}' is no place.");

        // From 1, or back from the last corner so far.
        int Index(string corner) =>
            int.TryParse(corner.Split('/')[0], CultureInfo.InvariantCulture, out var number) && number != 0 && number >= -vertices.Count && number <= vertices.Count
                ? number > 0 ? number - 1 : vertices.Count + number
                : throw new FormatException($"{file}: there is no corner '{corner}'.");
    }

    /// <summary>For a convex mesh whose triangles face outwards.</summary>
    public bool IsPointInside(Vector3 point) =>
        !Triangles.Any(triangle => Vector3.Dot(Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A), point - triangle.A) > 0);
}
