/*
 * Compares the lone finger's position with that of the frame before and raises begin, drag and end
 * events from the difference. A second finger ends the drag.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Scene;

namespace Dravik.UiKits.InputDetection;

public readonly record struct DragInputEventData(Vector2 Position, Vector2 PositionDelta);

/// <summary>Reports in every frame in which exactly one finger is on the screen, wherever it is.</summary>
public sealed class DragInputDetection : Component, IUpdated
{
    /// <summary>
    /// Null when the last frame had no single finger.
    /// </summary>
    Vector2? previous;

    public event Action<DragInputEventData>? OnDragBegin, OnDrag, OnDragEnd;

    public static bool IsActive(out Vector2 position)
    {
        position = Touches.All is [var only] ? only.Position : default;
        return Touches.All.Count == 1;
    }

    void IUpdated.Update()
    {
        (var last, previous) = (previous, IsActive(out var position) ? position : null);
        if (previous == null)
        {
            // The finger is gone, so its last known position is reported.
            if (last != null) OnDragEnd?.Invoke(new(last.Value, default));
            return;
        }
        if (last == null) OnDragBegin?.Invoke(new(position, default));
        // The first frame raises this too, with a zero delta.
        OnDrag?.Invoke(new(position, position - (last ?? position)));
    }
}
