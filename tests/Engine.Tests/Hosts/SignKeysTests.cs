/*
 * Checks how SignKeys turns raw key presses and typed letters into a held Key.Plus or Key.Minus.
 * The keys that are down live in a set which SignKeys asks through a delegate, so a test lets go
 * of a key by clearing the set. Frame types one letter, releases, steps InputFeed and then reads
 * Keyboard. InputFeed is static, so it is cleared before and after each test.
 */
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Raylib_cs;
using Xunit;

namespace Dravik.Engine.Tests.Hosts;

public sealed class SignKeysTests : IDisposable
{
    // Where a German keyboard has its plus and minus.
    const KeyboardKey Plus = KeyboardKey.RightBracket, Minus = KeyboardKey.Slash;

    readonly HashSet<KeyboardKey> down = [];
    readonly SignKeys signs;

    public SignKeysTests()
    {
        InputFeed.Clear();
        // Bound to the set itself and not to a copy, so a later down.Clear() counts as letting go.
        signs = new(down.Contains);
    }

    public void Dispose() => InputFeed.Clear();

    void Press(KeyboardKey key, bool isShifted = false, bool isShortcut = false)
    {
        down.Add(key);
        signs.Press(key, isShifted, isShortcut);
    }

    /// <summary>The signs that are held in a frame in which this letter came.</summary>
    string Frame(char letter = default)
    {
        signs.Type(letter);
        signs.Release();
        InputFeed.Step();
        return (Keyboard.IsHeld(Key.Plus) ? "+" : "") + (Keyboard.IsHeld(Key.Minus) ? "-" : "");
    }

    [Fact]
    public void A_letter_may_come_frames_after_its_key()
    {
        Press(Plus);
        Assert.Equal(["", "+", "+"], [Frame(), Frame('+'), Frame('+')]);
        down.Clear();
        Assert.Equal(["", ""], [Frame('+'), Frame('+')]);

        Press(Minus);
        down.Clear();
        // The key is already up when its letter comes, yet the sign is held for that one frame.
        // The second '-' has no press left to belong to.
        Assert.Equal(["", "-", "", ""], [Frame(), Frame('-'), Frame('-'), Frame()]);
    }

    [Fact]
    public void With_Control_a_key_counts_as_what_it_typed_before()
    {
        string WithControl(KeyboardKey key)
        {
            Press(key, isShortcut: true);
            var signs = Frame();
            down.Clear();
            Assert.Equal("", Frame());
            return signs;
        }

        // Nothing was typed yet, so the keys count by their default meaning, and the German plus
        // key has none.
        Assert.Equal(["+", "-", ""], [WithControl(KeyboardKey.Equal), WithControl(KeyboardKey.Minus), WithControl(Plus)]);
        Press(Plus);
        Frame('+');
        down.Clear();
        Frame();
        Press(Plus, isShifted: true);
        // A shifted '*' from the same key holds nothing and doesn't undo the '+' it typed
        // unshifted, which Control then goes by.
        Assert.Equal("", Frame('*'));
        Assert.Equal("+", WithControl(Plus));
    }

    [Theory]
    [InlineData(KeyboardKey.Equal, false, '=', "+")]
    [InlineData(KeyboardKey.Equal, true, '+', "+")]
    [InlineData(KeyboardKey.Minus, true, '_', "-")]
    // A German equals sign.
    [InlineData(KeyboardKey.Zero, true, '=', "")]
    // An input method may keep the letter.
    [InlineData(KeyboardKey.KpSubtract, false, default(char), "-")]
    public void The_key_with_the_sign_counts_shifted_or_not(KeyboardKey key, bool isShifted, char letter, string held)
    {
        Press(key, isShifted);
        Assert.Equal(held, Frame(letter));
        down.Clear();
        Assert.Equal("", Frame(letter));
    }
}
