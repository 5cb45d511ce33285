using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Util.Lifetime;
using Xunit;
using Xunit.Sdk;

namespace Dravik.Tests.Desktop;

/// <summary>The whole program in this process, as a new player starts it, in its own window on the <see cref="VirtualDesktop"/>.</summary>
sealed class PlayedWindow : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    readonly Task<int> game;
    readonly string window;

    public string Folder { get; } = GameHost.NewDataFolder();

    /// <summary>Waits for the game to leave.</summary>
    public int ExitCode => game.Result;

    public PlayedWindow()
    {
        game = Task.Factory.StartNew(() => Dravik.Desktop.Program.Main(["--data", Folder, "--mute"]), TaskCreationOptions.LongRunning);
        string? found;
        while ((found = VirtualDesktop.FindWindow("Dravik")) == null)
            if (game.Wait(100)) throw new XunitException("The game left.");
        window = found;
    }

    public void Resize(int width, int height)
    {
        VirtualDesktop.Resize(window, width, height);
        Until(() => Screen.Window.Size == new Vector2(width, height));
    }

    public void Minimise(bool isMinimised = true) => VirtualDesktop.Minimise(window, isMinimised);

    public void Press(string button)
    {
        Until(() => IsReady(button));
        Click(Ask(() => GameHost.Middle(GameHost.Find(button)!)));
    }

    /// <summary>The click is over within a frame, and in the next one the mouse is elsewhere.</summary>
    public void PressAndLeave(string button)
    {
        Until(() => IsReady(button));
        var (x, y) = PixelOf(Ask(() => GameHost.Middle(GameHost.Find(button)!)));
        MainThread.Post(() =>
        {
            VirtualDesktop.Click(window, x, y);
            MainThread.Post(() => VirtualDesktop.Move(window, 1, 1));
        });
    }

    /// <summary>Clicks the pixel where the window shows this point, once the mouse has come there.</summary>
    public void Click(Vector2 point)
    {
        var (x, y) = PixelOf(point);
        VirtualDesktop.Move(window, x, y);
        Until(() => Vector2.Distance(Pointer.Position, point) < 2);
        VirtualDesktop.Click(window, x, y);
    }

    (int X, int Y) PixelOf(Vector2 point)
    {
        var shown = Ask(() => Screen.Window);
        Assert.Equal(VirtualDesktop.SizeOf(window), shown.Size);
        return ((int)(point.X - shown.X), (int)(shown.Height - (point.Y - shown.Y)));
    }

    public static void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var watch = Stopwatch.StartNew(); !Ask(condition); Task.Delay(16).Wait())
            if (watch.Elapsed > patience) throw new XunitException("In vain: " + what);
    }

    /// <summary>Between two frames of the game, in its own thread.</summary>
    public static T Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>();
        MainThread.Post(() =>
        {
            try { answer.SetResult(question()); }
            catch (Exception error) { answer.SetException(error); }
        });
        return answer.Task.WaitAsync(patience).GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        MainThread.Post(static () => Host.Current.Quit());
        game.Wait();
        PerRun.Reset();
        Directory.Delete(Folder, recursive: true);
    }
}
