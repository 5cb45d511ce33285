/*
 * Both overloads end in Join, which adds a tickable to the container's service and returns the
 * action that takes it out again. One ticks the bound object itself, the other wraps a callback
 * made from it.
 */
using Dravik.Util.Injection;

namespace Dravik.Util.Ticking;

/// <summary>Ticks a bound object while its container lives. The container has to know an <see cref="ITickablesService"/>.</summary>
public static class DiTickablesExtensions
{
    public static DiBindingActionBuilder<T> LinkToTickablesService<T>(this DiBindingActionBuilder<T> binding, TickType tickType = TickType.Update)
        where T : ITickable => binding.Link((container, value) => Join(container, value, tickType));

    public static DiBindingActionBuilder<T> LinkToTickablesService<T>(
        this DiBindingActionBuilder<T> binding, Func<T, Action> getTick, TickType tickType = TickType.Update) =>
        binding.Link((container, value) => Join(container, new CallbackTickable(getTick(value)), tickType));

    static Action Join(IDiResolveContainer container, ITickable tickable, TickType tickType)
    {
        var service = container.Resolve<ITickablesService>();
        service.Add(tickable, tickType);
        // Removal finds the tickable by instance and tick type, so the action holds on to the very
        // ones that were added.
        return () => service.RemoveNow(tickable, tickType);
    }
}
