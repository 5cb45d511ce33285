namespace Dravik.Tools.Levels.Generators;

/// <summary>Fills a shape with blocks. Equal shapes and random sources give equal levels.</summary>
public interface ILevelGenerator
{
    /// <summary>A level over the cells. Cells that no block fits stay empty.</summary>
    LevelDataContainer Generate(IReadOnlyList<Vector3Int> positions);

    bool IsSolvable(IReadOnlyList<BlockData> blocks);
}
