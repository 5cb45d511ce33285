/*
 * Checks the UI, scroll, label, bounds and ray helpers against small layouts whose answers can be
 * worked out by hand. xUnit builds a new instance for each test, so each one gets its own root
 * object, and Dispose then clears the static World. The scroll tests stack a viewport, a content
 * and an item with Box, hand the first two to a ScrollView on root, and compare either the
 * content's position or a normalized scroll value, where 1 is the top and 0 the bottom.
 */
using System.Numerics;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;
using Dravik.Util.Objects;
using Dravik.Util.Texts;
using Xunit;

namespace Dravik.Tests.Util.Objects;

public sealed class InterfaceHelperTests : IDisposable
{
    readonly SceneObject root = new("root", ui: true);

    public void Dispose() => World.Clear();

    /// <summary>
    /// Anchors and pivot share the parent's top middle, so SizeDelta is the plain size and the
    /// box's top edge lies fromTop units below the parent's top edge.
    /// </summary>
    static RectTransform Box(Transform parent, float height, float fromTop = 0)
    {
        var rect = new SceneObject("box", parent, ui: true).Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0.5f, 1);
        rect.SizeDelta = new(100, height);
        rect.AnchoredPosition = new(0, -fromTop);
        return rect;
    }

    /// <summary>
    /// The scroll range is 1400 - 500 = 900, and the row's top should land 0.45 * 500 = 225 below
    /// the viewport's top. For a row at 450 that means scrolling by 225, and 1 - 225 / 900 = 0.75.
    /// Rows at 0 and 1390 would need -225 and 1165, which are clamped to the ends 1 and 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(450, 0.75f)]
    [InlineData(900, 0.25f)]
    [InlineData(1390, 0)]
    public void A_row_is_found_wherever_the_list_is_scrolled_to(float fromTop, float position)
    {
        var viewport = Box(root.Transform, 500);
        var content = Box(viewport, 1400);
        var row = Box(content, 10, fromTop);
        var view = root.Add<ScrollView>();
        (view.Viewport, view.Content) = (viewport, content);
        foreach (var scrolled in (float[])[0, 300, 900])
        {
            // The answer must depend on the row's place in the content, not on how far the content
            // is scrolled at the moment.
            content.AnchoredPosition = new(0, scrolled);
            Assert.Equal(position, view.GetElementNormalizedVerticalPosition(row, 0.45f), 2);
        }
        // A content of 400 is shorter than the viewport and leaves no range to divide by, so the
        // answer is the top.
        content.SizeDelta = new(100, 400);
        Assert.Equal(1, view.GetElementNormalizedVerticalPosition(row, 0.45f));
    }

    [Fact]
    public void Edges_are_insets_and_can_be_taken_back()
    {
        var rect = Box(root.Transform, 50);
        rect.SetRight(10);
        rect.SetBottom(4);
        // An inset from the right moves the upper corner inwards, hence -10, while one from the
        // bottom is positive.
        Assert.Equal((-10, 4), (rect.OffsetMax.X, rect.OffsetMin.Y));
        var (min, max) = (rect.OffsetMin, rect.OffsetMax);
        // The four numbers are left, right, top and bottom: left and bottom are added to
        // OffsetMin, right and top are taken from OffsetMax.
        rect.AddRectOffsets(new(1, 2, 3, 4));
        Assert.Equal((min + new Vector2(1, 4), max - new Vector2(2, 3)), (rect.OffsetMin, rect.OffsetMax));
        rect.RemoveRectOffsets(new(1, 2, 3, 4));
        Assert.Equal((min, max), (rect.OffsetMin, rect.OffsetMax));
    }

    [Fact]
    public void A_list_is_empty_as_soon_as_its_children_are_destroyed()
    {
        var rows = Enumerable.Range(0, 3).Select(_ => Box(root.Transform, 1)).ToArray();
        // No frame or World update follows, so the children have to be detached and dead when the
        // call returns.
        root.Transform.DestroyChildren();
        Assert.Empty(root.Transform.Children);
        Assert.DoesNotContain(rows, row => row.SceneObject.IsAlive);
    }

    [Fact]
    public void A_label_shows_fixed_and_localized_texts()
    {
        var label = new SceneObject("label", root.Transform, ui: true, active: false).Add<UiLabel>();
        label.SetText(StaticText1.CharacterPlusAndTheElement.ToText0(25));
        Assert.Equal(("+25", false), (label.Text, label.IsLocalizable));
        label.SetText(new LocalizedText0("Continue"));
        Assert.Equal(("Continue", true), (label.LocalizeTextKey, label.IsLocalizable));
    }

    /// <summary>
    /// The item's middle is at 450 + 50 = 500, and half the viewport is 250, so the content moves
    /// to 250. Horizontal is on as well, but content and viewport are both 100 wide, so X stays 0.
    /// </summary>
    [Fact]
    public void An_item_is_brought_to_the_middle_on_the_axis_that_has_room()
    {
        var viewport = Box(root.Transform, 500);
        var content = Box(viewport, 1500);
        var view = root.Add<ScrollView>();
        (view.Viewport, view.Content, view.Horizontal) = (viewport, content, true);
        view.ScrollToTheBottom();
        Assert.Equal(1000, content.AnchoredPosition.Y);
        view.FocusOnItem(Box(content, 100, fromTop: 450));
        Assert.Equal(new(0, 250), content.AnchoredPosition);
    }

    /// <summary>
    /// The target is 1000 + 50 - 250 = 800. At speed 2 a step of 0.125 s is a quarter of the way,
    /// and the places follow 1 - (1 - t)²: 0.4375 * 800 = 350, then 600, 750 and finally 800.
    /// </summary>
    [Fact]
    public void A_list_glides_to_an_item_in_real_time_and_slows_down_at_the_end()
    {
        var viewport = Box(root.Transform, 500);
        var content = Box(viewport, 1500);
        var view = root.Add<ScrollView>();
        (view.Viewport, view.Content) = (viewport, content);
        Clock.Start();
        // With game time stopped, the glide can move only if it reads unscaled time.
        Clock.TimeScale = 0;
        List<float> places = [];
        for (var glide = view.FocusOnItemRoutine(Box(content, 100, fromTop: 1000), speed: 2); glide.MoveNext(); Clock.Step(0.125))
            places.Add(MathF.Round(content.AnchoredPosition.Y));
        Clock.Start();
        Assert.Equal([0, 350, 600, 750], places);
        Assert.Equal(800, content.AnchoredPosition.Y, 2);
    }

    /// <summary>
    /// The screen offset is divided by the cosine of the turn: 10 / cos 60° = 20. At 90° the parent
    /// is seen edge-on and has no such point, and the result is 0 rather than an infinite number.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(60, 20)]
    [InlineData(90, 0)]
    public void A_screen_point_is_found_on_a_turned_parent(float angle, float x)
    {
        root.Transform.SetLocalRotationY(angle);
        Assert.Equal(x, Box(root.Transform, 10).GetAnchoredPositionFromScreenPosition(new(10, 0)).X, 2);
    }

    [Fact]
    public void A_turned_box_covers_more_ground_and_a_ray_keeps_to_its_layers()
    {
        var box = new SceneObject("box") { Layer = 31 };
        box.Add<BoxCollider>();
        box.Transform.SetRotationY(45);
        // A unit square turned by 45° is as wide as its diagonal, √2.
        Assert.Equal(MathF.Sqrt(2), box.GetBounds().Width, 3);
        // Layer 31 is the sign bit of the mask. int.MaxValue has all the other bits set, so the
        // second ray must miss.
        Assert.True(Collisions.Raycast(new(new(0, 5, 0), -Vector3.UnitY), out _, layers: new(1 << 31)));
        Assert.False(Collisions.Raycast(new(new(0, 5, 0), -Vector3.UnitY), out _, layers: new(int.MaxValue)));
    }
}
