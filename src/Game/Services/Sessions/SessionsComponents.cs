namespace Dravik.Services.Sessions;

/// <summary>The player has the game open for the first time.</summary>
[App, SingleInstance]
public sealed class FirstSessionComponent : IComponent;

/// <summary>When the current session started, in UTC.</summary>
[App, SingleInstance]
public sealed class SessionStartComponent : IComponent { public DateTime Value; }

/// <summary>When the session before it started, in UTC. The earliest date if there was none.</summary>
[App, SingleInstance]
public sealed class LastSessionStartComponent : IComponent { public DateTime Value; }

[App, SingleInstance]
public sealed class TotalSessionsComponent : IComponent { public int Value; }

/// <summary>Seconds played in all sessions. It grows in place: nothing hears of the change.</summary>
[App, SingleInstance]
public sealed class TotalSessionLengthComponent : IComponent { public float Value; }

[App, SingleInstance]
public sealed class TotalSessionLengthFirstSessionComponent : IComponent { public float Value; }
