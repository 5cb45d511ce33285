/*
 * Draws the chosen samples and returns how many pictures were made, which the program needs above
 * zero to succeed. Draw opens one window for each size and goes through samples, themes and
 * languages in it. Each combination gets a Visit of its own, whose picture is saved, added to the
 * shared sheet and proofread.
 */
using Dravik.Engine.Hosts;
using Dravik.Engine.Logging;
using Dravik.Meta.Skins;

namespace Dravik.Tools.Gallery;

/// <summary>Plays each sample in every size, language and theme that was asked for, and saves the pictures and a sheet of all.</summary>
sealed class Exhibition(Options options)
{
    readonly Sheet sheet = new();

    public int Draw()
    {
        List<Sample> samples = [];
        foreach (var size in options.Sizes)
            Studio.Open(size, renderer =>
            {
                // Choosing needs a renderer, so it waits for the first window; later sizes use the
                // same list.
                if (samples.Count == 0) samples = Choose(renderer);
                foreach (var sample in samples)
                    foreach (var theme in options.Themes)
                        foreach (var language in options.Languages)
                        {
                            // Nulls drop out of the joined name, and the size is named only when
                            // there are several, or their files would overwrite each other. Sample
                            // "Shop" in two sizes, no theme, in German gives Shop-540x960-German.
                            string?[] name = [sample.Name, options.Sizes.Length > 1 ? $"{size.X}x{size.Y}" : null, theme, language];
                            Draw(renderer, sample, theme, language, string.Join('-', name.OfType<string>()));
                        }
            });
        if (sheet.Count > 1) sheet.Save(Path.Combine(options.Folder, "all.png"));
        return sheet.Count;
    }

    /// <summary>A name in full means this sample, or those of this view, alone.</summary>
    List<Sample> Choose(WindowRenderer renderer)
    {
        // Some views are authored with the game's configuration at hand.
        using var visit = new Visit(renderer, new());
        visit.Until(() => visit.Contexts.app.isActiveGame);
        var all = Sample.FindAll();
        return options.Names.Count == 0 ? all : [.. options.Names.SelectMany(Named)];

        // The first rule that finds something wins: the exact name of a sample or view, then an
        // asset without a sample, which gets a plain one, then a part of a name in any case. So a
        // full name never brings in others that merely contain it.
        List<Sample> Named(string name) =>
            all.FindAll(sample => sample.Name == name || sample.View == name) is { Count: > 0 } exact ? exact
            : Assets.Find(name) != null ? [new(name)]
            : all.FindAll(sample => $"{sample.Name} {sample.View}".Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    void Draw(WindowRenderer renderer, Sample sample, string? theme, string? language, string name)
    {
        using var visit = new Visit(renderer, sample);
        try
        {
            // The language goes in on arrival, and the theme is put on before play begins.
            visit.Arrive(language);
            // A theme comes with a skin whose backdrop it suits.
            if (theme != null) Wear(visit, Enum.Parse<UiThemeId>(theme));
            visit.Play();
            if (options.Frames is { } frames) visit.Frames(frames);
            else visit.Seconds(sample.Seconds);
        }
        catch (Exception error)
        {
            // The picture is still taken after this, showing how far the sample got. The logged
            // error is counted by the program's sink and makes its exit code 1.
            Log.Error($"The sample {name} fails", error);
        }
        using var picture = visit.TakePicture();
        Sheet.Save(picture, Path.Combine(options.Folder, name + ".png"));
        sheet.Add(name, picture);
        foreach (var fault in Proofreader.Read(picture)) Console.WriteLine($"{name}: {fault}");
    }

    static void Wear(Visit visit, UiThemeId theme)
    {
        // A theme that no block skin has makes First throw, which Draw logs as a failure of the
        // sample.
        var skin = visit.Contexts.config.dravikSkins.BlockSkins.First(skin => skin.BlockModels.UiTheme == theme);
        visit.Game.GetEntityWithSkinSelected(skin.Type)!.ReplaceSkinSelected(skin.Type, skin.Id, SkinSelectionMethod.Manual);
        visit.Frames(3);
    }
}
