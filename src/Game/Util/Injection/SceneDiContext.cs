using Dravik.Engine.Scene;
using Dravik.Util.Disposing;
using Dravik.Util.SceneManagement;

namespace Dravik.Util.Injection;

/// <summary>A context that adds a scene to the world and takes its last installer from one of that scene's roots.</summary>
public sealed class SceneDiContext<TResult, TBehaviourInstance>(string sceneName, bool setAsActiveScene, params IReadOnlyList<IInstaller> installers)
    where TBehaviourInstance : Component, IInstaller
{
    /// <summary>Disposing the result tears the container down and unloads the scene. An install that fails leaves neither behind.</summary>
    public async Task<ITaskDisposable<TResult>> Install()
    {
        if (!(await RuntimeSceneLoader.LoadFromName(sceneName, LoadSceneMode.Additive, setAsActiveScene)).TryGet(out var scene))
            throw new DiException($"Scene {sceneName} could not be loaded for SceneDiContext");
        try
        {
            if (!scene.TryGetRootComponent<TBehaviourInstance>(out var installer))
                throw new DiException("TBehaviourInstance instance not found for SceneDiContext");
            var installed = new DiContext<TResult>(installers).Install(installer);
            return new CallbackTaskDisposable<TResult>(installed.Value, _ =>
            {
                installed.Dispose();
                return Unload(scene);
            });
        }
        catch
        {
            await Unload(scene);
            throw;
        }
    }

    static Task Unload(LoadedScene scene) => Scenes.Unload(scene) ?? Task.CompletedTask;
}
