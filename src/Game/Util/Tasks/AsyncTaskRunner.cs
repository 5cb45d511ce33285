using Dravik.Util.Delegates;

namespace Dravik.Util.Tasks;

/// <summary>Starts jobs that nobody waits for. Once cancelled or disposed it starts no more.</summary>
public sealed class AsyncTaskRunner : IDisposable
{
    readonly List<CancellationTokenSource> running = [];
    bool isFinished;

    public void Run(Func<CancellationToken, Task> job)
    {
        if (!isFinished) Watch(job).FireAndForget();
    }

    /// <summary>Cancels the jobs that still run, the newest first.</summary>
    public void Cancel() => Finish(cancels: true);

    /// <summary>Lets the jobs run on. They can't be cancelled any more.</summary>
    public void Dispose() => Finish(cancels: false);

    async Task Watch(Func<CancellationToken, Task> job)
    {
        var source = new CancellationTokenSource();
        running.Add(source);
        try
        {
            await job(source.Token);
        }
        catch (OperationCanceledException) when (source.IsCancellationRequested)
        {
        }
        finally
        {
            if (running.Remove(source)) source.Dispose();
        }
    }

    void Finish(bool cancels)
    {
        isFinished = true;
        var sources = running.ToArray();
        running.Clear();
        try
        {
            if (cancels) Enumerable.Reverse(sources).Select(source => (Action)source.Cancel).InvokeAll();
        }
        finally
        {
            foreach (var source in sources) source.Dispose();
        }
    }
}
