using System.Diagnostics;
using Dravik.Engine.Input;
using Xunit.Sdk;

namespace Dravik.Tests;

public static class GameHostExtensions
{
    /// <summary>Types into the field that is being edited, then presses the keys one by one.</summary>
    public static void Type(this GameHost game, string text, params Key[] keys)
    {
        game.Host.Type(text);
        game.Frames();
        foreach (var key in keys) game.Press(key);
    }

    /// <summary>Clicks the buttons one after the other, and gives up where something comes in between.</summary>
    public static void Follow(this GameHost game, params string[] buttons)
    {
        foreach (var button in buttons.TakeWhile(name => GameHost.Find(name) != null))
        {
            game.Click(button);
            game.Seconds(0.8);
        }
    }

    /// <summary>For what comes from a server or another thread: frames run no faster than in a window.</summary>
    public static void UntilInRealTime(this GameHost game, Func<bool> condition, double seconds = 30)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); game.Frames())
        {
            if (watch.Elapsed.TotalSeconds > seconds) throw new XunitException($"Still not so after {seconds} s.");
            Task.Delay(16).Wait();
        }
    }

    /// <summary>Runs frames in real time until the task has its result.</summary>
    public static T Await<T>(this GameHost game, Task<T> task)
    {
        game.UntilInRealTime(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }
}
