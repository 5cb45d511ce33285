/*
 * Checks that InputFeed queues pointer and key events and hands them out over several frames, so
 * that a press and its release stay apart even when both come before one Step. A test feeds its
 * events first; each Step then shows the next part of them in Pointer and Keyboard. The feed is
 * static and is cleared around each test.
 */
using Dravik.Engine.Input;
using Xunit;

namespace Dravik.Engine.Tests.Input;

public sealed class InputTests : IDisposable
{
    public InputTests() => InputFeed.Clear();
    public void Dispose() => InputFeed.Clear();

    static string Frame(PointerButton button = PointerButton.Left)
    {
        InputFeed.Step();
        return (Pointer.WentDown(button) ? "down " : "") + (Pointer.IsHeld(button) ? "held " : "")
            + (Pointer.WentUp(button) ? "up " : "") + (Pointer.WasCancelled(button) ? "cancelled " : "");
    }

    [Fact]
    public void A_quick_click_takes_two_frames_and_stays_in_place()
    {
        InputFeed.Move(new(10, 10));
        InputFeed.Press(PointerButton.Left, true);
        InputFeed.Move(new(30, 10));
        InputFeed.Press(PointerButton.Left, false);
        // The five events take three steps: down at 10, then the move to 30 with the release, then
        // the second press. The fourth step finds the queue empty, so the button is only held and
        // Delta is zero.
        InputFeed.Press(PointerButton.Left, true);
        Assert.Equal("down held ", Frame());
        Assert.Equal(new(10, 10), Pointer.Position);
        Assert.Equal("up ", Frame());
        Assert.Equal((new Vector2(30, 10), new Vector2(20, 0)), (Pointer.Position, Pointer.Delta));
        Assert.Equal("down held ", Frame());
        Assert.Equal("held ", Frame());
        Assert.Equal(default, Pointer.Delta);
    }

    [Fact]
    public void A_lost_focus_cancels_what_is_held()
    {
        InputFeed.Press(PointerButton.Right, true);
        InputFeed.Press(Key.Left, true);
        InputFeed.LoseFocus();
        // A release after the lost focus must not turn the cancel into an "up", nor add a frame of
        // its own.
        InputFeed.Press(PointerButton.Right, false);
        Assert.Equal("down held ", Frame(PointerButton.Right));
        Assert.True(Keyboard.WentDown(Key.Left));
        Assert.Equal("cancelled ", Frame(PointerButton.Right));
        Assert.False(Keyboard.IsHeld(Key.Left));
        Assert.Equal("", Frame(PointerButton.Right));
    }

    [Fact]
    public void A_key_goes_down_for_one_frame()
    {
        InputFeed.Press(Key.Escape, true);
        // A repeated press without a release between must not make the key go down twice.
        InputFeed.Press(Key.Escape, true);
        InputFeed.Press(Key.Escape, false);
        InputFeed.Step();
        Assert.True(Keyboard.WentDown(Key.Escape) && Keyboard.IsHeld(Key.Escape));
        InputFeed.Step();
        Assert.False(Keyboard.WentDown(Key.Escape) || Keyboard.IsHeld(Key.Escape));
    }

    [Fact]
    public void Fingers_rest_after_their_frame_and_leave_after_their_end()
    {
        Touches.Set(new Touch(1, new(5, 5), new(2, 0), TouchPhase.Moved), new Touch(2, default, default, TouchPhase.Ended));
        // Settle drops the ended finger 2 and keeps finger 1 at its place, with its delta set to
        // zero.
        Touches.Settle();
        Assert.Equal([new Touch(1, new(5, 5), default, TouchPhase.Stationary)], Touches.All);
    }
}
