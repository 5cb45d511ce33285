/*
 * Checks how Transform combines position, turn and scale through its parents, how it gets from
 * world values back to local ones, and how siblings are ordered. Make sets local values only, so
 * the expected world values follow from the chain of parents. Turns leave small rounding errors,
 * which Near allows for. Dispose empties World after each test.
 */
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Engine.Tests.Scene;

public sealed class TransformTests : IDisposable
{
    public void Dispose() => World.Clear();

    static void Near(Vector3 expected, Vector3 actual, float within = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) < within, $"expected {expected}, got {actual}");

    static Transform Make(Transform? parent, Vector3 position, Vector3 angles, Vector3 scale)
    {
        var place = new SceneObject("place", parent).Transform;
        (place.LocalPosition, place.LocalAngles, place.LocalScale) = (position, angles, scale);
        return place;
    }

    [Fact]
    public void All_quarter_turns_survive_angles_and_back()
    {
        var place = Make(null, default, default, Vector3.One);
        var orientations = new HashSet<(Vector3, Vector3)>();
        for (var x = 0; x < 4; x++)
            for (var y = 0; y < 4; y++)
                for (var z = 0; z < 4; z++)
                {
                    place.Angles = new(90 * x, 90 * y, 90 * z);
                    var (forward, up) = (Vector3.Round(place.Forward), Vector3.Round(place.Up));
                    // Rounding can leave a negative zero; adding zero makes it a plain one, so
                    // that equal directions have one form in the set.
                    orientations.Add((forward + Vector3.Zero, up + Vector3.Zero));
                    // The angles read back may differ from those that were set, but setting them
                    // again must give the same orientation.
                    place.Angles = Vector3.Round(place.Angles / 90) * 90;
                    Near(forward, place.Forward);
                    Near(up, place.Up);
                }
        // Forward can point 6 ways and up 4 ways for each of them, so the 64 combinations of
        // angles give 24 orientations.
        Assert.Equal(24, orientations.Count);
    }

    [Fact]
    public void A_quarter_turn_about_y_takes_forward_to_right()
    {
        var place = Make(null, default, new(0, 90, 0), Vector3.One);
        Near(Vector3.UnitX, place.Forward);
        Near(Vector3.UnitX, place.ToWorld(Vector3.UnitZ));
    }

    [Fact]
    public void Children_follow_every_move_of_their_parents()
    {
        var top = Make(null, new(1, 0, 0), default, Vector3.One);
        var middle = Make(top, new(0, 2, 0), default, new(2));
        var leaf = Make(middle, new(0, 0, 3), default, Vector3.One);
        // The middle one doubles the leaf's 3 to 6, and the places of its parents add (1, 2, 0).
        Near(new(1, 2, 6), leaf.Position);
        top.Angles = new(0, 90, 0);
        // The quarter turn about Y takes the offset (0, 2, 6) to (6, 2, 0), and the top's own
        // place adds 1 to X. With the scale back at 1 the 6 becomes 3, hence 4 below.
        Near(new(7, 2, 0), leaf.Position);
        middle.LocalScale = new(1);
        Near(new(4, 2, 0), leaf.Position);
        leaf.Position = new(0, 5, 0);
        // Setting a world position has to work back through the turned parent to a local one.
        Near(new(0, 5, 0), leaf.ToWorld(default));
        Near(new(1, 2, 3), leaf.ToLocal(leaf.ToWorld(new(1, 2, 3))));
    }

    [Fact]
    public void A_new_parent_can_keep_the_world_pose_or_the_local_one()
    {
        var old = Make(null, new(3, 1, 2), new(20, 40, 60), new(2));
        var other = Make(null, new(-5, 0, 1), new(200, 10, 90), new(0.5f));
        var child = Make(old, new(1, 1, 1), new(10, 20, 30), new(1, 2, 3));
        var (position, rotation, scale) = (child.Position, child.Rotation, child.WorldScale);
        child.SetParent(other);
        Near(position, child.Position);
        // Both parents scale evenly, so the world scale (2, 4, 6) can be kept: under a parent of
        // 0.5 the local scale becomes (4, 8, 12).
        Near(scale, child.WorldScale);
        // A quaternion and its negative are the same turn, so the sign of the dot product doesn't
        // matter.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(rotation, child.Rotation)), 4);

        child.LocalPosition = new(1, 2, 3);
        child.SetParent(old, keepWorldPose: false);
        // Without the world pose the local values stay as they are, and the child moves in the
        // world instead.
        Assert.Equal(new(1, 2, 3), child.LocalPosition);
    }

    [Fact]
    public void A_flat_parent_breaks_nothing()
    {
        var flat = Make(null, new(1, 2, 3), default, new(1, 0, 1));
        var child = Make(null, new(5, 2, 5), default, Vector3.One);
        child.SetParent(flat);
        // The scale of 0 in Y can't be divided by, so that axis has to come out as 0 and not as
        // infinity or NaN.
        Near(new(4, 0, 2), child.LocalPosition);
        flat.LocalScale = default;
        Near(default, flat.ToLocal(new(9, 9, 9)));
        // The child leaves while its parent's scale is zero in all axes, and must still end up
        // with finite numbers.
        child.SetParent(null);
        flat.LocalScale = Vector3.One;
        Assert.True(float.IsFinite(child.Position.Length()) && float.IsFinite(child.LocalScale.Length()));
    }

    [Fact]
    public void Siblings_keep_their_order()
    {
        var parent = new SceneObject().Transform;
        var (a, b, c) = (Child("a"), Child("b"), Child("c"));
        Transform Child(string name) => new SceneObject(name, parent).Transform;
        string Order() => string.Concat(parent.Children.Select(child => child.SceneObject.Name));

        c.PlaceBefore(a);
        Assert.Equal("cab", Order());
        // Taking c out of its place moves b forward by one, so the place to insert at has to allow
        // for that: "cab" becomes "acb".
        c.PlaceBefore(b);
        Assert.Equal("acb", Order());
        a.SetAsLastSibling();
        Assert.Equal("cba", Order());
        a.SetAsFirstSibling();
        Assert.Equal("acb", Order());
        c.SceneObject.DestroyNow();
        // DestroyNow takes the child out of the list without waiting for a frame.
        Assert.Equal("ab", Order());
        // A parent under its own child would close a loop, so it is refused.
        Assert.Throws<ArgumentException>(() => parent.SetParent(b));
    }
}
