using System.Runtime.InteropServices;

namespace Dravik.Engine.Hosts;

/// <summary>Looks for what Raylib takes for granted: without it the process would be gone without a word.</summary>
static class WindowNeeds
{
    /// <summary>None when a window can be opened.</summary>
    public static unsafe string? FindMissing()
    {
        if (!OperatingSystem.IsLinux()) return null;
        if (!NativeLibrary.TryLoad("libGL.so.1", out _)) return "A graphics library is missing: sudo apt-get install libgl1 libgl1-mesa-dri";
        if (!NativeLibrary.TryLoad("libX11.so.6", out var x11)) return "A graphics library is missing: sudo apt-get install libx11-6";
        var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        var close = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(x11, "XCloseDisplay");
        var display = open(null);
        if (display == 0) return "There is no screen to open a window on.";
        close(display);
        return null;
    }
}
