/*
 * Adds ready-made steps to a loading context. A push is split in two, with its last step held back
 * until after the load, while a pop runs to its end as ordinary work.
 */
using Dravik.Util.ApplicationContexts;
using Dravik.Util.Locator;

namespace Dravik.Util.Loading;

public static class LoadingContextExtensions
{
    public static ILoadingContext EnqueueGCCollect(this ILoadingContext loading) => loading.Enqueue(GC.Collect);

    /// <summary>The change prepares itself under the loading screen and takes its last step once that has gone.</summary>
    public static ILoadingContext EnqueueApplicationContextChange(this ILoadingContext loading, Func<CancellationToken, ApplicationContextChangeHandle> start)
    {
        // Shared by both steps: the first sets it, the second reads it. It stays null if start
        // throws, and then there is nothing to complete.
        ApplicationContextChangeHandle? change = null;
        return loading.Enqueue(cancellation => (change = start(cancellation)).WaitFinishPreStepAsync()).EnqueueAfterLoad(() => change?.AllowComplete());
    }

    public static ILoadingContext EnqueueApplicationContextPushAndComplete(this ILoadingContext loading, IApplicationContext applicationContext)
    {
        // Looked up while enqueuing, not when the step runs, so the service has to be registered
        // by then.
        var stack = ServiceLocator.Get<IApplicationContextService>();
        return loading.EnqueueApplicationContextChange(_ => stack.Push(applicationContext));
    }

    /// <summary>The whole change runs under the loading screen.</summary>
    public static ILoadingContext EnqueueApplicationContextPop(this ILoadingContext loading)
    {
        var stack = ServiceLocator.Get<IApplicationContextService>();
        // Completion is allowed at once and awaited, so the hide animations don't begin before the
        // pop is through.
        return loading.Enqueue(_ => stack.Pop().AllowComplete().WaitCompleteAsync());
    }
}
