/*
 * Turns the chosen source into a producer delegate. The other sources all end in the FromFunction
 * that takes a container: it wraps the producer in a DiBinding, registers that with the container
 * builder and returns an action builder over the same binding, so later calls in the chain still
 * change what was registered.
 */
using System.Reflection;
using Dravik.Engine.Scene;
using Dravik.Util.Locator;

namespace Dravik.Util.Injection;

/// <summary>Says where the object of a binding comes from. The source is asked when the object is first needed.</summary>
public sealed class DiBindingBuilder<T>(DiContainerBuilder builder, Type identifierType)
{
    public DiBindingActionBuilder<T> FromFunction(Func<IDiResolveContainer, T> produce)
    {
        // The two types differ after Bind<TInterface, TConcrete>(): the first is the key for
        // resolving, the second the type the producer returns.
        var binding = new DiBinding(identifierType, typeof(T), container => produce(container));
        builder.Add(binding);
        return new(binding);
    }

    public DiBindingActionBuilder<T> FromFunction(Func<T> produce) => FromFunction(_ => produce());

    public DiBindingActionBuilder<T> FromInstance(T instance) => FromFunction(() => instance);

    /// <summary>
    /// The constructor is looked up while declaring, so an interface, an abstract class or a type
    /// without a public parameterless constructor throws here and not at the first resolve.
    /// DoNotWrapExceptions lets an error from the constructor through as it is, without a
    /// TargetInvocationException around it.
    /// </summary>
    public DiBindingActionBuilder<T> FromNew() => !typeof(T).IsAbstract && typeof(T).GetConstructor(Type.EmptyTypes) is { } constructor
        ? FromFunction(() => (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, null, null))
        : throw new DiException($"Object of type {typeof(T).Name} cannot be instantiated on runtime");

    public DiBindingActionBuilder<T> FromContainer(IDiResolveContainer container) => FromFunction(container.Resolve<T>);

    public DiBindingActionBuilder<T> FromServiceLocator() => FromFunction(ServiceLocator.Get<T>);

    public DiBindingActionBuilder<T> FromServiceLocator<TService>(Func<TService, T> take) => FromFunction(() => take(ServiceLocator.Get<TService>()));

    public DiBindingActionBuilder<T> FromServiceLocator<TService>(Func<IDiResolveContainer, TService, T> take) =>
        FromFunction(container => take(container, ServiceLocator.Get<TService>()));
}

public static class DiSceneObjectExtensions
{
    public static DiBindingActionBuilder<T> FromSceneObject<T>(this DiBindingBuilder<T> builder, SceneObject? sceneObject) where T : class =>
        builder.FromFunction(() => Find(sceneObject, holder => holder.Get<T>()));

    public static DiBindingActionBuilder<T> FromSceneObjectInChildren<T>(this DiBindingBuilder<T> builder, SceneObject? sceneObject) where T : class =>
        builder.FromFunction(() => Find(sceneObject, holder => holder.GetInChildren<T>()));

    /// <summary>
    /// Runs inside the producer, so the scene object has to be alive when the binding is first
    /// needed, not when it is declared. A destroyed object gets the same error as null.
    /// </summary>
    static T Find<T>(SceneObject? sceneObject, Func<SceneObject, T?> find) where T : class => sceneObject is { IsAlive: true }
        ? find(sceneObject) ?? throw new DiException($"Tried to bind {typeof(T).Name} from SceneObject, but the Behaviour could not be found")
        : throw new DiException($"Tried to bind {typeof(T).Name} from SceneObject, but SceneObject was null");
}
