using Dravik.Engine.Input;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>
/// Plus and minus. Raylib names keys by their places on an American keyboard, and each country has these two elsewhere. So
/// they are known by what they type, and held until the key comes up that typed them. Where an input method runs, a letter
/// comes some frames after its key.
/// </summary>
sealed class SignKeys(Func<KeyboardKey, bool> isDown)
{
    /// <summary>What keys typed before, for shortcuts type nothing. It begins with the American keyboard.</summary>
    readonly Dictionary<KeyboardKey, Key> known = new() { [KeyboardKey.Equal] = Key.Plus, [KeyboardKey.Minus] = Key.Minus };
    readonly Dictionary<KeyboardKey, Key> held = [];
    (KeyboardKey Key, bool IsShifted, Key? Sign) last;

    public void Press(KeyboardKey key, bool isShifted, bool isShortcut)
    {
        if (!Types(key)) return;
        last = (key, isShifted, null);
        if (OnKeypad(key) is { } sign || isShortcut && known.TryGetValue(key, out sign)) Hold(sign);
    }

    public void Type(int letter)
    {
        // A key that is held repeats its letter.
        if (SignOf(letter, last.IsShifted) is { } sign && sign != last.Sign) Hold(known[last.Key] = sign);
    }

    /// <summary>Ends a frame. What was typed after its key had come up was a short press.</summary>
    public void Release()
    {
        foreach (var (key, sign) in held)
            if (!isDown(key) && held.Remove(key)) InputFeed.Press(sign, false);
    }

    void Hold(Key sign)
    {
        if (held.TryGetValue(last.Key, out var former)) InputFeed.Press(former, false);
        last.Sign = held[last.Key] = sign;
        InputFeed.Press(sign, true);
    }

    static bool Types(KeyboardKey key) => key is < KeyboardKey.Escape or >= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual;

    static Key? OnKeypad(KeyboardKey key) => key switch
    {
        KeyboardKey.KpAdd or KeyboardKey.KpEqual => Key.Plus,
        KeyboardKey.KpSubtract => Key.Minus,
        _ => null,
    };

    /// <summary>On many keyboards the key with the plus types an equals sign, and that with the minus a low line when shifted.</summary>
    static Key? SignOf(int letter, bool isShifted) => letter switch
    {
        '+' => Key.Plus,
        '-' => Key.Minus,
        '=' when !isShifted => Key.Plus,
        '_' when isShifted => Key.Minus,
        _ => null,
    };
}
