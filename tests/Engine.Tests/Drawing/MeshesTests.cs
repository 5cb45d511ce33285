/*
 * Checks generated meshes through their volume, which comes out right only if the surface is
 * closed and its triangles face outwards. Bodies names each mesh with its expected volume, and the
 * test sums over the triangles.
 */
using Dravik.Engine.Drawing;
using Xunit;

namespace Dravik.Engine.Tests.Drawing;

public class MeshesTests
{
    /// <summary>
    /// The round bodies have a diameter and height of 1. The frame fills 100 - 16 of 100 squares,
    /// the half moon 100 - 12, both 0.5 deep. Both outlines of the frame run the same way round, so
    /// direction does not tell the hole. The mirrored box would give -2 if its triangles were not
    /// turned back.
    /// </summary>
    public static TheoryData<string, Mesh, float> Bodies => new()
    {
        // The rounding takes a little away.
        { "box", Meshes.RoundedBox(new(1, 2, 3), 0.01f), 6 },
        { "sphere", Meshes.Sphere(48), MathF.PI / 6 },
        { "cylinder", Meshes.Cylinder(96), MathF.PI / 4 },
        { "cone", Meshes.Cylinder(96, 0), MathF.PI / 12 },
        { "frame", Meshes.Extrude("M0 0H10V10H0Z M3 3H7V7H3Z", 1, 0.5f), 0.84f * 0.5f },
        { "half moon", Meshes.Extrude("M0 0H10V10H6V4H4V10H0Z", 1, 0.5f), 0.88f * 0.5f },
        { "mirrored box", Meshes.Merge("mirrored", (Meshes.RoundedBox(Vector3.One, 0.01f), Matrix4x4.CreateScale(-1, 1, 2), Color.White)), 2 },
    };

    [Theory]
    [MemberData(nameof(Bodies))]
    public void A_body_is_closed_and_shows_its_outside(string name, Mesh mesh, float volume)
    {
        var sum = 0f;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
            var (p, q, r) = (mesh.Vertices[a], mesh.Vertices[b], mesh.Vertices[c]);
            // The signed volume of the tetrahedron between the triangle and the origin. Parts
            // outside the body cancel out, while a triangle facing inwards counts with the wrong
            // sign.
            sum += Vector3.Dot(p, Vector3.Cross(q, r)) / 6;
            var front = Vector3.Cross(q - p, r - p);
            // The small allowance lets triangles of almost no area pass.
            Assert.True(Vector3.Dot(front, mesh.Normals[a]) >= -1e-6f, $"{name}: triangle {i / 3} faces away from its normal");
        }
        Assert.Equal(volume, sum, volume * 0.03f);
    }
}
