using System.Text.Json.Serialization;
using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Saves;

/// <summary>What is left of a half-played level.</summary>
public sealed class LevelStateSave
{
    public BlockData[] RemainingBlocks { get; set; } = [];

    /// <summary>-1 where moves aren't counted.</summary>
    public int MovesRemaining { get; set; } = -1;

    /// <summary>So many keyholes are gone without having cost a key.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public int DrilledKeyholes { get; set; }

    /// <summary>The level has had its one shuffle.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public bool IsShuffled { get; set; }
}
