namespace Dravik.Engine.Input;

/// <summary>The keys that the game knows.</summary>
public enum Key
{
    Escape, Plus, Minus, Left, Right, Up, Down,
    F1, Enter, Backspace, Delete, Space, Home, End,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Shift, Control, Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    // What the system's shortcuts stand for.
    Copy, Paste, SelectAll,
}

/// <summary>A key that went down or repeats, or else typed text.</summary>
readonly record struct Stroke(Key? Key, string Text = "");

public static class Keyboard
{
    static readonly HashSet<Key> held = [], wentDown = [], wentUp = [];
    static readonly List<Stroke> strokes = [];
    static int takenFrames;

    public static bool WentDown(Key key) => wentDown.Contains(key) && !IsTaken(key);
    public static bool IsHeld(Key key) => held.Contains(key) && !IsTaken(key);

    /// <summary>The frame's strokes in their order, for a text field. In this frame and the next nobody else sees keys, but for F1.</summary>
    internal static IReadOnlyList<Stroke> TakeStrokes()
    {
        takenFrames = 2;
        return strokes;
    }

    internal static bool Strike(Stroke stroke)
    {
        strokes.Add(stroke);
        return true;
    }

    internal static void BeginFrame()
    {
        wentDown.Clear();
        wentUp.Clear();
        strokes.Clear();
        if (takenFrames > 0) takenFrames--;
    }

    /// <summary>False when the frame has already seen this key change.</summary>
    internal static bool Press(Key key, bool down)
    {
        if (held.Contains(key) == down) return true;
        if (wentDown.Contains(key) || wentUp.Contains(key)) return false;
        if (down)
        {
            held.Add(key);
            wentDown.Add(key);
            strokes.Add(new(key));
        }
        else
        {
            held.Remove(key);
            wentUp.Add(key);
        }
        return true;
    }

    internal static bool Cancel()
    {
        held.Clear();
        return true;
    }

    internal static void Clear()
    {
        takenFrames = 0;
        BeginFrame();
        held.Clear();
    }

    static bool IsTaken(Key key) => takenFrames > 0 && key != Key.F1;
}
