namespace Dravik.Util.Tasks;

public static class TaskCompletionSourceExtensions
{
    /// <summary>Cancelling the token cancels the task. Once the task has ended the token lets go of it.</summary>
    public static void LinkCancellationToken<T>(this TaskCompletionSource<T> source, CancellationToken cancellation) =>
        Link(source.Task, () => source.TrySetCanceled(cancellation), cancellation);

    /// <inheritdoc cref="LinkCancellationToken{T}"/>
    public static void LinkCancellationToken(this TaskCompletionSource source, CancellationToken cancellation) =>
        Link(source.Task, () => source.TrySetCanceled(cancellation), cancellation);

    static void Link(Task task, Action cancel, CancellationToken cancellation)
    {
        if (!cancellation.CanBeCanceled) return;
        var registration = cancellation.Register(cancel);
        task.ContinueWith(_ => registration.Unregister(), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }
}
