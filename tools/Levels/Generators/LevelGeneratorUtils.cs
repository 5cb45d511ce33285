/*
 * Turns bounds, rounded to whole cells, into the list of cells that the static generators draw
 * from.
 */
using Dravik.Engine.Logging;
using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels.Generators;

public static class LevelGeneratorUtils
{
    /// <param name="filled">Else only the shell.</param>
    public static List<Vector3Int> GetPositionsWithinBounds(Bounds bounds, bool filled)
    {
        var cells = Shape.Box(Vector3Int.Round(bounds.Min), Vector3Int.Round(bounds.Max));
        return [.. filled ? cells : Shape.Shell(cells)];
    }

    /// <summary>
    /// Logs the count after the shell is cut out, which is the number of cells the draws begin
    /// with.
    /// </summary>
    internal static List<Vector3Int> AvailableCells(Bounds bounds, bool filled)
    {
        var cells = GetPositionsWithinBounds(bounds, filled);
        Log.Info($"{cells.Count}available cells");
        return cells;
    }
}
