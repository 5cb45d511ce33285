/*
 * Checks the maths helpers on small inputs whose results can be worked out by hand: directions,
 * bounds, vector lengths and angles, colour text and mesh contours. The cases lean towards the
 * edges, such as ties, empty arrays, axes without size and unreadable text, where a fallback value
 * is expected instead of an exception. The mesh tests build their input with one helper and share
 * no state, so they can run in any order.
 */
using System.Numerics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Util.Directions;
using Dravik.Util.Geometry;
using Dravik.Util.Numbers;
using Dravik.Util.Texts;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class GeometryTests
{
    /// <summary>
    /// The normals are all zero, so a test can only rely on positions and triangle indices.
    /// </summary>
    static Mesh Flat(Vector3[] vertices, params int[] triangles) => new("flat", vertices, new Vector3[vertices.Length], triangles);

    /// <summary>
    /// A tie between the axes goes to the vertical one, so (1, -1) is Down, and a vector without
    /// length counts as Up.
    /// </summary>
    [Theory]
    [InlineData(0.2f, -5, CardinalDirection.Down)]
    [InlineData(-3, 0.1f, CardinalDirection.Left)]
    [InlineData(1, -1, CardinalDirection.Down)]
    [InlineData(0, 0, CardinalDirection.Up)]
    public void A_vector_has_a_nearest_direction(float x, float y, CardinalDirection direction) =>
        Assert.Equal(direction, new Vector2(x, y).ToCardinalDirection());

    [Fact]
    public void Directions_turn_and_flip_as_their_names_say()
    {
        Assert.Equal(CardinalDirection.Left, CardinalDirection.Up.Rotate(-1));
        Assert.Equal([CardinalDirection.Down, CardinalDirection.Right, CardinalDirection.Up, CardinalDirection.Left],
            CardinalDirectionInfo.Values.Select(direction => direction.FlipY()));
        Assert.Equal(8, OrdinalDirectionExtensions.DirectionVectors.Distinct().Count());
        Assert.Equal(new(-1, 1), OrdinalDirection.UpLeft.ToVector2Int());
        foreach (var direction in CardinalDirectionInfo.Values)
        {
            // Rounding removes the float error of the quaternion, so its result can be compared
            // exactly with the two direct rotations.
            var turned = Vector3Int.Round(direction.ToQuaternion().Rotate(new(1, 2, 3)));
            Assert.Equal(turned, new Vector3Int(1, 2, 3).Rotate(direction));
            Assert.Equal(turned, new Vector3(1, 2, 3).Rotate(direction));
        }
    }

    [Fact]
    public void Points_and_boxes_are_measured_and_nothing_lies_at_the_origin()
    {
        // The size is the difference of the outermost points, not a count of cells: x runs from -1
        // to 3, which gives 4, and a single row gives height 0.
        Assert.Equal(new RectInt(-1, 2, 4, 0), ((Vector2Int[])[new(3, 2), new(-1, 2)]).GetBounds());
        Assert.Equal(default, Array.Empty<Vector2Int>().GetBounds());
        Assert.Equal(default, Array.Empty<Vector2>().GetBounds());
        Assert.Equal(default, Array.Empty<Bounds>().GetBounds());
        Assert.Equal(new(0, 0.5f, 0.5f), new Bounds(new(1, 0, 0), new(1, 0, 2)).GetPivot());
        // The padding is the total per axis, half on either side: width 10 + 2 with x moved by -1,
        // height 4 + 4 with y moved by -2.
        Assert.Equal(new(-1, -2, 12, 8), new Rect(0, 0, 10, 4).AddPadding(new Vector2(2, 4)));
        Assert.Equal(7, ((Vector3[])[default, new(3, 4, 0), new(3, 4, 2)]).GetTotalLength());
        // Direction and length are blended separately: halfway from 0 to 90 degrees is 45, halfway
        // from length 1 to 2 is 1.5.
        var between = Vector2.UnitX.Slerp(new(0, 2), 0.5f);
        Assert.Equal(45, between.GetAngleFromDirection(), 3);
        Assert.Equal(1.5f, between.Length(), 3);
        Assert.Equal(default, Vector2.Zero.Slerp(Vector2.One, 0.5f));
    }

    [Theory]
    [InlineData("#F80", "FF8800")]
    [InlineData("#12d63c80", "12D63C")]
    [InlineData("teal", "008080")]
    [InlineData("#12", "FF00FF")]
    [InlineData("nothing", "FF00FF")]
    public void Colours_are_read_as_on_the_web(string text, string digits) =>
        Assert.Equal($"<color=#{digits}>x</color>", "x".Colorize(ColorExtensions.FromHtmlColor(text)));

    [Fact]
    public void A_fan_whose_first_vertex_is_inside_has_one_contour()
    {
        // The edges at vertex 0 belong to two triangles each, the edges 1-2, 2-3 and 3-1 to one,
        // so only the outer three form the contour.
        var fan = Flat([default, new(0, 1, 0), new(1, -1, 0), new(-1, -1, 0)], 0, 1, 2, 0, 2, 3, 0, 3, 1);
        Assert.Equal(fan.Vertices[1..], Assert.Single(fan.GetContourVerticesOfMesh()));
    }

    [Fact]
    public void A_wall_closes_around_its_contour()
    {
        var quad = Flat([default, new(0, 1, 0), new(1, 1, 0), new(1, 0, 0)], 0, 1, 2, 0, 2, 3);
        Assert.True(quad.TryGenerateMeshPlaneContourUsingOffset(Vector3.UnitZ, out var wall));
        // Four contour points and their shifted copies make 8 vertices; four sides of two
        // triangles make 24 indices.
        Assert.Equal((8, 24), (wall.Vertices.Length, wall.Triangles.Length));
        // The last side joins point 3 back to point 0. Their shifted copies are 7 and 4, since a
        // copy lies four places after its point.
        Assert.Equal([3, 4, 7, 0, 4, 3], wall.Triangles[^6..]);
        Assert.Equal(new(1, 1), wall.Uvs![5]);
        Assert.All(wall.Normals, normal => Assert.Equal(1, normal.Length(), 3));
        Assert.False(Flat([]).TryGenerateMeshPlaneContourUsingOffset(Vector3.UnitZ, out _));
    }
}
