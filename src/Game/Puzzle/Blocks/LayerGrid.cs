namespace Dravik.Puzzle.Blocks;

/// <summary>
/// Shells of blocks, one within the other. All stand on the same cells, the shell of one box, and each is drawn so much
/// smaller that it fills the one around it.
/// </summary>
public static class LayerGrid
{
    /// <summary>The blocks that are still in their layers.</summary>
    public static readonly Matcher<GameEntity> Blocks = BlockService.BlockMatcher.AllOf(GameMatcher.EndlessLayer, GameMatcher.BlockType);

    /// <summary>How much smaller a layer is than the next one around it.</summary>
    public static float GetScaleFactor(GameContext game) => (game.endlessLevelSize.Value.X - 2f) / game.endlessLevelSize.Value.X;

    /// <summary>Above 1 for negative layers.</summary>
    public static float GetScale(GameContext game, int layer) => MathF.Pow(GetScaleFactor(game), layer);

    /// <summary>Where a point of one layer lies in the cells of another. Those of layer 0 are the world's.</summary>
    public static Vector3 Convert(GameContext game, Vector3 position, int fromLayer, int toLayer = 0)
    {
        // Not the middle of the blocks: they stay where a slide stops, also outside of the shell.
        var center = (Vector3)(game.endlessLevelSize.Value - Vector3Int.One) / 2;
        return center + (position - center) * GetScale(game, fromLayer - toLayer);
    }

    /// <summary>The cells of a box's shell, ordered by x, then y, then z.</summary>
    public static List<Vector3Int> GetShell(Vector3Int size)
    {
        var cells = new List<Vector3Int>();
        for (var x = 0; x < size.X; x++)
            for (var y = 0; y < size.Y; y++)
                for (var z = 0; z < size.Z; z++)
                    if (x == 0 || y == 0 || z == 0 || x == size.X - 1 || y == size.Y - 1 || z == size.Z - 1) cells.Add(new(x, y, z));
        return cells;
    }
}
