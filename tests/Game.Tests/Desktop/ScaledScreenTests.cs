/*
 * Plays the first level to its win in the window of a program started in this process, then checks
 * that it leaves with code 0. The game runs in a long-running task, while the test thread looks
 * for the window, clicks and waits. Until repeats a condition through Ask, which posts it to the
 * game's thread and hands the answer or the error back. The game has to end before the per-run
 * state is reset and the folder deleted.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Play;
using Dravik.Util.Lifetime;
using Xunit;
using Xunit.Sdk;

namespace Dravik.Tests.Desktop;

/// <summary>The whole program in this process, in its own window, played by a real mouse.</summary>
public class ScaledScreenTests
{
    /// <summary>
    /// Limits each Until and each Ask on its own, not the test as a whole.
    /// </summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    [LinuxFact]
    public void A_new_player_wins_the_first_level_on_a_scaled_screen()
    {
        VirtualDesktop.Start(1366, 768, dotsPerInch: 120);
        var folder = GameHost.NewDataFolder();
        var game = Task.Factory.StartNew(() => Dravik.Desktop.Program.Main(["--data", folder, "--mute"]), TaskCreationOptions.LongRunning);
        try
        {
            // Wait gives false after 100 ms while the game runs, which paces the search. It gives
            // true once the game has left, and the test fails at once.
            string? window;
            while ((window = VirtualDesktop.FindWindow("Dravik")) == null) Assert.False(game.Wait(100), "The game left.");
            WinFirstLevel(window);
        }
        finally
        {
            // In the finally, so that a failed play also ends its game before another test starts
            // one.
            MainThread.Post(() => Host.Current.Quit());
            game.Wait();
            PerRun.Reset();
        }
        Assert.Equal(0, game.Result);
        Directory.Delete(folder, recursive: true);
    }

    static void WinFirstLevel(string window)
    {
        Press(window, "PlayButton");
        Until(() => !GameHost.Contexts.gameState.isPause);
        VirtualDesktop.Resize(window, 700, 700);
        // Click compares the size of the window with the one the game knows, so the game must have
        // taken in the new size first.
        Until(() => Screen.Window.Size == new Vector2(700, 700));
        while (true)
        {
            Until(() => FindMove() != null || CanPress("ContinueButton"));
            // Asked anew after the wait: null now means that the continue button ended it.
            if (Ask(FindMove) is not { } move) break;
            Click(window, () => move.Point);
            Until(() => move.Block.isMovedOut || !move.Block.isEnabled);
        }
        Press(window, "ContinueButton");
        Until(() => LevelService.CompletedLevels == 1);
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
            // A block that can leave may still be covered at this point. Only one that the ray
            // meets first would get the click.
            if (Collisions.Raycast(Camera.Main.ScreenPointToRay(point), out var hit) && BlockService.FindBlock(hit) == block) return (block, point);
        }
        return null;
    }

    static void Press(string window, string button)
    {
        Until(() => IsReady(button));
        Click(window, () => GameHost.Middle(GameHost.Find(button)!));
    }

    /// <summary>Clicks the pixel of the screen where the game shows this point.</summary>
    static void Click(string window, Func<Vector2> findPoint)
    {
        var place = VirtualDesktop.PlaceOf(window);
        Assert.Equal(new(place.Width, place.Height), Screen.Window.Size);
        var inWindow = Ask(() => findPoint() - new Vector2(Screen.Window.X, Screen.Window.Y));
        // The game counts y upwards from the lower edge, the screen downwards from the upper one.
        // With a window 700 high at (100, 50), the point (200, 300) in it becomes the pixel (300,
        // 450).
        VirtualDesktop.Click(place.X + (int)inWindow.X, place.Y + place.Height - (int)inWindow.Y);
    }

    static void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        // The compiler fills in what with the text of the condition, so the failure says which
        // wait was in vain.
        for (var watch = Stopwatch.StartNew(); !Ask(condition); Task.Delay(16).Wait())
            if (watch.Elapsed > patience) throw new XunitException("In vain: " + what);
    }

    /// <summary>Between two frames of the game, in its own thread.</summary>
    static T Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>();
        MainThread.Post(() =>
        {
            // An error is carried to the test thread instead of breaking the game's loop.
            try { answer.SetResult(question()); }
            catch (Exception error) { answer.SetException(error); }
        });
        return answer.Task.WaitAsync(patience).GetAwaiter().GetResult();
    }
}
