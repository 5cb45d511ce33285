using Dravik.Util.Delegates;

namespace Dravik.Util.Injection;

/// <summary>What producers and actions see of their container.</summary>
public interface IDiResolveContainer
{
    T Resolve<T>();
}

/// <summary>One object for each bound type. <see cref="DiContainerBuilder"/> makes it.</summary>
public sealed class DiContainer : IDiResolveContainer, IDisposable
{
    readonly List<Type> resolving = [];
    readonly IReadOnlyList<DiBinding> typelessBindings;
    readonly IReadOnlyList<Action> whenDispose;

    internal DiContainer(IReadOnlyDictionary<Type, DiBinding> bindings, IReadOnlyList<DiBinding> typelessBindings, IReadOnlyList<Action> whenDispose) =>
        (Bindings, this.typelessBindings, this.whenDispose) = (bindings, typelessBindings, whenDispose);

    /// <summary>In the order in which they were declared.</summary>
    public IReadOnlyDictionary<Type, DiBinding> Bindings { get; }

    public T Resolve<T>()
    {
        if (resolving.Contains(typeof(T))) throw new DiException($"Circular dependency found resolving {typeof(T).Name}");
        if (!Bindings.TryGetValue(typeof(T), out var binding)) throw new DiException($"Object of type {typeof(T).Name} could not be resolved");
        return (T)Bind(binding);
    }

    /// <summary>Runs the dispose actions in the order of their declaration, and then throws the first error. The objects can still be resolved.</summary>
    public void Dispose()
    {
        resolving.Clear();
        whenDispose.Concat(Bindings.Values.Concat(typelessBindings).Select<DiBinding, Action>(binding => () => binding.Dispose(this))).InvokeAll();
    }

    /// <summary>Runs what a new container has to do. If that fails, what was linked until then is let go again.</summary>
    internal T DisposeIfFails<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch
        {
            try { Dispose(); } catch (Exception error) { Log.Error("A container that failed could not be disposed", error); }
            throw;
        }
    }

    internal DiContainer Start(IReadOnlyList<Action> beforeResolve)
    {
        foreach (var action in beforeResolve) action();
        foreach (var binding in typelessBindings.Concat(Bindings.Values).Where(binding => !binding.Lazy)) Bind(binding);
        return this;
    }

    object Bind(DiBinding binding)
    {
        resolving.Add(binding.IdentifierType);
        binding.Bind(this);
        var value = binding.Value ?? throw new DiException($"Object of type {binding.IdentifierType.Name} Binding returned a null object");
        resolving.Remove(binding.IdentifierType);
        binding.Init(this);
        return value;
    }
}

/// <summary>Bindings that don't fit together.</summary>
public sealed class DiException(string message) : Exception(message);
