using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>
/// Where the graphics driver is too old, Raylib reports it and then crashes. Its report is the last moment in which the
/// player can be told, and asking the driver beforehand would delay every start.
/// </summary>
static unsafe class DriverWatch
{
    const string NoOpenGl = "The game needs OpenGL 3.3, and this computer's graphics driver doesn't offer it. "
        + "A newer driver may help; virtual machines and remote desktops often have none.";

    /// <summary>The interfaces between windows and OpenGL, as their errors begin.</summary>
    static readonly string[] interfaces = ["GLX: ", "WGL: ", "NSGL: ", "EGL: "];

    static WindowOptions current = null!;

    public static void OpenWindow(Vector2Int size, WindowOptions options)
    {
        current = options;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.InitWindow(size.X, size.Y, options.Title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* format, sbyte* values)
    {
        var report = Raylib_cs.Logging.GetLogMessage((nint)format, (nint)values);
        if (!Array.Exists(interfaces, report.Contains)) return;
        WindowNeeds.Tell(NoOpenGl, current);
        Environment.Exit(1);
    }
}
