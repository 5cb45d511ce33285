/*
 * Drives the main-thread queue by hand, with each RunPosted call standing for one frame. Install
 * puts the queue in place before each test, so awaits inside the tests resume through it, and
 * Dispose undoes this.
 */
using Dravik.Engine.Timing;
using Xunit;

namespace Dravik.Engine.Tests.Timing;

public sealed class MainThreadTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the context from before
    /// Install.
    /// </summary>
    readonly SynchronizationContext? before = SynchronizationContext.Current;

    public MainThreadTests() => MainThread.Install();

    public void Dispose()
    {
        MainThread.Stop();
        SynchronizationContext.SetSynchronizationContext(before);
    }

    [Fact]
    public void One_yield_is_one_frame()
    {
        var frame = 0;
        List<int> seen = [];
        var work = Work();
        // Work first runs up to its yield at frame 0. The first call resumes it, still at frame 0;
        // the next yield waits for the following call, giving 0, 0, 1, 2.
        for (; frame < 5; frame++) MainThread.RunPosted();
        Assert.Equal([0, 0, 1, 2], seen);
        Assert.True(work.IsCompletedSuccessfully);

        async Task Work()
        {
            seen.Add(frame);
            for (var i = 0; i < 3; i++)
            {
                await Task.Yield();
                seen.Add(frame);
            }
        }
    }

    [Fact]
    public void An_error_is_logged_and_the_rest_runs()
    {
        using var log = new LogListener();
        var ran = false;
        MainThread.Post(() => throw new InvalidDataException());
        MainThread.Post(() => ran = true);
        MainThread.RunPosted();
        Assert.IsType<InvalidDataException>(Assert.Single(log.Heard).Error);
        Assert.True(ran);
    }

    [Fact]
    public async Task Work_of_other_threads_comes_back()
    {
        var thread = Environment.CurrentManagedThreadId;
        var landed = 0;
        var work = Work();
        while (!work.IsCompleted) MainThread.RunPosted();
        // Already finished here, so this only rethrows a failure.
        await work;
        Assert.Equal(thread, landed);

        async Task Work()
        {
            await Task.Run(() => { });
            landed = Environment.CurrentManagedThreadId;
        }
    }
}
