namespace Dravik.Puzzle.BlockSounds;

/// <summary>The sounds of the blocks.</summary>
public sealed class DravikSfxConfig;
