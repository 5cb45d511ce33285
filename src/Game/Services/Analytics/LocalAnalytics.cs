/*
 * Writes events and user properties to a log, and drops them while collecting is off or when there
 * is no log.
 */
using Dravik.Services.Outside;

namespace Dravik.Services.Analytics;

/// <summary>Keeps everything on this machine.</summary>
public sealed class LocalAnalytics(ReportLog? log = null) : IAnalytics
{
    bool isCollecting = true;

    /// <summary>
    /// Every write goes through here, so one null check covers both cases.
    /// </summary>
    ReportLog? Open => isCollecting ? log : null;

    public void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters) => Open?.Write(name, parameters);

    public void SetUserProperty(string name, string value) => Open?.Write("user", (name, value));

    public void ClearUserProperty(string name) => Open?.Write($"user {name} cleared");

    public void SetUserId(string id) => SetUserProperty("id", id);

    public void SetCollectionEnabled(bool enabled) => isCollecting = enabled;

    /// <summary>
    /// This uses the log itself, not Open: lines written before collecting was switched off are
    /// still flushed.
    /// </summary>
    public void Close() => log?.Flush();
}
