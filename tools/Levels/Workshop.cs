using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels;

/// <summary>The folder of sketches and the track that is made from them.</summary>
public sealed class Workshop
{
    const string TrackFile = "track.txt";
    const int SeedsToTry = 12;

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
                foreach (var shape in SketchBook.Read(File.ReadAllText(file), path))
                    if (!shapes.TryAdd(shape.Name, shape))
                        throw new FormatException($"{file}: there already is a shape named {shape.Name}.");
        var track = LevelRecipe.ReadTrack(File.ReadAllText(Path.Combine(path, TrackFile)));
        foreach (var recipe in track)
            if (!shapes.ContainsKey(recipe.Shape)) throw new FormatException($"{TrackFile}: no sketch is named {recipe.Shape}.");
        return new(path, shapes, track);
    }

    public static string LevelName(LevelRecipe recipe) => "Track/" + recipe.Shape;

    public (LevelDataContainer Level, string? Fault) Make(LevelRecipe recipe) =>
        recipe.Seed is { } seed ? recipe.Make(Shapes[recipe.Shape], seed) : (new([]), "There is no seed yet.");

    /// <summary>Gives every line without a seed the one whose difficulty suits its place best, and writes the track back.</summary>
    public int ChooseSeeds(TextWriter output)
    {
        var chosen = Track.Select((recipe, place) => (Recipe: recipe, Place: place)).AsParallel().AsOrdered()
            .Select(line => line.Recipe.Seed is null ? line.Recipe with { Seed = ChooseSeed(line.Recipe, line.Place) } : line.Recipe)
            .ToList();
        foreach (var recipe in chosen.Where(recipe => recipe.Seed is null))
            output.WriteLine($"{recipe}: none of {SeedsToTry} seeds gives a level that may ship.");

        var file = Path.Combine(_path, TrackFile);
        var next = 0;
        File.WriteAllText(file, string.Concat(File.ReadAllLines(file)
            .Select(line => (line.Split("//")[0].Trim().Length == 0 ? line : chosen[next++].ToString()) + "\n")));
        return chosen.Exists(recipe => recipe.Seed is null) ? 1 : 0;
    }

    int? ChooseSeed(LevelRecipe recipe, int place) =>
        Enumerable.Range(1, SeedsToTry)
            .Select(seed => (Seed: seed, Made: recipe.Make(Shapes[recipe.Shape], seed)))
            .Where(level => level.Made.Fault is null)
            .OrderBy(level => MathF.Abs(Rating.Of(level.Made.Level.Blocks).Free - WantedFree(place)))
            .Select(level => (int?)level.Seed)
            .FirstOrDefault();

    /// <summary>The share of blocks that can leave at once falls along the track; every fifth level is a rest.</summary>
    static float WantedFree(int place) => MathF.Max(0.2f, 0.5f - place * 0.002f) + (place % 5 == 4 ? 0.12f : 0);
}
