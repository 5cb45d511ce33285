using System.Text.RegularExpressions;
using Dravik.Engine.Storage;

namespace Dravik.Engine.Logging;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public delegate void LogSink(LogLevel level, string message, Exception? error);

/// <summary>Where everything the program has to say goes. The sink can be replaced.</summary>
public static partial class Log
{
    public static LogSink Sink { get; set; } = WriteToConsole;

    public static void Info(string message) => Sink(LogLevel.Info, message, null);

    /// <summary>Progress of inner services, in a developer's start only.</summary>
    public static void Debug(string message)
    {
        if (Hosts.Host.Current is { IsDebug: true }) Info(message);
    }

    public static void Warn(string message) => Sink(LogLevel.Warning, message, null);

    public static void Error(string message, Exception? error = null) => Sink(LogLevel.Error, message, error);

    public static void WriteToConsole(LogLevel level, string message, Exception? error)
    {
        // What the program says while all is well is for developers.
        if (level == LogLevel.Info && Hosts.Host.Current is { IsDebug: false }) return;
        var target = level == LogLevel.Info ? Console.Out : Console.Error;
        var line = ColorTags.Replace(NamedLog.NamesSeverity(message) ? message : $"[{level}] {message}", "");
        try
        {
            target.WriteLine(error == null ? line : $"{line}\n{error}");
        }
        catch (Exception refusal) when (refusal.IsRefusal())
        {
            // The terminal or the output was closed. The game still has to save.
        }
    }

    [GeneratedRegex("</?color(=[^>]*)?>")]
    private static partial Regex ColorTags { get; }
}
