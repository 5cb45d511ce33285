namespace Dravik.App.Listeners;

/// <summary>When the game was first started.</summary>
[App, SingleInstance]
public sealed class AppInstallComponent : IComponent { public DateTime Value; }
