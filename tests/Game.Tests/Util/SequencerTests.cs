/*
 * Checks that Sequencer plays asynchronous steps one after another. Play starts a step at once
 * when nothing is running and queues it otherwise, and WaitCompletion gives a task for the end of
 * the whole run. Steps wait with Task.Yield and go on when the test calls Frame, so the order can
 * be followed frame by frame in the string of played names.
 */
using Dravik.Util.Sequencing;
using Dravik.Util.Tasks;
using Xunit;

namespace Dravik.Tests.Util;

public class SequencerTests : FrameTests
{
    readonly Sequencer sequencer = new();
    string played = "";

    /// <summary>
    /// Each yield costs one frame; with frames at 0 the step ends within the call that starts it.
    /// </summary>
    void Play(char name, int frames = 0) => sequencer.Play(async () =>
    {
        for (var i = 0; i < frames; i++) await Task.Yield();
        played += name;
    });

    [Fact]
    public void Steps_play_in_order_and_late_ones_join_the_run()
    {
        Play('a', frames: 3);
        // Taken before b and c are queued, the task still covers them, because they join the run
        // that is going on.
        var end = sequencer.WaitCompletion();
        Play('b', frames: 1);
        Play('c');
        Assert.Equal("", played);
        // Three frames for a and one for b make four. No frame is lost between steps: b starts in
        // the frame in which a ends, and c plays in the frame in which b ends.
        for (var i = 0; i < 4; i++)
        {
            Assert.True(sequencer.IsRunning);
            Assert.False(end.IsCompleted);
            Frame();
        }
        Assert.Equal("abc", played);
        Assert.True(end.IsCompleted);
        Assert.False(sequencer.IsRunning);
        Play('d');
        Assert.Equal("abcd", played);
    }

    [Fact]
    public void A_failed_step_is_logged_and_the_next_ones_play()
    {
        sequencer.Play(async () =>
        {
            await Task.Yield();
            throw new InvalidOperationException("broken");
        });
        Play('a');
        var end = sequencer.WaitCompletion();
        Frame();
        Assert.Equal(["broken"], Errors);
        // The failure goes to the log and not to those who wait for the run.
        Assert.True(end.IsCompletedSuccessfully);
        Assert.Equal("a", played);
        Assert.False(sequencer.IsRunning);
    }

    [Fact]
    public void Who_waits_for_a_run_can_play_and_wait_for_the_next()
    {
        ShowThenHide().FireAndForget();
        for (var i = 0; i < 3; i++) Frame();
        Assert.Equal("sh!", played);

        async Task ShowThenHide()
        {
            Play('s', frames: 1);
            await sequencer.WaitCompletion();
            // This runs as the continuation of the first wait. The ended run must already be
            // closed by then, or the new step would join it and the second wait would return too
            // early.
            Play('h', frames: 1);
            await sequencer.WaitCompletion();
            played += '!';
        }
    }

    [Fact]
    public void Killed_it_drops_what_waits_and_ends_with_the_running_step()
    {
        sequencer.Play(async cancellation =>
        {
            await AsyncExtensions.AwaitUntil(() => false, cancellation);
            // AwaitUntil returns normally when cancelled, so the step has to throw by itself to
            // end as cancelled. That is not logged as an error.
            cancellation.ThrowIfCancellationRequested();
        });
        Play('a');
        var end = sequencer.WaitCompletion();
        sequencer.Kill();
        Play('b');
        // Kill cancels the running step but does not cut it off: the run ends when the step has
        // returned, one frame later. The waiting a is dropped, while b, played after Kill, is
        // kept.
        Assert.False(end.IsCompleted);
        Frame();
        Assert.True(end.IsCompletedSuccessfully);
        Assert.Equal("b", played);
        Assert.Empty(Errors);

        sequencer.Enabled = false;
        // A step played while the sequencer is disabled is dropped, not saved up for later.
        Play('c');
        sequencer.Enabled = true;
        Play('d');
        Assert.Equal("bd", played);
    }
}
