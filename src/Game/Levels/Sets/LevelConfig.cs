namespace Dravik.Levels.Sets;

/// <summary>Times of the level's end, and from which level on things show up.</summary>
public sealed class LevelConfig;

[Config, SingleInstance]
public sealed class LevelConfigComponent : IComponent { public LevelConfig value; }
