/*
 * Keeps the running contexts on a stack and drives their steps in a fixed order. Each public
 * change wraps its work in a handle, which Enter, ReturnTo and ResumeTop pass along so that the
 * change waits on it at most once, between the last pre-step and the step that completes it. The
 * lookups read the same stack without changing it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.ApplicationContexts;

/// <summary>A step that fails ends its change and leaves the stack as it is at that moment.</summary>
public sealed class ApplicationContextService : IApplicationContextService
{
    readonly Stack<IApplicationContext> stack = [];

    public ApplicationContextChangeHandle Push(params IEnumerable<IApplicationContext> applicationContexts) =>
        new(handle => Enter([.. applicationContexts], handle));

    public ApplicationContextChangeHandle Pop() => new(async handle =>
    {
        await ExitTop();
        // With the last context gone there is nothing to resume, so the change ends without
        // waiting on the handle.
        if (stack.Count > 0) await ResumeTop(handle);
    });

    public ApplicationContextChangeHandle PopUntil<T>() => new(ReturnTo<T>);

    public ApplicationContextChangeHandle PopUntilThenPush<T>(params IEnumerable<IApplicationContext> applicationContexts) => new(async handle =>
    {
        // The null handle lets this resume run through, which keeps the one wait for the last
        // context pushed.
        await ReturnTo<T>(null);
        await Enter([.. applicationContexts], handle);
    });

    public bool TryGetNearest<T>([MaybeNullWhen(false)] out T applicationContext)
    {
        // A stack enumerates from the top down, so the first match is the topmost.
        applicationContext = stack.OfType<T>().FirstOrDefault();
        return Contains<T>();
    }

    public T GetNearest<T>() => TryGetNearest<T>(out var nearest) ? nearest : throw Missing<T>();

    public bool Contains<T>() => stack.Any(context => context is T);

    async Task Enter(IApplicationContext[] contexts, ApplicationContextChangeHandle handle)
    {
        foreach (var (index, context) in contexts.Index())
        {
            // In later rounds the top is the context entered just before: pushing A and B enters A
            // fully, then suspends it before B is prepared.
            if (stack.TryPeek(out var top)) await top.Suspend();
            stack.Push(context);
            await context.PreEnter();
            if (index == contexts.Length - 1) await handle.FinishPreStepAndWait();
            await context.Enter();
        }
    }

    async Task ReturnTo<T>(ApplicationContextChangeHandle? handle)
    {
        // Checked before anything exits, so a missing T throws with the stack untouched and the
        // loop below can't run it empty.
        if (!Contains<T>()) throw Missing<T>();
        while (stack.Peek() is not T) await ExitTop();
        await ResumeTop(handle);
    }

    async Task ResumeTop(ApplicationContextChangeHandle? handle)
    {
        var top = stack.Peek();
        await top.PreResume();
        if (handle != null) await handle.FinishPreStepAndWait();
        await top.Resume();
    }

    async Task ExitTop()
    {
        // The context stays on the stack while it exits, and remains there if Exit throws.
        await stack.Peek().Exit();
        stack.Pop();
    }

    static InvalidOperationException Missing<T>() => new($"Could not get application context of type {typeof(T).FullName}");
}
