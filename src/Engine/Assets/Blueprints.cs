/*
 * Keeps one table from asset names to blueprints, filled assembly by assembly, with names unique
 * across them all. Register only makes delegates of the marked methods; a tree is authored when
 * its blueprint is used. Find gives null for an unknown name.
 */
using System.Reflection;
using Dravik.Engine.Scene;

namespace Dravik.Engine.Assets;

/// <summary>The blueprints of the program by name.</summary>
public static class Blueprints
{
    static readonly Dictionary<string, Blueprint> all = new(StringComparer.Ordinal);
    static readonly HashSet<Assembly> known = [];

    /// <summary>Finds the marked methods of an assembly.</summary>
    public static void Register(Assembly assembly)
    {
        // Without this, registering an assembly again would report its own names as duplicates.
        if (!known.Add(assembly)) return;
        foreach (var method in TypeIndex.MethodsMarked<BlueprintAttribute>(assembly))
            foreach (var mark in method.GetCustomAttributes<BlueprintAttribute>(inherit: false))
                if (!all.TryAdd(mark.Name, new(mark.Name, method.CreateDelegate<Func<SceneObject>>())))
                    throw new InvalidOperationException($"Two assets are named \"{mark.Name}\"; one is {method.DeclaringType!.Name}.{method.Name}.");
    }

    public static Blueprint? Find(string name) => all.GetValueOrDefault(name);
    public static IEnumerable<Blueprint> All => all.Values;
}
