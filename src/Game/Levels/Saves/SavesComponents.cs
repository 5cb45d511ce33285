namespace Dravik.Levels.Saves;

/// <summary>The half-played level that was built in this frame.</summary>
[Game, SingleInstance, DestroyAfterFrame]
public sealed class LevelStateSaveComponent : IComponent { public LevelStateSave Value; }
