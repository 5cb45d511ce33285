/*
 * Reads the scene range from the config and follows the running loads until all preloaded scenes
 * are dealt with. LoadSceneAsyncSystem removes the operation from an entity whose task has ended,
 * and this removal triggers AllScenesPreloadedSystem, which clears the preloading mark and sets
 * the app's flag when no mark is left.
 */
using Dravik.App.Config;
using Dravik.Engine.Scene;

namespace Dravik.App.Preloading;

/// <summary>Loads the app's scenes before the game begins. It is in no list: the puzzle builds its scene itself.</summary>
public sealed class SceneFeature : Feature
{
    public SceneFeature(Contexts contexts)
    {
        Add(new InitSceneConfigSystem(contexts));
        Add(new LoadSceneAsyncSystem(contexts));
        Add(new AllScenesPreloadedSystem(contexts));
    }
}

public sealed class InitSceneConfigSystem(Contexts contexts) : IInitializeSystem
{
    /// <summary>
    /// PreloadScenesFromBuildSettingsLoader takes its range from this config, so it has to be set
    /// before the loader runs.
    /// </summary>
    public void Initialize() => contexts.config.SetSceneConfig(ConfigFile.Load<SceneConfig>("Scene"));
}

public sealed class LoadSceneAsyncSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<AppEntity> loading = contexts.app.GetGroup(AppMatcher.AllOf(AppMatcher.SceneBuildIndex, AppMatcher.Progress, AppMatcher.AsyncOperation));

    public void Execute()
    {
        foreach (var entity in loading)
        {
            // A failed or cancelled task counts as completed too; the search below then decides
            // whether there is a scene.
            if (!entity.asyncOperation.Value.IsCompleted) continue;
            entity.RemoveAsyncOperation();
            entity.RemoveProgress();
            if (Scenes.Find(entity.sceneBuildIndex.Value) is { } scene) entity.AddScene(scene);
            else Log.Error($"The scene {entity.sceneBuildIndex.Value} can't be loaded");
        }
    }
}

/// <summary>A scene that failed to load holds nothing up.</summary>
public sealed class AllScenesPreloadedSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.AsyncOperation.Removed());

    /// <summary>
    /// Scenes loaded without the preloading mark don't count towards the start.
    /// </summary>
    protected override bool Filter(AppEntity entity) => entity.isPreloading && !contexts.app.areAllScenesPreloaded;

    protected override void Execute(List<AppEntity> entities)
    {
        // The marks go before the count is taken. With three scenes and two finished, one mark
        // remains and the flag waits.
        foreach (var entity in entities) entity.isPreloading = false;
        if (contexts.app.GetGroup(AppMatcher.Preloading).Count == 0) contexts.app.areAllScenesPreloaded = true;
    }
}
