namespace Dravik.Tools.Levels.Shapes;

/// <summary>A named set of cells, in one fixed order: generators draw cells by their place in it.</summary>
public sealed record Shape(string Name, IReadOnlyList<Vector3Int> Cells)
{
    /// <summary>The cells from one corner up to the other, which is left out.</summary>
    public static IEnumerable<Vector3Int> Box(Vector3Int from, Vector3Int to)
    {
        for (var x = from.X; x < to.X; x++)
            for (var y = from.Y; y < to.Y; y++)
                for (var z = from.Z; z < to.Z; z++)
                    yield return new(x, y, z);
    }

    /// <summary>The cells without those that are covered on all six sides.</summary>
    public static IEnumerable<Vector3Int> Shell(IEnumerable<Vector3Int> cells)
    {
        var all = cells.ToHashSet();
        return all.Where(cell => BlockService.Directions.Any(direction => !all.Contains(cell + direction)));
    }
}
