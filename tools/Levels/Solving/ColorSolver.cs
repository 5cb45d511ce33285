using Dravik.Meta.Modes.Colors;

namespace Dravik.Tools.Levels.Solving;

/// <summary>
/// Plays a colour level of plain blocks as a thoughtful player would: always for the wanted block that wastes the
/// fewest moves on what is in its way.
/// </summary>
public sealed class ColorSolver(BlockData[] blocks, ObjectiveColor[] colors)
{
    readonly Dictionary<Vector3Int, (Vector3Int Way, string Color)> cells =
        blocks.Index().ToDictionary(block => block.Item.Position, block => (BlockService.GetWorldMoveDirections(block.Item).Single(), colors[block.Index].Name));

    /// <summary>The cells to tap, in order.</summary>
    public List<Vector3Int> Solve(IEnumerable<ObjectiveData> objectives)
    {
        var wanted = objectives.ToDictionary(objective => objective.ObjectiveColor, objective => objective.ObjectiveCount);
        List<Vector3Int> taps = [];
        while (wanted.Keys.Any(color => Missing(color, taps) > 0))
        {
            taps = cells.Keys.Except(taps).Where(cell => Missing(cells[cell].Color, taps) > 0)
                .Select(cell => TakeOut(cell, taps, []))
                .OfType<List<Vector3Int>>()
                .MinBy(longer => longer.Count + wanted.Keys.Sum(color => Missing(color, longer)))
                ?? throw new FormatException("The objectives can't be met.");
        }
        return taps;

        int Missing(string color, List<Vector3Int> gone) => Math.Max(0, wanted.GetValueOrDefault(color) - gone.Count(cell => cells[cell].Color == color));
    }

    /// <summary>The taps so far, and those that take this block out. None if it has to wait for a block that waits for it.</summary>
    List<Vector3Int>? TakeOut(Vector3Int cell, List<Vector3Int> taps, Vector3Int[] waiting)
    {
        if (!Stands(cell)) return taps;
        if (waiting.Contains(cell)) return null;

        waiting = [.. waiting, cell];
        var way = cells[cell].Way;
        for (var step = BlockService.MoveOutThreshold - 1; step > 0; step--)
        {
            if (TakeOut(cell + way * step, taps, waiting) is not { } cleared) return null;
            taps = cleared;
        }

        // A block that is held from all four sides doesn't move.
        var sides = BlockService.GetPerpendicularAxes(way).Select(axis => cell + axis).ToArray();
        var loosened = sides.All(Stands) ? sides.Select(side => TakeOut(side, taps, waiting)).OfType<List<Vector3Int>>().MinBy(longer => longer.Count) : taps;
        return loosened == null ? null : [.. loosened, cell];

        bool Stands(Vector3Int place) => cells.ContainsKey(place) && !taps.Contains(place);
    }
}
