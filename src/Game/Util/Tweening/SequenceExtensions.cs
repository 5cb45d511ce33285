/*
 * Queues callbacks that switch an object, or its input, on or off. The object is checked when the
 * sequence reaches the step, not while the sequence is being built.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Util.Tweening;

/// <summary>Steps that skip an object which is gone by then.</summary>
public static class SequenceExtensions
{
    public static Sequence AppendSceneObjectSetActive(this Sequence sequence, SceneObject sceneObject, bool active) =>
        sequence.AppendCallback(() => sceneObject.Null()?.SetActive(active));

    public static Sequence AppendSceneObjectSetInteractable(this Sequence sequence, SceneObject sceneObject, bool interactable) =>
        sequence.AppendCallback(() => sceneObject.Null()?.SetInteractable(interactable));
}
