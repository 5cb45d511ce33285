/*
 * Checks the waits and events that game code awaits. Frame moves the clock and lets waiting tasks
 * go on, so each test can say in which frame a wait ends, and errors of tasks that nobody awaits
 * are collected in Errors. Frame waits and event waits end differently when cancelled: AwaitUntil
 * completes normally, while Event.Wait becomes a cancelled task.
 */
using Dravik.Engine.Timing;
using Dravik.Util.Events;
using Dravik.Util.Tasks;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.Util;

public class TaskTests : FrameTests
{
    /// <summary>
    /// The number of frames is max(count, 0) + 1, so 0 and negative counts still wait for one
    /// frame.
    /// </summary>
    [Theory]
    [InlineData(-3, 1)]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(4, 5)]
    public void A_wait_takes_one_frame_more_than_asked(int count, int frames)
    {
        var wait = AsyncExtensions.WaitForFrame(count);
        for (var i = 0; i < frames; i++)
        {
            Assert.False(wait.IsCompleted);
            Frame();
        }
        Assert.True(wait.IsCompleted);
    }

    [Fact]
    public void Work_let_go_runs_at_once_and_its_failure_is_logged()
    {
        var begun = false;
        Work().FireAndForget();
        // The work runs inside the call up to its first await; only the part after the yield needs
        // a frame.
        Assert.True(begun);
        Assert.Empty(Errors);
        Frame();
        Assert.Equal(["late"], Errors);

        async Task Work()
        {
            begun = true;
            await Task.Yield();
            throw new InvalidOperationException("late");
        }
    }

    [Fact]
    public void A_cancelled_wait_ends_normally()
    {
        using var source = new CancellationTokenSource();
        var wait = AsyncExtensions.AwaitUntil(() => false, source.Token);
        Frame();
        Assert.False(wait.IsCompleted);
        source.Cancel();
        Frame();
        // There is no exception on cancellation, so a caller who must not go on has to ask the
        // token.
        Assert.True(wait.IsCompletedSuccessfully);
    }

    [Fact]
    public void Game_time_can_stand_still_and_real_time_not()
    {
        var scaled = ScaledEngineTimer.Await(TimeSpan.FromSeconds(0.5));
        var unscaled = UnscaledEngineTimer.Await(TimeSpan.FromSeconds(0.5));
        // Stopped after both timers have begun, game time holds back the scaled one only. It goes
        // on from there when the scale is 1 again.
        Clock.TimeScale = 0;
        for (var i = 0; i < 10; i++) Frame();
        Assert.True(unscaled.IsCompleted);
        Assert.False(scaled.IsCompleted);
        Clock.TimeScale = 1;
        for (var i = 0; i < 6; i++) Frame();
        Assert.True(scaled.IsCompleted);
    }

    [Fact]
    public void Who_waits_for_an_event_goes_on_within_the_raise_and_may_raise_again()
    {
        var raised = new Event<int>();
        List<int> heard = [];
        WaitForTwo().FireAndForget();
        raised.AddListener(heard.Add);

        raised.Raise(1);
        raised.Raise(2);
        // The waiter listens before heard does. On 2 it goes on inside the raise and sends 3 to
        // heard before heard itself is given 2, hence 1, 3, 2.
        Assert.Equal([1, 3, 2], heard);
        Assert.Empty(Errors);

        async Task WaitForTwo()
        {
            await raised.Wait(fits: value => value == 2);
            raised.Raise(3);
        }
    }

    [Fact]
    public void A_cancelled_wait_for_an_event_listens_no_more()
    {
        var raised = new Event<int>();
        using var source = new CancellationTokenSource();
        var asked = 0;
        var wait = raised.Wait(source.Token, _ => ++asked > 0);
        source.Cancel();
        // Cancelled at once, without a frame. A token that is already cancelled gives a cancelled
        // task straight away.
        Assert.True(wait.IsCanceled);
        Assert.True(raised.Wait(source.Token).IsCanceled);
        raised.Raise(1);
        // The test function counts its calls, so 0 shows that the listener is gone and not merely
        // ignored.
        Assert.Equal(0, asked);
    }

    [Fact]
    public void Who_comes_or_goes_during_a_raise_does_so_for_the_next()
    {
        var raised = new Event<int>();
        var calls = "";
        raised.AddListener(First);
        raised.AddListener(Second);
        raised.Raise(0);
        // First removes Second and adds Third, but the raise under way keeps the listeners it
        // began with: Second is still called and Third is not yet.
        Assert.Equal("12", calls);
        raised.Raise(0);
        Assert.Equal("123", calls);

        void First(int _)
        {
            calls += 1;
            raised.RemoveListener(First);
            raised.RemoveListener(Second);
            raised.AddListener(Third);
        }
        void Second(int _) => calls += 2;
        void Third(int _) => calls += 3;
    }
}
