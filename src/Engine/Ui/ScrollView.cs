using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Ui;

/// <summary>
/// Moves its content under a viewport by drag, flick and wheel, with a soft stop at the ends. Movements across its own
/// directions go to the scroll view around it.
/// </summary>
public sealed class ScrollView : Component, IPointerDown, IDragBegin, IDrag, IDragEnd, IWheel, IUpdated, IMovementFilter
{
    /// <summary>The share of its speed that a flick keeps for a second.</summary>
    const float Glide = 0.07f;

    /// <summary>How fast it returns from beyond an end, and how far a drag can pull it there, as a share of the viewport.</summary>
    const float Return = 14, Reach = 0.35f;

    const float WheelStep = 140, WheelSpeed = 16;

    bool isHeld;
    Vector2 grabbed, wheelRest;
    Vector2 lastNormalized = new(float.NaN);

    public RectTransform Content { get; set; } = null!;
    public RectTransform Viewport { get; set; } = null!;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The new normalized position, after every movement of the content.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>0 to 1 on each axis; vertical 1 is the top. What fits its viewport stands at the left and the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (low, high) = Limits;
            return new(Share(high.X, low.X, Place.X, 0), Share(high.Y, low.Y, Place.Y, 1));

            static float Share(float zero, float one, float at, float otherwise) =>
                MathF.Abs(zero - one) < 0.01f ? otherwise : Math.Clamp((at - zero) / (one - zero), 0, 1);
        }
        set
        {
            var (low, high) = Limits;
            Velocity = wheelRest = default;
            Place = high + (low - high) * Vector2.Clamp(value, Vector2.Zero, Vector2.One);
            Notify();
        }
    }

    /// <summary>Where the content's lower left corner stands, seen from the viewport's.</summary>
    Vector2 Place
    {
        get
        {
            var corner = Viewport.ToLocal(Content.ToWorld(new(Content.LocalRect.Min, 0)));
            return new Vector2(corner.X, corner.Y) - Viewport.LocalRect.Min;
        }
        set
        {
            var move = value - Place;
            if (!Horizontal) move.X = 0;
            if (!Vertical) move.Y = 0;
            if (move != default) Content.AnchoredPosition += move;
        }
    }

    /// <summary>The places between which the content covers the viewport.</summary>
    (Vector2 Low, Vector2 High) Limits
    {
        get
        {
            var spare = Viewport.LocalRect.Size - Content.LocalRect.Size * new Vector2(Content.LocalScale.X, Content.LocalScale.Y);
            var (low, high) = (new Vector2(Math.Min(spare.X, 0), spare.Y), new Vector2(0, Math.Max(spare.Y, 0)));
            if (!Horizontal) low.X = high.X = Place.X;
            if (!Vertical) low.Y = high.Y = Place.Y;
            return (low, high);
        }
    }

    bool IMovementFilter.TakesDrag(Vector2 movement) => CanMove(MathF.Abs(movement.X) > MathF.Abs(movement.Y) ? 0 : 1);
    bool IMovementFilter.TakesWheel => CanMove(Vertical ? 1 : 0);

    bool CanMove(int axis)
    {
        var (low, high) = Limits;
        return low[axis] < high[axis];
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => Velocity = wheelRest = default;

    void IDragBegin.OnDragBegin(PointerEvent e)
    {
        isHeld = true;
        grabbed = Place;
        Velocity = wheelRest = default;
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        if (!isHeld) return;
        var scale = Math.Max(1e-3f, Viewport.WorldScale.X);
        grabbed += e.Delta / scale;
        Place = Soften(grabbed);
        var step = Math.Max(Clock.UnscaledDeltaTime, 1 / 240f);
        Velocity = Vector2.Lerp(Velocity, e.Delta / scale / step, 0.6f);
        Notify();
    }

    void IDragEnd.OnDragEnd(PointerEvent e)
    {
        isHeld = false;
        if (e.Delta == default) Velocity = default;
    }

    void IWheel.OnWheel(PointerEvent e)
    {
        Velocity = default;
        wheelRest.Y -= e.Wheel.Y * WheelStep;
        if (!Vertical) (wheelRest.X, wheelRest.Y) = (wheelRest.X - wheelRest.Y, 0);
    }

    void IUpdated.Update()
    {
        if (Content == null || Viewport == null) return;
        if (isHeld)
        {
            // Whoever holds still before letting go doesn't flick.
            Velocity *= MathF.Pow(0.0001f, Clock.UnscaledDeltaTime);
            return;
        }
        var place = Place;
        var (low, high) = Limits;
        var inside = Vector2.Clamp(place, low, high);
        if (Velocity == default && wheelRest == default && Vector2.DistanceSquared(place, inside) < 0.01f) return;
        var step = Clock.UnscaledDeltaTime;
        Velocity *= MathF.Pow(Glide, step);
        var next = place + Velocity * step;
        var turned = wheelRest * (1 - MathF.Exp(-WheelSpeed * step));
        wheelRest -= turned;
        next += Vector2.Clamp(place + turned, low, high) - inside;
        for (var axis = 0; axis < 2; axis++)
        {
            if (next[axis] >= low[axis] && next[axis] <= high[axis]) continue;
            var end = Math.Clamp(next[axis], low[axis], high[axis]);
            next[axis] = end + (next[axis] - end) * MathF.Exp(-Return * step);
            Velocity = axis == 0 ? Velocity with { X = Velocity.X * MathF.Exp(-Return * step) } : Velocity with { Y = Velocity.Y * MathF.Exp(-Return * step) };
            if (MathF.Abs(next[axis] - end) < 0.5f) next[axis] = end;
        }
        if (Velocity.LengthSquared() < 100) Velocity = default;
        if (wheelRest.LengthSquared() < 0.25f) wheelRest = default;
        Place = next;
        Notify();
    }

    protected override void OnDisabled()
    {
        isHeld = false;
        Velocity = wheelRest = default;
    }

    /// <summary>Beyond an end the content follows ever less.</summary>
    Vector2 Soften(Vector2 place)
    {
        var (low, high) = Limits;
        var inside = Vector2.Clamp(place, low, high);
        for (var axis = 0; axis < 2; axis++)
        {
            var beyond = place[axis] - inside[axis];
            var reach = Viewport.LocalRect.Size[axis] * Reach;
            if (beyond != 0) inside[axis] += MathF.Sign(beyond) * reach * (1 - 1 / (MathF.Abs(beyond) / reach + 1));
        }
        return inside;
    }

    void Notify()
    {
        var now = NormalizedPosition;
        if (now == lastNormalized) return;
        lastNormalized = now;
        Scrolled?.Invoke(now);
    }
}
