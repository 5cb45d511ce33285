using System.Runtime.InteropServices;
using Dravik.Engine.Logging;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>Looks for what Raylib takes for granted: without it the process would be gone without a word.</summary>
static class WindowNeeds
{
    const string NoLibrary = "The library that opens the game's window can't be loaded. "
        + "It is made for 64-bit processors by Intel and AMD, on macOS also for Apple's, and on Linux needs glibc 2.35 or newer.";

    const string NoScreen = "There is no screen to open a window on.";
    const string NoXwayland = "On a Wayland desktop the game needs Xwayland: sudo apt-get install xwayland, then log in again.";

    /// <summary>None when a window can be opened.</summary>
    public static unsafe string? FindMissing()
    {
        if (!NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out _)) return NoLibrary;
        if (!OperatingSystem.IsLinux()) return null;
        if (!NativeLibrary.TryLoad("libGL.so.1", out _)) return "A graphics library is missing: sudo apt-get install libgl1 libgl1-mesa-dri";
        if (!NativeLibrary.TryLoad("libX11.so.6", out var x11)) return "A graphics library is missing: sudo apt-get install libx11-6";
        var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        var close = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(x11, "XCloseDisplay");
        var display = open(null);
        if (display == 0) return Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null or "" ? NoScreen : NoXwayland;
        close(display);
        return null;
    }

    /// <summary>On Windows in a box as well: the console of a double-clicked game closes with it.</summary>
    public static void Tell(string missing, WindowOptions options)
    {
        Log.Error(missing);
        if (OperatingSystem.IsWindows() && options.Frames == null) _ = MessageBox(0, missing, options.Title, ErrorIcon);
    }

    const uint ErrorIcon = 0x10;

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint owner, string text, string title, uint kind);
}
