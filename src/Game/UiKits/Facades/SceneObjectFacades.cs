/*
 * Lets code switch a scene object on and off through an interface, or do nothing through the Nop
 * version.
 */
using Dravik.Engine.Scene;

namespace Dravik.UiKits.Facades;

public interface ISceneObjectFacade
{
    bool IsNull { get; }

    void SetActive(bool active);
}

public sealed class EngineSceneObjectFacade(SceneObject sceneObject) : ISceneObjectFacade
{
    public bool IsNull => sceneObject.Null() == null;

    public void SetActive(bool active) => sceneObject.SetActive(active);
}

public sealed class NopSceneObjectFacade : ISceneObjectFacade
{
    public static NopSceneObjectFacade Instance { get; } = new();

    /// <summary>
    /// False although nothing is behind it, so callers that check first still go on.
    /// </summary>
    public bool IsNull => false;

    public void SetActive(bool active) { }
}
