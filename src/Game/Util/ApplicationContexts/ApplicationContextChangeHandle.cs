namespace Dravik.Util.ApplicationContexts;

/// <summary>Follows one change of the stack, and holds it back before its last step.</summary>
public sealed class ApplicationContextChangeHandle
{
    readonly TaskCompletionSource preStep = new(), block = new();
    readonly Task change;

    /// <summary>Starts the change.</summary>
    internal ApplicationContextChangeHandle(Func<ApplicationContextChangeHandle, Task> steps)
    {
        change = Run(steps);
        change.FireAndForget();
    }

    /// <summary>Of a change that had nothing to do.</summary>
    public static ApplicationContextChangeHandle Nop { get; } = new ApplicationContextChangeHandle(_ => Task.CompletedTask).AllowComplete();

    public bool HasFinishedPreStep => preStep.Task.IsCompleted;
    public bool IsUnblocked => block.Task.IsCompleted;
    public bool HasFinishedPreStepAndIsUnblocked => HasFinishedPreStep && IsUnblocked;
    public bool IsComplete => change.IsCompleted;

    /// <summary>Also ends with a change that has no pre-step, and fails with one that fails before it.</summary>
    public Task WaitFinishPreStepAsync() => preStep.Task;
    public Task WaitFinishBlockAsync() => block.Task;
    public Task WaitFinishPreStepAndBlock() => Task.WhenAll(preStep.Task, block.Task);
    public Task WaitCompleteAsync() => change;

    /// <summary>May come at any time. Before the pre-step it lets the change run through.</summary>
    public ApplicationContextChangeHandle AllowComplete()
    {
        block.TrySetResult();
        return this;
    }

    internal Task FinishPreStepAndWait()
    {
        preStep.TrySetResult();
        return block.Task;
    }

    async Task Run(Func<ApplicationContextChangeHandle, Task> steps)
    {
        try
        {
            await steps(this);
        }
        catch (Exception error)
        {
            preStep.TrySetException(error);
            throw;
        }
        preStep.TrySetResult();
    }
}
