using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Dravik.Engine.Hosts;

/// <summary>
/// Closing the window and the sound output waits for the input method and the sound server, for ever if they don't answer.
/// The process would go on unseen, and hold the progress.
/// </summary>
static class EndWatch
{
    const nint ThisProcess = -1;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);
    static Timer? timer;

    /// <summary>To be called once all is saved. A process that ends by itself in time doesn't notice.</summary>
    public static void Begin(int exitCode) => timer = new(_ => End(exitCode), null, patience, Timeout.InfiniteTimeSpan);

    /// <summary>The way out of .NET waits for the same libraries.</summary>
    static void End(int exitCode)
    {
        if (Debugger.IsAttached) return;
        if (OperatingSystem.IsWindows()) TerminateProcess(ThisProcess, exitCode);
        else ExitAtOnce(exitCode);
    }

    [DllImport("kernel32")]
    static extern int TerminateProcess(nint process, int exitCode);

    [DllImport("libc", EntryPoint = "_exit")]
    static extern void ExitAtOnce(int exitCode);
}
