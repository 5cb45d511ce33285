/*
 * Turns the drag and scroll callbacks of a surface into two event streams that other code gets
 * from the container. The installer links each drag callback to a handler made by Raiser, which
 * adds the phase, and links scrolling to RaiseScroll. The interactor raises its own events and
 * shows them only as something to listen to.
 */
using Dravik.Engine.Ui;
using Dravik.UiKits.Links;
using Dravik.UiKits.Pointers;
using Dravik.Util.Injection;

namespace Dravik.UiKits.DragAndScroll;

/// <summary>Binds <see cref="IDragAndScrollInputUiInteractor"/>.</summary>
public sealed class DragAndScrollInputUiInstaller : BehaviourInstaller
{
    /// <summary>
    /// Install reads both fields when it runs, so they must be set before it.
    /// </summary>
    public DragPointerCallbacks Drag;
    public ScrollPointerCallbacks Scroll;

    public override void Install(DiContainerBuilder builder) => builder.Bind<IDragAndScrollInputUiInteractor, DragAndScrollInputUiInteractor>().FromNew()
        .LinkDragPointerCallbacksOnBegin(Drag, input => input.Raiser(DragType.Start))
        .LinkDragPointerCallbacksOnDragging(Drag, input => input.Raiser(DragType.Update))
        .LinkDragPointerCallbacksOnEnd(Drag, input => input.Raiser(DragType.End))
        .LinkScrollPointerCallbacksOnScrolling(Scroll, input => input.RaiseScroll);
}

public enum DragType { Start, Update, End }

/// <param name="Position">Of the pointer, on the screen.</param>
public readonly record struct DragInputData(DragType DragType, Vector2 Position);

/// <summary>What the pointer does on a surface, as two plain streams.</summary>
public interface IDragAndScrollInputUiInteractor
{
    IListenEvent<DragInputData> DragEvent { get; }
    IListenEvent<float> ScrollEvent { get; }
}

sealed class DragAndScrollInputUiInteractor : IDragAndScrollInputUiInteractor
{
    /// <summary>
    /// Kept as Event here for raising, while the properties give out only the listening side.
    /// </summary>
    readonly Event<DragInputData> dragged = new();
    readonly Event<float> scrolled = new();

    public IListenEvent<DragInputData> DragEvent => dragged;
    public IListenEvent<float> ScrollEvent => scrolled;

    /// <summary>
    /// Fixes the phase in the returned handler, so one method serves three links:
    /// Raiser(DragType.Update) with a pointer at (10, 20) raises (Update, (10, 20)). After a forced
    /// stop, End takes its position from a fresh PointerEvent and not from the pointer.
    /// </summary>
    public Action<PointerEvent> Raiser(DragType type) => e => dragged.Raise(new(type, e.Position));

    public void RaiseScroll(float amount) => scrolled.Raise(amount);
}

public sealed class NopDragAndScrollInputUiInteractor : IDragAndScrollInputUiInteractor
{
    public static NopDragAndScrollInputUiInteractor Instance { get; } = new();

    public IListenEvent<DragInputData> DragEvent => NopEvent<DragInputData>.Instance;
    public IListenEvent<float> ScrollEvent => NopEvent<float>.Instance;
}
