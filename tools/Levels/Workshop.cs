using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels;

/// <summary>The tool's own folder: shapes in "Sketches", and in "Plans" a list of recipes for each list of levels.</summary>
public sealed class Workshop
{
    const int SeedsToTry = 12;

    Workshop(IReadOnlyDictionary<string, Shape> shapes, IReadOnlyList<LevelPlan> plans) => (Shapes, Plans) = (shapes, plans);

    public IReadOnlyDictionary<string, Shape> Shapes { get; }
    public IReadOnlyList<LevelPlan> Plans { get; }

    public static Workshop Open(string path)
    {
        var sketches = Path.Combine(path, "Sketches");
        var shapes = new OrderedDictionary<string, Shape>();
        foreach (var file in TextFiles(sketches))
            foreach (var shape in SketchBook.Read(File.ReadAllText(file), sketches))
                if (!shapes.TryAdd(shape.Name, shape))
                    throw new FormatException($"{file}: there already is a shape named {shape.Name}.");

        var plans = TextFiles(Path.Combine(path, "Plans")).Select(LevelPlan.Read).ToList();
        foreach (var plan in plans)
            foreach (var recipe in plan.Recipes)
                if (!shapes.ContainsKey(recipe.Shape)) throw new FormatException($"{plan.Source}: no sketch is named {recipe.Shape}.");
        return new(shapes, plans);
    }

    static IEnumerable<string> TextFiles(string path) => Directory.EnumerateFiles(path, "*.txt").Order(StringComparer.Ordinal);

    public (LevelDataContainer Level, string? Fault) Make(LevelRecipe recipe) =>
        recipe.Seed is not { } seed ? (new([]), "There is no seed yet.")
        : Shapes.TryGetValue(recipe.Shape, out var shape) ? recipe.Make(shape, seed)
        : throw new FormatException($"There is no shape '{recipe.Shape}'.");

    /// <summary>
    /// Gives every line without a seed the one whose difficulty suits its place best, and writes the plans back. A shape that
    /// comes again gets another seed, and so other arrows.
    /// </summary>
    public int ChooseSeeds(TextWriter output)
    {
        var missing = 0;
        var taken = Plans.SelectMany(plan => plan.Recipes).Select(recipe => (recipe.Shape, recipe.Seed)).ToHashSet();
        foreach (var plan in Plans)
        {
            var chosen = plan.Recipes.Select((recipe, place) => (Recipe: recipe, Place: place)).AsParallel().AsOrdered()
                .Select(line => line.Recipe with { Seed = line.Recipe.Seed ?? ChooseSeed(line.Recipe, line.Place, taken) })
                .ToList();
            plan.Save(chosen);
            taken.UnionWith(chosen.Select(recipe => (recipe.Shape, recipe.Seed)));
            foreach (var recipe in chosen.Where(recipe => recipe.Seed is null))
            {
                missing++;
                output.WriteLine($"{recipe}: none of {SeedsToTry} seeds gives a level that may ship.");
            }
        }
        return missing == 0 ? 0 : 1;
    }

    int? ChooseSeed(LevelRecipe recipe, int place, HashSet<(string Shape, int? Seed)> taken) =>
        Enumerable.Range(1, SeedsToTry)
            .Where(seed => !taken.Contains((recipe.Shape, seed)))
            .Select(seed => (Seed: seed, Made: recipe.Make(Shapes[recipe.Shape], seed)))
            .Where(level => level.Made.Fault is null)
            .OrderBy(level => MathF.Abs(Rating.Of(level.Made.Level.Blocks).Free - WantedFree(place)))
            .Select(level => (int?)level.Seed)
            .FirstOrDefault();

    /// <summary>The share of blocks that can leave at once falls along a plan; every fifth level is a rest.</summary>
    static float WantedFree(int place) => MathF.Max(0.2f, 0.5f - place * 0.002f) + (place % 5 == 4 ? 0.12f : 0);
}
