/*
 * Plays the program in a window on a virtual desktop with the mouse, keys and signals of the
 * system, and reads the outcome from the game's own state. The desktop has to start first, because
 * PlayedWindow waits in its constructor for a window there. The test thread then acts on the
 * window, while Until and Ask run their questions in the game's thread between frames. The crash
 * test does without PlayedWindow and runs a WindowHost directly.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Dravik.App.Splash;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Physics;
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Play;
using Xunit;

using static Dravik.Tests.Desktop.PlayedWindow;

namespace Dravik.Tests.Desktop;

public class PlayedWindowTests
{
    /// <summary>
    /// These number places on the keyboard, not characters, so a plus has another number in each
    /// layout.
    /// </summary>
    const int GermanPlus = 35, GermanMinus = 61, AmericanPlus = 21, AmericanMinus = 20, KeypadPlus = 86, KeypadMinus = 82;
    /// <summary>
    /// Signal numbers for kill. The game is expected to leave with 128 plus the number, so 129 and
    /// 143.
    /// </summary>
    const int HangUp = 1, Terminate = 15;

    [LinuxFact]
    public void A_new_player_wins_the_first_level_on_a_scaled_screen()
    {
        VirtualDesktop.Start(1366, 768, dotsPerInch: 120);
        using var game = new PlayedWindow();
        game.Press("PlayButton");
        Until(() => !GameHost.Contexts.gameState.isPause);
        game.Resize(700, 700);
        // A round begins when a block can be moved or the continue button can be pressed. If
        // FindMove then gives null, the button ended the wait and the level is won.
        while (true)
        {
            Until(() => FindMove() != null || CanPress("ContinueButton"));
            if (Ask(FindMove) is not { } move) break;
            game.Click(move.Point);
            // Without this wait the next search could find the same block again, still on its way.
            Until(() => move.Block.isMovedOut || !move.Block.isEnabled);
        }
        game.Press("ContinueButton");
        Until(() => LevelService.CompletedLevels == 1);
    }

    [LinuxFact]
    public void A_click_within_a_frame_counts_where_it_was_made()
    {
        VirtualDesktop.Start(800, 1000);
        using var game = new PlayedWindow();
        // The mouse is gone in the frame after the click, so the pause ends only if the click
        // counts at the place where it was made.
        game.PressAndLeave("PlayButton");
        Until(() => !GameHost.Contexts.gameState.isPause);
    }

    [LinuxFact]
    public void A_closed_terminal_loses_nothing()
    {
        VirtualDesktop.Start(800, 1000);
        using var game = new PlayedWindow();
        // Setting the value and sending the signal in one question leaves no frame in between in
        // which the value could be saved.
        Ask(() =>
        {
            PreferenceStore.Current.SetInt("LastTap", 7);
            return SendSignal(Environment.ProcessId, HangUp);
        });
        Assert.Equal(128 + HangUp, game.ExitCode);
        // ExitCode has waited for the game to end, so a new store sees what the game left on the
        // disk.
        Assert.Equal(7, new PreferenceStore(Path.Combine(game.Folder, "progress.json")).GetInt("LastTap"));
    }

    [LinuxFact]
    public void A_minimised_game_is_one_pause_and_can_be_ended()
    {
        VirtualDesktop.Start(800, 1000);
        using var game = new PlayedWindow();
        var app = GameHost.Contexts.app;
        Until(() => app.hasSessionStart);
        // Both are taken before the window is minimised: the start of the first session is
        // compared with the later ones.
        var (pauses, start) = (0, Ask(() => app.sessionStart.Value));
        app.GetGroup(AppMatcher.AppPaused).OnEntityAdded += _ => pauses++;

        game.Minimise();
        // Longer than the silence by which a machine that slept is known.
        Task.Delay(6000).Wait();
        var isPaused = app.isAppPaused;
        game.Minimise(false);
        Until(() => app.sessionStart.Value > start);
        // A silence taken for a second pause would make the count 2, and a session begun in
        // between would make the last start differ from the first.
        Assert.Equal((true, 1, start), Ask(() => (isPaused, pauses, app.lastSessionStart.Value)));

        game.Minimise();
        // The signal has to meet a game that is already paused.
        SpinWait.SpinUntil(() => app.isAppPaused);
        SendSignal(Environment.ProcessId, Terminate);
        Assert.Equal(128 + Terminate, game.ExitCode);
    }

    [LinuxFact]
    public void A_crash_is_no_success_though_the_window_still_has_to_close()
    {
        VirtualDesktop.Start(800, 1000);
        var window = new WindowHost(new("Crash") { IsMute = true });
        // The error reaches the caller of Run, and the exit code still has to be 1.
        Assert.Throws<TimeoutException>(() => window.Run(new AlreadyRunningNotice(), (_, _) => throw new TimeoutException()));
        Assert.Equal(1, window.ExitCode);
    }

    [LinuxFact]
    public void Plus_and_minus_are_the_keys_that_show_them()
    {
        VirtualDesktop.Start(800, 1000, keyboard: "de nodeadkeys");
        using var game = new PlayedWindow();
        // What an American keyboard has in their places.
        VirtualDesktop.HoldKey(AmericanPlus);
        // These two stay down to the end. If the game went by places, plus and minus would both
        // count as held and the waits below would fail.
        VirtualDesktop.HoldKey(AmericanMinus);
        foreach (var (plus, minus) in new[] { (GermanPlus, GermanMinus), (KeypadPlus, KeypadMinus) })
        {
            VirtualDesktop.HoldKey(plus);
            Until(() => Keyboard.IsHeld(Key.Plus) && !Keyboard.IsHeld(Key.Minus));
            VirtualDesktop.ReleaseKey(plus);
            VirtualDesktop.HoldKey(minus);
            Until(() => Keyboard.IsHeld(Key.Minus) && !Keyboard.IsHeld(Key.Plus));
            VirtualDesktop.ReleaseKey(minus);
            Until(() => !Keyboard.IsHeld(Key.Minus));
        }
    }

    /// <summary>A block that can leave, once all have come in, and where it is seen.</summary>
    static (GameEntity Block, Vector2 Point)? FindMove()
    {
        if (GameHost.Contexts.game.GetGroup(GameMatcher.FadingIn).Count > 0) return null;
        var occupied = BlockService.GetOccupied(GameHost.Contexts);
        foreach (var block in GameHost.Blocks)
        {
            if (AutoPlayer.WayOut(block, occupied) == null) continue;
            var seen = Camera.Main!.WorldToScreenPoint(block.view.Value.sceneObject.Transform.Position);
            var point = new Vector2(seen.X, seen.Y);
            // The ray goes back through the point that will be clicked. A block in front would
            // take the click, so this one counts only if it is hit first.
            if (Collisions.Raycast(Camera.Main.ScreenPointToRay(point), out var hit) && BlockService.FindBlock(hit) == block) return (block, point);
        }
        return null;
    }

    [DllImport("libc", EntryPoint = "kill")]
    static extern int SendSignal(int process, int signal);
}
