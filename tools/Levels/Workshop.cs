using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels;

/// <summary>The folder of sketches and the track that is made from them.</summary>
public sealed class Workshop
{
    const string TrackFile = "track.txt";
    const int SeedsToTry = 24;

    readonly string _path;

    Workshop(string path, IReadOnlyDictionary<string, Shape> shapes, IReadOnlyList<LevelRecipe> track) =>
        (_path, Shapes, Track) = (path, shapes, track);

    public IReadOnlyDictionary<string, Shape> Shapes { get; }
    public IReadOnlyList<LevelRecipe> Track { get; }

    public static Workshop Open(string path)
    {
        var shapes = new OrderedDictionary<string, Shape>();
        foreach (var file in Directory.EnumerateFiles(path, "*.txt").Order(StringComparer.Ordinal))
            if (Path.GetFileName(file) != TrackFile)
                foreach (var shape in SketchBook.Read(File.ReadAllText(file)))
                    if (!shapes.TryAdd(shape.Name, shape))
                        throw new FormatException($"{file}: there already is a shape named {shape.Name}.");
        return new(path, shapes, LevelRecipe.ReadTrack(File.ReadAllText(Path.Combine(path, TrackFile))));
    }

    public static string LevelName(LevelRecipe recipe) => "Track/" + recipe.Shape;

    public LevelDataContainer Make(LevelRecipe recipe) =>
        recipe.Make(Shapes[recipe.Shape], recipe.Seed ?? throw new FormatException($"{recipe.Shape} has no seed yet."));

    /// <summary>Why the level can't ship, or null.</summary>
    public string? FindFault(LevelRecipe recipe, LevelDataContainer level)
    {
        var cells = level.Blocks.SelectMany(BlockService.GetWorldVolume).ToHashSet();
        var empty = Shapes[recipe.Shape].Cells.Count(cell => !cells.Contains(cell));
        return empty > 0 ? $"{empty} cells left empty." : LevelCheck.FindFault(level.Blocks);
    }

    /// <summary>Gives every line without a seed the one whose difficulty suits its place best, and writes the track back.</summary>
    public int ChooseSeeds(TextWriter output)
    {
        var file = Path.Combine(_path, TrackFile);
        var place = 0;
        var chosen = Track.Select(recipe => (Recipe: recipe, Place: place++)).AsParallel().AsOrdered()
            .Select(line => line.Recipe.Seed is null ? line.Recipe with { Seed = ChooseSeed(line.Recipe, line.Place) } : line.Recipe)
            .ToList();
        var next = 0;
        var lines = File.ReadAllLines(file).Select(line =>
            line.Split("//")[0].Trim().Length == 0 ? line : chosen[next++].ToString());
        File.WriteAllText(file, string.Concat(lines.ToList().Select(line => line + "\n")));
        output.WriteLine($"{Track.Count(recipe => recipe.Seed is null)} seeds chosen.");
        return 0;
    }

    int ChooseSeed(LevelRecipe recipe, int place)
    {
        var wanted = WantedFree(place);
        return Enumerable.Range(1, SeedsToTry)
            .Select(seed => (Seed: seed, Level: recipe.Make(Shapes[recipe.Shape], seed)))
            .Where(made => FindFault(recipe, made.Level) is null)
            .MinBy(made => MathF.Abs(Rating.Of(made.Level.Blocks).Free - wanted)) is { Seed: > 0 } best
            ? best.Seed
            : throw new InvalidOperationException($"No seed up to {SeedsToTry} makes a sound level of {recipe.Shape}.");
    }

    /// <summary>The share of blocks that can leave at once falls along the track; every fifth level is a rest.</summary>
    static float WantedFree(int place) => MathF.Max(0.2f, 0.5f - place * 0.002f) + (place % 5 == 4 ? 0.12f : 0);
}
