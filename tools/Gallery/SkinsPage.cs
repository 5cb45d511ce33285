using Dravik.App.Effects;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;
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
        Studio.Open(options.Sizes[0], renderer =>
        {
            using var visit = new Visit(renderer, new() { Level = Level, With = ["Jigsaws"], Config = { ["Dravik.PieceCollectStart"] = 1000 } });
            Photograph(visit);
        });
        sheet.Save(Path.Combine(options.Folder, "skins.png"));
        return sheet.Count;
    }

    void Photograph(Visit visit)
    {
        for (var i = 0; i < LongestStart && !Contexts.game.hasCurrentLevel; i++) visit.Frames(1);
        visit.Frames(Arriving);
        foreach (var skin in Contexts.config.dravikSkins.GetSkins())
        {
            if (options.Names.Count > 0 && !options.Names.Any(name => skin.Id.Contains(name, StringComparison.OrdinalIgnoreCase))) continue;
            if (skin is not BlockSkinData) Select(Contexts.config.dravikSkins.BlockSkins[0]);
            Select(skin);
            visit.Frames(3);
            var end = Play(skin);
            using var picture = visit.TakePicture();
            end();
            visit.Frames(2);
            Sheet.Save(picture, Path.Combine(options.Folder, skin.Id + ".png"));
            using var middle = new SKBitmap();
            picture.ExtractSubset(middle, SKRectI.Create(0, (picture.Height - picture.Width) / 2, picture.Width, picture.Width));
            sheet.Add(skin.Id, skin is WinEffectSkinData ? picture : middle);
        }

        // Shows what moves, up to a telling moment, and gives what clears it away.
        Action Play(SkinData skin)
        {
            var game = Contexts.game;
            switch (skin)
            {
                case TrailSkinData trail:
                    var block = Fly(trail);
                    return block.Destroy;
                case TapSkinData:
                    game.ReplaceTapScreenPosition(Screen.Size / 2);
                    visit.Frames(15);
                    return () => visit.Frames(60);
                case WinEffectSkinData win:
                    var effect = game.CreateEffect(win.WinEffectName.Length > 0 ? win.WinEffectName : "Dravik LevelCompleteParticles", parent: game.gameCanvasEntity!.view.Value);
                    visit.Frames(80);
                    return () => effect.isDestroyed = true;
                default:
                    return () => { };
            }
        }

        SceneObject Fly(TrailSkinData trail)
        {
            const int Frames = 45;
            var camera = Contexts.game.camera.Value;
            var visuals = new SceneObject("Flying block").Add<BlockVisuals>();
            visuals.Transform.Rotation = Rotations.Look(Place(1) - Place(0));
            visuals.Transform.Position = Place(0);
            visuals.UpdateModel(PlainBlocks.Models, BlockType.Fwd1X1, default, Quaternion.Identity, 0, 0, trail.TrailAsset);
            visuals.SetEffectsActive(true);
            for (var i = 0; i <= Frames; i++)
            {
                visuals.Transform.Position = Place((float)i / Frames);
                visit.Frames(1);
            }
            return visuals.SceneObject;

            Vector3 Place(float share) => camera.ViewportToWorldPoint(new(0.05f + 0.75f * share, 0.36f + 0.25f * share, 14));
        }

        static void Select(SkinData skin) =>
            Contexts.game.GetEntityWithSkinSelected(skin.Type)!.ReplaceSkinSelected(skin.Type, skin.Id, SkinSelectionMethod.Manual);
    }
}
