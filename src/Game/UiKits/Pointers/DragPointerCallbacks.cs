/*
 * Filters raw pointer and drag calls into begin, dragging and end events for one pointer at a
 * time. Pointer downs and ups keep touchCount, the drag calls move state, and Become does each
 * change and raises its event.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Util.Delegates;

namespace Dravik.UiKits.Pointers;

public enum DragPointerCallbacksEvents { Begin, Dragging, End }

/// <summary>Tells of a drag by a single pointer. A second one on the object ends it.</summary>
public sealed class DragPointerCallbacks : Component, IDragBegin, IDrag, IDragEnd, IPointerDown, IPointerUp
{
    int touchCount;
    /// <summary>
    /// End also means that no drag is running.
    /// </summary>
    DragPointerCallbacksEvents state = DragPointerCallbacksEvents.End;

    /// <summary>A drag that was stopped begins again with its next step.</summary>
    public bool RestartDraggingIfPossible { get; set; } = true;

    public event GenericEvent<DragPointerCallbacks, PointerEvent>? OnBegin, OnDragging, OnEnd;

    public void ForceStopDragging()
    {
        // Listeners get a fresh event here, so its position is not the pointer's.
        if (state != DragPointerCallbacksEvents.End) Become(DragPointerCallbacksEvents.End, OnEnd, new());
    }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (++touchCount >= 2) ForceStopDragging();
    }

    /// <summary>
    /// Held at zero because a release may follow a reset by OnDisabled.
    /// </summary>
    void IPointerUp.OnPointerUp(PointerEvent e) => touchCount = Math.Max(0, touchCount - 1);

    void IDragBegin.OnDragBegin(PointerEvent e) => TryBegin(e);

    void IDrag.OnDrag(PointerEvent e)
    {
        if (RestartDraggingIfPossible) TryBegin(e);
        // Checked after TryBegin, since an OnBegin listener may have stopped the drag.
        if (touchCount <= 1 && state != DragPointerCallbacksEvents.End) Become(DragPointerCallbacksEvents.Dragging, OnDragging, e);
    }

    void IDragEnd.OnDragEnd(PointerEvent e)
    {
        // The pointer's release must be counted before this call, or no end is raised.
        if (touchCount == 0 && state == DragPointerCallbacksEvents.Dragging) Become(DragPointerCallbacksEvents.End, OnEnd, e);
    }

    // What is switched off gets no release.
    protected override void OnDisabled()
    {
        touchCount = 0;
        ForceStopDragging();
    }

    void TryBegin(PointerEvent e)
    {
        if (touchCount <= 1 && state == DragPointerCallbacksEvents.End) Become(DragPointerCallbacksEvents.Begin, OnBegin, e);
    }

    void Become(DragPointerCallbacksEvents next, GenericEvent<DragPointerCallbacks, PointerEvent>? changed, PointerEvent e)
    {
        // Set before the event, so a listener that calls ForceStopDragging acts on the new state.
        state = next;
        changed?.Invoke(this, e);
    }
}
