using Dravik.Engine.Drawing;

namespace Dravik.Util.Geometry;

/// <summary>A mesh never changes: each of these gives a new one.</summary>
public static class MeshExtensions
{
    public static Vector3 GetPivot(this Mesh mesh) => mesh.Bounds.GetPivot();

    public static Mesh ApplyVertexUnitConversion(this Mesh mesh, float meshUnitPerUnit) => mesh.Moved(vertex => vertex / meshUnitPerUnit);

    /// <param name="center">Where the middle of the mesh was.</param>
    public static Mesh RepositionMeshToCenterOfBounds(this Mesh mesh, out Vector3 center)
    {
        var middle = center = mesh.Bounds.Center;
        return mesh.Moved(vertex => vertex - middle);
    }

    /// <summary>Lays a texture over a rectangle of the plane onto which the function takes each vertex.</summary>
    public static Mesh GenerateUvsOfPlaneVerticesBySize(this Mesh mesh, Vector2 minPosition, Vector2 size, Func<Vector3, Vector2> toPlane) =>
        new(mesh.Name, mesh.Vertices, mesh.Normals, mesh.Triangles, mesh.Colors)
        {
            Uvs = Array.ConvertAll(mesh.Vertices, vertex => (toPlane(vertex) - minPosition) / size),
            Simpler = mesh.Simpler?.GenerateUvsOfPlaneVerticesBySize(minPosition, size, toPlane),
        };

    static Mesh Moved(this Mesh mesh, Converter<Vector3, Vector3> move) =>
        new(mesh.Name, Array.ConvertAll(mesh.Vertices, move), mesh.Normals, mesh.Triangles, mesh.Colors)
        {
            Uvs = mesh.Uvs,
            Simpler = mesh.Simpler?.Moved(move),
        };
}
