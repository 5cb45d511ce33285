using System.Collections.Concurrent;
using System.Numerics;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Logging;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Util.Lifetime;
using Dravik.Util.Objects;
using Xunit.Sdk;

namespace Dravik.Tests;

/// <summary>
/// The real game without a window, with a clock and a pointer in the test's hand. An error in the log fails the test,
/// unless it is expected; so does a report that got lost. Dispose quits the game and leaves nothing behind.
/// </summary>
public sealed partial class GameHost : IDisposable
{
    const int KeptLogLines = 500;

    /// <summary>How the log tells of a report that failed and was left out, as one with a mistyped name is.</summary>
    const string LostReport = "[Warn] Tracking: ";

    readonly LogSink oldSink = Log.Sink;
    readonly List<string> errors = [];
    readonly Func<StartOptions> options;
    readonly string? ownFolder;
    HeadlessHost host;

    /// <summary>Starts the plain puzzle, without the features around it. <see cref="Start"/> offers more.</summary>
    /// <param name="options">None starts on an empty data folder.</param>
    public GameHost(StartOptions? options = null) : this(new GameSetup(), options)
    {
    }

    GameHost(GameSetup setup, StartOptions? given)
    {
        Content.Open(Path.Combine(System.AppContext.BaseDirectory, "content"));
        Log.Sink = (level, message, error) =>
        {
            LogLines.Enqueue(message);
            if (LogLines.Count > KeptLogLines) LogLines.TryDequeue(out _);
            if (level == LogLevel.Error || message.StartsWith(LostReport, StringComparison.Ordinal)) lock (errors) errors.Add(error == null ? message : $"{message}\n{error}");
        };
        if (given == null) ownFolder = NewDataFolder();
        options = () => setup.Apply((given ?? new() { DataFolder = ownFolder }) with { Seed = SeededAttribute.NextSeed() });
        setup.WriteProgress(options().DataFolder);
        ExpectsErrors = setup.ExpectsErrors;
        host = new(new AppController(options()), date: setup.Calendar());
    }

    public static string NewDataFolder() => Directory.CreateTempSubdirectory("dravik-test-").FullName;

    /// <summary>The latest ones.</summary>
    public ConcurrentQueue<string> LogLines { get; } = [];

    public static Contexts Contexts => Contexts.sharedInstance;
    public HeadlessHost Host => host;

    /// <summary>Errors are part of what the test shows.</summary>
    public bool ExpectsErrors { get; set; }
    public IReadOnlyList<string> Errors => errors;

    /// <summary>For a test that watches while somebody else plays.</summary>
    public event Action? AfterFrame;

    /// <summary>Runs frames of 1/60 s.</summary>
    public void Frames(int count = 1)
    {
        for (var frame = 0; frame < count; frame++)
        {
            host.Frames(1);
            AfterFrame?.Invoke();
        }
        if (errors.Count > 0 && !ExpectsErrors) throw new XunitException("The game logged an error: " + errors[0]);
    }

    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds * 60 - 1e-6));

    /// <summary>Runs until something is true, and fails if that takes longer than so many seconds.</summary>
    public void Until(Func<bool> condition, double seconds = 10)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame > seconds * 60) throw new XunitException($"Still not so after {seconds} s.");
            Frames();
        }
    }

    /// <summary>Clicks the middle of the topmost living object with this name, whatever lies over it. Lists scroll to it first.</summary>
    public void Click(string name)
    {
        var found = Find(name) ?? throw new XunitException($"Nothing called \"{name}\" is on screen.");
        if (found.GetInParents<ScrollView>() is { } list)
            list.NormalizedPosition = list.NormalizedPosition with { Y = list.GetElementNormalizedVerticalPosition(found.Rect, 0.5f) };
        Click(Middle(found));
    }

    public void Click(Vector2 screenPoint)
    {
        host.MovePointer(screenPoint);
        host.Press();
        Frames();
        host.Release();
        Frames();
    }

    /// <summary>Clicks a block where the camera sees it.</summary>
    public void Tap(GameEntity block)
    {
        var point = Camera.Main!.WorldToScreenPoint(block.view.Value.sceneObject.Transform.Position);
        Click(new Vector2(point.X, point.Y));
    }

    /// <summary>The last active object with this name, which is drawn over the others.</summary>
    public static SceneObject? Find(string name) =>
        World.Roots.SelectMany(root => Named(root, name)).LastOrDefault();

    public static T? Find<T>() where T : class =>
        World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<T>()).LastOrDefault();

    public static Vector2 Middle(SceneObject found) => found.Rect.GetScreenRect().Center;

    public void Dispose()
    {
        host.Dispose();
        PerRun.Reset();
        Log.Sink = oldSink;
        if (ownFolder != null) Directory.Delete(ownFolder, recursive: true);
    }

    static IEnumerable<SceneObject> Named(Transform place, string name)
    {
        if (!place.SceneObject.ActiveInHierarchy) yield break;
        if (place.SceneObject.Name == name) yield return place.SceneObject;
        foreach (var child in place.Children)
            foreach (var found in Named(child, name))
                yield return found;
    }
}
