using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.UiKits.Scrolling;

/// <summary>Can take the running drag away from the scroll view on its object, until the pointer is released.</summary>
public sealed class CancelableDragScrollRect : Component, IUpdated
{
    bool isCancelled;

    public void CancelDrag()
    {
        if (isCancelled) return;
        isCancelled = true;
        SceneObject.SetInteractable(false);
        (SceneObject.Get<ScrollView>() as IDragEnd)?.OnDragEnd(new());
    }

    public void ResumeDrag()
    {
        if (isCancelled) ResetDrag();
    }

    public void ResetDrag()
    {
        isCancelled = false;
        SceneObject.SetInteractable(true);
    }

    // A lost focus lets go without a release.
    void IUpdated.Update()
    {
        if (!Pointer.IsHeld()) ResumeDrag();
    }
}
