using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>Tells the engine what mouse and keys did since the last frame.</summary>
sealed class WindowInput
{
    static readonly (KeyboardKey From, Key To)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
        (KeyboardKey.F1, Key.F1), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        .. Enumerable.Range(0, 26).Select(letter => (KeyboardKey.A + letter, Key.A + letter)),
        (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.LeftControl, Key.Control),
        .. Enumerable.Range(0, 10).Select(digit => (KeyboardKey.Zero + digit, Key.Digit0 + digit)),
    ];

    static readonly KeyboardKey[] commandKeys =
        OperatingSystem.IsMacOS() ? [KeyboardKey.LeftSuper, KeyboardKey.RightSuper] : [KeyboardKey.LeftControl, KeyboardKey.RightControl];

    static readonly (MouseButton From, PointerButton To)[] buttons =
        [(MouseButton.Left, PointerButton.Left), (MouseButton.Right, PointerButton.Right), (MouseButton.Middle, PointerButton.Middle)];

    readonly SignKeys signs = new(static key => Raylib.IsKeyDown(key));

    readonly ClickCounter? counter = ClickCounter.Open();
    readonly int[] counted = new int[3];

    /// <summary>Buttons whose press had been counted a frame ago, and that were up again by then.</summary>
    readonly bool[] unseen = new bool[3];
    bool hadFocus = true;

    /// <summary>For clicks that were made while no frame ran: they weren't meant for this window.</summary>
    public void SkipClicks()
    {
        counter?.Count().CopyTo(counted);
        Array.Clear(unseen);
    }

    public void Read()
    {
        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hadFocus && !hasFocus) InputFeed.LoseFocus();
        hadFocus = hasFocus;

        if (counter != null) ReadQuickClicks(counter.Count(), hasFocus);
        InputFeed.Move(PlaceOf(Raylib.GetMousePosition(), new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight())));
        if (Raylib.GetMouseWheelMove() is not 0 and var wheel) InputFeed.Turn(wheel);
        foreach (var (from, to) in buttons)
        {
            if (Raylib.IsMouseButtonPressed(from)) InputFeed.Press(to, true);
            if (Raylib.IsMouseButtonReleased(from) || !Raylib.IsMouseButtonDown(from)) InputFeed.Press(to, false);
        }
        ReadKeys();
    }

    /// <summary>Clicks that were over before their frame was. They count where the pointer was read in it, so before it moves on.</summary>
    void ReadQuickClicks(ReadOnlySpan<int> presses, bool hasFocus)
    {
        foreach (var (from, to) in buttons)
        {
            var button = (int)to;
            var isNew = presses[button] > counted[button];
            // A press that was counted just after its frame had been read reaches the window only now.
            var isSeen = Raylib.IsMouseButtonPressed(from) && !isNew;
            if (unseen[button] && !isSeen && hasFocus)
            {
                InputFeed.Press(to, true);
                InputFeed.Press(to, false);
            }
            // Not those on a window that lies over this one.
            unseen[button] = isNew && !Raylib.IsMouseButtonDown(from) && Raylib.IsCursorOnScreen();
        }
        presses.CopyTo(counted);
    }

    void ReadKeys()
    {
        var latest = 0;
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            InputFeed.Strike(new(null, char.ConvertFromUtf32(letter)));
            latest = letter;
        }
        foreach (var (from, to) in keys)
        {
            if (Raylib.IsKeyReleased(from)) InputFeed.Press(to, false);
            if (Raylib.IsKeyPressedRepeat(from)) InputFeed.Strike(new(to));
        }
        var isShifted = Raylib.IsKeyDown(KeyboardKey.LeftShift) || Raylib.IsKeyDown(KeyboardKey.RightShift);
        // A quick shortcut can be over before the frame is.
        var isCommand = Array.Exists(commandKeys, static key => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key));
        for (var pressed = (KeyboardKey)Raylib.GetKeyPressed(); pressed != 0; pressed = (KeyboardKey)Raylib.GetKeyPressed())
        {
            isCommand |= Array.IndexOf(commandKeys, pressed) >= 0;
            // Control together with the right Alt key types letters on some keyboards.
            var isShortcut = isCommand && !Raylib.IsKeyDown(KeyboardKey.RightAlt);
            Press(pressed, isShortcut);
            signs.Press(pressed, isShifted, isShortcut);
        }
        signs.Type(latest);
        signs.Release();
    }

    static void Press(KeyboardKey pressed, bool isCommand)
    {
        foreach (var (from, to) in keys)
        {
            if (from != pressed) continue;
            if (isCommand && ShortcutOf(to) is { } shortcut) InputFeed.Strike(new(shortcut));
            InputFeed.Press(to, true);
            // A press that was over before the frame was never counts as a release.
            if (!Raylib.IsKeyDown(from)) InputFeed.Press(to, false);
        }
    }

    static Key? ShortcutOf(Key key) => key switch
    {
        Key.A => Key.SelectAll,
        Key.C => Key.Copy,
        Key.V => Key.Paste,
        _ => null,
    };

    /// <summary>
    /// The place on the portrait screen. The mouse counts from the window's upper left corner, in the units of its size:
    /// pixels on most systems, on macOS points of one or two.
    /// </summary>
    internal static Vector2 PlaceOf(Vector2 mouse, Vector2 windowSize)
    {
        var shares = mouse / windowSize;
        var window = Screen.Window;
        return new(window.X + shares.X * window.Width, window.Y + (1 - shares.Y) * window.Height);
    }
}
