/*
 * Exercises small scene and UI helpers one by one: tween clips, layout and camera arithmetic, safe
 * areas, mesh pictures, trigger callbacks and transform facades. A test builds its objects, often
 * through the inherited Place, lets the engine run with Game.Seconds or Game.Frames where the
 * result depends on time, and then reads transforms, pixels, text or tasks. The two theories need
 * no frames, because they call their calculators directly. Expected values are mostly plain
 * arithmetic on the sizes and times set up just above them.
 */
using System.Numerics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Playback;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.UiKits.Calculators;
using Dravik.UiKits.Callbacks;
using Dravik.UiKits.Facades;
using Dravik.UiKits.Fitting;
using Dravik.UiKits.ManualLayouts;
using Dravik.UiKits.MeshImages;
using Dravik.UiKits.SafeAreas;
using Dravik.UiKits.Timelines;
using SkiaSharp;
using Xunit;

namespace Dravik.Tests.UiKits;

public class SmallPartTests : KitTests
{
    [Fact]
    public void Clips_write_their_axes_and_their_last_value()
    {
        var target = Place(box => box.Add("Target"));
        target.Transform.LocalPosition = new(7, 0, 0);
        // Only ValueY is set, so X keeps its 7. The move ends at 0.205 s, and at 0.5 s Y must
        // still hold the final 10. The rotation is then halfway, at 45 of 90 degrees, and the
        // scale clip, which starts at 0.701 s, has not yet touched the scale.
        var moves = new TransformTweenTrackAsset(
            new TransformLocalPositionTweenClip { Duration = 0.205, ValueY = new StartEndFloat(2, 10) },
            new TransformLocalRotationTweenClip { Duration = 1, EndValue = new(0, 90, 0) },
            new TransformSetValuesTweenClip { Start = 0.701, LocalScale = new Vector3(3) });
        var fades = new CanvasGroupTweenTrackAsset(new CanvasGroupAlphaTweenClip { Duration = 1, StartValue = 1 });
        var ends = new SceneObjectSetActiveTweenTrackAsset(new SceneObjectSetActiveTweenClip { Start = 1 });
        var director = new SceneObject().Add<Director>();
        director.Bind(moves, target.Transform);
        director.Bind(fades, target.Add<CanvasGroup>());
        director.Bind(ends, target);
        director.Play(new(moves, fades, ends));
        Game.Seconds(0.5);
        Assert.Equal((new Vector3(7, 10, 0), Vector3.One), (target.Transform.LocalPosition, target.Transform.LocalScale));
        Assert.Equal(45, target.Transform.LocalAngles.Y, 0.01f);
        Assert.Equal(0.5f, target.Get<CanvasGroup>()!.Alpha, 0.01f);
        // This brings the total to 1.1 s, past both the scale clip at 0.701 s and the activation
        // clip at 1 s, which switches the target off.
        Game.Seconds(0.6);
        Assert.Equal((new Vector3(3), false), (target.Transform.LocalScale, target.ActiveSelf));
    }

    [Fact]
    public void A_fitted_target_fills_the_part_of_the_screen_that_the_padding_leaves()
    {
        Game.Frames();
        var camera = new SceneObject().Add<Camera>();
        (camera.IsOrthographic, camera.Transform.Position) = (true, new(3, 4, -10));
        // The target is 10 units high around the origin and the top padding takes half the screen,
        // so the view must be 20 units high. Orthographic size is half of that, 10, and the centre
        // moves up by 5 to leave the target in the lower half. The camera's own X and Y of 3 and 4
        // must not show in the result.
        var fitting = CameraFittingCalculator.GetOrthographicCameraFitting(
            camera, new(-5, -5, 10, 10), Padding.None with { Top = Screen.Height / 2 }, size => size.AsVector2(), place => new(place, -10));
        Assert.Equal(new(new(0, 5, -10), 10), fitting);
    }

    /// <summary>
    /// Results are element centres. From the left, 100 wide gives 50, and 100 + 10 + 25 gives 135;
    /// the right-hand case mirrors this. Centred, the row is 160 wide and starts at -80, so the
    /// centres are -80 + 50 = -30 and -80 + 110 + 25 = 55.
    /// </summary>
    [Theory]
    [InlineData(ManualLayoutAlignment.LeftOrDown, 50, 135)]
    [InlineData(ManualLayoutAlignment.RightOrUp, -50, -135)]
    [InlineData(ManualLayoutAlignment.Center, -30, 55)]
    public void Elements_of_different_sizes_keep_their_gaps(ManualLayoutAlignment alignment, float first, float second) =>
        Assert.Equal([first, second], ManualLayoutWithItemSizeCalculator.Calculate(0, [100, 50], 10, alignment));

    [Fact]
    public void A_manual_column_closes_up_around_what_is_switched_off()
    {
        var column = Place(box => box.Add<ManualVerticalLayout>("Column"));
        (column.Alignment, column.IgnoreDisabledChildren) = (ManualLayoutVerticalAlignment.Up, true);
        // The middle child is inactive and takes no room, so the third lands at -100, directly
        // below the first. The inactive child is left at 0.
        foreach (var active in (bool[])[true, false, true]) column.AddAndRefresh(new SceneObject(ui: true, active: active).Rect);
        Assert.Equal([0, 0, -100], column.Transform.Children.Select(child => child.LocalPosition.Y));
    }

    /// <summary>
    /// Each inset is 100 of 1000, so 0.1; the Up setting doubles its own to 0.2 and the Right
    /// setting drops its own to 0. In portrait the top anchor is 1 - 0.2 = 0.8. In LandscapeRight
    /// the Up setting governs the left edge (0.2) and Right the top (1). In LandscapeLeft neither
    /// of them reaches the left or top edge, so both keep the plain 0.1.
    /// </summary>
    [Theory]
    [InlineData(ScreenOrientation.Portrait, 0.1f, 0.8f)]
    [InlineData(ScreenOrientation.LandscapeRight, 0.2f, 1f)]
    [InlineData(ScreenOrientation.LandscapeLeft, 0.1f, 0.9f)]
    public void The_sides_of_a_safe_area_turn_with_the_screen(ScreenOrientation orientation, float left, float top)
    {
        var data = new SafeAreaData { Up = new(Multiplier: 2), Right = new(Enabled: false) };
        var anchors = data.GetAnchors(new(1000), new(100, 100, 800, 800), new ScreenSafeAreaConfiguration().GetReferenceOrientationStepsDifference(orientation));
        Near(new(left, top), new(anchors.X, anchors.Max.Y, 0), 1e-5f);
    }

    [Fact]
    public void A_rectangle_follows_the_insets_on_the_sides_it_is_told_to()
    {
        var area = Place(box =>
        {
            var made = box.Sheet("Safe").SceneObject.Add<ScreenSafeArea>();
            (made.Target, made.Settings, made.UpEnabled) = (made.Rect, new(), false);
            return made;
        });
        // Top and bottom both get an inset of a quarter of the height, but UpEnabled is false, so
        // only the lower anchor moves, to 0.25, and the upper one stays at 1.
        GameHost.Contexts.app.ReplaceSafeArea(Screen.Height / 4, Screen.Height / 4, 0, 0);
        Game.Frames();
        Assert.Equal((new Vector2(0, 0.25f), Vector2.One), (area.Rect.AnchorMin, area.Rect.AnchorMax));
    }

    [Fact]
    public void A_mesh_is_drawn_upright_and_a_flat_one_not_at_all()
    {
        var image = Place(box => box.Add<MeshImage>("Mesh"));
        // The right angle is at the lower left with Y pointing up, while bitmap rows count
        // downwards. The lower right pixel must therefore be filled and the upper right one empty;
        // a flipped drawing would swap the two.
        image.Mesh = new("Corner", [new(5, 5, 0), new(5, 7, 0), new(7, 5, 0)], new Vector3[3], [0, 1, 2]);
        using var bitmap = new SKBitmap(20, 10);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        image.Image.Picture!.Draw(canvas, new(20, 10));
        Assert.Equal((SKColors.White, 0), (bitmap.GetPixel(14, 9), (int)bitmap.GetPixel(14, 1).Alpha));
        // Three points on one line have no height to scale by, so the image is switched off
        // instead of drawn.
        image.Mesh = new("Line", [default, Vector3.UnitX, Vector3.UnitX * 2], new Vector3[3], [0, 1, 2]);
        Assert.False(image.Image.Enabled);
    }

    [Fact]
    public void Cells_frames_and_overlays_follow_what_they_belong_to()
    {
        var (grid, frame, label, overlay) = Place(box =>
            (box.Area(1000, 500).Grid(1, 1, columns: 4, spacing: 10).SceneObject.Get<GridLayout>()!, box.Add("Frame"), box.Text(), box.Add<KeepAsLastSibiling>("Overlay")));
        // With padding 20 on both sides and three gaps of 10, the cell width is (1000 - 40 - 30) /
        // 4 = 232.5, and HeightFactor 2 makes the height 465.
        grid.Padding = new(20);
        var resizer = grid.SceneObject.Add<GridLayoutGroupColumnConstraintResizer>();
        (resizer.Grid, resizer.HeightFactor) = (grid, 2);
        var copy = frame.Add<CopyTextSizeToRectTransform>();
        (copy.Text, copy.Target, copy.WidthMargin, label.Text) = (label.Label, frame.Rect, 16, "Some words");
        // Being added after the overlay, this sibling takes the last place, and the overlay has to
        // win it back during the next frames.
        _ = new SceneObject("Later", overlay.Transform.Parent);
        Game.Frames();
        Assert.Equal(new(232.5f, 465), grid.CellSize);
        Assert.Equal(new(label.Label.PreferredSize().X + 16, 100), frame.Rect.SizeDelta);
        Assert.Same(overlay.Transform, overlay.Transform.Parent!.Children[^1]);
        // Empty text has no width of its own, so only the margin of 16 remains.
        label.Text = "";
        Game.Frames();
        Assert.Equal(16, frame.Rect.SizeDelta.X);
    }

    /// <summary>
    /// The volume reaches 2 units from x = 100 and the visitor 0.5 from its own centre, so they
    /// touch at 102.5. The positions 102.6, 102.4, 102.6 and 100 thus mean out, in, out, in, and
    /// destroying the visitor gives the second exit. Each stay of 0.1 s spans about five physics
    /// steps, hence three to five dashes.
    /// </summary>
    [Fact]
    public void A_trigger_tells_who_enters_stays_and_leaves()
    {
        Game.Frames();
        var (volume, visitor) = (new SceneObject("Volume").Add<BoxCollider>(), new SceneObject("Visitor").Add<BoxCollider>());
        (volume.Transform.Position, volume.Transform.LocalScale) = (new(100, 0, 0), new(4));
        var callbacks = volume.SceneObject.Add<PhysicsCallbacks>();
        var told = "";
        // A wrong partner writes a question mark, which the final pattern cannot match.
        callbacks.OnPhysicsTriggerEnter += (_, other) => told += other == visitor ? "(" : "?";
        callbacks.OnPhysicsTriggerStay += (_, _) => told += "-";
        callbacks.OnPhysicsTriggerExit += (_, _) => told += ")";
        foreach (var x in (float[])[102.6f, 102.4f, 102.6f, 100])
        {
            visitor.Transform.Position = new(x, 0, 0);
            Game.Seconds(0.1);
        }
        visitor.SceneObject.Destroy();
        Game.Seconds(0.1);
        Assert.Matches(@"^(\(-{3,5}\)){2}$", told);
    }

    [Fact]
    public void Waits_and_safe_facades_outlive_their_object()
    {
        var target = Place(box => box.Add("Target"));
        var facade = new SafeEngineTransformFacade(target.Transform) { Position = Vector3.One, Forward = Vector3.UnitX };
        // Only X and Y change; Z keeps the 1 it got from Position above.
        facade.SetPositionXY(new(4, 5));
        Near(new(4, 5), target.Transform.Position);
        Assert.Equal(1, target.Transform.Position.Z, 0.01f);
        Near(Vector2.UnitX, target.Transform.Forward);
        using var cancel = new CancellationTokenSource();
        // Both waits watch the same object, but only the second holds the token. Cancelling must
        // end that one alone and leave the first pending until the object is destroyed.
        var (wait, cancelled) = (target.WaitDisabled(), target.WaitDisabled(cancel.Token));
        cancel.Cancel();
        Assert.False(wait.IsCompleted);
        target.Destroy();
        Game.Frames();
        Assert.True(wait.IsCompletedSuccessfully && cancelled.IsCanceled && facade.IsNull);
        // Once the object is gone the facade answers with neutral values instead of throwing, so
        // late readers need no check of their own.
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (facade.Position, facade.Rotation));
    }
}
