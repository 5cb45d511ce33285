/*
 * Types into a TextField through the host's keyboard and checks its text, its events and what the
 * rest of the game notices. StartEditing puts a field on a form of its own over a running level,
 * records its Changed and Ended events in two lists and clicks it, which begins the editing. The
 * tests then type text and keys and compare the field with what was recorded.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Ui;

public class TextFieldTests
{
    readonly List<string> changes = [], ends = [];
    TextField field = null!;

    GameHost StartEditing()
    {
        var game = GameHost.Start(new() { Level = 4 }).Play();
        field = new Blueprint("Form", () =>
        {
            var form = Build.View<Canvas>(out var canvas);
            canvas.Order = 99;
            // The cases with nine characters below rely on this limit of eight.
            form.TextField(maxLength: 8).At(0.5f, 0.5f);
            return form;
        }).Instantiate().GetInChildren<TextField>()!;
        field.Changed += changes.Add;
        field.Ended += ends.Add;
        game.Frames();
        game.Click("TextField");
        return game;
    }

    /// <summary>
    /// The "!" typed last shows where the caret ended up. Backspace at the start and Delete at the
    /// end do nothing, and Copy without a selection takes the whole line. An emoji counts as two
    /// characters: Backspace removes both, and after seven digits it no longer fits, nor does the 9
    /// after it. In the last case the line is full, so even the "!" is refused.
    /// </summary>
    [Theory]
    [InlineData("abc", "ab!", Key.Backspace)]
    [InlineData("abc", "!bc", Key.Home, Key.Backspace, Key.Delete)]
    [InlineData("abc", "a!bc", Key.Left, Key.Left)]
    [InlineData("abc", "abc!", Key.Home, Key.End, Key.Right, Key.Delete)]
    [InlineData("a😀", "a!", Key.Backspace)]
    [InlineData("abc", "!", Key.SelectAll)]
    [InlineData("ab", "abab!", Key.Copy, Key.Paste)]
    [InlineData("a\nb\tc", "abc!")]
    [InlineData("1234567😀9", "1234567!")]
    [InlineData("123456789", "12345678", Key.Home)]
    public void Keys_edit_the_line_at_the_caret(string typed, string result, params Key[] keys)
    {
        using var game = StartEditing();
        game.Type(typed, keys);
        game.Type("!");
        // The last change reported must be the text that stands in the field, also when the final
        // "!" was refused.
        Assert.Equal((result, result), (field.Text, changes[^1]));
    }

    [Fact]
    public void Tags_are_shown_as_they_were_typed()
    {
        using var game = StartEditing();
        game.Type("<b></b>");
        // If the tags were taken as formatting, nothing would be left to measure and the label
        // would be close to zero wide.
        Assert.True(field.Label.PreferredSize().X > 100);
    }

    [Fact]
    public void While_it_is_edited_no_key_reaches_the_game_not_even_the_Escape_that_ends_it()
    {
        using var game = StartEditing();
        // Minus is held for 0.3 seconds while typing goes on. If the key reached the game, the
        // camera would have another position afterwards.
        var place = Camera.Main!.Transform.Position;
        game.Host.HoldKey(Key.Minus);
        game.Seconds(0.3);
        game.Host.ReleaseKey(Key.Minus);
        game.Type("x", Key.Escape);
        Assert.Equal(place, Camera.Main.Transform.Position);
        // The first Escape ends the editing, reports the text once and opens no modal.
        Assert.Equal(["x"], ends);
        Assert.False(ModalService.HasAnyModalUi);

        // The counter-check: with editing over, "y" no longer enters the field, and the same
        // Escape now does reach the game and opens a modal.
        game.Type("y", Key.Escape);
        Assert.Equal("x", field.Text);
        Assert.True(ModalService.HasAnyModalUi);
    }
}
