/*
 * Finds the border of a mesh and builds walls and collider paths from it. BoundarySuccessors keeps
 * the edges without a partner and maps each start vertex to the next, and GetContourVerticesOfMesh
 * follows that map into loops. Edges match by vertex index, not position, so triangles must share
 * indices and be wound alike.
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;

namespace Dravik.Util.Geometry;

/// <summary>The outlines of flat meshes, and what is made of them.</summary>
public static class Contours
{
    /// <summary>The loops of edges that belong to one triangle only, in the triangles' direction. That of vertex 0 comes first.</summary>
    public static List<List<Vector3>> GetContourVerticesOfMesh(this Mesh mesh)
    {
        var next = BoundarySuccessors(mesh.Triangles);
        HashSet<int> visited = [];
        List<List<Vector3>> contours = [];
        // False sorts before true, so vertex 0 leads if it lies on the border; the others keep
        // their order.
        foreach (var start in next.Keys.OrderBy(vertex => vertex != 0))
        {
            if (visited.Contains(start)) continue;
            List<Vector3> contour = [];
            for (var vertex = start; vertex != start || contour.Count == 0; vertex = next[vertex])
            {
                // Meeting a visited vertex other than the start means that the path cannot close;
                // without the throw it could circle forever.
                if (!visited.Add(vertex)) throw new InvalidOperationException("Loop found while creating contour");
                contour.Add(mesh.Vertices[vertex]);
            }
            contours.Add(contour);
        }
        return contours;
    }

    /// <summary>A wall from the first contour to a copy of it at an offset.</summary>
    public static bool TryGenerateMeshPlaneContourUsingOffset(this Mesh mesh, Vector3 offset, [NotNullWhen(true)] out Mesh? contourMesh)
    {
        contourMesh = null;
        // Only the first contour gets a wall; a mesh without one, or with a single point in it,
        // gives false.
        if (mesh.GetContourVerticesOfMesh() is not [{ Count: > 1 and var count } ring, ..]) return false;
        Vector3[] vertices = [.. ring, .. ring.Select(point => point + offset)];
        int[] triangles = [.. Enumerable.Range(0, count).SelectMany(Side)];
        // In the texture, u alternates between 0 and 1 along the ring, and integer division makes
        // v 0 on the ring and 1 on its copy.
        contourMesh = new($"{mesh.Name} wall", vertices, Normals(vertices, triangles), triangles)
        {
            Uvs = [.. Enumerable.Range(0, vertices.Length).Select(i => new Vector2(i % count % 2, i / count))],
        };
        return true;

        IEnumerable<int> Side(int from)
        {
            var to = (from + 1) % count;
            // Two triangles per side; the copy of point i is at count + i. With 4 points, side 3
            // wraps to 0 and gives 3, 4, 7 and 0, 4, 3.
            return [from, count + to, count + from, to, count + to, from];
        }
    }

    public static void SetPathAsRect(this PolygonCollider2D collider, Rect rect) =>
        collider.Paths = [[rect.Min, new(rect.Max.X, rect.Y), rect.Max, new(rect.X, rect.Max.Y)]];

    public static void SetMeshAsPaths(this PolygonCollider2D collider, Mesh mesh, Func<Vector3, Vector2> toPlane) =>
        collider.Paths = mesh.GetContourVerticesOfMesh().ConvertAll(contour => contour.Select(toPlane).ToArray());

    static OrderedDictionary<int, int> BoundarySuccessors(int[] triangles)
    {
        Dictionary<(int Low, int High), int> unshared = [];
        for (var corner = 0; corner < triangles.Length; corner++)
        {
            var (from, to) = Edge(corner);
            var key = (Math.Min(from, to), Math.Max(from, to));
            // The second triangle on an edge removes what the first added, whichever way each
            // runs. Triangles 0 1 2 and 0 2 3 cancel the edge between 0 and 2 and leave 0 to 1 to
            // 2 to 3 to 0.
            if (!unshared.Remove(key)) unshared.Add(key, corner);
        }
        OrderedDictionary<int, int> next = [];
        // Sorting the corners restores triangle order, which a dictionary does not promise after
        // removals.
        foreach (var (from, to) in unshared.Values.Order().Select(Edge)) next.TryAdd(from, to);
        return next;

        (int From, int To) Edge(int corner) => (triangles[corner], triangles[corner % 3 == 2 ? corner - 2 : corner + 1]);
    }

    static Vector3[] Normals(Vector3[] vertices, int[] triangles)
    {
        var sums = new Vector3[vertices.Length];
        foreach (var corners in triangles.Chunk(3))
        {
            // The cross product grows with the triangle's area, so larger triangles weigh more in
            // a shared vertex's normal.
            var normal = Vector3.Cross(vertices[corners[1]] - vertices[corners[0]], vertices[corners[2]] - vertices[corners[0]]);
            foreach (var corner in corners) sums[corner] += normal;
        }
        // Divide gives 0 for a sum of no length, where plain division would give NaN.
        return Array.ConvertAll(sums, sum => sum.Divide(new(sum.Length())));
    }
}
