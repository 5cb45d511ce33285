using Dravik.Engine.Scene;

namespace Dravik.Util.Tasks;

/// <summary>Lets tasks run without waiting for them. An error that nobody takes goes to the log, never to the caller.</summary>
public static class UnawaitedTasks
{
    /// <summary>The callback hears of an error. It goes to the log as well, unless that is switched off and the callback gets through.</summary>
    public static async void FireAndForget(this Task task, Action<Exception>? onException = null, bool rethrowException = true)
    {
        try
        {
            await task;
        }
        catch (Exception error)
        {
            if (!Takes(error, Tell)) Log.Error("Unhandled error", error);
        }

        bool Tell(Exception error)
        {
            onException?.Invoke(error);
            return !rethrowException;
        }
    }

    /// <summary>Swallows the errors that <paramref name="onError"/> says yes to, and recovers from the others of one type.</summary>
    public static void FireAndForget<TException>(this Task task, Action<TException> recovery, Func<Exception, bool> onError) where TException : Exception =>
        task.RunAsync(error =>
        {
            if (Takes(error, onError)) return;
            if (error is TException expected) recovery(expected);
            else Log.Error("Unhandled error", error);
        });

    public static void RunAsync(this Task task) => task.FireAndForget();

    /// <summary>Every error goes to the callback alone; without one it is dropped.</summary>
    public static void RunAsync(this Task task, Action<Exception>? onException) => Run(async () =>
    {
        try
        {
            await task;
        }
        catch (Exception error)
        {
            onException?.Invoke(error);
        }
    });

    /// <summary>Calls back after a success only.</summary>
    public static void RunAsync(this Task task, Action onComplete) => Run(async () =>
    {
        await task;
        onComplete();
    });

    /// <inheritdoc cref="RunAsync(Task, Action)"/>
    public static void RunAsync<T>(this Task<T> task, Action<T> onComplete) => Run(async () => onComplete(await task));

    /// <summary>A routine that lasts as long as the task, however that ends.</summary>
    public static IEnumerator<Wait?> ToRoutine(this Task task) => task.ToRoutine(error => Log.Error("Unhandled error", error));

    public static IEnumerator<Wait?> ToRoutine(this Task task, Action<Exception>? onException)
    {
        task.RunAsync(onException);
        yield return Wait.Until(() => task.IsCompleted);
    }

    static void Run(Func<Task> work) => work().FireAndForget();

    static bool Takes(Exception error, Func<Exception, bool> asked)
    {
        try
        {
            return asked(error);
        }
        catch (Exception)
        {
            return false;
        }
    }
}
