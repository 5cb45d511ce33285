using System.Runtime.InteropServices;

namespace Dravik.Engine.Hosts;

/// <summary>What pictures and the graphics driver take outside of the managed heap.</summary>
static unsafe class NativeMemory
{
    const int TrimThreshold = -1, MapThreshold = -3;
    const int LargeBlock = 256 << 10, Spare = 2 << 20;

    /// <summary>
    /// The GNU allocator keeps ever larger blocks for later once it has seen some freed: pictures that were uploaded
    /// would hold 50 MB for good. With a fixed limit they go back to the system at once. Small blocks are kept:
    /// a driver that draws in software would else give them back and ask for them again in every frame.
    /// </summary>
    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out var address)) return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(MapThreshold, LargeBlock);
        set(TrimThreshold, Spare);
    }
}
