using Dravik.Services.Privacy;

namespace Dravik.Services.Outside;

/// <summary>Who hears of crashes. Here that is the log alone, and the switches are only remembered.</summary>
public class CrashReports
{
    public virtual bool IsCollecting { get; set; }

    public virtual string? UserId { get; set; }

    /// <summary>What the engine adds to its own reports.</summary>
    public Dictionary<string, string> EngineMetadata { get; } = [];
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
