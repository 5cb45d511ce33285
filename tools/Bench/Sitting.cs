using Dravik.Composition;
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Engine.Storage;
using Dravik.Meta.BattlePass;
using Dravik.Meta.Events.Race;

namespace Dravik.Tools.Bench;

/// <summary>The game in its window, with the progress of a player to whom every feature is open. Frames run when asked for.</summary>
sealed class Sitting(FrameLoop loop, WindowRenderer renderer)
{
    /// <summary>Every feature is open by then, and none puts anything into this level.</summary>
    public const int Level = 38;

    public const double FrameBudget = 1000 / 60.0;

    public static readonly string ShippedContent = Path.Combine(System.AppContext.BaseDirectory, "content");

    public static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>Gives a data folder with the player's progress, and removes it afterwards.</summary>
    public static void WithProgress(Action<string> use)
    {
        var folder = Directory.CreateTempSubdirectory("dravik-bench");
        var progress = new PreferenceStore(Path.Combine(folder.FullName, "progress.json"));
        StartOptions.PutAtLevel(progress, Level);
        progress.Flush();
        use(folder.FullName);
        folder.Delete(recursive: true);
    }

    public static void Start(string folder, Action<Sitting> measure)
    {
        HeadStart.Begin(folder);
        Open(new AppController(new() { DataFolder = folder }), GameWindow.Options, measure);
    }

    /// <summary>From the frame on in which the player leaves the menu.</summary>
    public static void Play(Action<Sitting> measure) => WithProgress(folder => Start(folder, sitting =>
    {
        sitting.Until(() => Contexts.app.isGameReady, "the main menu");
        BeginToPlay();
        measure(sitting);
    }));

    public static void Open(IProgram program, WindowOptions options, Action<Sitting> measure)
    {
        var window = new WindowHost(options with { Size = new Vector2Int(540, 960), IsHurried = true });
        var exitCode = window.Run(program, (loop, renderer) => measure(new(loop, renderer)));
        if (exitCode != 0) Environment.Exit(exitCode);
    }

    public static void BeginToPlay()
    {
        DailyRaceService.StartDailyRace(difficulty: 1);
        Contexts.gameState.isPause = false;
    }

    /// <summary>Runs frames until the features have said what they have to say to a player who is new to them.</summary>
    public static void ClosePopups(Action frame)
    {
        // A pass introduces itself again and again until its track was seen.
        foreach (var pass in Contexts.battlePass.GetAllBattlePasses()) pass.isBattlePassScreenSeen = true;
        for (int count = 0, quiet = 0; quiet < 240; count++, quiet++)
        {
            if (count > 3000) throw new TimeoutException("Popups keep coming.");
            foreach (var modal in Contexts.game.GetGroup(GameMatcher.ModalCategory))
            {
                modal.Close();
                quiet = 0;
            }
            frame();
        }
    }

    /// <param name="input">What the player does in it; that counts as logic.</param>
    public (Cost Logic, double Whole) Frame(Action? input = null)
    {
        var start = Cost.SoFar;
        input?.Invoke();
        loop.Step(1 / 60.0);
        var logic = Cost.SoFar - start;
        WindowHost.Present(() => renderer.Draw());
        return (logic, (Cost.SoFar - start).Time);
    }

    /// <summary>The logic of each.</summary>
    public List<Cost> Frames(int count, Action? input = null) => [.. Enumerable.Range(0, count).Select(_ => Frame(input).Logic)];

    /// <summary>Milliseconds for the solid meshes alone.</summary>
    public double BareDraw()
    {
        var start = Cost.SoFar;
        WindowHost.Present(renderer.DrawBare);
        return (Cost.SoFar - start).Time;
    }

    /// <summary>Runs until something has come about, and fails when it doesn't.</summary>
    public void Until(Func<bool> condition, string what)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); Frame())
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60) throw new TimeoutException($"In vain: {what}.");
    }

    public void UntilBlocksShow(int count) => Until(() => Stage.Current.Solid.Sum(batch => batch.Count) >= count, $"{count} blocks");

    /// <summary>Gives the game the time for what it prepares between two moves. Every tenth frame is drawn.</summary>
    public void Linger(int seconds) => Frames(seconds * 6, () =>
    {
        for (var i = 0; i < 9; i++) loop.Step(1 / 60.0);
    });

    /// <summary>Until the level rests. Drawing thousands of blocks without a graphics card takes long, so only its end is drawn.</summary>
    public void Settle()
    {
        ClosePopups(() => loop.Step(1 / 60.0));
        Frames(10);
    }
}
