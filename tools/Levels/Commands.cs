/*
 * Turns command-line arguments into work on the sketches, plans and shipped levels, and returns 0
 * for success or 1 for a fault or bad input. Run sends the two single-level commands to
 * AuthoringCommands, and the rest to RunCommand, which opens the level folder and the workshop and
 * picks a handler. Handlers print to the writer they are given, and those that work level by level
 * run in parallel but report in order. Paths are relative, so the current directory must be the
 * project's folder.
 */
using Dravik.Tools.Levels.Authoring;
using SkiaSharp;

namespace Dravik.Tools.Levels;

/// <summary>The command line: everything runs from the project's folder and prints what it did.</summary>
public static class Commands
{
    const string Usage = """
        make                        builds every level of every plan from its sketch and seed
        make SHAPE FILLING [SEED]   tries one level without keeping it
        check                       plays every shipped level to its end, and looks for twins
        rate                        difficulty along the plans
        rate LEVEL                  what the solver says of one shipped level
        list                        the plans, with shapes and sizes
        seeds                       chooses a seed for every line of a plan that has none
        colors                      objectives and moves of the colour levels, as lines for their configuration
        sheet FILE.png              one picture of the levels of all plans
        shapes FILE.png             one picture of all sketches
        show LEVEL                  the blocks of one shipped level
        states LEVEL                the states that the solver goes through
        mesh MODEL.obj FILE.json    a level in the shape of a model; size=10 seed=N kinds=Fwd1X1,... filled
        random X Y Z FILE.json      a level in a box; seed=N kinds=... filled most=N hardest=N
        """;

    public static int Run(string[] args, TextWriter output)
    {
        try
        {
            // These two are matched first because they need neither the level folder nor the
            // workshop, which RunCommand opens before it looks at the arguments. For "random",
            // args[1..4] takes the three numbers after the command's name.
            return args switch
            {
                ["mesh", var model, var file, .. var settings] => AuthoringCommands.FromMesh(model, file, settings, output),
                ["random", _, _, _, var file, .. var settings] => AuthoringCommands.FromBox(args[1..4], file, settings, output),
                _ => RunCommand(args, output),
            };
        }
        catch (Exception error) when (error is FormatException or IOException)
        {
            // Only malformed input and file trouble end as a short message; any other exception
            // passes through with its stack trace.
            output.WriteLine(error.Message);
            return 1;
        }
    }

    static int RunCommand(string[] args, TextWriter output)
    {
        var content = new LevelFolder(Path.Combine("content", "levels"));
        var workshop = Workshop.Open(Path.Combine("tools", "Levels"));
        switch (args)
        {
            case ["make"]: return Make(workshop, content, output);
            case ["make", var shape, var filling, .. var rest]:
                // Without a seed, "1" is used, so repeating the command asks for the same recipe.
                // More than one extra argument also falls back to "1".
                return Try(workshop, LevelRecipe.Parse([shape, filling, rest is [var seed] ? seed : "1"]), output);
            case ["check"]: return Check(content, output);
            case ["rate"]: return Rate(workshop, content, output);
            case ["rate", var name]: return Say(Level(name).GetSolverInfo());
            case ["show", var name]: return Say(Level(name).Visualize());
            case ["states", var name]: return Say(Level(name).CreateStates());
            case ["list"]: return List(workshop, output);
            case ["colors"]: return ColorLevels.Print(content, Path.Combine("content", "configs", "ColorModeConfig.json"), output);
            case ["seeds"]: return workshop.ChooseSeeds(output);
            case ["sheet", var file]:
                // Goes plan by plan in the order of each plan's list, so the numbers on the
                // picture count on across plans.
                return Sheet([.. workshop.Plans.SelectMany(plan => content.List(plan.Name)).Select(name => Cells(content.Read(name)))], file, output);
            case ["shapes", var file]:
                return Sheet([.. workshop.Shapes.Values.Select(shape => shape.Cells)], file, output);
            default:
                output.WriteLine(Usage);
                // Calling with no arguments is a request for help and succeeds; an unknown command
                // prints the same text but fails.
                return args.Length == 0 ? 0 : 1;
        }

        // Only the blocks are loaded; every other property keeps its default, which is enough to
        // inspect a level but says nothing of how it was generated.
        DravikAssetLevel Level(string name) => new() { Blocks = content.Read(name).Blocks };

        // Printing goes through ToString, which for a Preview yields the whole indented tree.
        int Say(object what)
        {
            output.WriteLine(what);
            return 0;
        }
    }

    /// <summary>
    /// Each plan is all or nothing: one faulty level keeps that whole plan from being written,
    /// while the other plans still are. The exit code is 1 if any plan had a fault.
    /// </summary>
    static int Make(Workshop workshop, LevelFolder content, TextWriter output)
    {
        var broken = 0;
        foreach (var plan in workshop.Plans)
        {
            // AsOrdered keeps each result at the index of its recipe. LevelName(place) relies on
            // that below, both for reporting faults and for naming what is written.
            var made = plan.Recipes.AsParallel().AsOrdered().Select(workshop.Make).ToList();
            // The name is attached before the filter, since filtering first would renumber the
            // places: a lone fault at place 4 would be reported under the name of place 0.
            var faults = made.Select((level, place) => (Name: plan.LevelName(place), level.Fault)).Where(level => level.Fault is not null).ToList();
            foreach (var (name, fault) in faults) output.WriteLine($"{name}: {fault}");
            broken += faults.Count;
            if (faults.Count == 0) content.Write(plan.Name, [.. made.Select((level, place) => (plan.LevelName(place), level.Level))]);
            output.WriteLine(faults.Count == 0
                ? $"{plan.Name}: {made.Count} levels, {made.Sum(level => level.Level.Blocks.Length)} blocks."
                : $"{plan.Name}: {faults.Count} levels can't ship; none was written.");
        }
        return broken == 0 ? 0 : 1;
    }

    /// <summary>
    /// The rating is printed even when the level has a fault, with the fault at the end of the
    /// line, so a rejected seed can still be compared with others.
    /// </summary>
    static int Try(Workshop workshop, LevelRecipe recipe, TextWriter output)
    {
        var (level, fault) = workshop.Make(recipe);
        output.WriteLine(Rating.Header);
        output.WriteLine($"{recipe.Seed,5}  {Rating.Of(level.Blocks)}  {fault ?? "can ship"}");
        return fault is null ? 0 : 1;
    }

    /// <summary>
    /// Fails on either kind of trouble: a level that FindFault objects to, or a pair of twins. Both
    /// lists are printed in full before the totals.
    /// </summary>
    static int Check(LevelFolder content, TextWriter output)
    {
        var faults = content.Names.AsParallel().AsOrdered()
            .Select(name => (Name: name, Fault: LevelCheck.FindFault(content.Read(name).Blocks)))
            .Where(level => level.Fault is not null)
            .ToList();
        foreach (var (name, fault) in faults) output.WriteLine($"{name}: {fault}");
        var twins = content.FindTwins();
        foreach (var (name, twin) in twins) output.WriteLine($"{name} and {twin} are the same puzzle.");
        output.WriteLine($"{content.Names.Count} levels checked, {faults.Count} can't be played to their end, {twins.Count} pairs are twins.");
        return faults.Count + twins.Count == 0 ? 0 : 1;
    }

    static int Rate(Workshop workshop, LevelFolder content, TextWriter output)
    {
        foreach (var plan in workshop.Plans)
        {
            output.WriteLine(plan.Name);
            output.WriteLine(Rating.Header);
            var names = content.List(plan.Name);
            // The ratings are computed in parallel and collected before printing, so ratings[i]
            // belongs to names[i] and the lines come out in the plan's order.
            var ratings = names.AsParallel().AsOrdered().Select(name => Rating.Of(content.Read(name).Blocks)).ToList();
            for (var i = 0; i < names.Count; i++) output.WriteLine($"{i + 1,5}  {ratings[i]}  {names[i]}");
        }
        return 0;
    }

    static int List(Workshop workshop, TextWriter output)
    {
        foreach (var plan in workshop.Plans)
            for (var i = 0; i < plan.Recipes.Count; i++)
                output.WriteLine($"{i + 1,5}  {workshop.Shapes[plan.Recipes[i].Shape].Cells.Count,4} cells  {plan.LevelName(i),-28} {plan.Recipes[i]}");
        // Except compares the shape names as a set, so a shape used by several recipes counts
        // once, and what remains is in no plan.
        var used = workshop.Plans.SelectMany(plan => plan.Recipes).Select(recipe => recipe.Shape);
        foreach (var unused in workshop.Shapes.Keys.Except(used))
            output.WriteLine($"    -  {workshop.Shapes[unused].Cells.Count,4} cells  {unused} (in no level)");
        return 0;
    }

    static int Sheet(IReadOnlyList<IReadOnlyCollection<Vector3Int>> levels, string file, TextWriter output)
    {
        // Fewer than ten levels get one column each, so 3 levels make a single row of 3, while 25
        // fill three rows of up to 10.
        using var picture = ContactSheet.Draw(levels, columns: Math.Min(levels.Count, 10));
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        // The file is opened only after drawing and encoding, so an error in those steps leaves an
        // existing picture untouched.
        using var stream = File.Create(file);
        data.SaveTo(stream);
        output.WriteLine($"{levels.Count} levels in {file}.");
        return 0;
    }

    /// <summary>
    /// Expands each block to the cells it covers, since the sheet draws cells and not blocks.
    /// </summary>
    static IReadOnlyCollection<Vector3Int> Cells(LevelDataContainer level) =>
        [.. level.Blocks.SelectMany(BlockService.GetWorldVolume)];
}
