using Dravik.Engine.Logging;

namespace Dravik.Engine.Tests;

/// <summary>Hears what is logged in place of the console, until it is disposed.</summary>
sealed class LogListener : IDisposable
{
    readonly LogSink before = Log.Sink;

    public LogListener() => Log.Sink = (_, message, error) => Heard.Add((message, error));

    public List<(string Message, Exception? Error)> Heard { get; } = [];

    public void Dispose() => Log.Sink = before;
}
