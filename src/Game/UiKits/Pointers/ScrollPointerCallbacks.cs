/*
 * Reports scroll amounts from two sources through OnScrolling: the wheel's vertical turn as it is,
 * and the change in distance between two fingers, scaled. Presses and releases on this object keep
 * the count, and Update compares spans only while that count is exactly two.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Util.Delegates;

namespace Dravik.UiKits.Pointers;

/// <summary>Tells of the wheel, and of two fingers that spread (positive) or pinch.</summary>
public sealed class ScrollPointerCallbacks : Component, IWheel, IPointerDown, IPointerUp, IUpdated
{
    int touchCount;
    float? lastSpan;

    /// <summary>What one pixel more between the fingers counts.</summary>
    public float ScaleWhenPointerScrolling { get; set => field = Math.Max(0, value); } = 0.01f;

    public event GenericEvent<ScrollPointerCallbacks, float>? OnScrolling;

    static float Span => Touches.All is [var first, var second, ..] ? Vector2.Distance(first.Position, second.Position) : 0;

    public void ForceStopScrolling() => Count(0);

    void IWheel.OnWheel(PointerEvent e) => OnScrolling?.Invoke(this, e.Wheel.Y);
    void IPointerDown.OnPointerDown(PointerEvent e) => Count(touchCount + 1);
    void IPointerUp.OnPointerUp(PointerEvent e) => Count(Math.Max(0, touchCount - 1));

    void IUpdated.Update()
    {
        if (lastSpan is not { } last || Span == last) return;
        lastSpan = Span;
        // At the default scale, a span growing from 200 to 250 pixels reports 0.5.
        OnScrolling?.Invoke(this, (Span - last) * ScaleWhenPointerScrolling);
    }

    protected override void OnDisabled() => ForceStopScrolling();

    /// <summary>
    /// Each change of the count measures afresh, so a finger that joins or leaves causes no jump.
    /// </summary>
    void Count(int pointers) => (touchCount, lastSpan) = (pointers, pointers == 2 ? Span : null);
}
