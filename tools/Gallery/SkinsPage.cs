using Dravik.App.Boot;
using Dravik.Engine.Hosts;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>Every skin in a real level, photographed in a window.</summary>
sealed class SkinsPage(Options options)
{
    const int LongestStart = 1200, Arriving = 150, Level = 22;

    readonly Sheet sheet = new();

    static Contexts Contexts => Contexts.sharedInstance;

    public int Draw()
    {
        var window = new WindowHost(new("Dravik skins") { Size = options.Sizes[0], IsMute = true, IsHurried = true });
        var exitCode = window.Run(new AppController(new() { Level = Level }), Photograph);
        sheet.Save(Path.Combine(options.Folder, "skins.png"));
        return exitCode;
    }

    void Photograph(FrameLoop loop, WindowRenderer renderer)
    {
        for (var i = 0; i < LongestStart && !Contexts.game.hasCurrentLevel; i++) Run(1);
        Run(Arriving);
        foreach (var skin in new DravikSkinsConfig().GetSkins())
        {
            if (options.Names.Count > 0 && !options.Names.Any(name => skin.Id.Contains(name, StringComparison.OrdinalIgnoreCase))) continue;
            Select(skin);
            Run(3);
            using var picture = TakePicture(skin);
            Sheet.Save(picture, Path.Combine(options.Folder, skin.Id + ".png"));
            using var middle = new SKBitmap();
            picture.ExtractSubset(middle, SKRectI.Create(0, (picture.Height - picture.Width) / 2, picture.Width, picture.Width));
            sheet.Add(skin.Id, middle);
        }

        void Run(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                loop.Step(1 / 60.0);
                WindowHost.Present(() => renderer.Draw());
            }
        }

        SKBitmap TakePicture(SkinData skin)
        {
            SKBitmap? picture = null;
            WindowHost.Present(() =>
            {
                renderer.Draw(isFine: true);
                picture = WindowHost.TakePicture();
            });
            return picture!;
        }
    }

    static void Select(SkinData skin)
    {
        if (Contexts.game.GetEntityWithSkinId(skin.Id) == null)
        {
            var made = Contexts.game.CreateEntity();
            made.AddSkinId(skin.Id);
            made.AddSkinData(skin);
        }
        var selected = Contexts.game.GetEntityWithSkinSelected(skin.Type) ?? Contexts.game.CreateEntity();
        selected.ReplaceSkinSelected(skin.Type, skin.Id, SkinSelectionMethod.Manual);
    }
}
