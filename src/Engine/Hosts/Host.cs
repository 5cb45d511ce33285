using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Ui;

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

    /// <summary>Frees the pictures that aren't seen and the sounds that aren't heard. They are made again when needed.</summary>
    public static void UnloadUnusedAssets()
    {
        TextureCache.ForgetUnseen(keep: 0);
        SoundDevice.Current?.ForgetSilent();
    }

    /// <summary>Ends the program after this frame.</summary>
    public void Quit() => IsQuitting = true;

    public void Quit(int exitCode)
    {
        ExitCode = exitCode;
        Quit();
    }

    /// <summary>The program was started for a developer.</summary>
    public bool IsDebug { get; set; }

    /// <summary>The most frames in a second; 0 leaves it to the monitor.</summary>
    public int TargetFrameRate { get; set; }

    /// <summary>A frame waits until the monitor is ready for it.</summary>
    public bool FollowsMonitor { get; set; } = true;

    public bool IsQuitting { get; private set; }

    /// <summary>What the program's caller learns in the end. 0 says that all went well.</summary>
    public int ExitCode { get; set; }

    /// <summary>The pixels of the portrait screen that nothing covers: in a window, all.</summary>
    public Rect SafeArea { get => field == default ? new(0, 0, Screen.Width, Screen.Height) : field; set; }

    /// <summary>The system's language as a culture, such as "de" or "zh-Hant".</summary>
    public virtual string Language => System.Globalization.CultureInfo.CurrentUICulture.Name;

    /// <summary>The text that the system holds for pasting.</summary>
    public virtual string Clipboard { get; set; } = "";

    /// <summary>Whether the machine is in a network. That doesn't say that any server answers.</summary>
    public abstract NetworkReachability NetworkStatus { get; }

    /// <summary>Shows a page of the web. <see cref="Web.WebAddress"/> lets no other address through.</summary>
    internal abstract void OpenAddress(Uri address);
}
