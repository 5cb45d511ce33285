using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

public static class SceneObjectExtensions
{
    public static void SetAlpha(this SceneObject sceneObject, float alpha) => sceneObject.GetOrAdd<CanvasGroup>().Alpha = alpha;

    public static void SetInteractable(this SceneObject sceneObject, bool interactable) =>
        sceneObject.GetOrAdd<CanvasGroup>().Interactable = interactable;

    /// <summary>Asks its own group only.</summary>
    public static bool IsInteractable(this SceneObject sceneObject) => sceneObject.Get<CanvasGroup>()?.Interactable ?? true;

    public static void SetInteractableAndBlocksRaycasts(this SceneObject sceneObject, bool value)
    {
        var group = sceneObject.GetOrAdd<CanvasGroup>();
        group.Interactable = group.BlocksRaycasts = value;
    }

    public static void SetActive(this IEnumerable<SceneObject> sceneObjects, bool active)
    {
        foreach (var sceneObject in sceneObjects) sceneObject.SetActive(active);
    }

    /// <summary>Empties an object at once, so that a list built anew in the same frame shows no doubles.</summary>
    public static void DestroyChildren(this Transform transform)
    {
        foreach (var child in transform.Children.Reverse().ToArray()) child.SceneObject.RemoveParentAndDestroy();
    }

    /// <summary>None for what was destroyed, so that <c>?.</c> skips it.</summary>
    public static SceneObject? Null(this SceneObject? sceneObject) => sceneObject is { IsAlive: true } ? sceneObject : null;

    /// <inheritdoc cref="Null(SceneObject)"/>
    public static T? Null<T>(this T? component) where T : Component => component is { IsAlive: true } ? component : null;

    /// <summary>Leaves its parent at once, not only at the end of the frame.</summary>
    public static void RemoveParentAndDestroy(this SceneObject? sceneObject)
    {
        sceneObject?.Transform.SetParent(null);
        sceneObject?.Destroy();
    }

    /// <summary>A destroyed parent means none.</summary>
    public static void SetParent(this SceneObject sceneObject, SceneObject? parent, bool keepWorldPose = true) =>
        sceneObject.Transform.SetParent(parent.Null()?.Transform, keepWorldPose);
}
