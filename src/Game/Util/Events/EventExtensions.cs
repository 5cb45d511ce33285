/*
 * Lets code await an event as a task, replace its listeners, or raise it without data. A wait ends
 * by a fitting raise or by cancellation, and either way takes its listener off.
 */
namespace Dravik.Util.Events;

public static class EventExtensions
{
    /// <summary>Waits for the next raise, or the next one with a value that fits. Cancelled, it stops listening.</summary>
    public static Task Wait<T>(this IListenEvent<T> raised, CancellationToken cancellation = default, Predicate<T>? fits = null)
    {
        var source = new TaskCompletionSource();
        CancellationTokenRegistration registration = default;
        registration = cancellation.Register(() =>
        {
            raised.RemoveListener(OnRaised);
            source.TrySetCanceled(cancellation);
        });
        // With a token cancelled beforehand, Register has already run the callback, so nothing may
        // be added that no one would remove.
        if (!source.Task.IsCompleted) raised.AddListener(OnRaised);
        return source.Task;

        void OnRaised(T value)
        {
            if (fits != null && !fits(value)) return;
            // Stops listening before completing, since code awaiting the task may run inside
            // TrySetResult.
            raised.RemoveListener(OnRaised);
            registration.Dispose();
            source.TrySetResult();
        }
    }

    public static void ClearAndAddListener<T>(this IListenEvent<T> raised, Action<T> listener)
    {
        // Other code's listeners go too, leaving this one alone.
        raised.ClearListeners();
        raised.AddListener(listener);
    }

    public static void Raise(this IRaiseEvent<EventArgs> raised) => raised.Raise(EventArgs.Empty);
}
