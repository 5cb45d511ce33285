namespace Dravik.Util.Tooling;

public static class ReflectionExtensions
{
    /// <summary>All loaded types that derive from a type or implement it.</summary>
    public static List<Type> GetInheritedTypes(this Type baseType, bool includeAbstractsAndInterfaces = false) =>
    [
        .. AppDomain.CurrentDomain.GetAssemblies()
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type != baseType && baseType.IsAssignableFrom(type) && (includeAbstractsAndInterfaces || !type.IsAbstract)),
    ];
}
