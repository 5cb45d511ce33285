/*
 * Checks the ray casts and box sweeps of Collisions against boxes that are placed, turned and
 * scaled through their transforms. Box puts a collider into the static World, which Dispose
 * empties so that none is left for the next test. The expected distances follow from a box of side
 * 1, which reaches 0.5 from its centre before scaling.
 */
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Engine.Tests.Physics;

public sealed class CollisionTests : IDisposable
{
    readonly List<RayHit> hits = [];

    public void Dispose() => World.Clear();

    static BoxCollider Box(Vector3 position, Vector3 angles = default, float scale = 1)
    {
        var box = new SceneObject("box").Add<BoxCollider>();
        (box.Transform.Position, box.Transform.Angles, box.Transform.LocalScale) = (position, angles, new(scale));
        return box;
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"expected {expected}, got {actual}");

    [Fact]
    public void A_ray_hits_the_nearest_box_where_it_stands_now()
    {
        var far = Box(new(0, 0, 9));
        var near = Box(new(0, 0, 5), new(0, 45, 0), 2);
        var ray = new Ray(default, new(0, 0, 3));

        Assert.True(Collisions.Raycast(ray, out var hit));
        Assert.Same(near, hit.Collider);
        // Side 2 turned by 45 degrees points an edge at the ray, half a diagonal or 1.414 before
        // the centre: 5 - 1.414 = 3.586. The ray's direction has length 3, but the distance is in
        // world units.
        Assert.Equal(5 - MathF.Sqrt(2), hit.Distance, 4);

        // No update runs between the move and the next cast, so the cast must read the transform
        // as it is now.
        near.Transform.Position = new(4, 0, 5);
        Assert.True(Collisions.Raycast(ray, out hit));
        Assert.Same(far, hit.Collider);
        Near(new(0, 0, 8.5f), hit.Point);
        Near(-Vector3.UnitZ, hit.Normal);
        // The far box begins at 9 - 0.5 = 8.5, beyond the limit of 8.
        Assert.False(Collisions.Raycast(ray, out _, maxDistance: 8));

        far.SceneObject.SetActive(false);
        Assert.False(Collisions.Raycast(ray, out _));
        far.SceneObject.SetActive(true);
        far.SceneObject.Destroy();
        Assert.False(Collisions.Raycast(ray, out _));
    }

    [Fact]
    public void The_normal_turns_and_stretches_with_the_box()
    {
        var box = Box(default, new(0, 0, 30));
        box.Transform.LocalScale = new(4, 1, 1);
        Assert.True(Collisions.Raycast(new(new(0, 5, 0), -Vector3.UnitY), out var hit));
        // The ray meets the top face. Its normal must stay at right angles to that face although
        // the box is four times as wide as high.
        Near(box.Transform.Up, hit.Normal);
        Near(Vector3.UnitY, box.Transform.DirectionToLocal(hit.Normal));
    }

    [Fact]
    public void No_ray_hits_from_inside_or_an_empty_box()
    {
        Box(default);
        Box(new(0, 0, 3), scale: 0);
        Assert.False(Collisions.Raycast(new(default, Vector3.UnitZ), out _));
        // A direction without length hits nothing either.
        Assert.False(Collisions.Raycast(new(new(0, 0, -3), default), out _));
    }

    [Fact]
    public void A_sweep_finds_all_in_its_way_in_order()
    {
        var third = Box(new(0, 0, 4), new(0, 45, 0));
        var own = Box(default);
        var second = Box(new(0.9f, 0, 2));
        Box(new(1, 0, 0));
        Box(new(0, 0, 7));
        // The swept box reaches 0.45 to each side. The box at X 0.9 begins at 0.4 and is hit after
        // 2 - 0.5 - 0.45 = 1.05; the one at X 1 begins at 0.5 and is missed. The one at Z 7 would
        // need 6.05, more than the 5 allowed. The box at the start overlaps, so its distance is 0.
        Collisions.SweepBox(default, new(0.45f), Quaternion.Identity, Vector3.UnitZ, 5, hits);
        Assert.Equal([own, second, third], hits.Select(hit => hit.Collider));
        Assert.Equal(0, hits[0].Distance);
        Assert.Equal(1.05f, hits[1].Distance, 4);
        Near(-Vector3.UnitZ, hits[1].Normal);
        Assert.Equal(4 - MathF.Sqrt(0.5f) - 0.45f, hits[2].Distance, 4);
    }
}
