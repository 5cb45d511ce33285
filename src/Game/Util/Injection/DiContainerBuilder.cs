/*
 * Gathers bindings and actions and turns them into a running container. Installers and callbacks
 * all write into the same collections through Bind, BeforeResolve and WhenDispose. Build hands
 * those collections to a DiContainer and starts it: the BeforeResolve actions run first, then the
 * typeless bindings that are not lazy, then the typed ones. BuildFromInstallers and
 * BuildFromInstance do all of this in one call.
 */
namespace Dravik.Util.Injection;

/// <summary>
/// Collects the bindings of one container, a chain for each:
/// <code>builder.Bind&lt;IShop&gt;().FromFunction(c => new Shop(c.Resolve&lt;IInventory&gt;())).NonLazy();</code>
/// </summary>
public sealed class DiContainerBuilder
{
    /// <summary>
    /// Keeps the order of declaration, which the container follows both when it makes the objects
    /// that are not lazy and when it disposes.
    /// </summary>
    readonly OrderedDictionary<Type, DiBinding> bindings = [];
    readonly List<DiBinding> typelessBindings = [];
    readonly List<Action> beforeResolve = [], whenDispose = [];

    public static DiContainer BuildFromInstallers(params IReadOnlyList<IInstaller> installers) => new DiContainerBuilder().Bind(installers).Build();

    public static DiContainer BuildFromInstance<T1>(T1 value) => new DiContainerBuilder().With(value).Build();

    public static DiContainer BuildFromInstance<T1, T2>(T1 value1, T2 value2) => new DiContainerBuilder().With(value1).With(value2).Build();

    public static DiContainer BuildFromInstance<T1, T2, T3>(T1 value1, T2 value2, T3 value3) =>
        new DiContainerBuilder().With(value1).With(value2).With(value3).Build();

    public static DiContainer BuildFromInstance<T1, T2, T3, T4>(T1 value1, T2 value2, T3 value3, T4 value4) =>
        new DiContainerBuilder().With(value1).With(value2).With(value3).With(value4).Build();

    public static DiContainer BuildFromInstance<T1, T2, T3, T4, T5>(T1 value1, T2 value2, T3 value3, T4 value4, T5 value5) =>
        new DiContainerBuilder().With(value1).With(value2).With(value3).With(value4).With(value5).Build();

    public DiBindingBuilder<T> Bind<T>() => new(this, typeof(T));

    /// <summary>
    /// The binding is stored under the interface only. After Bind&lt;IShop, Shop&gt;(),
    /// Resolve&lt;IShop&gt;() finds the object while Resolve&lt;Shop&gt;() throws, unless Shop is
    /// bound as well.
    /// </summary>
    public DiBindingBuilder<TConcrete> Bind<TInterface, TConcrete>() => typeof(TConcrete).IsAssignableTo(typeof(TInterface))
        ? new(this, typeof(TInterface))
        : throw new DiException($"Binding with interface type {typeof(TInterface).Name} is not assignable to concrete type {typeof(TConcrete).Name}");

    public DiContainerBuilder Bind<T>(Action<DiBindingBuilder<T>> bind)
    {
        bind(Bind<T>());
        return this;
    }

    /// <summary>A binding without an object, which only runs actions.</summary>
    public TypelessDiBindingBuilder Bind() => new(typelessBindings.Add);

    /// <summary>Shares all bindings of other containers, and so their objects.</summary>
    public DiContainerBuilder Bind(IReadOnlyList<DiContainer> containers)
    {
        foreach (var container in containers)
        {
            if (container == null) throw new DiException("There was a null Container while trying to Bind");
            // Adds the very same DiBinding, so disposing the new container also calls Dispose on
            // it. Typeless bindings stay behind, as Bindings doesn't hold them.
            foreach (var binding in container.Bindings.Values) Add(binding);
        }
        return this;
    }

    public DiContainerBuilder Bind(IReadOnlyList<IInstaller> installers)
    {
        // Installers run in list order, so a null one throws only after those before it have added
        // their bindings.
        foreach (var installer in installers) (installer ?? throw new DiException("There was a null Installer while trying to Bind")).Install(this);
        return this;
    }

    public DiContainerBuilder Bind(Action<DiContainerBuilder>? install)
    {
        install?.Invoke(this);
        return this;
    }

    public DiContainerBuilder BeforeResolve(Action action)
    {
        // Runs in Start before any binding that is not lazy, so it can prepare what their
        // producers rely on.
        beforeResolve.Add(action);
        return this;
    }

    public DiContainerBuilder WhenDispose(Action action)
    {
        // These actions run before the dispose actions of the bindings.
        whenDispose.Add(action);
        return this;
    }

    /// <summary>Binds what is not lazy. What is added to the builder later is in the container too.</summary>
    public DiContainer Build()
    {
        var container = new DiContainer(bindings, typelessBindings, whenDispose);
        // If an action or a producer throws during the start, the container is disposed and the
        // same exception goes on to the caller. The dispose actions therefore have to cope with a
        // start that was only half done.
        return container.DisposeIfFails(() => container.Start(beforeResolve));
    }

    internal void Add(DiBinding binding)
    {
        // A type can be bound once per builder. The first binding stays and a second throws, even
        // if it comes from another installer or a shared container.
        if (!bindings.TryAdd(binding.IdentifierType, binding))
            throw new DiException($"Container builder already has a binding of type {binding.IdentifierType.Name} registered");
    }

    /// <summary>
    /// T is the compile-time type of the argument: a Shop held in an IShop variable is bound as
    /// IShop. Two values of the same type therefore throw.
    /// </summary>
    DiContainerBuilder With<T>(T value) => Bind<T>(binding => binding.FromInstance(value));
}
