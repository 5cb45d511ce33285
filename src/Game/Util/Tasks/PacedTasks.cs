namespace Dravik.Util.Tasks;

public static class PacedTasks
{
    /// <summary>
    /// Starts jobs one by one with a delay after each, and then waits for all. Cancelled, it starts no more and waits
    /// for none.
    /// </summary>
    public static Task RunWithDelayBetweenExecutions(
        this IEnumerable<Func<CancellationToken, Task>> jobs, ITimer timer, TimeSpan delay, CancellationToken cancellation = default) =>
        jobs.RunWithDelayBetweenExecutions(timer, delay, TimeSpan.MaxValue, cancellation);

    /// <summary>Once the delays add up to the most allowed, the remaining jobs start together.</summary>
    public static async Task RunWithDelayBetweenExecutions(
        this IEnumerable<Func<CancellationToken, Task>> jobs, ITimer timer, TimeSpan delay, TimeSpan maxTotalDelay, CancellationToken cancellation = default)
    {
        var isPaced = delay > TimeSpan.Zero;
        if (isPaced) timer.Start();
        List<Task> started = [];
        var waited = TimeSpan.Zero;
        foreach (var job in jobs)
        {
            if (isPaced && cancellation.IsCancellationRequested) return;
            started.Add(job(cancellation));
            if (!isPaced || waited >= maxTotalDelay) continue;
            await timer.AwaitSpan(delay, cancellation);
            waited += delay;
        }
        await Task.WhenAll(started);
    }
}
