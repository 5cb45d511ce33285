using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

public static class SceneObjectExtensions
{
    public static void SetAlpha(this SceneObject sceneObject, float alpha) => sceneObject.GetOrAdd<CanvasGroup>().Alpha = alpha;

    public static void SetInteractable(this SceneObject sceneObject, bool interactable) =>
        sceneObject.GetOrAdd<CanvasGroup>().Interactable = interactable;

    public static void SetActive(this IEnumerable<SceneObject> sceneObjects, bool active)
    {
        foreach (var sceneObject in sceneObjects) sceneObject.SetActive(active);
    }

    /// <summary>Empties an object at once, so that a list built anew in the same frame shows no doubles.</summary>
    public static void DestroyChildren(this Transform transform)
    {
        foreach (var child in transform.Children.Reverse().ToArray())
        {
            child.SetParent(null);
            child.SceneObject.Destroy();
        }
    }
}
