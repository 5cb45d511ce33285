using Dravik.Services.Privacy;

namespace Dravik.Services.Outside;

/// <summary>Who hears of errors. Here they stand among the other reports, each once a run: one may come back in every frame.</summary>
public class CrashReports(ReportLog? log = null)
{
    readonly HashSet<(string Message, string? Place)> known = [];

    /// <summary>Until the player's choice is known, too.</summary>
    public virtual bool IsCollecting { get; set; } = true;

    public virtual string? UserId { get; set; }

    /// <summary>What the engine adds to its own reports.</summary>
    public Dictionary<string, string> EngineMetadata { get; } = [];

    /// <summary>A <see cref="LogSink"/>, called from any thread.</summary>
    public virtual void Hear(LogLevel level, string message, Exception? error)
    {
        if (level != LogLevel.Error || !IsCollecting || log == null) return;
        // The next time it may be about another number.
        var pattern = string.Concat(message.Where(sign => !char.IsDigit(sign)));
        lock (known)
            if (!known.Add((pattern, error?.StackTrace))) return;
        log.Keep($"[error] {message} {error}".TrimEnd());
        // It may be the last that the program says.
        log.Flush();
    }
}

/// <summary>Messages that a campaign shows within the game. Here none ever comes.</summary>
public class InAppMessages
{
    public virtual bool IsCollecting { get; set; }

    public virtual bool IsListening { get; set; }
}

/// <summary>The system's question whether the player may be tracked across apps. A desktop doesn't ask it.</summary>
public class TrackingAuthorization
{
    public virtual bool IsRequired => false;

    public virtual TrackingAuthorizationStatus Status => TrackingAuthorizationStatus.Authorized;

    public virtual void Request(Action<TrackingAuthorizationStatus> onStatus) => onStatus(Status);
}
