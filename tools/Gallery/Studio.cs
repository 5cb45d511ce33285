using System.Diagnostics;
using System.Runtime.InteropServices;
using Dravik.Engine.Hosts;
using Dravik.Engine.Logging;

namespace Dravik.Tools.Gallery;

/// <summary>A window for one run of the game after the other; on a machine without a screen, on a virtual one.</summary>
sealed class Studio : IProgram
{
    public static void Open(Vector2Int size, Action<WindowRenderer> work)
    {
        if (OperatingSystem.IsLinux() && WindowNeeds.FindMissing() != null) StartVirtualScreen();
        new WindowHost(new("Dravik gallery") { Size = size, IsMute = true, IsHurried = true }).Run(new Studio(), (_, renderer) => work(renderer));
    }

    void IProgram.Start() { }

    void IProgram.Frame() { }

    void IProgram.Pause(bool paused) { }

    void IProgram.Quit() { }

    /// <summary>It ends with its last connection, and one is held for as long as this process lives.</summary>
    static void StartVirtualScreen()
    {
        try
        {
            using var screen = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 2560x2560x24 -nolisten tcp -terminate")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            SetVariable("DISPLAY", ":" + screen.StandardOutput.ReadLine(), 1);
            XOpenDisplay(0);
        }
        catch (Exception error) when (error is System.ComponentModel.Win32Exception or DllNotFoundException)
        {
            Log.Error("No virtual screen can be started: sudo apt-get install xvfb");
        }
    }

    // Native libraries don't see what .NET sets.
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int overwrites);

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);
}
