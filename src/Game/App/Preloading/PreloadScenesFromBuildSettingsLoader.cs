/*
 * Starts loading the configured range of scenes, each as an entity that LoadSceneAsyncSystem
 * follows until its task ends.
 */
using Dravik.Engine.Scene;

namespace Dravik.App.Preloading;

public static class PreloadScenesFromBuildSettingsLoader
{
    public static void Initialize(Contexts contexts)
    {
        if (contexts.app.areAllScenesPreloaded) return;
        var (start, end) = contexts.config.scene;
        // The end is left out: 2 and 5 load scenes 2, 3 and 4.
        for (var index = start; index < end; index++) contexts.app.LoadSceneAsync(index, LoadSceneMode.Additive).isPreloading = true;
        // With no scene to load, no finished load would ever set this flag.
        if (start >= end) contexts.app.areAllScenesPreloaded = true;
    }
}

public static class ScenesContextExtension
{
    /// <summary>The entity gets the scene when it is there.</summary>
    public static AppEntity LoadSceneAsync(this AppContext context, int buildIndex, LoadSceneMode mode)
    {
        var entity = context.CreateEntity();
        entity.AddSceneBuildIndex(buildIndex);
        entity.AddProgress(0);
        // Without a task the load counts as finished, and the next pass looks for the scene.
        entity.AddAsyncOperation(Scenes.Load(buildIndex, mode) ?? Task.CompletedTask);
        return entity;
    }
}
