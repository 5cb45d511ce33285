namespace Dravik.Engine.Input;

/// <summary>Keys by the numbers of their Latin characters; others have numbers of their own.</summary>
public enum Key
{
    None = 0, Enter = 13, Escape = 27, Space = 32,
    A = 'A', D = 'D', F = 'F', M = 'M', Q = 'Q', R = 'R', S = 'S', W = 'W', Plus = '+', Minus = '-',
    Left = 1000, Right, Up, Down, Control, Shift, Alt, F11,
}

public static class Keyboard
{
    static readonly HashSet<Key> held = [], wentDown = [], wentUp = [];

    public static bool WentDown(Key key) => wentDown.Contains(key);
    public static bool IsHeld(Key key) => held.Contains(key);

    internal static void BeginFrame()
    {
        wentDown.Clear();
        wentUp.Clear();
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
        BeginFrame();
        held.Clear();
    }
}
