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
