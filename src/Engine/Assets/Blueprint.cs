using Dravik.Engine.Scene;

namespace Dravik.Engine.Assets;

/// <summary>Marks a static method without parameters that authors the object tree of a named asset.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class BlueprintAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>
/// Makes scene objects. The authored method builds an inactive tree; the blueprint hangs it under its parent, lays it
/// out once and then activates it, so created hooks see final fields, places and sizes.
/// </summary>
public sealed class Blueprint(string name, Func<SceneObject> author)
{
    public string Name { get; } = name;

    public SceneObject Instantiate(Transform? parent = null, bool active = true) => throw new NotImplementedException();

    public T Instantiate<T>(Transform? parent = null, bool active = true) where T : class => throw new NotImplementedException();

    /// <summary>The tree as authored, inactive and without a parent.</summary>
    public SceneObject Author() => author();
}

/// <summary>The blueprints of the program by name.</summary>
public static class Blueprints
{
    /// <summary>Finds the marked methods of an assembly.</summary>
    public static void Register(System.Reflection.Assembly assembly) => throw new NotImplementedException();

    public static Blueprint? Find(string name) => throw new NotImplementedException();
    public static IEnumerable<Blueprint> All => throw new NotImplementedException();
}
