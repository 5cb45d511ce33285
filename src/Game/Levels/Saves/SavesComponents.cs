namespace Dravik.Levels.Saves;

/// <summary>A half-played level that isn't written yet.</summary>
[Game, SingleInstance]
public sealed class LevelStateSaveComponent : IComponent { public LevelStateSave Value; }
