/*
 * Checks how RectTransform gets size and place from anchors, pivot, position and size delta. The
 * root measures 1000 by 2000 units at a scale of 0.5 and is centred on (250, 500), so in world
 * positions it reaches from (0, 0) to (500, 1000). Child hangs a rectangle under it, and Corners
 * reads back where a rectangle ends up. Dispose empties World after each test.
 */
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Engine.Tests.Scene;

public sealed class RectTransformTests : IDisposable
{
    readonly RectTransform root = new SceneObject("root", ui: true).Rect;

    public RectTransformTests() => root.SetRoot(new(1000, 2000), new(250, 500, 0), 0.5f);
    public void Dispose() => World.Clear();

    sealed class Witness : Component
    {
        public int Changes;
        protected internal override void OnRectChanged() => Changes++;
    }

    RectTransform Child(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 position, Vector2 delta)
    {
        var child = new SceneObject("child", root).Rect;
        (child.AnchorMin, child.AnchorMax, child.Pivot) = (anchorMin, anchorMax, pivot);
        (child.AnchoredPosition, child.SizeDelta) = (position, delta);
        return child;
    }

    static (Vector2 Min, Vector2 Max) Corners(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        // Corners 0 and 2 lie opposite each other, with the smallest and the largest coordinates.
        return (new(corners[0].X, corners[0].Y), new(corners[2].X, corners[2].Y));
    }

    [Fact]
    public void World_positions_of_the_root_are_pixels()
    {
        Assert.Equal((Vector2.Zero, new Vector2(500, 1000)), Corners(root));
        var corner = Child(Vector2.One, Vector2.One, Vector2.One, new(-20, -40), new(100, 200));
        // The pivot lies half of (20, 40) inside the root's upper right corner (500, 1000), at
        // (490, 980). The size of 100 by 200 units is 50 by 100 pixels, which leaves (440, 880)
        // for the other corner.
        Assert.Equal((new Vector2(440, 880), new Vector2(490, 980)), Corners(corner));
    }

    [Fact]
    public void A_stretched_rectangle_follows_its_parent()
    {
        var bar = Child(new(0, 1), new(1, 1), new(0.5f, 1), default, new(-100, 80));
        var inner = new SceneObject("inner", bar).Rect;
        (inner.AnchorMin, inner.AnchorMax, inner.OffsetMin, inner.OffsetMax) = (default, Vector2.One, new(10, 5), new(-10, -5));
        var witness = inner.SceneObject.Add<Witness>();
        // The anchors span the full width but no height: 1000 - 100 = 900 and 0 + 80 = 80. The
        // offsets of inner then take 20 and 10 from that.
        Assert.Equal(new(900, 80), bar.Size);
        Assert.Equal(new(880, 70), inner.Size);
        Assert.Equal(0, witness.Changes);

        root.SetRoot(new(1200, 2000), new(250, 500, 0), 0.5f);
        Assert.Equal(new(1080, 70), inner.Size);
        // A new width of the root reaches the grandchild, 1200 - 100 - 20 = 1080, and is told just
        // once.
        Assert.Equal(1, witness.Changes);
        Assert.Equal((new Vector2(10, 5), new Vector2(-10, -5)), (inner.OffsetMin, inner.OffsetMax));

        bar.AnchoredPosition = new(0, -10);
        // A parent that only moves changes no size, so nothing is told.
        Assert.Equal(1, witness.Changes);
    }

    [Fact]
    public void Offsets_size_and_position_agree()
    {
        var box = Child(new(0.25f), new(0.75f), new(0.2f, 0.8f), new(7, -3), new(30, 40));
        var (min, max) = (box.OffsetMin, box.OffsetMax);
        box.OffsetMin = min + new Vector2(5, 6);
        // Moving the lower left corner must leave the upper right one in place, so size and
        // position change together, whatever the pivot.
        Assert.True(Vector2.Distance(max, box.OffsetMax) < 1e-3f);
        box.SetSize(0, 123);
        box.SetSize(1, 45);
        // SetSize takes axis 0 for the width and 1 for the height, and sets the final size: the
        // anchors already give 500 by 1000, so the deltas become -377 and -955.
        Assert.Equal(new(123, 45), box.Size);
        box.LocalPosition = new(11, 12, 13);
        var position = box.AnchoredPosition;
        box.AnchoredPosition = default;
        box.AnchoredPosition = position;
        // AnchoredPosition holds only X and Y, so setting it must leave the Z of 13 alone.
        Assert.Equal(new(11, 12, 13), box.LocalPosition);
    }
}
