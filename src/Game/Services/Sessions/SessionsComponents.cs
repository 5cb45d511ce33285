namespace Dravik.Services.Sessions;

/// <summary>The player has the game open for the first time.</summary>
[App, SingleInstance]
public sealed class FirstSessionComponent : IComponent;

/// <summary>When the current session started, in UTC.</summary>
[App, SingleInstance]
public sealed class SessionStartComponent : IComponent { public DateTime Value; }
