using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Powerups.Drills;

public static class DrillService
{
    /// <summary>The drills that wait to be aimed.</summary>
    public static readonly Matcher<GameEntity> DrillMatcher = GameMatcher.BlockDrill
        .AllOf(GameMatcher.BlockDrillIdle)
        .NoneOf(GameMatcher.Destroyed, GameMatcher.BlockDrillTarget, GameMatcher.BlockDrillComplete);

    public static GameEntity SpawnDrill()
    {
        var drill = PowerupService.Spawn(PowerupType.Drill);
        drill.isBlockDrill = drill.isBlockDrillIdle = true;
        drill.AddAsset("BlockDrill");
        return drill;
    }

    public static bool IsDrillReady(Contexts contexts) => contexts.game.GetGroup(DrillMatcher).Count > 0;

    public static void TrackDrill(GameEntity drill, bool isUsed) => PowerupService.TrackPowerupUsed(PowerupType.Drill, PowerupService.GetAge(drill), isUsed);

    /// <summary>The cells of one layer around the drill's own. At a slant it takes that one alone.</summary>
    public static Vector3Int[] GetCrossSection(Vector3Int direction, int size)
    {
        if (!BlockService.Directions.Contains(direction)) return [Vector3Int.Zero];
        var steps = Enumerable.Range(-(size / 2), size / 2 * 2 + 1);
        return [.. steps.SelectMany(_ => steps, (i, j) => direction.Y != 0 ? new(i, 0, j) : direction.X != 0 ? new(0, i, j) : new Vector3Int(i, j, 0))];
    }

    /// <summary>The layers on the drill's way that hold a block now, the next one first.</summary>
    public static List<DrillLayer> FindLayersAhead(Contexts contexts, GameEntity drill)
    {
        var blocks = new Dictionary<Vector3Int, GameEntity>();
        foreach (var block in contexts.game.GetGroup(BlockService.BlockMatcher))
            if (!block.isCovered) blocks[block.orientation.Position] = block;

        var (cell, direction) = (drill.position3Int.Value, drill.blockDrillTarget.Direction);
        var section = GetCrossSection(direction, contexts.config.dravikDrill.Size);
        List<DrillLayer> layers = [];

        // On its way in the drill meets the block that was clicked, at the latest.
        while (IsInLevel(contexts.game, cell += direction) || layers.Count == 0 && drill.isBlockDrillFlyingIn)
        {
            List<GameEntity> layer = [.. section.Select(offset => blocks.GetValueOrDefault(cell + offset)).OfType<GameEntity>()];
            if (layer.Count > 0) layers.Add(new(cell, layer));
        }
        return layers;
    }

    public static bool IsInLevel(GameContext game, Vector3Int cell) => Vector3.Clamp(cell, game.levelDimensions.Min, game.levelDimensions.Max) == (Vector3)cell;

    /// <summary>Logs for each way whether a drill could come at a cell, and how far it would have to bore. The answer is always from the back.</summary>
    public static Vector3Int GetBestMoveDirection(Contexts contexts, Vector3Int blockPosition)
    {
        var occupied = BlockService.GetOccupied(contexts);
        foreach (var direction in BlockService.Directions)
        {
            var steps = occupied.Select(cell => Vector3.Dot(cell - blockPosition, direction)).DefaultIfEmpty().Max();
            Log.Info(occupied.Contains(blockPosition - direction) ? $"DRILL {direction} is blocked" : $"DRILL {direction} {steps}");
        }
        return Vector3Int.Back;
    }
}

/// <param name="Cell">Its middle.</param>
public readonly record struct DrillLayer(Vector3Int Cell, List<GameEntity> Blocks);
