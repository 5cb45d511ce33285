using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.UiKits.Pointers;

/// <summary>The drags on its object as they come.</summary>
public class DragCallbacks : Component, IDragBegin, IDrag, IDragEnd
{
    public event Action<PointerEvent>? OnBeginDrag, OnDrag, OnEndDrag;

    void IDragBegin.OnDragBegin(PointerEvent e) => DoBeginDrag(e);
    void IDrag.OnDrag(PointerEvent e) => DoDrag(e);
    void IDragEnd.OnDragEnd(PointerEvent e) => DoEndDrag(e);

    protected virtual void DoBeginDrag(PointerEvent e) => OnBeginDrag?.Invoke(e);
    protected virtual void DoDrag(PointerEvent e) => OnDrag?.Invoke(e);
    protected virtual void DoEndDrag(PointerEvent e) => OnEndDrag?.Invoke(e);
}

/// <summary>Hands each drag to another component first, as an element of a list does for its list.</summary>
public sealed class ForwardingDragCallbacks : DragCallbacks
{
    public Component? ForwardObject;

    protected override void DoBeginDrag(PointerEvent e)
    {
        (ForwardObject as IDragBegin)?.OnDragBegin(e);
        base.DoBeginDrag(e);
    }

    protected override void DoDrag(PointerEvent e)
    {
        (ForwardObject as IDrag)?.OnDrag(e);
        base.DoDrag(e);
    }

    protected override void DoEndDrag(PointerEvent e)
    {
        (ForwardObject as IDragEnd)?.OnDragEnd(e);
        base.DoEndDrag(e);
    }
}
