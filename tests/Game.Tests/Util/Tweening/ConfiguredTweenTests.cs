/*
 * Builds tweens from configuration objects or directly, moves the engine's tween clock by hand and
 * reads what the scene object has become. The tests share the shape of one UI object: they start a
 * tween on it, let Pass move the time on, and compare scale, angle, position, alpha or colour with
 * values worked out from the durations. No real time passes, so the numbers don't depend on the
 * machine. Running tweens and the world are static, which is why Dispose clears both after each
 * test.
 */
using System.Numerics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Util.Objects;
using Dravik.Util.Time;
using Dravik.Util.Tweening;
using Running = Dravik.Engine.Tweening.Tweens;
using Xunit;

namespace Dravik.Tests.Util.Tweening;

public sealed class ConfiguredTweenTests : IDisposable
{
    readonly SceneObject @object = new("configured", ui: true);

    public void Dispose()
    {
        Running.Clear();
        World.Clear();
    }

    static void Pass(double seconds)
    {
        // An update without time comes first, so that all the seconds fall into the second one.
        Running.Update(0, 0);
        Running.Update(seconds, seconds);
    }

    [Fact]
    public void Steps_there_rests_and_steps_back()
    {
        // The whole takes 0.25 s of delay, 0.25 s there, 0.5 s of rest and 0.5 s back, which is
        // 1.5 s. Six steps of 0.25 s therefore see 1 at the end of the delay, 3 on arrival and
        // twice during the rest, 2 halfway back and 1 at the end.
        var there = new TweenConfiguration<Vector3>(new(3)) { Duration = 0.25f, Delay = 0.25f };
        var back = new TweenConfiguration<Vector3>(Vector3.One) { Duration = 0.5f };
        var tween = new StartEndTweenConfiguration<Vector3>(there, 0.5f, back).Build(@object.Transform.ScaleTo);
        Assert.Equal(1.5f, tween.Duration);
        foreach (var scale in new[] { 1f, 3, 3, 3, 2, 1 })
        {
            Pass(0.25);
            Assert.Equal(scale, @object.Transform.LocalScale.X);
        }
    }

    [Fact]
    public void A_pulse_about_a_point_runs_its_three_parts_together()
    {
        static StartEndTweenConfiguration<T> Pulse<T>(T there, T back, float rest) =>
            new(new(there) { Duration = 0.25f }, rest, new(back) { Duration = 0.25f });
        // The turn rests for 0.5 s and lasts 1 s, while pivot and scale are done after 0.5 s. The
        // longest part sets the duration, and at 0.5 s the angle must still be 90 though the other
        // two are back.
        var pulse = new PivotScaleRotateTweenConfiguration(
            Pulse(Vector2.One, Vector2.Zero, 0), Pulse(new Vector3(2), Vector3.One, 0),
            new(new(new(0, 0, 90)) { Duration = 0.25f }, 0.5f, new(Vector3.Zero) { Duration = 0.25f }));
        Assert.Equal(1, pulse.Build(@object.Rect).Duration);
        Pass(0.25);
        Assert.Equal((Vector2.One, 2f), (@object.Rect.Pivot, @object.Transform.LocalScale.X));
        Assert.Equal(90, @object.Transform.LocalAngles.Z, 3);
        Pass(0.25);
        Assert.Equal((Vector2.Zero, 1f), (@object.Rect.Pivot, @object.Transform.LocalScale.X));
        Assert.Equal(90, @object.Transform.LocalAngles.Z, 3);
    }

    [Fact]
    public void A_fading_object_takes_input_only_once_it_stands()
    {
        var group = @object.Add<CanvasGroup>();
        group.Alpha = 0;
        @object.SetActive(false);
        var fade = new TweenConfiguration { Duration = 1 };
        @object.Fade(true, fade);
        Pass(0.5);
        Assert.Equal((true, false, 0.5f), (@object.ActiveSelf, group.Interactable, group.Alpha));
        Pass(0.5);
        Assert.Equal((true, true, 1f), (@object.ActiveSelf, group.Interactable, group.Alpha));
        // An instant fade is finished when the call returns, so no time has to pass before the
        // state is read.
        Assert.True(@object.Fade(false, fade).PlayAsync(instantly: true).IsCompletedSuccessfully);
        Assert.Equal((false, false, 0f), (@object.ActiveSelf, group.Interactable, group.Alpha));
    }

    [Fact]
    public void Cancelling_stops_where_it_is_and_the_task_ends_normally()
    {
        using var source = new CancellationTokenSource();
        var ended = false;
        // Linear easing makes the stopping place exact: halfway from 1 to 3 is 2. The further
        // second after the cancelling would bring a tween that still ran to 3 and set the flag.
        var task = @object.Transform.ScaleTo(3, 1).Ease(Ease.Linear).OnComplete(() => ended = true).PlayAsync(cancellation: source.Token);
        Pass(0.5);
        Assert.False(task.IsCompleted);
        source.Cancel();
        Pass(1);
        Assert.Equal((true, false, 2f), (task.IsCompletedSuccessfully, ended, @object.Transform.LocalScale.X));
    }

    [Fact]
    public void Pulse_repeats_until_its_object_goes()
    {
        // The pulse must swing between 1 and 2 whatever scale it finds, hence the odd 5. The curve
        // peaks at half a round, and the expected values fit rounds of 0.5 s: 100.25 s is 200
        // rounds and a half, so 2, and 0.25 s later a round ends at 1.
        @object.Transform.LocalScale = new(5);
        @object.Add<PulseScalingTransform>().Pulse = new(new(2)) { Easing = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0)) };
        World.Update();
        Pass(100.25);
        Assert.Equal(2, @object.Transform.LocalScale.X, 3);
        Pass(0.25);
        Assert.Equal(1, @object.Transform.LocalScale.X, 3);
        Assert.True(Running.IsTweening(@object.Transform));
        @object.Destroy();
        // One more update runs before the question, so the tween needn't end within Destroy
        // itself.
        Pass(0.1);
        Assert.False(Running.IsTweening(@object.Transform));
    }

    [Fact]
    public void A_loop_joins_a_timer_in_its_third_round_and_plays_on()
    {
        var time = new ScaledEngineBasedTimeContext();
        var timer = TimeSourceTimer.FromStarted(time);
        time.Time = TimeSpan.FromSeconds(2.5);
        // At 2.5 s the third round is half over, so Z is 4 of 8 at once, without an update. The
        // timer's clock then stands still, and the step to 6 comes from the tween clock alone.
        new TweenConfiguration<float>(8) { Duration = 1 }.Build(@object.Transform.LocalMoveZTo).SetMaxLoops().SyncPosition(timer);
        Assert.Equal(4, @object.Transform.LocalPosition.Z, 3);
        Pass(0.25);
        Assert.Equal(6, @object.Transform.LocalPosition.Z, 3);
    }

    [Fact]
    public void A_turn_goes_to_its_angle_and_moves_what_it_was_given()
    {
        var wheel = new SceneObject("wheel").Transform;
        wheel.LocalAngles = new(0, 0, 30);
        var turning = @object.Add<RotatingZTransform>();
        (turning.Target, turning.Turn) = (wheel, new(90) { Duration = 1 });
        World.Update();
        // Each round goes from 30 to 90, so halfway through the third it is at 60. Were 90 degrees
        // added in each round, it would be elsewhere.
        Pass(2.5);
        Assert.Equal(60, wheel.LocalAngles.Z, 2);
    }

    [Fact]
    public void An_endless_tween_of_a_material_goes_with_its_renderer()
    {
        var renderer = @object.Add<MeshRenderer>();
        renderer.Material = new();
        renderer.Material.SetColor("tint", Color.Magenta);
        var tween = new MaterialTweenConfiguration<float>("tint", 0) { Duration = 1 }.Build(renderer.MaterialFadeTo).Loops(-1);
        // A quarter into the second round the alpha has fallen from 1 to 0.75. A loop that ran
        // back and forth would show 0.25.
        Pass(1.25);
        Assert.Equal(Color.Magenta.WithAlpha(0.75f), renderer.Material.GetColor("tint"));
        @object.Destroy();
        Pass(0.25);
        Assert.False(tween.IsActive);
    }
}
