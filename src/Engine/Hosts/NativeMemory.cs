using System.Runtime.InteropServices;

namespace Dravik.Engine.Hosts;

/// <summary>What pictures and the graphics driver take outside of the managed heap.</summary>
static unsafe class NativeMemory
{
    const int TrimThreshold = -1, MapThreshold = -3;
    const int LargeBlock = 256 << 10, Spare = 64 << 20;

    static readonly TimeSpan trimInterval = TimeSpan.FromSeconds(3);
    static Timer? trimmer;

    /// <summary>
    /// The GNU allocator keeps ever larger blocks for later once it has seen some freed: pictures that were uploaded
    /// would hold 50 MB for good. With a fixed limit they go back to the system at once. Small blocks go back only now
    /// and then: a driver that draws in software frees them after each frame, and is half as fast if it must ask again.
    /// </summary>
    public static void GiveBackWhatIsFree()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out var mallopt) || !NativeLibrary.TryGetExport(library, "malloc_trim", out var trim)) return;
        var set = (delegate* unmanaged<int, int, int>)mallopt;
        set(MapThreshold, LargeBlock);
        set(TrimThreshold, Spare);
        trimmer ??= new(_ => ((delegate* unmanaged<nuint, int>)trim)(0), null, trimInterval, trimInterval);
    }
}
