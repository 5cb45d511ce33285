using System.Globalization;
using Dravik.Tools.Levels.Generators;
using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels;

/// <summary>
/// One line of a plan: the shape, how it is filled, and the seed that always gives the same level. A filling is a
/// generator and what gets mixed in afterwards: "linked+turning2+locks1". With "short50" the first half of the blocks
/// makes a level as well.
/// </summary>
public sealed record LevelRecipe(string Shape, string Filling, int? Seed)
{
    public static LevelRecipe Parse(string[] words) =>
        new(words[0], words[1], words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : null);

    public override string ToString() => $"{Shape,-20} {Filling,-24} {Seed}".TrimEnd();

    /// <summary>Makes the level, or says why this seed gives none that may ship.</summary>
    public (LevelDataContainer Level, string? Fault) Make(Shape shape, int seed)
    {
        var random = new RandomService(seed);
        var steps = Filling.Split('+');
        var level = Generator(steps[0], random).Generate(shape.Cells);

        var taken = level.Blocks.SelectMany(BlockService.GetWorldVolume).ToHashSet();
        var empty = shape.Cells.Count(cell => !taken.Contains(cell));
        if (empty > 0) return (level, $"{empty} cells left empty.");
        if (LevelCheck.FindFault(level.Blocks) is { } fault) return (level, fault);

        foreach (var twist in steps[1..])
        {
            var kind = twist.TrimEnd([.. "0123456789"]);
            var amount = int.Parse(twist[kind.Length..], CultureInfo.InvariantCulture);
            if (kind == "short")
            {
                if (LevelCheck.FindFault(level.Blocks[..(level.Blocks.Length * amount / 100)]) is { } missing)
                    return (level, $"Cut to {amount}%: {missing}");
            }
            else if (random.Apply(level, kind, amount) is { } twisted) level = twisted;
            else return (level, $"There is no place for {twist}.");
        }
        return (level, null);
    }

    static ILevelGenerator Generator(string name, RandomService random) => name switch
    {
        "forward" => new DefaultLevelGenerator([BlockType.Fwd1X1], random, true),
        "dominoes" => new DefaultLevelGenerator([BlockType.Fwd1X2, BlockType.Fwd1X1], random, true),
        "swipes" => new LegacyLevelGenerator([BlockType.FwdBck1X1, BlockType.Fwd1X1], random, true),
        "linked" => new LinkedBlockLevelGenerator(random, true),
        "keys1" => new LockedBlockLevelGenerator(random, true),
        "keys2" => new LockedBlockLevelGeneratorV2(random, true),
        "keys3" => new LockedBlockLevelGeneratorV3(random, true),
        "rotate" => new RotateBlockLevelGenerator(random, true),
        _ => throw new FormatException($"Nobody knows how to fill a shape with '{name}'."),
    };
}
