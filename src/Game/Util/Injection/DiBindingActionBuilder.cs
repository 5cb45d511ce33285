namespace Dravik.Util.Injection;

/// <summary>Says what happens to a bound object once it exists, and when its container is disposed.</summary>
public sealed class DiBindingActionBuilder<T>(DiBinding binding)
{
    public Type IdentifierType => binding.IdentifierType;
    public Type ActualType => binding.ActualType;

    public DiBindingActionBuilder<T> NonLazy()
    {
        binding.NonLazy();
        return this;
    }

    public DiBindingActionBuilder<T> WhenInit(Action<IDiResolveContainer, T>? action)
    {
        binding.AddInitAction((container, value) => action?.Invoke(container, (T)value));
        return this;
    }

    public DiBindingActionBuilder<T> WhenInit(Func<T, Action?> method) => WhenInit((_, value) => method(value)?.Invoke());

    public DiBindingActionBuilder<T> WhenDispose(Action<IDiResolveContainer, T>? action)
    {
        binding.AddDisposeAction((container, value) => action?.Invoke(container, (T)value));
        return this;
    }

    public DiBindingActionBuilder<T> WhenDispose(Action<T> action) => WhenDispose((_, value) => action(value));

    public DiBindingActionBuilder<T> WhenDispose(Func<T, Action?> method) => WhenDispose((_, value) => method(value)?.Invoke());

    public DiBindingActionBuilder<T> WhenDispose(IDisposable disposable) => WhenDispose((_, _) => disposable.Dispose());

    /// <summary>Ties the object to something outside from the building of its container to the disposal.</summary>
    /// <param name="connect">Makes the link and gives back what undoes it.</param>
    public DiBindingActionBuilder<T> Link(Func<IDiResolveContainer, T, Action> connect)
    {
        Action? disconnect = null;
        return WhenInit((container, value) => disconnect = connect(container, value)).WhenDispose((_, _) => disconnect?.Invoke()).NonLazy();
    }
}
