using System.Text.Json;
using Dravik.Engine.Assets;
using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Providers;

/// <summary>The blocks of a shipped level.</summary>
public static class LevelFile
{
    /// <summary>Cells from the origin. Some rules walk through all the room that a level takes.</summary>
    const int Reach = 100;

    /// <summary>None when the level is missing or can't be played; the log says why.</summary>
    public static BlockData[]? Load(string name)
    {
        try
        {
            var text = Content.Bytes($"levels/{name}") ?? throw new InvalidDataException("There is no such file.");
            var blocks = JsonSerializer.Deserialize<LevelDataContainer>(text).Blocks;
            return IsPlayable(blocks) ? blocks : throw new InvalidDataException("It has no blocks, or unknown ones.");
        }
        catch (Exception error) when (error is JsonException or InvalidDataException)
        {
            Log.Error($"The level {name} can't be used", error);
            return null;
        }
    }

    /// <summary>There are blocks, and all of them have a shape and a place within reach.</summary>
    public static bool IsPlayable(BlockData[]? blocks) =>
        blocks is { Length: > 0 }
        && Array.TrueForAll(blocks, block => Enum.IsDefined(block.BlockType) && block.BlockType.GetLocalVolume().Length > 0 && IsWithinReach(block.Position));

    static bool IsWithinReach(Vector3Int cell) => cell is { X: > -Reach and < Reach, Y: > -Reach and < Reach, Z: > -Reach and < Reach };
}
