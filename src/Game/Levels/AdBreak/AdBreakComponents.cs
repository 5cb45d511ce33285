namespace Dravik.Levels.AdBreak;

/// <summary>Blocks that the player may still send off before the next break. Without it there are no breaks.</summary>
[Game, SingleInstance]
public sealed class NormalLevelAdBreakBlocksNeededComponent : IComponent { public int Value; }
