using Dravik.Engine.Ui;

namespace Dravik.Engine.Input;

public enum PointerButton { Left, Right, Middle }

/// <summary>
/// The mouse as the game sees it: at most one edge a button and frame, positions in pixels of the portrait screen
/// from its lower left corner. A lost focus cancels what is held.
/// </summary>
public static class Pointer
{
    enum Edge { None, Down, Up, Cancelled }

    static readonly bool[] held = new bool[3];
    static readonly Edge[] edges = new Edge[3];
    static bool isKnown;

    public static Vector2 Position { get; private set; }

    /// <summary>Movement since the last frame.</summary>
    public static Vector2 Delta { get; private set; }
    public static float Wheel { get; private set; }

    public static bool WentDown(PointerButton button = PointerButton.Left) => edges[(int)button] == Edge.Down;
    public static bool IsHeld(PointerButton button = PointerButton.Left) => held[(int)button];
    public static bool WentUp(PointerButton button = PointerButton.Left) => edges[(int)button] == Edge.Up;

    /// <summary>The press was cancelled in this frame (lost focus), so nothing was released.</summary>
    public static bool WasCancelled(PointerButton button = PointerButton.Left) => edges[(int)button] == Edge.Cancelled;

    /// <summary>The interface catches the pointer where it is now, or caught the press that is held.</summary>
    public static bool IsOverInterface => Interface.IsPointerOver;

    internal static void BeginFrame()
    {
        Array.Clear(edges);
        (Delta, Wheel) = (default, 0);
    }

    // Each of these answers whether the frame can still show it.

    internal static bool Move(Vector2 position)
    {
        if (HasEdge && position != Position) return false;
        if (isKnown) Delta += position - Position;
        (Position, isKnown) = (position, true);
        return true;
    }

    internal static bool Press(int button, bool down)
    {
        if (held[button] == down) return true;
        if (edges[button] != Edge.None) return false;
        held[button] = down;
        edges[button] = down ? Edge.Down : Edge.Up;
        return true;
    }

    internal static bool Turn(float wheel)
    {
        Wheel += wheel;
        return true;
    }

    internal static bool Cancel()
    {
        if (HasEdge) return false;
        for (var button = 0; button < held.Length; button++)
            if (held[button]) (held[button], edges[button]) = (false, Edge.Cancelled);
        return true;
    }

    internal static void Clear()
    {
        BeginFrame();
        Array.Clear(held);
        (Position, isKnown) = (default, false);
    }

    static bool HasEdge => edges.AsSpan().ContainsAnyExcept(Edge.None);
}
