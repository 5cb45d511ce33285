namespace Dravik.Ecs;

/// <summary>The entity's last frame: its listeners hear of it, then the cleanup destroys it.</summary>
[App, Audio, Config, Game, GameState, Input, SelfEvent(priority: 999), DestroyAfterFrame]
public sealed class DestroyedComponent : IComponent;

/// <summary>An entity that can be flagged whatever its context is.</summary>
public interface IDestroyedEntity
{
    bool isDestroyed { get; set; }
}

/// <summary>The game that made the entity, which goes when that game ends.</summary>
[Audio, Config, Game, GameState, Input]
public sealed class GameTagComponent : IComponent { [Indexed] public string Value; }

/// <summary>An entity that can be tagged whatever its context is.</summary>
public interface IGameTagEntity
{
    GameTagComponent gameTag { get; }

    bool hasGameTag { get; }

    void AddGameTag(string newValue);

    void ReplaceGameTag(string newValue);

    void RemoveGameTag();
}
