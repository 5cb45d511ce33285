/*
 * Gives the player its careless side: Blunder draws one clumsy deed and runs it through Note,
 * which puts it in Memory before it happens. Act calls it about once in 6 acts in menus and
 * between levels, once in 40 otherwise. Press, Drag and RestOnPointer turn a deed into host input
 * with frames in between; Hurry uses RestOnPointer too.
 */
using System.Numerics;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;

namespace Dravik.Tests.Play;

// What nobody does on purpose.
sealed partial class AutoPlayer
{
    void Blunder()
    {
        // Drawn once for whichever case comes up. The wild clicks stray up to 60 from it, so some
        // can land off the screen.
        var point = new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
        switch (random.Next(11))
        {
            case 0: Note("clicks wildly", () => { for (var i = 0; i < 12; i++) game.Click(point + new Vector2(random.Next(-60, 60), random.Next(-60, 60))); }); break;
            case 1: Note("presses Escape", () => Press(Key.Escape)); break;
            case 2: Note("presses Escape twice", () => { Press(Key.Escape); Press(Key.Escape); }); break;
            case 3: Note("resizes", () => game.Host.Resize(random.Next(360, 2560), random.Next(360, 1440))); break;
            case 4: Note("minimises", () => { game.Host.Minimise(true); game.Frames(30); game.Host.Minimise(false); }); break;
            // Sends no release: focus goes while the button is still down.
            case 5: Note("leaves while holding a block", () => { game.Host.MovePointer(point); game.Host.Press(); game.Frames(3); game.Host.LoseFocus(); }); break;
            case 6: Note("turns the wheel", () => { game.Host.MovePointer(point); game.Host.Turn(random.Next(-8, 9)); }); break;
            case 7: Note("pans", () => Drag(point, Middle, PointerButton.Right)); break;
            case 8: Note("drags", () => Drag(point, Middle, PointerButton.Left)); break;
            case 9: Note("clicks a button twice", () => { ClickButton(); ClickButton(); }); break;
            default: Note("thinks", () => game.Seconds(20)); break;
        }
        game.Frames(random.Next(4));
    }

    void RestOnPointer()
    {
        game.Host.MovePointer(Corner);
        game.Host.Press();
        game.Frames(30);
        game.Host.Release();
        game.Frames();
    }

    void Press(Key key)
    {
        game.Host.PressKey(key);
        game.Frames(2);
    }

    /// <summary>
    /// A frame follows each step, so that press, moves and release aren't lumped together. From (0,
    /// 0) to (400, 200) it passes (200, 100).
    /// </summary>
    void Drag(Vector2 from, Vector2 to, PointerButton button)
    {
        game.Host.MovePointer(from);
        game.Host.Press(button);
        game.Frames();
        game.Host.MovePointer((from + to) / 2);
        game.Frames();
        game.Host.MovePointer(to);
        game.Frames();
        game.Host.Release(button);
        game.Frames();
    }
}
