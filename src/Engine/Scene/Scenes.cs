using Dravik.Engine.Assets;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Scene;

public enum LoadSceneMode
{
    /// <summary>Takes the place of all loaded scenes and becomes the active one.</summary>
    Single,
    Additive,
}

/// <summary>Objects that were loaded together and go together.</summary>
public sealed class LoadedScene(string name, int buildIndex)
{
    public string Name => name;
    public int BuildIndex => buildIndex;
    public IEnumerable<SceneObject> Roots => World.Roots.Select(root => root.SceneObject).Where(root => root.IsAlive && root.Scene == this);
}

/// <summary>
/// The named scenes of the running program. Each is a blueprint whose children become roots of the world.
/// Loading and unloading happen in the next frame.
/// </summary>
public static class Scenes
{
    static readonly List<Blueprint> known = [];
    static readonly List<LoadedScene> loaded = [];

    /// <summary>New objects belong to it. Those made without one stay until the program ends.</summary>
    public static LoadedScene? Active { get; set; }

    public static IReadOnlyList<LoadedScene> Loaded => loaded;

    /// <summary>Makes a scene known and gives its build index.</summary>
    public static int Add(Blueprint scene)
    {
        known.Add(scene);
        return known.Count - 1;
    }

    public static LoadedScene? Find(string name) => loaded.FindLast(scene => scene.Name == name);
    public static LoadedScene? Find(int buildIndex) => loaded.FindLast(scene => scene.BuildIndex == buildIndex);

    /// <summary>No task when there is no such scene. One whose blueprint fails is logged and isn't found afterwards.</summary>
    public static Task? Load(string name, LoadSceneMode mode) => Load(known.FindIndex(scene => scene.Name == name), mode);

    /// <inheritdoc cref="Load(string, LoadSceneMode)"/>
    public static Task? Load(int buildIndex, LoadSceneMode mode) =>
        buildIndex >= 0 && buildIndex < known.Count ? InNextFrame(() => Build(buildIndex, mode)) : null;

    /// <summary>No task when the scene isn't loaded.</summary>
    public static Task? Unload(LoadedScene scene) => loaded.Contains(scene) ? InNextFrame(() => Remove(scene)) : null;

    internal static void Clear()
    {
        known.Clear();
        loaded.Clear();
        Active = null;
    }

    static async Task InNextFrame(Action work)
    {
        await Task.Yield();
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Error("A scene couldn't be changed", error);
        }
    }

    static void Build(int buildIndex, LoadSceneMode mode)
    {
        var authored = known[buildIndex].Author();
        var scene = new LoadedScene(known[buildIndex].Name, buildIndex);
        authored.Scene = scene;
        if (mode == LoadSceneMode.Single)
        {
            foreach (var old in loaded.ToArray()) Remove(old);
            Active = scene;
        }
        loaded.Add(scene);
        foreach (var root in authored.Transform.Children.ToArray())
        {
            root.SceneObject.Scene = scene;
            root.SetParent(null);
        }
        authored.Destroy();
    }

    static void Remove(LoadedScene scene)
    {
        foreach (var root in scene.Roots.ToArray()) root.Destroy();
        loaded.Remove(scene);
        if (Active == scene) Active = null;
    }
}
