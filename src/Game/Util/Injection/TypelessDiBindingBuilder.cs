/*
 * Builds bindings that exist for their actions alone. FromFunction wraps the action in a
 * DiBinding, passes it to the given add callback and returns a builder that attaches further
 * actions to that same binding.
 */
namespace Dravik.Util.Injection;

public sealed class TypelessDiBindingBuilder(Action<DiBinding> add)
{
    /// <summary>Nobody can resolve such a binding, so it only ever runs when it is not lazy.</summary>
    public TypelessDiBindingActionBuilder FromFunction(Action<IDiResolveContainer> action)
    {
        var binding = new DiBinding(typeof(void), typeof(void), container =>
        {
            action(container);
            // The container throws when a binding's value is null, so the delegate itself serves
            // as the value.
            return action;
        });
        add(binding);
        return new(binding);
    }
}

public sealed class TypelessDiBindingActionBuilder(DiBinding binding)
{
    public TypelessDiBindingActionBuilder NonLazy()
    {
        binding.NonLazy();
        return this;
    }

    public TypelessDiBindingActionBuilder WhenInit(Action? action) => WhenInit(_ => action?.Invoke());

    public TypelessDiBindingActionBuilder WhenInit(Action<IDiResolveContainer>? action)
    {
        // A null action is accepted and does nothing when its turn comes.
        binding.AddInitAction((container, _) => action?.Invoke(container));
        return this;
    }

    public TypelessDiBindingActionBuilder WhenDispose(Action? action)
    {
        binding.AddDisposeAction((_, _) => action?.Invoke());
        return this;
    }
}
