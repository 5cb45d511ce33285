/*
 * Adds methods to a binding that connect a control's events to a handler of the bound object. Each
 * goes through binding.Link, whose callback subscribes and returns the action that undoes it. Drag
 * and scroll links share Forward, while buttons use their own listener methods.
 */
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;
using Dravik.UiKits.Pointers;
using Dravik.Util.Delegates;
using Dravik.Util.Injection;

namespace Dravik.UiKits.Links;

/// <summary>Lets a bound object hear a control for as long as its container lives.</summary>
public static class DiUiLinks
{
    extension<T>(DiBindingActionBuilder<T> binding)
    {
        public DiBindingActionBuilder<T> LinkButton(UiButtonBase button, Func<T, Action> getHandler) => binding.Link((_, value) =>
        {
            // Asked for once per bound value, so the same handler serves all later clicks.
            var handler = getHandler(value);
            // Held in a variable because removal needs the very delegate that was added; a second
            // lambda would not match it.
            Action<UiButtonBase> forward = _ => handler();
            button.AddClickListener(forward);
            return () => button.RemoveClickListener(forward);
        });

        // An event can't be passed as a value, so Forward gets one lambda to add and one to
        // remove. Both must name the same event.
        public DiBindingActionBuilder<T> LinkDragPointerCallbacksOnBegin(DragPointerCallbacks drag, Func<T, Action<PointerEvent>> getHandler) =>
            Forward<T, DragPointerCallbacks, PointerEvent>(binding, getHandler, to => drag.OnBegin += to, to => drag.OnBegin -= to);

        public DiBindingActionBuilder<T> LinkDragPointerCallbacksOnDragging(DragPointerCallbacks drag, Func<T, Action<PointerEvent>> getHandler) =>
            Forward<T, DragPointerCallbacks, PointerEvent>(binding, getHandler, to => drag.OnDragging += to, to => drag.OnDragging -= to);

        public DiBindingActionBuilder<T> LinkDragPointerCallbacksOnEnd(DragPointerCallbacks drag, Func<T, Action<PointerEvent>> getHandler) =>
            Forward<T, DragPointerCallbacks, PointerEvent>(binding, getHandler, to => drag.OnEnd += to, to => drag.OnEnd -= to);

        public DiBindingActionBuilder<T> LinkScrollPointerCallbacksOnScrolling(ScrollPointerCallbacks scroll, Func<T, Action<float>> getHandler) =>
            Forward<T, ScrollPointerCallbacks, float>(binding, getHandler, to => scroll.OnScrolling += to, to => scroll.OnScrolling -= to);
    }

    static DiBindingActionBuilder<T> Forward<T, TSender, TData>(DiBindingActionBuilder<T> binding, Func<T, Action<TData>> getHandler,
        Action<GenericEvent<TSender, TData>> subscribe, Action<GenericEvent<TSender, TData>> unsubscribe) => binding.Link((_, value) =>
    {
        var handler = getHandler(value);
        // Drops the sender, since handlers take only the data.
        GenericEvent<TSender, TData> forward = (_, data) => handler(data);
        subscribe(forward);
        return () => unsubscribe(forward);
    });
}
