using Dravik.Engine.Input;
using Dravik.Engine.Logging;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Ui;

/// <summary>A drag or wheel listener that leaves some movements to its parents.</summary>
interface IMovementFilter
{
    bool TakesDrag(Vector2 movement);
    bool TakesWheel { get; }
}

/// <summary>
/// Turns the states of the pointer, its left button and the wheel into events. Other buttons are only caught, so that
/// they don't reach the scene behind.
/// </summary>
public sealed class PointerDispatcher
{
    /// <summary>How far a press may move before it is a drag, as a share of the screen's height.</summary>
    const float DragThreshold = 0.01f;

    /// <summary>So many seconds after a click, a press in the same place belongs to a double click.</summary>
    public const double DoubleClickTime = 0.5;

    static readonly PointerButton[] buttons = Enum.GetValues<PointerButton>();

    readonly bool[] caught = new bool[buttons.Length];
    SceneObject? hovered;
    bool hasEntered;
    Press? press;
    (SceneObject? Control, Vector2 Position, double Time) lastClick;

    /// <summary>What the held left button does.</summary>
    sealed class Press(SceneObject hit, PointerEvent e)
    {
        public SceneObject Hit { get; } = hit;
        public PointerEvent Event { get; } = e;
        public SceneObject? ClickTarget { get; set; }
        public SceneObject? Dragged { get; set; }
        public bool SoughtDrag { get; set; }
        public bool IsReleased { get; set; }
    }

    public bool IsOver { get; private set; }

    internal void Dispatch()
    {
        var position = Pointer.Position;
        var hit = Interface.HitTest(position)?.SceneObject;
        Catch(hit != null, position);
        Hover(hit, position);
        if (Pointer.WasCancelled()) End(null);
        if (Pointer.WentDown()) Begin(hit, position);
        if (press != null) Move(press, position);
        if (Pointer.WentUp()) End(hit);
        else if (!Pointer.IsHeld()) End(null);
        if (Pointer.Wheel != 0) Turn(hit, position);
    }

    internal void Clear()
    {
        hovered = null;
        press = null;
        IsOver = false;
        lastClick = default;
        Array.Clear(caught);
    }

    void Catch(bool hits, Vector2 position)
    {
        IsOver = hits;
        foreach (var button in buttons)
        {
            ref var isCaught = ref caught[(int)button];
            if (Pointer.WentDown(button)) isCaught = hits || button == PointerButton.Left && IsDoubleClick(position);
            IsOver |= isCaught;
            if (!Pointer.IsHeld(button)) isCaught = false;
        }
    }

    void Hover(SceneObject? hit, Vector2 position)
    {
        var (now, before) = (Find(hit, static part => part is IPointerEnter or IPointerExit), hovered);
        // A control that takes no input yet hears of the pointer as soon as it does.
        var enters = now != null && (now != before || !hasEntered) && CanvasGroup.AllowInput(now.Transform);
        if (now == before && !enters) return;
        var e = new PointerEvent { Position = position, Pressed = press?.Event.Pressed };
        (hovered, hasEntered) = (now, enters);
        if (now != before && before is { IsAlive: true }) Send<IPointerExit>(before, e, static (part, e) => part.OnPointerExit(e));
        if (enters) Send<IPointerEnter>(now!, e, static (part, e) => part.OnPointerEnter(e));
    }

    void Begin(SceneObject? hit, Vector2 position)
    {
        End(null);
        if (hit == null) return;
        var e = new PointerEvent { Position = position, PressPosition = position };
        press = new(hit, e);
        var target = Find(hit, static part => part is IPointerDown or IPointerUp or IPointerClick);
        if (target == null || !CanvasGroup.AllowInput(target.Transform)) return;
        var control = Find(hit, static part => part is IPointerClick);
        if (control != null && control != lastClick.Control && IsDoubleClick(position)) return;
        if (control != null) lastClick = (control, position, Clock.UnscaledTime);
        e.Pressed = target;
        press.ClickTarget = control;
        Send<IPointerDown>(target, e, static (part, e) => part.OnPointerDown(e));
    }

    /// <summary>The first click may have taken its control away, and put another in its place.</summary>
    bool IsDoubleClick(Vector2 position) => lastClick.Control != null && Clock.UnscaledTime - lastClick.Time < DoubleClickTime
        && Vector2.Distance(position, lastClick.Position) < DragThreshold * Screen.Height;

    void Move(Press now, Vector2 position)
    {
        var e = now.Event;
        // A mouse often stands still in the very frame of its release: the end still tells the movement before.
        var moved = position != e.Position;
        if (moved || !Pointer.WentUp()) e.Delta = position - e.Position;
        e.Position = position;
        if (!now.SoughtDrag && Vector2.Distance(position, e.PressPosition) >= DragThreshold * Screen.Height) BeginDrag(now);
        if (now.Dragged is { ActiveInHierarchy: false }) EndDrag(now);
        else if (now.Dragged != null && moved) Send<IDrag>(now.Dragged, e, static (part, e) => part.OnDrag(e));
    }

    void BeginDrag(Press now)
    {
        var movement = now.Event.Position - now.Event.PressPosition;
        var dragged = Find(now.Hit, part => part is IDragBegin or IDrag or IDragEnd && (part as IMovementFilter)?.TakesDrag(movement) != false);
        // A list that is still on its way in follows the held pointer as soon as it takes input.
        if (dragged != null && !CanvasGroup.AllowInput(dragged.Transform)) return;
        (now.SoughtDrag, now.Dragged) = (true, dragged);
        if (dragged == null) return;
        now.Event.IsDragging = true;
        if (dragged != now.Event.Pressed)
        {
            Release(now);
            now.ClickTarget = null;
        }
        Send<IDragBegin>(dragged, now.Event, static (part, e) => part.OnDragBegin(e));
    }

    void EndDrag(Press now)
    {
        if (now.Dragged is not { } target) return;
        now.Dragged = null;
        Send<IDragEnd>(target, now.Event, static (part, e) => part.OnDragEnd(e), evenIfGone: true);
        now.Event.IsDragging = false;
    }

    /// <param name="hit">Where the button was released; none when the press was cancelled.</param>
    void End(SceneObject? hit)
    {
        if (press is not { } now) return;
        press = null;
        Release(now);
        var target = now.ClickTarget;
        if (target != null && Find(hit, static part => part is IPointerClick) == target && CanvasGroup.AllowInput(target.Transform))
        {
            lastClick.Time = Clock.UnscaledTime;
            Send<IPointerClick>(target, now.Event, static (part, e) => part.OnPointerClick(e));
        }
        EndDrag(now);
    }

    static void Release(Press now)
    {
        if (now.IsReleased) return;
        now.IsReleased = true;
        if (now.Event.Pressed is { IsAlive: true } pressed) Send<IPointerUp>(pressed, now.Event, static (part, e) => part.OnPointerUp(e));
    }

    static void Turn(SceneObject? hit, Vector2 position)
    {
        var wheel = new Vector2(0, Pointer.Wheel);
        var target = Find(hit, static part => part is IWheel && (part as IMovementFilter)?.TakesWheel != false);
        if (target == null || !CanvasGroup.AllowInput(target.Transform)) return;
        Send<IWheel>(target, new() { Position = position, Wheel = wheel }, static (part, e) => part.OnWheel(e));
    }

    static SceneObject? Find(SceneObject? from, Func<Component, bool> listens)
    {
        for (var place = from?.Transform; place != null; place = place.Parent)
        {
            var components = place.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i].IsActiveAndEnabled && listens(components[i]))
                    return place.SceneObject;
        }
        return null;
    }

    static void Send<T>(SceneObject target, PointerEvent e, Action<T, PointerEvent> call, bool evenIfGone = false) where T : class
    {
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T listener || !evenIfGone && !components[i].IsActiveAndEnabled) continue;
            try
            {
                call(listener, e);
            }
            catch (Exception error)
            {
                Log.Error($"Error in {typeof(T).Name} of {components[i].GetType().Name} on \"{target.Name}\"", error);
            }
        }
    }
}
