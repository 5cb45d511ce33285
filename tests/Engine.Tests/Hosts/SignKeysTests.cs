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
        signs = new(down.Contains);
    }

    public void Dispose() => InputFeed.Clear();

    void Press(KeyboardKey key, bool isShifted = false, bool isCommand = false)
    {
        down.Add(key);
        signs.Press(key, isShifted, isCommand);
    }

    /// <summary>The signs that are held in a frame in which these letters came.</summary>
    string Frame(string letters = "")
    {
        foreach (var letter in letters) signs.Type(letter);
        signs.Release();
        InputFeed.Step();
        return (Keyboard.IsHeld(Key.Plus) ? "+" : "") + (Keyboard.IsHeld(Key.Minus) ? "-" : "");
    }

    [Fact]
    public void A_letter_may_come_frames_after_its_key()
    {
        Press(Plus);
        Assert.Equal(["", "+", "+"], [Frame(), Frame("+"), Frame("+")]);
        down.Clear();
        Assert.Equal(["", ""], [Frame("+"), Frame("+")]);

        Press(Minus);
        down.Clear();
        Assert.Equal(["", "-", ""], [Frame("+"), Frame("-"), Frame()]);
    }

    [Fact]
    public void With_Control_a_key_counts_as_what_it_typed_before()
    {
        Press(KeyboardKey.Equal, isCommand: true);
        Assert.Equal("+", Frame());
        down.Clear();
        Assert.Equal("", Frame());

        Press(Minus, isCommand: true);
        Assert.Equal("", Frame());
        down.Clear();
        Press(Minus);
        Assert.Equal("-", Frame("-"));
        down.Clear();
        Assert.Equal("", Frame());
        Press(Minus, isCommand: true);
        Assert.Equal("-", Frame());
    }

    [Fact]
    public void A_key_follows_the_keyboard_that_the_player_changes_to()
    {
        Press(KeyboardKey.Equal);
        Assert.Equal("+", Frame("="));
        down.Clear();
        Frame();
        Press(KeyboardKey.Space);
        down.Clear();
        Frame(" ");
        // A Turkish one has its minus there.
        Press(KeyboardKey.Equal);
        Assert.Equal(["+", "-"], [Frame(), Frame("-")]);
        down.Clear();
        Assert.Equal("", Frame());
    }

    [Theory]
    [InlineData(KeyboardKey.Equal, false, '=', "+")]
    [InlineData(KeyboardKey.Equal, true, '+', "+")]
    [InlineData(KeyboardKey.Minus, true, '_', "-")]
    // A German equals sign.
    [InlineData(KeyboardKey.Zero, true, '=', "")]
    [InlineData(KeyboardKey.KpSubtract, false, '-', "-")]
    public void The_key_with_the_sign_counts_shifted_or_not(KeyboardKey key, bool isShifted, char letter, string held)
    {
        Press(key, isShifted);
        Assert.Equal(held, Frame(letter.ToString()));
        down.Clear();
        Assert.Equal("", Frame(letter.ToString()));
    }
}
