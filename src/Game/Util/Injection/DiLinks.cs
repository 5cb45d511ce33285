using Dravik.Util.Locator;

namespace Dravik.Util.Injection;

/// <summary>Ready-made ties of a bound object that last exactly as long as its container.</summary>
public static class DiLinks
{
    public static DiBindingActionBuilder<T> LinkEvent<T, TData>(
        this DiBindingActionBuilder<T> binding, Func<IDiResolveContainer, IListenEvent<TData>> getEvent, Func<T, Action<TData>> getHandler) =>
        binding.Link((container, value) =>
        {
            var (raised, handler) = (getEvent(container), getHandler(value));
            raised.AddListener(handler);
            return () => raised.RemoveListener(handler);
        });

    public static DiBindingActionBuilder<T> LinkEvent<T, TData>(
        this DiBindingActionBuilder<T> binding, Func<IDiResolveContainer, IListenEvent<TData>> getEvent, Func<T, Action> getHandler) =>
        binding.LinkEvent(getEvent, Action<TData> (T value) =>
        {
            var handler = getHandler(value);
            return _ => handler();
        });

    public static DiBindingActionBuilder<T> LinkToServiceLocator<T>(this DiBindingActionBuilder<T> binding) => binding.Link((_, value) =>
    {
        ServiceLocator.Register(binding.IdentifierType, value);
        return () => ServiceLocator.Unregister(binding.IdentifierType);
    });

    /// <summary>Disposes the object with its container, if it was ever made.</summary>
    public static DiBindingActionBuilder<T> LinkDisposable<T>(this DiBindingActionBuilder<T> binding) where T : IDisposable =>
        binding.WhenDispose((_, value) => value.Dispose());

    /// <summary>Marks an object that holds debug options. The console finds its options by itself, so nothing is linked.</summary>
    public static DiBindingActionBuilder<T> LinkAsDebugConsoleContainer<T>(this DiBindingActionBuilder<T> binding) => binding;
}
