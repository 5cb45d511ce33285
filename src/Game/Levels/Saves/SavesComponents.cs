namespace Dravik.Levels.Saves;

/// <summary>What is left of the running level, until the store has it.</summary>
[Game, SingleInstance]
public sealed class LevelStateSaveComponent : IComponent { public LevelStateSave Value; }
