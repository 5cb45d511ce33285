namespace Dravik.Engine.Hosts;

/// <summary>What a host runs.</summary>
public interface IProgram
{
    /// <summary>Called once, before the first frame. Longer work goes on in tasks.</summary>
    void Start();

    /// <summary>The game's own systems: execute, then cleanup.</summary>
    void Frame();

    /// <summary>Minimised or asleep. No frame runs until it is over.</summary>
    void Pause(bool paused);

    /// <summary>The one way out, whatever asked for it: tear down, then save. Runs once.</summary>
    void Quit();
}

/// <summary>The machine below the program: a window, or nothing but a clock and a pointer that a test holds.</summary>
public abstract class Host
{
    public static Host Current { get; protected set; } = null!;

    /// <summary>Ends the program after this frame.</summary>
    public void Quit(int exitCode = 0) => throw new NotImplementedException();

    /// <summary>The system's language as a culture, such as "de" or "zh-Hant".</summary>
    public virtual string Language => System.Globalization.CultureInfo.CurrentUICulture.Name;

    public abstract bool HasWindow { get; }
    public abstract void SetFullScreen(bool fullScreen);
    public abstract void OpenAddress(Uri address);
}

/// <summary>
/// The order of a frame, the same for every host: input, clock, posted work, interface events, behaviours, routines,
/// timers and tweens, the program's systems, late updates, removal, layout. The host draws afterwards.
/// </summary>
public sealed class FrameLoop(IProgram program)
{
    public void Start() => throw new NotImplementedException();

    /// <param name="seconds">Real time since the last frame.</param>
    public void Step(double seconds) => throw new NotImplementedException();

    public void Pause(bool paused) => throw new NotImplementedException();
    public void Quit() => throw new NotImplementedException();

    internal IProgram Program => program;
}
