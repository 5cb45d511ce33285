namespace Dravik.Ecs;

/// <summary>The entity's last frame: its listeners hear of it, then the cleanup destroys it.</summary>
[App, Audio, Config, Game, GameState, Input, SelfEvent(priority: 999), DestroyAfterFrame]
public sealed class DestroyedComponent : IComponent;
