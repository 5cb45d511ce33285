namespace Dravik.Engine.Input;

/// <summary>The keys that the game knows.</summary>
public enum Key
{
    Escape, Plus, Minus, Left, Right, Up, Down,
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
