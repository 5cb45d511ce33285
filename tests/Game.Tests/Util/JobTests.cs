/*
 * Checks timers, paced and retried jobs, pipelines and the handling of failed tasks. Time moves
 * only when a test calls Frame, which steps the clock and then runs the posted continuations, so
 * waits of seconds take no real time. What ought to be logged shows up in Errors. Where a wait
 * ends one frame after its time is reached, the tests step once more before they look.
 */
using Dravik.Util.Sequencing;
using Dravik.Util.Tasks;
using Dravik.Util.Time;
using Dravik.Util.Web;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class JobTests : FrameTests
{
    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    [Fact]
    public void A_timer_stands_until_it_starts_and_while_it_is_paused()
    {
        var timer = new UnscaledEngineTimer();
        var wait = timer.AwaitReach(6 * second);
        // These 9 seconds don't count, since the timer hasn't started.
        Frame(9);
        timer.Start();
        Frame(5);
        timer.Pause();
        // Start doesn't lift a pause, so the next 9 seconds don't count either. Only Resume does.
        timer.Start();
        Frame(9);
        timer.Resume();
        Frame(1);
        // 5 + 1 seconds are reached, but the wait notices that only in the next frame.
        Assert.Equal((6 * second, false), (timer.Time, wait.IsCompleted));
        Frame();
        Assert.True(wait.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_ticked_time_doesnt_drift()
    {
        var context = new ScaledEngineBasedTimeContext { TimeScale = 1 };
        for (var i = 0; i < 60; i++)
        {
            Frame(1 / 60.0);
            context.Tick();
        }
        // Rounding 1/60 to whole ticks in each frame would add up to 60 * 166,667 = 10,000,020
        // ticks instead of 10,000,000, so the fraction has to be carried along.
        Assert.Equal(second, context.Time);
    }

    [Fact]
    public void An_error_is_logged_unless_somebody_takes_it()
    {
        Failed("heard").FireAndForget(_ => { });
        Failed("taken").FireAndForget(_ => { }, rethrowException: false);
        // The handler itself fails here, and the log must show the original error, not the second
        // one.
        Failed("first").FireAndForget(_ => throw new IOException("second"), rethrowException: false);
        Failed("recovered").FireAndForget<IOException>(_ => { }, _ => false);
        // The handler is for another type of exception, so the error counts as not taken and is
        // logged.
        Failed("unexpected").FireAndForget<FormatException>(_ => { }, _ => false);
        Failed("dropped").RunAsync(onException: null);
        Failed("unfinished").RunAsync(() => Errors.Add("completed"));
        Assert.Equal(["heard", "first", "unexpected", "unfinished"], Errors);

        // The task has failed before it is handed over, so the handlers run without a frame.
        static Task Failed(string message) => Task.FromException(new IOException(message));
    }

    [Fact]
    public void Paced_jobs_start_together_once_the_delays_are_used_up()
    {
        var started = 0;
        Func<CancellationToken, Task> job = _ => Task.FromResult(started++);
        // One second lies between two starts, and the delays may add up to two. The second job
        // starts after 1.1 seconds; at 2.2 the two are used up, so the third and fourth start
        // together.
        var all = Enumerable.Repeat(job, 4).RunWithDelayBetweenExecutions(new UnscaledEngineTimer(), second, 2 * second);
        foreach (var expected in (int[])[1, 2, 4])
        {
            Assert.Equal(expected, started);
            Frame(1.1);
        }
        Assert.True(all.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_runner_cancels_all_jobs_although_one_objects()
    {
        var runner = new AsyncTaskRunner();
        var first = CancellationToken.None;
        // The assignment within the argument brings the token out, so the test can see it
        // cancelled later.
        runner.Run(token => AsyncExtensions.AwaitUntil(() => false, first = token));
        runner.Run(token =>
        {
            token.Register(() => throw new IOException());
            return AsyncExtensions.AwaitUntil(() => false, token);
        });
        // The callback registered by the second job throws during cancellation. The error reaches
        // the caller, but only after the first job has been cancelled too.
        Assert.Throws<AggregateException>(runner.Cancel);
        Assert.True(first.IsCancellationRequested);
        runner.Run(_ => throw new IOException());
        Frame();
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_retry_waits_before_every_try_and_gives_up_with_all_errors()
    {
        var tries = 0;
        var retry = NetworkingExtensions.RetryOnExceptionWithConstantDelay<int>(() => throw new IOException($"{++tries}"), 1, 1);
        // Even the first try waits its second, so nothing has run after 0.9.
        Frame(0.9);
        Assert.Equal(0, tries);
        Frame(0.2);
        Frame(1.1);
        // The task wraps its error in an AggregateException, and that error is another one, which
        // holds the failure of each try and a summary.
        Assert.Equal(["1", "2", "Error after 2 tries."], ((AggregateException)retry.Exception!.InnerException!).InnerExceptions.Select(error => error.Message));
    }

    [Theory]
    [InlineData(true, "a? b? c? a b c ")]
    [InlineData(false, "a? b? ")]
    public void A_pipeline_runs_only_when_all_agree(bool secondAgrees, string expected)
    {
        var calls = "";
        // Only the answer given when calls reads "a? b? " depends on the parameter, so b alone can
        // refuse. Then c isn't asked and nothing runs.
        var handlers = "abc".Select(name => new ValidateRunAsyncHandler(
            _ => Task.FromResult((calls += $"{name}? ") != "a? b? " || secondAgrees), _ => Task.FromResult(calls += $"{name} ")));
        Assert.Equal(secondAgrees, ResultOf(ValidateRunAsyncPipeline.Run(handlers)));
        Assert.Equal(expected, calls);
    }

    [Fact]
    public void Sliced_work_waits_a_frame_only_when_its_time_is_up()
    {
        Assert.True(TimeSlicingAwaiter.FromStarted(TimeSpan.FromHours(1)).TryTimeSlice().IsCompleted);
        // A slice of no length is used up at once, so this has to wait for the next frame.
        var slice = TimeSlicingAwaiter.FromStarted(TimeSpan.Zero).TryTimeSlice().AsTask();
        Assert.False(slice.IsCompleted);
        Frame();
        Assert.True(slice.IsCompleted);
    }

    [Fact]
    public void An_empty_step_is_no_error()
    {
        var sequencer = new Sequencer();
        // The casts choose the overload, as a bare null would fit both.
        sequencer.Play((Action?)null);
        sequencer.Play((Func<CancellationToken, Task>?)null);
        Assert.Empty(Errors);
    }
}
