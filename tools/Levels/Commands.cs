using System.Globalization;
using Dravik.Tools.Levels.Shapes;
using SkiaSharp;

namespace Dravik.Tools.Levels;

/// <summary>The command line: everything runs from the project's folder and prints what it did.</summary>
public static class Commands
{
    const string Usage = """
        make                 builds every level of the track from its sketch and seed
        make SHAPE FILLING [SEED]   tries one level without keeping it
        check                plays every shipped level to its end
        rate                 difficulty along the track
        list                 the track, with its shapes and sizes
        seeds                chooses a seed for every line of the track that has none
        sheet FILE.png       one picture of all shipped levels
        shapes FILE.png      one picture of all sketches
        """;

    public static int Run(string[] args, TextWriter output)
    {
        try
        {
            return RunCommand(args, output);
        }
        catch (Exception error) when (error is FormatException or IOException)
        {
            output.WriteLine(error.Message);
            return 1;
        }
    }

    static int RunCommand(string[] args, TextWriter output)
    {
        var content = new LevelFolder(Path.Combine("content", "levels"));
        var workshop = Workshop.Open(Path.Combine("tools", "Levels", "Sketches"));
        switch (args)
        {
            case ["make"]: return Make(workshop, content, output);
            case ["make", var shape, var filling, .. var rest]:
                return Try(workshop, new(shape, filling, rest.Length > 0 ? int.Parse(rest[0], CultureInfo.InvariantCulture) : 0), output);
            case ["check"]: return Check(content, output);
            case ["rate"]: return Rate(content, output);
            case ["list"]: return List(workshop, output);
            case ["seeds"]: return workshop.ChooseSeeds(output);
            case ["sheet", var file]:
                return Sheet([.. content.Track.Select(name => Cells(content.Read(name)))], file, output);
            case ["shapes", var file]:
                return Sheet([.. workshop.Shapes.Values.Select(shape => shape.Cells)], file, output);
            default:
                output.WriteLine(Usage);
                return args.Length == 0 ? 0 : 1;
        }
    }

    static int Make(Workshop workshop, LevelFolder content, TextWriter output)
    {
        var levels = workshop.Track.AsParallel().AsOrdered()
            .Select(recipe => (Name: Workshop.LevelName(recipe), Made: workshop.Make(recipe)))
            .ToList();
        var faults = levels.Where(level => level.Made.Fault is not null).ToList();
        foreach (var (name, made) in faults) output.WriteLine($"{name}: {made.Fault}");
        if (faults.Count > 0)
        {
            output.WriteLine($"{faults.Count} levels can't ship; nothing was written.");
            return 1;
        }
        content.WriteTrack([.. levels.Select(level => (level.Name, level.Made.Level))]);
        output.WriteLine($"{levels.Count} levels, {levels.Sum(level => level.Made.Level.Blocks.Length)} blocks.");
        return 0;
    }

    static int Try(Workshop workshop, LevelRecipe recipe, TextWriter output)
    {
        var (level, fault) = workshop.Make(recipe);
        output.WriteLine(Rating.Header);
        output.WriteLine($"{recipe.Seed,5}  {Rating.Of(level.Blocks)}  {fault ?? "can ship"}");
        return fault is null ? 0 : 1;
    }

    static int Check(LevelFolder content, TextWriter output)
    {
        var faults = content.Names.AsParallel().AsOrdered()
            .Select(name => (Name: name, Fault: LevelCheck.FindFault(content.Read(name).Blocks)))
            .Where(level => level.Fault is not null)
            .ToList();
        foreach (var (name, fault) in faults) output.WriteLine($"{name}: {fault}");
        output.WriteLine($"{content.Names.Count} levels checked, {faults.Count} can't be played to their end.");
        return faults.Count == 0 ? 0 : 1;
    }

    static int Rate(LevelFolder content, TextWriter output)
    {
        output.WriteLine(Rating.Header);
        var ratings = content.Track.AsParallel().AsOrdered().Select(name => Rating.Of(content.Read(name).Blocks)).ToList();
        for (var i = 0; i < ratings.Count; i++) output.WriteLine($"{i + 1,5}  {ratings[i]}  {content.Track[i]}");
        return 0;
    }

    static int List(Workshop workshop, TextWriter output)
    {
        var number = 0;
        foreach (var recipe in workshop.Track)
            output.WriteLine($"{++number,5}  {workshop.Shapes[recipe.Shape].Cells.Count,4} cells  {recipe}");
        foreach (var unused in workshop.Shapes.Keys.Except(workshop.Track.Select(recipe => recipe.Shape)))
            output.WriteLine($"    -  {workshop.Shapes[unused].Cells.Count,4} cells  {unused} (in no level)");
        return 0;
    }

    static int Sheet(IReadOnlyList<IReadOnlyCollection<Vector3Int>> levels, string file, TextWriter output)
    {
        using var picture = ContactSheet.Draw(levels, columns: Math.Min(levels.Count, 10));
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
        output.WriteLine($"{levels.Count} levels in {file}.");
        return 0;
    }

    static IReadOnlyCollection<Vector3Int> Cells(LevelDataContainer level) =>
        [.. level.Blocks.SelectMany(BlockService.GetWorldVolume)];
}
