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
    public static bool WentDown(Key key) => throw new NotImplementedException();
    public static bool IsHeld(Key key) => throw new NotImplementedException();
}
