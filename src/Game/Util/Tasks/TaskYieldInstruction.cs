/*
 * Wraps a task as a Wait whose condition looks at the task's state each time it is asked.
 */
using Dravik.Engine.Scene;

namespace Dravik.Util.Tasks;

/// <summary>Lets a routine wait for a task, and fail with it.</summary>
public sealed class TaskYieldInstruction(Task task, string name)
{
    public Task Task { get; } = task ?? throw new ArgumentNullException(null, $"There is no task for {name}");

    /// <summary>
    /// A failed task throws its AggregateException from here. A cancelled one has no Exception, so
    /// the wait simply ends.
    /// </summary>
    public bool keepWaiting => Task.Exception is { } error ? throw error : !Task.IsCompleted;

    public static implicit operator Wait(TaskYieldInstruction instruction) => Wait.Until(() => !instruction.keepWaiting);
}

public static class TaskYieldInstructionExtension
{
    public static TaskYieldInstruction AsRoutine(this Task task, string name) => new(task, name);
}
