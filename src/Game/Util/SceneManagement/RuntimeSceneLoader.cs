/*
 * Loads and unloads scenes by name and reports the outcome as a value. The reference variants pass
 * on to the path variants and these to the name variants; the collection variants await one entry
 * before they begin the next. Only the file name of a path counts, so "Levels/Cave.scene" is asked
 * for as "Cave".
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.Engine.Scene;
using Dravik.Util.Values;

namespace Dravik.Util.SceneManagement;

/// <summary>Loads and unloads scenes. One that can't be loaded gives none, never an error.</summary>
public static class RuntimeSceneLoader
{
    public static async Task<Optional<LoadedScene>> LoadFromName(string sceneName, LoadSceneMode mode, bool setAsActive)
    {
        // Ends without a log entry when no loading was begun; a loading that ran but left no scene
        // to find is logged below.
        if (Scenes.Load(sceneName, mode) is not { } loading) return default;
        await loading;
        var scene = Scenes.Find(sceneName);
        if (scene == null) Log.Error($"There was an error loading scene: {sceneName}. Loaded scene is not valid at RuntimeSceneLoader");
        else if (setAsActive) Scenes.Active = scene;
        // Gives up control once, so the caller goes on in a later turn even if the loading had
        // already finished.
        await Task.Yield();
        return new(scene!, hasValue: scene != null);
    }

    public static Task<Optional<LoadedScene>> LoadFromPath(string scenePath, LoadSceneMode mode, bool setAsActive) =>
        LoadFromName(Path.GetFileNameWithoutExtension(scenePath), mode, setAsActive);

    public static Task<Optional<LoadedScene>> LoadFromReference(SceneReference reference, LoadSceneMode mode, bool setAsActive) =>
        LoadFromPath(reference.ScenePath, mode, setAsActive);

    /// <summary>A scene that isn't loaded counts as unloaded.</summary>
    public static async Task<bool> UnloadFromName(string sceneName)
    {
        if (Scenes.Find(sceneName) is not { } scene) return true;
        // The one case that gives false: the scene is there, but no unloading was begun.
        if (Scenes.Unload(scene) is not { } unloading) return false;
        await unloading;
        return true;
    }

    public static Task<bool> UnloadFromPath(string scenePath) => UnloadFromName(Path.GetFileNameWithoutExtension(scenePath));
    public static Task<bool> UnloadFromReference(SceneReference reference) => UnloadFromPath(reference.ScenePath);

    /// <summary>One after another. The mode is that of the first; the others are added to it.</summary>
    public static async Task<List<Optional<LoadedScene>>> Load(ISceneCollection collection, LoadSceneMode mode)
    {
        List<Optional<LoadedScene>> results = [];
        // The count of results tells which entry is first. A failed entry adds a result as well,
        // so the second is still loaded additively when the first one failed.
        foreach (var entry in collection.SceneEntries)
            results.Add(await LoadFromPath(entry.ScenePath, results.Count == 0 ? mode : LoadSceneMode.Additive, entry.LoadAsActive));
        return results;
    }

    public static async Task<List<bool>> Unload(ISceneCollection collection)
    {
        List<bool> results = [];
        // One that can't be unloaded adds false and doesn't stop the rest.
        foreach (var entry in collection.SceneEntries) results.Add(await UnloadFromPath(entry.ScenePath));
        return results;
    }

    /// <summary>Asks the roots only, not what stands below them.</summary>
    public static bool TryGetRootComponent<T>(this LoadedScene scene, [NotNullWhen(true)] out T? component) where T : class =>
        (component = scene.Roots.Select(root => root.Get<T>()).FirstOrDefault(found => found != null)) != null;
}
