/*
 * Checks the tween engine without a scene: timing, rounds, sequences, callbacks, killing, errors
 * and allocations. Tests animate the value field or local variables, advance time through Pass or
 * Tweens.Update, then compare values and the order of log entries. Notes from callbacks and
 * messages from the engine land in the same list, so an unexpected engine message also breaks an
 * exact comparison. The tween list and the log sink are static, so Dispose resets both.
 */
using Dravik.Engine.Logging;
using Dravik.Engine.Tweening;
using Xunit;

namespace Dravik.Engine.Tests.Tweening;

public sealed class TweenTests : IDisposable
{
    readonly List<string> log = [];
    float value;

    public TweenTests() => Log.Sink = (_, message, _) => log.Add(message);

    public void Dispose()
    {
        Tweens.Clear();
        Log.Sink = Log.WriteToConsole;
    }

    /// <summary>
    /// The start value is read through the getter when the tween begins, not when it is made.
    /// Inside the setter the parameter hides the field, hence this.value.
    /// </summary>
    Tween ValueTo(float end, float duration) => Tweens.To(() => value, value => this.value = value, end, duration).Ease(Ease.Linear);

    Action Note(string text) => () => log.Add(text);

    /// <summary>
    /// The empty update lets new tweens begin, so that the second one counts in full even for them.
    /// </summary>
    static void Pass(double seconds)
    {
        Tweens.Update(0, 0);
        Tweens.Update(seconds, seconds);
    }

    [Fact]
    public void Starts_with_the_value_of_its_first_update_and_ends_exactly()
    {
        var tween = ValueTo(0.7f, 0.3f).Delay(1).OnStart(Note("start")).OnComplete(Note("complete"));
        value = 0.1f;
        Pass(0.5);
        Assert.Equal(0.1f, value);
        value = 0.2f;
        // 1.15 seconds have passed, 0.15 of them after the delay: half of the way from 0.2 to 0.7
        // is 0.45. The 0.1 set before the delay ran out plays no part.
        Pass(0.65);
        Assert.Equal(0.45f, value, 5);
        Pass(0.2);
        Assert.Equal(0.7f, value);
        Assert.False(tween.IsActive);
        // Both calls come after the end and must do nothing, so the log keeps just two entries.
        tween.Complete();
        tween.Kill();
        Assert.Equal(["start", "complete"], log);
    }

    [Fact]
    public void A_long_frame_does_not_swallow_the_beginning()
    {
        ValueTo(1, 0.3f);
        // Calls Update directly, as Pass would start the tween with an empty frame. Counted in
        // full, these 0.3 seconds would already finish it.
        Tweens.Update(0.3, 0.3);
        Assert.InRange(value, 0.01f, 0.2f);
    }

    [Fact]
    public void Every_ease_runs_from_zero_to_one_without_a_jump()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.Evaluate(0));
            Assert.Equal(1, ease.Evaluate(1));
            // No step of a thousandth may change the value by 0.06 or more, which still leaves
            // room for steep eases.
            for (var i = 0; i < 1000; i++)
                Assert.True(MathF.Abs(ease.Evaluate((i + 1) / 1000f) - ease.Evaluate(i / 1000f)) < 0.06f, $"{ease} at {i}");
        }
        Assert.Equal(0.75f, Ease.OutQuad.Evaluate(0.5f));
        Assert.True(Ease.OutBack.Evaluate(0.7f) > 1);
    }

    /// <summary>
    /// Incremental adds the distance on each round: at 2.5 it stands at 20 + 5 = 25 and ends at 30.
    /// Yoyo at 1.25 is a quarter of the way back, at 7.5, and ends at 10 because the third round
    /// runs forward.
    /// </summary>
    [Theory]
    [InlineData(LoopType.Restart, 2.25, 2.5f, 10)]
    [InlineData(LoopType.Yoyo, 1.25, 7.5f, 10)]
    [InlineData(LoopType.Incremental, 2.5, 25f, 30)]
    public void Runs_rounds(LoopType type, double time, float then, float atTheEnd)
    {
        var rounds = 0;
        var tween = ValueTo(10, 1).Loops(3, type).OnRound(() => rounds++);
        Pass(time);
        Assert.Equal(then, value, 4);
        Pass(3);
        Assert.Equal(atTheEnd, value, 4);
        Assert.Equal((3, false), (rounds, tween.IsActive));
    }

    /// <summary>
    /// An endless sequence without length runs once per update. Inside another sequence, endless
    /// parts without length count as finished, so the outer one completes. Rounds of 0.001 seconds
    /// would number millions per update, so the engine must skip most of them.
    /// </summary>
    [Fact]
    public void Endless_rounds_never_hang()
    {
        var (calls, rounds) = (0, 0);
        var nothing = Tweens.Sequence().AppendCallback(() => calls++).Loops(-1);
        ValueTo(1, 0).Loops(int.MaxValue);
        Tweens.Sequence().Append(ValueTo(1, 0).Loops(int.MaxValue)).Append(ValueTo(2, 0).Loops(-1)).OnComplete(Note("complete"));
        Tweens.Run(0, 1, 0.001f, _ => { }).Loops(-1).OnRound(() => rounds++);
        for (var i = 0; i < 3; i++) Tweens.Update(10_000, 10_000);
        Assert.Equal(3, calls);
        Assert.True(nothing.IsActive);
        Assert.InRange(rounds, 3, 1000);
        Assert.Equal(2, value);
        Assert.Equal(["complete"], log);
    }

    [Fact]
    public void Keeps_its_pace_after_days_of_play()
    {
        ValueTo(1, 1).Loops(int.MaxValue);
        Pass(1_000_000);
        // At a million seconds neighbouring floats lie 0.0625 apart, so adding 1/60 to a float
        // would change nothing. Half a second in small steps must still arrive at 0.5.
        for (var i = 0; i < 30; i++) Pass(1 / 60d);
        Assert.Equal(0.5f, value, 3);
    }

    [Fact]
    public void Completing_an_endless_there_and_back_returns_to_the_start()
    {
        var tween = ValueTo(1, 1).Loops(-1, LoopType.Yoyo).OnComplete(Note("complete"));
        Pass(2.5);
        // The third round is half done here, yet completing goes to where a there-and-back pair
        // ends, the start value 0.
        tween.Complete();
        Assert.Equal((0, false), (value, tween.IsActive));
        Assert.Single(log);
    }

    [Fact]
    public void Sequence_places_its_parts()
    {
        float a = 0, b = 0, c = 0;
        var sequence = Tweens.Sequence();
        sequence.Append(Tweens.Run(0, 1, 0.5f, value => a = value).Ease(Ease.Linear).Delay(0.25f))
            .Join(Tweens.Run(0, 1, 0.25f, value => b = value))
            .AppendInterval(0.25f)
            .Append(Tweens.Run(0, 1, 1, value => c = value).Ease(Ease.Linear))
            .InsertCallback(1.5f, Note("inserted"))
            .PrependInterval(1);
        // The delayed part takes 0.75, the interval brings it to 1 and the last part to 2; the
        // joined part starts at 0 and adds nothing. Prepending 1 shifts all of it, the inserted
        // callback included, which moves from 1.5 to 2.5.
        Assert.Equal(3, sequence.Duration);
        Pass(1.5);
        Assert.Equal((0.5f, 1f, 0f), (a, b, c));
        Pass(1);
        Assert.Equal((1f, 1f, 0.5f), (a, b, c));
        Assert.Equal(["inserted"], log.Take(1));
        // A sequence that has started can no longer be extended.
        Assert.Throws<InvalidOperationException>(() => sequence.AppendInterval(1));
        Pass(0.5);
        Assert.False(sequence.IsActive);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.6)]
    [InlineData(1)]
    public void Complete_runs_every_callback_once_and_in_order(double before)
    {
        var inner = Tweens.Sequence()
            .Append(ValueTo(5, 0.5f).OnStart(Note("out")).OnComplete(Note("reached")))
            .AppendCallback(Note("turn"))
            .Append(Tweens.To(() => value, value => this.value = value, 1, 0.5f).OnStart(() => log.Add($"back from {value}")));
        var tween = Tweens.Sequence().Append(inner.OnComplete(Note("inner"))).InsertCallback(0.25f, Note("early"))
            .AppendCallback(Note("last")).OnComplete(Note("complete"));
        // Without any pass, Complete meets a tween that has never been updated. At 1 the sequence
        // has already run its full length, and nothing may be called twice.
        if (before > 0) Pass(before);
        tween.Complete();
        Pass(1);
        // "back from 5" shows that the second part reads its start value only after the first has
        // reached its end, even when everything is completed in one call.
        Assert.Equal("out, early, reached, turn, back from 5, inner, last, complete", string.Join(", ", log));
        Assert.Equal(1, value);
    }

    [Fact]
    public void Kill_runs_only_the_killed_callback_and_ends_waits()
    {
        var tween = Tweens.Sequence().Append(ValueTo(1, 1)).AppendCallback(Note("callback")).OnComplete(Note("complete")).OnKill(Note("killed"));
        var wait = tween.WaitForEnd();
        Pass(0.5);
        Assert.False(wait.IsCompleted);
        tween.Kill();
        tween.Complete();
        Pass(1);
        // Waiting for a tween that is already dead must return a finished task instead of hanging.
        Assert.True(wait.IsCompletedSuccessfully && tween.WaitForEnd().IsCompletedSuccessfully);
        Assert.Equal(0.5f, value);
        Assert.Equal(["killed"], log);
    }

    [Fact]
    public void Sequence_repeats_with_its_callbacks()
    {
        var values = new List<float>();
        var tween = Tweens.Sequence().Append(ValueTo(1, 1)).Append(ValueTo(3, 1)).AppendCallback(Note("round")).Loops(3);
        foreach (var step in new[] { 0.5, 1, 1, 1, 1 })
        {
            Pass(step);
            values.Add(value);
        }
        // A round lasts 2 seconds and the readings fall at 0.5, 1.5, 2.5, 3.5 and 4.5. Each new
        // round starts again from 0, not from the 3 where the last one ended.
        Assert.Equal([0.5f, 2, 0.5f, 2, 0.5f], values);
        Assert.Equal(2, log.Count);
        tween.Complete();
        Assert.Equal((3, 3f), (log.Count, value));
    }

    [Fact]
    public void Sequence_runs_back_and_forth()
    {
        Tweens.Sequence().Append(ValueTo(1, 1)).Append(ValueTo(3, 1)).Loops(-1, LoopType.Yoyo);
        // The readings fall at 1.5, 2.5, 3.5, 4.5 and 5.5. At 2.5 the sequence is half a second
        // into its way back, which is position 1.5 again and so the value 2.
        foreach (var (step, value) in new[] { (1.5, 2f), (1, 2f), (1, 0.5f), (1, 0.5f), (1, 2f) })
        {
            Pass(step);
            Assert.Equal(value, this.value, 4);
        }
    }

    [Fact]
    public void Holds_at_a_time_and_goes_on()
    {
        var tween = Tweens.Sequence().Append(ValueTo(1, 1)).OnComplete(Note("complete"));
        // GoTo also pauses: the second that passes changes nothing. A time past the end is held at
        // 1 without completing, so going back to 0.75 remains possible.
        foreach (var time in new[] { 0.25f, 1.5f, 0.75f })
        {
            tween.GoTo(time);
            Pass(1);
            Assert.Equal((Math.Min(time, 1), true), (value, tween.IsActive));
        }
        tween.Play();
        Pass(0.3);
        Assert.Equal(["complete"], log);
    }

    [Fact]
    public void An_error_stops_only_its_tween()
    {
        var bad = Tweens.Run(0, 1, 1, _ => throw new InvalidOperationException());
        var wait = bad.WaitForEnd();
        Tweens.Sequence().Append(Tweens.Run(0, 1, 1, _ => { }).OnUpdate(() => throw new InvalidOperationException())).OnComplete(Note("sequence"));
        Tweens.After(0.5f, () => throw new InvalidOperationException()).OnComplete(Note("never"));
        ValueTo(1, 1);
        for (var i = 0; i < 4; i++) Pass(0.5);
        Assert.Equal(1, value);
        Assert.True(wait.IsCompletedSuccessfully && !bad.IsActive);
        // One message for each of the three failures. The sequence outlives its failed part and
        // completes, while the failed delayed call never reaches its own OnComplete.
        Assert.Equal(3, log.Count(line => line.Contains("failed")));
        Assert.Equal("sequence", log[^1]);
        Assert.Equal(4, log.Count);
    }

    [Fact]
    public void Callbacks_may_complete_kill_and_make_tweens()
    {
        var sequence = Tweens.Sequence();
        // Completing from within its own callback must run the remaining callbacks once and in
        // order.
        sequence.AppendCallback(Note("a")).AppendCallback(() => sequence.Complete()).AppendInterval(1).AppendCallback(Note("b")).OnComplete(Note("c"));
        var self = Tweens.Run(0, 1, 1, _ => { }).OnComplete(Note("never"));
        self.OnUpdate(self.Kill);
        Tweens.Run(0, 1, 0, _ => { }).Id("group").OnComplete(() =>
        {
            // The tween whose OnComplete is running no longer counts, so only its neighbour is
            // killed. The new tween under the same id must survive this update.
            Assert.Equal(1, Tweens.Kill("group"));
            ValueTo(8, 1).Id("group");
        });
        Tweens.Run(0, 1, 1, _ => { }).Id("group").OnComplete(Note("never"));
        Tweens.Update(0, 0);
        Assert.Equal(0, value);
        Assert.True(Tweens.IsTweening("group"));
        Assert.Equal(1, Tweens.Complete("group"));
        Assert.Equal(8, value);
        Assert.Equal(["a", "b", "c"], log);
    }

    [Fact]
    public void Real_time_goes_on_while_the_game_stands_still()
    {
        Tweens.After(1, Note("game"));
        Tweens.After(1, Note("real")).Unscaled();
        Tweens.Update(0, 0);
        // The first argument is game time and the second real time, so only the unscaled tween
        // advances.
        Tweens.Update(0, 1);
        Assert.Equal(["real"], log);
    }

    [Fact]
    public void Turns_the_short_way()
    {
        var rotation = Rotations.Euler(0, 350, 0);
        Tweens.To(() => rotation, value => rotation = value, Rotations.Euler(0, 20, 0), 1).Ease(Ease.Linear);
        Pass(0.5);
        // From 350 to 20 is 30 degrees through zero, so halfway is 5.
        Assert.Equal(5, rotation.ToEuler().Y, 2);
        Pass(0.5);
        Assert.Equal(Rotations.Euler(0, 20, 0), rotation);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 500; i++)
        {
            ValueTo(1, 100);
            Tweens.Sequence().Append(ValueTo(1, 1).Ease(Ease.OutBack)).Append(ValueTo(0, 1)).Loops(-1);
        }
        // By 2.1 seconds each sequence has started both parts and entered its second round, so
        // one-time allocations are over before the measuring begins.
        Pass(0.1);
        Pass(2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Pass(0.03);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
