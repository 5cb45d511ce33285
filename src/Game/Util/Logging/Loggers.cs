/*
 * Offers two ways to write behind one interface: one passes each message with a severity and its
 * logger's name to NamedLog, the other passes the bare message to Log.
 */
namespace Dravik.Util.Logging;

public interface ILogger
{
    void Debug(string message);
    void Info(string message);
    void Warn(string message);
    void Error(string message);
}

/// <summary>Writes every line under its name.</summary>
public sealed class NamedLoggerAdapter(string loggerName) : ILogger
{
    /// <summary>
    /// Like Fatal, this isn't part of the interface, so a caller needs the class itself to reach
    /// it.
    /// </summary>
    public void Trace(string message) => NamedLog.Write(Severity.Trace, loggerName, message);
    public void Debug(string message) => NamedLog.Write(Severity.Debug, loggerName, message);
    public void Info(string message) => NamedLog.Write(Severity.Info, loggerName, message);
    public void Warn(string message) => NamedLog.Write(Severity.Warn, loggerName, message);
    public void Error(string message) => NamedLog.Write(Severity.Error, loggerName, message);
    public void Fatal(string message) => NamedLog.Write(Severity.Fatal, loggerName, message);
}

/// <summary>Writes lines as they are.</summary>
public sealed class EngineLogger : ILogger
{
    /// <summary>
    /// Goes out at the info level, so the level no longer tells it from an Info line.
    /// </summary>
    public void Debug(string message) => Log.Info(message);
    public void Info(string message) => Log.Info(message);
    public void Warn(string message) => Log.Warn(message);
    public void Error(string message) => Log.Error(message);
}
