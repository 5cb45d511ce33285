namespace Dravik.Services.Privacy;

public enum TrackingAuthorizationStatus
{
    NotRequired = -1,
    NotDetermined = 0,
    Restricted = 1,
    Denied = 2,
    Authorized = 3,
}

public static class TrackingAuthorizationStatusExtensions
{
    public static bool IsRefusal(this TrackingAuthorizationStatus status) =>
        status is TrackingAuthorizationStatus.Restricted or TrackingAuthorizationStatus.Denied;
}

/// <summary>What the player's ads have earned so far, in US dollars.</summary>
[App, SingleInstance]
public sealed class LtvComponent : IComponent { public double Value; }

/// <summary>The player was there before the system began to ask about tracking.</summary>
[App, SingleInstance]
public sealed class PreAttUserComponent : IComponent { public bool Value; }

[App, SingleInstance]
public sealed class TrackingAuthorizationStatusComponent : IComponent { public TrackingAuthorizationStatus Value; }

/// <summary>The player was reported as one of the top ones.</summary>
[App, SingleInstance]
public sealed class TopUserLtvSentComponent : IComponent;
