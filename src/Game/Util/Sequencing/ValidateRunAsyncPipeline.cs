/*
 * Decides first and acts second: one pass asks the handlers in turn and gives false at the first
 * refusal, before any has executed, then a second pass executes them in the same order.
 */
namespace Dravik.Util.Sequencing;

public interface IValidateRunAsyncHandler
{
    Task<bool> ShouldExecute(CancellationToken cancellation);
    Task Execute(CancellationToken cancellation);
}

public sealed class ValidateRunAsyncHandler(Func<CancellationToken, Task<bool>> shouldExecute, Func<CancellationToken, Task> execute) : IValidateRunAsyncHandler
{
    public Task<bool> ShouldExecute(CancellationToken cancellation) => shouldExecute(cancellation);
    public Task Execute(CancellationToken cancellation) => execute(cancellation);
}

public static class ValidateRunAsyncPipeline
{
    /// <summary>Asks every handler, and only if all agree runs them, one after another.</summary>
    public static async Task<bool> Run(IEnumerable<IValidateRunAsyncHandler> handlers, CancellationToken cancellation = default)
    {
        // Both passes go over this one collection, so those that run are those that agreed.
        var all = handlers.ToReadOnlyCollection();
        foreach (var handler in all)
            if (!await handler.ShouldExecute(cancellation)) return false;
        // A failure here reaches the caller and leaves the remaining handlers unexecuted.
        foreach (var handler in all) await handler.Execute(cancellation);
        return true;
    }
}
