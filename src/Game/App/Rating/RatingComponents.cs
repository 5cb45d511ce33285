namespace Dravik.App.Rating;

/// <summary>The player was asked to rate the game.</summary>
[App, SingleInstance]
public sealed class AppRatedComponent : IComponent;
