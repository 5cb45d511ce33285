using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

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
    static int authoring;

    /// <summary>An authored method runs: what has no parent yet doesn't wake up.</summary>
    internal static bool IsAuthoring => authoring > 0;

    public string Name { get; } = name;

    /// <summary>The object keeps its authored place in the parent.</summary>
    public SceneObject Instantiate(Transform? parent = null, bool active = true)
    {
        var made = Author();
        made.SetActiveAfter(() =>
        {
            made.Transform.SetParent(parent, keepWorldPose: false);
            if (made.Transform is RectTransform rect) Layouts.Rebuild(rect);
        }, active);
        return made;
    }

    public T Instantiate<T>(Transform? parent = null, bool active = true) where T : class
    {
        var made = Instantiate(parent, active);
        return made.Get<T>() ?? throw new InvalidOperationException($"The asset \"{Name}\" has no {typeof(T).Name}.");
    }

    /// <summary>The tree as authored, inactive and without a parent.</summary>
    public SceneObject Author()
    {
        authoring++;
        try
        {
            var made = author();
            made.SetActive(false);
            return made;
        }
        finally
        {
            authoring--;
        }
    }
}
