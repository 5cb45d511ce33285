using Dravik.Engine.Input;
using Dravik.Engine.Scene;

namespace Dravik.UiKits.InputDetection;

/// <param name="ZoomDelta">Pixels by which the fingers have spread.</param>
public readonly record struct ZoomInputEventData(Vector2 CenterPosition, Vector2 CenterDelta, float ZoomDelta);

/// <summary>The first two fingers on the screen.</summary>
readonly record struct Pinch(Vector2 Center, float Distance)
{
    public static Pinch? Now => Touches.All is [var first, var second, ..]
        ? new((first.Position + second.Position) / 2, Vector2.Distance(first.Position, second.Position))
        : null;

    public ZoomInputEventData Since(Pinch before) => new(Center, Center - before.Center, Distance - before.Distance);
}

/// <summary>Reports in every frame in which exactly two fingers are on the screen.</summary>
public sealed class ZoomInputDetection : Component, IUpdated
{
    Pinch? previous;

    public event Action<ZoomInputEventData>? OnZoomBegin, OnZoom;

    void IUpdated.Update()
    {
        (var last, previous) = (previous, Touches.All.Count == 2 ? Pinch.Now : null);
        if (previous is not { } pinch) return;
        if (last == null) OnZoomBegin?.Invoke(pinch.Since(pinch));
        OnZoom?.Invoke(pinch.Since(last ?? pinch));
    }
}

/// <summary>Reports, each by itself and only when it changes, how far two fingers spread and how their middle moves.</summary>
public sealed class ZoomDragInputDetection : Component, IUpdated
{
    Pinch? previous;

    public event Action<float>? OnZoom;
    public event Action<Vector2>? OnDrag;

    void IUpdated.Update()
    {
        (var last, previous) = (previous, Pinch.Now);
        if (previous is not { } pinch || last is not { Distance: > 0 } before) return;
        var (_, moved, spread) = pinch.Since(before);
        if (spread != 0) OnZoom?.Invoke(spread);
        if (moved != default) OnDrag?.Invoke(moved);
    }
}
