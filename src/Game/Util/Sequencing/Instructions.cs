/*
 * Defines steps that run through Execute, which checks for cancellation and then hands over to
 * OnExecute; instant steps do their work there and return a finished task.
 */
namespace Dravik.Util.Sequencing;

/// <summary>A step of a <see cref="Sequencer"/>.</summary>
public interface IInstruction
{
    Task Execute(CancellationToken cancellation);
}

/// <summary>A step that doesn't begin once it is cancelled.</summary>
public abstract class Instruction : IInstruction
{
    /// <summary>
    /// A cancelled step counts as completed, so awaiting it doesn't throw. Once begun, a step has
    /// to watch the token itself.
    /// </summary>
    public Task Execute(CancellationToken cancellation) => cancellation.IsCancellationRequested ? Task.CompletedTask : OnExecute(cancellation);

    protected abstract Task OnExecute(CancellationToken cancellation);
}

public abstract class InstantInstruction : Instruction
{
    protected sealed override Task OnExecute(CancellationToken cancellation)
    {
        OnInstantExecute();
        return Task.CompletedTask;
    }

    protected abstract void OnInstantExecute();
}

public sealed class ActionInstruction(Action? action) : InstantInstruction
{
    protected override void OnInstantExecute() => action?.Invoke();
}

public sealed class TaskInstruction(Func<CancellationToken, Task>? function) : Instruction
{
    /// <summary>
    /// No function, or one that returns null, counts as done at once.
    /// </summary>
    protected override Task OnExecute(CancellationToken cancellation) => function?.Invoke(cancellation) ?? Task.CompletedTask;
}
