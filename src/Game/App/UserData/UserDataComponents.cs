namespace Dravik.App.UserData;

/// <summary>The player's stored data has been read.</summary>
[App, SingleInstance]
public sealed class CloudSaveLoadedComponent : IComponent;

/// <summary>When the game was first started.</summary>
[App, SingleInstance]
public sealed class AppInstallComponent : IComponent { public DateTime Value; }
