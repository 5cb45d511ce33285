using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Objects;

/// <summary>
/// Finds the cell for an object: one that no block holds or passes and no other object has. Where there is none, a plain
/// block that is in nobody's way makes room. Null when that fails too.
/// </summary>
public sealed class ObjectCells
{
    /// <summary>So many cells ahead of a block count as its way.</summary>
    const int Reach = 9;

    readonly GameEntity[] blocks;
    readonly HashSet<Vector3Int> held, objects;
    readonly List<Vector3Int> heldTwice = [];
    readonly Bounds box;

    /// <summary>For each cell of the box, whether a block passes it.</summary>
    readonly bool[,,] ways;

    /// <param name="room">What the box holds besides the blocks.</param>
    ObjectCells(GameContext game, IEnumerable<GameEntity> blocks, params IEnumerable<Vector3Int> room)
    {
        this.blocks = [.. blocks];
        objects = BlockService.GetCustomBlockedPositions(game);
        held = new(this.blocks.Length);
        foreach (var block in this.blocks)
            foreach (var own in block.blockVolume.Values)
            {
                var cell = block.ToWorld(own);
                if (!held.Add(cell)) heldTwice.Add(cell);
            }

        box = held.Concat(room).GetBounds();
        var size = Vector3Int.Round(box.Size) + Vector3Int.One;
        ways = new bool[size.X, size.Y, size.Z];
        foreach (var block in this.blocks) MarkWays(block);
    }

    public static bool DoBlocksOverlap(GameContext game) => InLevel(game).heldTwice.Count > 0;

    /// <summary>Beside a block, and as far from the middle as can be: there it is seen from the start.</summary>
    /// <param name="name">Of the object, for the log.</param>
    public static Vector3Int? TakeOutermost(GameContext game, string name = "an object")
    {
        var search = InLevel(game);
        var origins = search.blocks.Select(block => block.orientation.Position).ToHashSet();
        return First(search.FreeCellsInBox()
                .Where(cell => BlockService.Directions.Any(side => origins.Contains(cell + side)))
                .OrderByDescending(cell => Vector3.DistanceSquared(cell, search.box.Center)))
            ?? search.ReplaceHarmless(name);
    }

    /// <summary>The first free cell from the lowest corner on.</summary>
    public static Vector3Int? TakeFirst(GameContext game, string name = "an object")
    {
        var search = InLevel(game);
        return First(search.FreeCellsInBox()) ?? search.ReplaceHarmless(name);
    }

    /// <summary>Any cell of an endless layer's shell. If it must, it replaces a block that others pass.</summary>
    public static Vector3Int? TakeInLayer(GameContext game, int layer, string name = "an object")
    {
        var shell = LayerGrid.GetShell(game.endlessLevelSize.Value);
        var search = new ObjectCells(game, game.GetGroup(LayerGrid.Blocks).Where(block => block.endlessLayer.Value == layer), shell);
        if (search.blocks.Length == 0) return null;
        foreach (var cell in search.heldTwice) Log.Warn($"overlapping block at {cell}");
        var free = shell.FindAll(search.IsFree);
        if (free.Count > 0) return RandomService.Game.Element(free);
        var replaced = search.Replace(search.Harmless());
        if (replaced == null) Log.Warn($"no blocks able to be easily replaced by {name} found..  there might be blocks going through the {name}");
        replaced ??= search.Replace(search.blocks.Where(BlockService.IsPlainBlock));
        if (replaced != null) Log.Info($"{name} will replace block at {replaced}");
        return replaced;
    }

    /// <summary>For what must stand somewhere: over the shape's top corner, where no block passes.</summary>
    public static Vector3Int TakeOutside(GameContext game)
    {
        var (shape, objects) = (BlockService.GetOccupied(Contexts.sharedInstance).GetBounds(), BlockService.GetCustomBlockedPositions(game));
        var cell = Vector3Int.Round(shape.Max) + new Vector3Int(1, 1, 0);
        while (objects.Contains(cell)) cell += Vector3Int.Back;
        return cell;
    }

    static ObjectCells InLevel(GameContext game) => new(game, game.GetGroup(BlockService.BlockMatcher));

    static Vector3Int? First(IEnumerable<Vector3Int> cells) => cells.Cast<Vector3Int?>().FirstOrDefault();

    /// <summary>Keys, keyholes and turning blocks are tapped from whichever side comes free: no object may hide one.</summary>
    static IEnumerable<Vector3Int> GetWays(GameEntity block) =>
        block.IsKeyBlock() || block.IsKeyholeBlock() || block.IsRotateBlock() ? BlockService.Directions : block.GetWorldMoveDirections();

    void MarkWays(GameEntity block)
    {
        foreach (var direction in GetWays(block))
            foreach (var own in block.blockVolume.Values)
            {
                var cell = block.ToWorld(own) + direction;
                for (var step = 1; step <= Reach && box.Contains(cell); step++, cell += direction) IsPassed(cell) = true;
            }
    }

    ref bool IsPassed(Vector3Int cell)
    {
        var place = cell - Vector3Int.Round(box.Min);
        return ref ways[place.X, place.Y, place.Z];
    }

    bool IsFree(Vector3Int cell) => !held.Contains(cell) && !IsPassed(cell) && !objects.Contains(cell);

    /// <summary>Without the last layer of each axis.</summary>
    IEnumerable<Vector3Int> FreeCellsInBox()
    {
        var (min, max) = (Vector3Int.Round(box.Min), Vector3Int.Round(box.Max));
        for (var x = min.X; x < max.X; x++)
            for (var y = min.Y; y < max.Y; y++)
                for (var z = min.Z; z < max.Z; z++)
                    if (IsFree(new(x, y, z))) yield return new(x, y, z);
    }

    IEnumerable<GameEntity> Harmless() => blocks.Where(block => block.IsPlainBlock() && !IsPassed(block.orientation.Position));

    Vector3Int? ReplaceHarmless(string name)
    {
        var cell = Replace(Harmless());
        if (cell != null) Log.Info($"no valid position for {name} found, replacing block at {cell}");
        return cell;
    }

    /// <summary>Never the last block: a level ends when a block leaves.</summary>
    Vector3Int? Replace(IEnumerable<GameEntity> candidates)
    {
        var choice = candidates.Where(block => !objects.Contains(block.orientation.Position)).ToList();
        if (blocks.Length < 2 || choice.Count == 0) return null;
        var replaced = RandomService.Game.Element(choice);
        replaced.isDestroyed = true;
        return replaced.orientation.Position;
    }
}
