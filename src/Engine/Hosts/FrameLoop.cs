using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Logging;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Storage;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Engine.Hosts;

/// <summary>
/// The order of a frame, the same for every host: input, clock, posted work, interface events, behaviours, routines,
/// timers and tweens, the program's systems, late updates, removal, layout. The host draws afterwards.
/// </summary>
public sealed class FrameLoop
{
    /// <summary>What the first frame after a pause counts at most.</summary>
    const double FirstStep = 1 / 60.0;

    readonly IProgram program;
    readonly TimeProvider? wallClock;
    readonly (string Name, Action Run)[] stages;
    readonly LogSink sink = Log.Sink;
    double delta;
    bool isPaused, isFirst, hasQuit;

    /// <param name="wallClock">None takes the machine's.</param>
    public FrameLoop(IProgram program, TimeProvider? wallClock = null)
    {
        this.program = program;
        this.wallClock = wallClock;
        stages =
        [
            ("input", InputFeed.Step),
            ("clock", () => Clock.Step(delta)),
            ("posted work", MainThread.RunPosted),
            ("pointer events", Interface.DispatchPointer),
            ("updates", World.Update),
            ("tweens", () => Tweens.Update(Clock.DeltaTime, Clock.UnscaledDeltaTime)),
            ("systems", program.Frame),
            ("late updates", World.LateUpdate),
            ("removal", World.RemoveDestroyed),
            ("layout", Interface.Layout),
            ("touches", Touches.Settle),
            ("preferences", () => PreferenceStore.Current.Save()),
        ];
    }

    /// <summary>A program that can't start says so to the caller.</summary>
    public void Start()
    {
        MainThread.Install();
        Clock.Start(wallClock);
        program.Start();
    }

    /// <param name="seconds">Real time since the last frame.</param>
    public void Step(double seconds)
    {
        if (isPaused || hasQuit) return;
        delta = isFirst ? Math.Min(seconds, FirstStep) : seconds;
        isFirst = false;
        foreach (var (name, run) in stages) Guard(name, run);
    }

    public void Pause(bool paused)
    {
        if (isPaused == paused || hasQuit) return;
        (isPaused, isFirst) = (paused, true);
        if (paused) InputFeed.LoseFocus();
        Guard(paused ? "pause" : "resume", () => program.Pause(paused));
        if (paused) Guard("preferences", PreferenceStore.Current.Flush);
    }

    /// <summary>Ends the program and empties the engine for the next one.</summary>
    public void Quit()
    {
        if (hasQuit) return;
        hasQuit = true;
        Clock.Stop();
        Guard("quit", program.Quit);
        Guard("removal of the scene", World.Clear);
        Guard("removal of the pictures", Stage.Clear);
        Guard("removal of the tweens", Tweens.Clear);
        Guard("removal of the interface", Interface.Clear);
        Guard("preferences", PreferenceStore.Current.Flush);
        MainThread.Stop();
        InputFeed.Clear();
        Screen.Reset();
        SceneLighting.Reset();
        Collisions.Gravity = Collisions.EarthGravity;
        Clock.Start();
        PreferenceStore.Current = new();
        Log.Sink = sink;
    }

    static void Guard(string stage, Action run)
    {
        try
        {
            run();
        }
        catch (Exception error)
        {
            Log.Error($"Error in the frame's stage \"{stage}\"", error);
        }
    }
}
