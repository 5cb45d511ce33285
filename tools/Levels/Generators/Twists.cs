namespace Dravik.Tools.Levels.Generators;

/// <summary>Turns some plain blocks of a finished level into special ones.</summary>
static class Twists
{
    const int MaximumTries = 200;

    /// <summary>Null when the level has no place for so many with which it can still be played to its end.</summary>
    public static LevelDataContainer? Apply(this RandomService random, LevelDataContainer level, string kind, int count)
    {
        var blocks = level.Blocks.ToArray();
        for (var tries = 0; count > 0 && tries < MaximumTries; tries++)
        {
            var changed = blocks.ToArray();
            var fits = kind switch
            {
                "turning" => Turn(random, changed),
                "locks" => Lock(random, changed),
                "coins" => Change(random, changed, block => block with { BlockType = BlockType.CoinBlock1x1 }),
                _ => throw new FormatException($"Nobody knows how to add '{kind}' to a level."),
            };
            if (!fits || LevelCheck.FindFault(changed) is not null) continue;
            blocks = changed;
            count--;
        }
        return count > 0 ? null : new([.. blocks.OrderBy(Order)]);
    }

    // A level that is cut short keeps its first blocks: each keyhole comes after the keys.
    static int Order(BlockData block) => block.BlockType switch
    {
        BlockType.KeyBlock1x1 => 0,
        BlockType.KeyholeBlock1x1 => 1,
        _ => 2,
    };

    static bool Turn(RandomService random, BlockData[] blocks)
    {
        var turn = Rotations.Euler(-90 * random.Int(1, 4), 0, 0);
        return Change(random, blocks, block => block with { BlockType = BlockType.RotateBlock1x1, Rotation = block.Rotation * turn });
    }

    static bool Lock(RandomService random, BlockData[] blocks) =>
        Change(random, blocks, block => new() { Position = block.Position, BlockType = BlockType.KeyBlock1x1 })
        && Change(random, blocks, block => new() { Position = block.Position, BlockType = BlockType.KeyholeBlock1x1 });

    static bool Change(RandomService random, BlockData[] blocks, Func<BlockData, BlockData> change)
    {
        var index = random.Int(blocks.Length);
        if (blocks[index].BlockType != BlockType.Fwd1X1) return false;
        blocks[index] = change(blocks[index]);
        return true;
    }
}
