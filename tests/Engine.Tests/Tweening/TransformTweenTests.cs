/*
 * Checks tweens that move, turn, scale, punch, shake or lead a transform along a path, and what
 * happens to them when their object is destroyed. Each test starts tweens on the shared object,
 * advances the clock with Pass and reads the transform. Dispose clears the static tween list and
 * the world, so nothing runs on into the next test.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Xunit;

namespace Dravik.Engine.Tests.Tweening;

public sealed class TransformTweenTests : IDisposable
{
    readonly SceneObject @object = new("tweened");
    int calls;

    Transform Transform => @object.Transform;

    public void Dispose()
    {
        Tweens.Clear();
        World.Clear();
    }

    /// <summary>
    /// The empty update starts new tweens first, because a tween's first update does not count a
    /// long frame in full. The second then advances them by exactly the given seconds.
    /// </summary>
    static void Pass(double seconds)
    {
        Tweens.Update(0, 0);
        Tweens.Update(seconds, seconds);
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} instead of {expected}");

    /// <summary>
    /// Each callback here would raise the count, even OnKill, so zero proves the silence. Waits
    /// must still end, or awaiting code would hang. In the mixed sequence only the dead part drops
    /// out, and the other object reaches its goal.
    /// </summary>
    [Fact]
    public void Dies_silently_with_its_target()
    {
        var other = new SceneObject("other");
        var waits = new[]
        {
            Transform.ScaleTo(2, 1).OnComplete(() => calls++).OnKill(() => calls++),
            Tweens.Run(0, 1, 1, _ => calls++).Delay(1).Target(@object),
            Tweens.Sequence().Append(Transform.ScaleTo(3, 1).Loops(int.MaxValue)).AppendCallback(() => calls++),
            Tweens.Sequence().AppendInterval(1).Append(Transform.ScaleTo(3, 1)).OnComplete(() => calls++),
        }.Select(tween => tween.WaitForEnd()).ToList();
        var paused = Tweens.After(1, () => calls++).Target(Transform);
        paused.Pause();
        var mixed = Tweens.Sequence().Append(Transform.MoveTo(Vector3.One, 1)).Join(other.Transform.MoveTo(Vector3.One, 1));
        Pass(0.5);
        @object.Destroy();
        Pass(0.5);
        Pass(0.1);
        Assert.All(waits, wait => Assert.True(wait.IsCompletedSuccessfully));
        Assert.Equal((0, false), (calls, paused.IsActive));
        Assert.Equal((Vector3.One, false), (other.Transform.Position, mixed.IsActive));
    }

    [Fact]
    public void A_callback_may_destroy_the_target()
    {
        Tweens.Sequence().Append(Transform.ScaleTo(0, 0.5f)).AppendCallback(@object.Destroy).AppendInterval(1).AppendCallback(() => calls++);
        Transform.MoveTo(Vector3.One, 2).OnComplete(() => calls++);
        // Two seconds pass in all. The sequence's last callback, due at 1.5, is the one call; the
        // move would have added another at 2.
        for (var i = 0; i < 8; i++) Pass(0.25);
        Assert.Equal(1, calls);
    }

    /// <summary>
    /// Fast takes the short way: 0 to 270 is a turn of -90, so halfway is 315. FastBeyond360 goes
    /// the full 270 and passes 135. At exactly half a turn the sign of the given angle decides the
    /// direction.
    /// </summary>
    [Theory]
    [InlineData(RotateMode.Fast, 0, 270, 315)]
    [InlineData(RotateMode.FastBeyond360, 0, 270, 135)]
    [InlineData(RotateMode.LocalAxisAdd, 90, 720, 90)]
    [InlineData(RotateMode.WorldAxisAdd, 90, 180, 180)]
    [InlineData(RotateMode.Fast, 0, 180, 90)]
    [InlineData(RotateMode.Fast, 0, -180, 270)]
    public void Turns_as_asked(RotateMode mode, float from, float to, float halfWay)
    {
        Transform.LocalAngles = new(0, 0, from);
        Transform.LocalRotateTo(new(0, 0, to), 1, mode).Ease(Ease.Linear);
        Pass(0.5);
        // Compares directions, since different angles can describe the same rotation.
        AssertNear(Rotations.Euler(0, 0, halfWay).Rotate(Vector3.UnitX), Transform.Right);
        Pass(0.5);
        var end = mode is RotateMode.Fast or RotateMode.FastBeyond360 ? to : from + to;
        AssertNear(Rotations.Euler(0, 0, end).Rotate(Vector3.UnitX), Transform.Right);
    }

    [Fact]
    public void Adds_angles_about_the_world_or_the_object()
    {
        Transform.LocalAngles = new(90, 0, 0);
        Transform.LocalRotateTo(new(0, 90, 0), 0, RotateMode.LocalAxisAdd);
        Pass(0);
        // The added turn takes X to -Z within the object's own frame, and the earlier tilt about X
        // then applies to that. About the world axis the tilt comes first and leaves X alone, so
        // the result is plain -Z.
        AssertNear(Rotations.Euler(90, 0, 0).Rotate(-Vector3.UnitZ), Transform.Right);
        Transform.LocalAngles = new(90, 0, 0);
        Transform.LocalRotateTo(new(0, 90, 0), 0, RotateMode.WorldAxisAdd);
        Pass(0);
        AssertNear(-Vector3.UnitZ, Transform.Right);
    }

    [Theory]
    [InlineData(0, 0, 0f)]
    [InlineData(0, 1, 0f)]
    [InlineData(10, 1, -0.3f)]
    public void Punch_swings_out_and_comes_back(int vibrato, float elasticity, float lowest)
    {
        Transform.LocalScale = new(2);
        Transform.PunchScale(Vector3.One, 0.5f, vibrato, elasticity);
        var scales = new List<float>();
        // 50 steps of 0.0101 make 0.505 seconds, just past the end of the punch.
        for (var i = 0; i < 50; i++)
        {
            Pass(0.0101);
            scales.Add(Transform.LocalScale.X - 2);
        }
        Assert.InRange(scales.Max(), 0.9f, 1.0001f);
        Assert.True(lowest == 0 ? scales.Min() >= 0 : scales.Min() < lowest);
        Assert.Equal(new Vector3(2), Transform.LocalScale);
    }

    [Fact]
    public void Shake_stays_in_its_bounds_and_comes_back()
    {
        Transform.ShakePosition(0.25f, new(0.05f), 1000, 20, fadeOut: false);
        var farthest = 0f;
        for (var i = 0; i < 15; i++)
        {
            Pass(1 / 60d);
            farthest = Math.Max(farthest, Transform.LocalPosition.Length());
        }
        // A shake of 0.05 on each of three axes reaches at most 0.05 * √3, about 0.087.
        Assert.InRange(farthest, 0.01f, 0.09f);
        Pass(0.1);
        Assert.Equal(Vector3.Zero, Transform.LocalPosition);
    }

    [Fact]
    public void Follows_a_path_at_an_even_speed()
    {
        // The path starts at the origin and is 1 + 3 = 4 long, so half the time covers 2 units and
        // ends at (1, 1), not at the corner.
        Transform.PathTo([new(1, 0, 0), new(1, 3, 0)], 1, smooth: false).Ease(Ease.Linear);
        Pass(0.5);
        AssertNear(new(1, 1, 0), Transform.Position);
        Pass(0.5);
        Assert.Equal(new(1, 3, 0), Transform.Position);
        // A path of no length and one without points must both leave the object where it is.
        Transform.PathTo([new(1, 3, 0)], 1);
        Transform.PathTo([], 1);
        Pass(0.5);
        Assert.Equal(new(1, 3, 0), Transform.Position);
        Transform.PathTo([new(5, 3, 0), new(5, 9, 0)], 1);
        Pass(1);
        Assert.Equal(new(5, 9, 0), Transform.Position);
    }
}
