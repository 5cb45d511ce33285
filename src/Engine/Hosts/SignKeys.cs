using Dravik.Engine.Input;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>
/// Plus and minus. Raylib names keys by their places on an American keyboard, and each country has these two elsewhere. So
/// they are known by what they type, and held until the key comes up that typed them. Where an input method runs, letters
/// come frames after their keys.
/// </summary>
sealed class SignKeys(Func<KeyboardKey, bool> isDown)
{
    /// <summary>What keys typed when they were pressed before: with Control held, or an input method behind, no letter tells.</summary>
    readonly Dictionary<KeyboardKey, Key?> known = [];
    readonly Dictionary<KeyboardKey, Key> held = [];
    (KeyboardKey Key, bool IsShifted, Key? Sign) last;

    /// <summary>Of the key before the last one: if that was held for long, its letters still come.</summary>
    Key? signBefore;

    public void Press(KeyboardKey key, bool isShifted, bool isCommand)
    {
        var sign = OnKeypad(key);
        if (sign == null && key >= KeyboardKey.Escape) return;
        sign ??= known.TryGetValue(key, out var typed) ? typed : isCommand ? InAmerica(key) : null;
        signBefore = key == last.Key ? null : last.Sign;
        last = (key, isShifted, sign);
        Hold(key, sign);
    }

    public void Type(int letter)
    {
        var sign = SignOf(letter, last.IsShifted);
        if (sign == last.Sign || sign != null && sign == signBefore) return;
        last.Sign = known[last.Key] = sign;
        Hold(last.Key, sign);
    }

    /// <summary>Ends a frame. What was typed after its key had come up was a short press.</summary>
    public void Release()
    {
        foreach (var key in held.Keys)
            if (!isDown(key)) Hold(key, null);
    }

    void Hold(KeyboardKey key, Key? sign)
    {
        if (held.Remove(key, out var former) && former != sign) InputFeed.Press(former, false);
        if (sign is not { } now) return;
        held[key] = now;
        InputFeed.Press(now, true);
    }

    static Key? OnKeypad(KeyboardKey key) => key switch
    {
        KeyboardKey.KpAdd or KeyboardKey.KpEqual => Key.Plus,
        KeyboardKey.KpSubtract => Key.Minus,
        _ => null,
    };

    static Key? InAmerica(KeyboardKey key) => key switch
    {
        KeyboardKey.Equal => Key.Plus,
        KeyboardKey.Minus => Key.Minus,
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
