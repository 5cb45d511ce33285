using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Dravik.Engine.Hosts;

/// <summary>
/// Closing the window and the sound output waits for the input method and the sound server, for ever if they don't answer.
/// The process would go on unseen, and hold the progress.
/// </summary>
static unsafe class EndWatch
{
    const nint ThisProcess = -1;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    /// <summary>To be called once all is saved. A process that ends by itself in time doesn't notice.</summary>
    public static void Begin(int exitCode)
    {
        // Both are ready before anything closes: while a library hangs as it is unloaded, none can be loaded and no thread starts.
        var end = FindWayOut();
        new Thread(Wait) { IsBackground = true }.Start();

        void Wait()
        {
#pragma warning disable RS0030 // The thread has nothing else to do.
            Thread.Sleep(patience);
#pragma warning restore RS0030
            if (!Debugger.IsAttached) end(exitCode);
        }
    }

    /// <summary>The system's own, for that of .NET waits for the same libraries.</summary>
    static Action<int> FindWayOut()
    {
        if (OperatingSystem.IsWindows())
        {
            var terminate = (delegate* unmanaged<nint, int, int>)NativeLibrary.GetExport(NativeLibrary.Load("kernel32"), "TerminateProcess");
            return exitCode => terminate(ThisProcess, exitCode);
        }
        var exit = (delegate* unmanaged<int, void>)NativeLibrary.GetExport(NativeLibrary.GetMainProgramHandle(), "_exit");
        return exitCode => exit(exitCode);
    }
}
