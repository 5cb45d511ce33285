/*
 * Collects timed frames and markers and logs them as an indented report. CreateFrame opens an
 * entry and CloseFrame closes the one opened last, so the calls must be paired and nested like a
 * stack. The state sits in one Recording, whose stopwatch starts on first use and gives the end
 * times. Closing the last open frame prints the report.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Dravik.Engine.Hosts;

namespace Dravik.App.Debugging;

/// <summary>Times parts of the start-up. A game started with --debug prints them once, as soon as no frame is open.</summary>
public static class Profiling
{
    static readonly PerRun<Recording> recording = new(() => new());

    sealed class Recording
    {
        public Stopwatch Watch { get; } = Stopwatch.StartNew();
        public List<ProfilingInfo> Logs { get; } = [];
        public List<ProfilingInfo> Open { get; } = [];
        public bool IsPrinted { get; set; }
    }

    static Recording Current => recording.Value;

    /// <param name="method">Without one it is named after its caller.</param>
    public static ProfilingInfo CreateFrame(string method = "", string text = "", [CallerFilePath] string file = "", [CallerMemberName] string caller = "")
    {
        var frame = new ProfilingInfo(method == "" ? CurrentMethod(file, caller) : method, text);
        // Must come before the frame is added to Open. Otherwise a first frame would be its own
        // outermost frame, land in its own Inner list and send Report into endless recursion.
        Record(frame);
        Current.Open.Add(frame);
        return frame;
    }

    public static void CloseFrame()
    {
        // Without an open frame the call does nothing. The frame leaves the list before Print is
        // called, as Print waits until the list is empty.
        if (Current.Open is not [.., var frame]) return;
        Current.Open.Remove(frame);
        frame.Close(Current.Watch.Elapsed);
        Print();
    }

    public static void AddMarker(string text)
    {
        var marker = new ProfilingMarker(text, Current.Watch.Elapsed);
        Record(marker);
        // Logged at once, and again in the report if that is still to come.
        Write(marker.ToString());
    }

    public static void Print()
    {
        if (Current.IsPrinted || Current.Open.Count > 0) return;
        Current.IsPrinted = true;
        Report(Current.Logs, "");
    }

    /// <summary>
    /// For "App/Boot.Layout.cs" and the caller Start this gives "Boot::Start": the folders and
    /// everything after the first dot are dropped.
    /// </summary>
    public static string CurrentMethod([CallerFilePath] string file = "", [CallerMemberName] string caller = "") =>
        $"{file.Split('/', '\\')[^1].Split('.')[0]}::{caller}";

    /// <summary>Entries hang under the outermost open frame.</summary>
    static void Record(ProfilingInfo entry) => (Current.Open is [var outermost, ..] ? outermost.Inner : Current.Logs).Add(entry);

    static void Report(List<ProfilingInfo> entries, string indent)
    {
        for (var i = 0; i < entries.Count; i++)
        {
            // If one entry ended at 2.0 s and the next at 3.0 s after 0.7 s of work, the gap is
            // 3.0 - 0.7 - 2.0 = 0.3 s. Entries that overlap give a negative gap and no line.
            if (i > 0 && entries[i].GapAfter(entries[i - 1]) is { } gap) Write(indent + gap);
            // Inner entries are written before the one that holds them, in the order in which they
            // ended up inside its time.
            Report(entries[i].Inner, indent + "\t\t");
            Write(indent + entries[i]);
        }
    }

    static void Write(string line)
    {
        if (Host.Current.IsDebug) Log.Info(line);
    }
}
