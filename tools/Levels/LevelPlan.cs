using System.Globalization;

namespace Dravik.Tools.Levels;

/// <summary>
/// The recipes of a list of levels, in order. Its first line says what the level files are called: "names Track/*"
/// puts the shape's name in, "names Challenges/Challenge_#" the number from 1.
/// </summary>
public sealed record LevelPlan(string Source, string Naming, IReadOnlyList<LevelRecipe> Recipes)
{
    public string Name => Path.GetFileNameWithoutExtension(Source);

    public static LevelPlan Read(string file)
    {
        var lines = File.ReadLines(file).Select(Words).Where(words => words.Length > 0).ToList();
        if (lines is not [["names", var naming], .. var recipes]) throw new FormatException($"{file} doesn't begin with names.");
        return new(file, naming, [.. recipes.Select(LevelRecipe.Parse)]);
    }

    public string LevelName(int place) => Naming
        .Replace("*", Recipes[place].Shape)
        .Replace("#", (place + 1).ToString(CultureInfo.InvariantCulture));

    /// <summary>Writes the recipes back to their lines.</summary>
    public void Save(IReadOnlyList<LevelRecipe> recipes)
    {
        var next = 0;
        File.WriteAllText(Source, string.Concat(File.ReadAllLines(Source)
            .Select(line => (Words(line) is [] or ["names", ..] ? line : recipes[next++].ToString()) + "\n")));
    }

    static string[] Words(string line) => line.Split("//")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
