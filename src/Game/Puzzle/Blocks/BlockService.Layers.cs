namespace Dravik.Puzzle.Blocks;

// Blocks of the endless mode share their cells with those of other layers.
public static partial class BlockService
{
    /// <summary>A block that only touches a cell doesn't hold it.</summary>
    const float BodyShare = 0.99f;

    /// <summary>Where the origin of a block is in the world, whatever moves its view.</summary>
    public static Vector3 GetWorldPosition(GameContext game, GameEntity block) => ToWorldPosition(game, block, block.orientation.Position);

    /// <summary>Where a point of the grid that something stands on is in the world.</summary>
    public static Vector3 ToWorldPosition(GameContext game, GameEntity entity, Vector3 point) =>
        entity.hasEndlessLayer ? LayerGrid.Convert(game, point, GetShownLayer(entity)) : point;

    /// <summary>How wide a cell of that grid is.</summary>
    public static float GetWorldScale(GameContext game, GameEntity entity) =>
        entity.hasEndlessLayer ? LayerGrid.GetScale(game, GetShownLayer(entity)) : 1;

    /// <summary>The deepest layers are only there to be seen.</summary>
    public static bool IsTooDeep(GameContext game, GameEntity block) =>
        block.hasEndlessLayer && game.hasEndlessMaxLayer && block.endlessLayer.Value >= game.endlessMaxLayer.Value - 1;

    public static GameEntity? FindEntityAtPosition(Group<GameEntity> blocks, Vector3Int cell, int endlessLayer) =>
        blocks.FirstOrDefault(block => block.hasEndlessLayer && block.endlessLayer.Value == endlessLayer && block.GetWorldVolume().Contains(cell));

    /// <summary>The cells that the blocks of one layer hold.</summary>
    public static HashSet<Vector3Int> GetOccupied(Contexts contexts, int layer)
    {
        var occupied = new HashSet<Vector3Int>();
        foreach (var block in contexts.game.GetGroup(LayerGrid.Blocks))
            if (block.endlessLayer.Value == layer)
                foreach (var cell in block.blockVolume.Values)
                    occupied.Add(ToWorld(block, cell));
        return occupied;
    }

    /// <summary>What stops a block of this layer: its own and those around it. Inner ones never do.</summary>
    public static HashSet<Vector3Int> GetLayeredOccupied(Contexts contexts, int targetLayer)
    {
        var game = contexts.game;
        var occupied = GetOccupied(contexts, targetLayer);
        foreach (var block in game.GetGroup(LayerGrid.Blocks))
        {
            var layer = block.endlessLayer.Value;
            if (layer >= targetLayer) continue;
            var reach = new Vector3(LayerGrid.GetScale(game, layer - targetLayer) * BodyShare / 2);
            foreach (var cell in block.blockVolume.Values)
            {
                var middle = LayerGrid.Convert(game, ToWorld(block, cell), layer, targetLayer);
                Fill(occupied, Vector3Int.Round(middle - reach), Vector3Int.Round(middle + reach));
            }
        }
        return occupied;
    }

    static void Fill(HashSet<Vector3Int> cells, Vector3Int min, Vector3Int max)
    {
        for (var x = min.X; x <= max.X; x++)
            for (var y = min.Y; y <= max.Y; y++)
                for (var z = min.Z; z <= max.Z; z++)
                    cells.Add(new(x, y, z));
    }

    /// <summary>An object that outlives its layer stays just outside the shape: farther out it would grow out of sight.</summary>
    static int GetShownLayer(GameEntity entity) => Math.Max(-1, entity.endlessLayer.Value);
}
