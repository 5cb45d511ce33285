namespace Dravik.Util.Sequencing;

/// <summary>Plays steps strictly one after another, in the order in which they came.</summary>
public sealed class Sequencer
{
    readonly Queue<IInstruction> steps = [];
    TaskCompletionSource? run;
    CancellationTokenSource? cancellation;

    public bool IsRunning => run != null;

    /// <summary>While off, new steps are dropped for good. A run in progress goes on.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Adds a step to the run in progress, or begins one within the call.</summary>
    public void Play(IInstruction step)
    {
        if (!Enabled) return;
        steps.Enqueue(step);
        Run();
    }

    public void Play(Func<CancellationToken, Task>? step) => Play(new TaskInstruction(step));
    public void Play(Func<Task>? step) => Play(_ => step?.Invoke() ?? Task.CompletedTask);
    public void Play(Action? step) => Play(new ActionInstruction(step));

    /// <summary>Drops the steps that wait. The one that plays is asked to end.</summary>
    public void Kill()
    {
        if (run == null) return;
        steps.Clear();
        cancellation!.Cancel();
    }

    /// <summary>Ends with the run in progress, whether it was played out, killed or had a step that failed.</summary>
    public Task WaitCompletion() => run?.Task ?? Task.CompletedTask;

    async void Run()
    {
        if (run != null || steps.Count == 0) return;
        var ended = run = new();
        using var killed = cancellation = new();
        try
        {
            while (!killed.IsCancellationRequested && steps.TryDequeue(out var step)) await step.Execute(killed.Token);
        }
        catch (OperationCanceledException) when (killed.IsCancellationRequested)
        {
        }
        catch (Exception error)
        {
            Log.Error("A step of a sequence failed", error);
        }
        // Whoever waits goes on within SetResult and may play again: that is a new run already.
        run = null;
        cancellation = null;
        ended.SetResult();
        Run();
    }
}
