using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>Tells the engine what mouse and keys did since the last frame.</summary>
sealed class WindowInput
{
    static readonly (KeyboardKey From, Key To)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Equal, Key.Plus), (KeyboardKey.KpAdd, Key.Plus),
        (KeyboardKey.Minus, Key.Minus), (KeyboardKey.KpSubtract, Key.Minus),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
    ];

    static readonly (MouseButton From, PointerButton To)[] buttons =
        [(MouseButton.Left, PointerButton.Left), (MouseButton.Right, PointerButton.Right), (MouseButton.Middle, PointerButton.Middle)];

    readonly ClickCounter? counter = ClickCounter.Open();

    // Presses that the system had counted a frame ago, and those that the game was told of.
    readonly int[] counted = new int[3], told = new int[3];
    bool hadFocus = true;

    public void Read()
    {
        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hadFocus && !hasFocus) InputFeed.LoseFocus();
        hadFocus = hasFocus;

        InputFeed.Move(PointerPosition);
        if (Raylib.GetMouseWheelMove() is not 0 and var wheel) InputFeed.Turn(wheel);
        foreach (var (from, to) in buttons)
        {
            if (Raylib.IsMouseButtonPressed(from))
            {
                told[(int)to]++;
                InputFeed.Press(to, true);
            }
            else if (told[(int)to] < counted[(int)to])
            {
                // A click that was over before the frame was, and not on a window that lies over this one.
                told[(int)to] = counted[(int)to];
                if (hasFocus && Raylib.IsCursorOnScreen()) InputFeed.Press(to, true);
            }
            if (Raylib.IsMouseButtonReleased(from) || !Raylib.IsMouseButtonDown(from)) InputFeed.Press(to, false);
        }
        // Looked at a frame later: what happened just now may still reach the window.
        counter?.Count().CopyTo(counted);
        foreach (var (from, to) in keys)
            if (Raylib.IsKeyReleased(from)) InputFeed.Press(to, false);
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach (var (from, to) in keys)
            {
                if ((int)from != pressed) continue;
                InputFeed.Press(to, true);
                // A press that was over before the frame was never counts as a release.
                if (!Raylib.IsKeyDown(from)) InputFeed.Press(to, false);
            }
    }

    /// <summary>Raylib counts from the upper left corner and on some systems in units larger than a pixel.</summary>
    static Vector2 PointerPosition
    {
        get
        {
            var shares = Raylib.GetMousePosition() / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            var window = Screen.Window;
            return new(window.X + shares.X * window.Width, window.Y + (1 - shares.Y) * window.Height);
        }
    }
}
