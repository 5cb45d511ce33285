/*
 * Puts a severity and a speaker's name in front of a message and passes it to the current log
 * sink, with the six severities folded into three levels.
 */
namespace Dravik.Engine.Logging;

public enum Severity { Trace, Debug, Info, Warn, Error, Fatal }

/// <summary>Lines that say who speaks: "[Warn] Store: no answer".</summary>
public static class NamedLog
{
    /// <summary>
    /// Indexed by the severity's number, so the enum has to count up from zero without gaps.
    /// </summary>
    static readonly string[] openings = [.. Enum.GetNames<Severity>().Select(name => $"[{name}] ")];

    public static void Write(Severity severity, string logger, string message)
    {
        if (!Enum.IsDefined(severity)) return;
        var level = severity switch
        {
            < Severity.Warn => LogLevel.Info,
            Severity.Warn => LogLevel.Warning,
            _ => LogLevel.Error,
        };
        Log.Sink(level, $"{openings[(int)severity]}{logger}: {message}", null);
    }

    /// <summary>
    /// Lets the console writer leave out its own "[Warning]" where a line already opens with
    /// "[Warn] ".
    /// </summary>
    internal static bool NamesSeverity(string line) => openings.Any(opening => line.StartsWith(opening, StringComparison.Ordinal));
}
