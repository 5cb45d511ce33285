/*
 * Keeps one table from type to service on the singleton instance, and each static method works on
 * it. Generic calls use their type argument as the key, so registering, finding and removing must
 * name the same type. A taken type or a missing one throws, while TryGet and Has merely report.
 */
using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Locator;

/// <summary>Services by their exact type: one registered under an interface is found under that interface only.</summary>
public sealed class ServiceLocator : Singleton<ServiceLocator>
{
    readonly Dictionary<Type, object?> services = [];

    public static void Register<T>(T service) => Register(typeof(T), service);

    public static void Register(Type type, object? service)
    {
        if (!Instance.services.TryAdd(type, service)) throw Failure(type, "already added");
    }

    /// <summary>
    /// The argument's value is ignored: it lets the compiler infer T from a variable's declared
    /// type.
    /// </summary>
    public static void Unregister<T>(T? _ = default) => Unregister(typeof(T));

    public static void Unregister(Type type)
    {
        if (!Instance.services.Remove(type)) throw Failure(type, "not found");
    }

    public static T Get<T>() => TryGet<T>(out var service) ? service : throw Failure(typeof(T), "could not be found");

    public static bool TryGet<T>([MaybeNullWhen(false)] out T item)
    {
        var isKnown = Instance.services.TryGetValue(typeof(T), out var service);
        // A service registered as null comes out as the default, still with true.
        item = service == null ? default : (T)service;
        return isKnown;
    }

    public static void TryGet<T>(Action<T>? itemAction)
    {
        if (TryGet<T>(out var service)) itemAction?.Invoke(service);
    }

    public static bool Has<T>() => Instance.services.ContainsKey(typeof(T));

    public static void Clear() => Instance.services.Clear();

    static InvalidOperationException Failure(Type type, string what) => new($"Type {type.FullName} {what} at {nameof(ServiceLocator)}");
}
