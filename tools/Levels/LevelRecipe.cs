using System.Globalization;
using Dravik.Tools.Levels.Generators;
using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels;

/// <summary>One line of the track: the shape, how it is filled, and the seed that always gives the same level.</summary>
public sealed record LevelRecipe(string Shape, string Filling, int? Seed)
{
    public static IReadOnlyList<LevelRecipe> ReadTrack(string text) =>
    [
        .. text.Split('\n')
            .Select(line => line.Split("//")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            .Where(words => words.Length > 0)
            .Select(words => new LevelRecipe(
                words[0], words[1], words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : null)),
    ];

    public override string ToString() => $"{Shape,-20} {Filling,-12} {Seed}".TrimEnd();

    public LevelDataContainer Make(Shape shape, int seed) => Generator(new RandomService(seed)).Generate(shape.Cells);

    ILevelGenerator Generator(RandomService random) => Filling switch
    {
        "forward" => new DefaultLevelGenerator([BlockType.Fwd1X1], random, true),
        _ => throw new FormatException($"{Shape}: nobody knows how to fill a shape with '{Filling}'."),
    };
}
