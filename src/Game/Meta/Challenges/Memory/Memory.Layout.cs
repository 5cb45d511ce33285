/*
 * Builds what a memory level puts on the screen: the counter, the signs that rise from a tapped
 * block, and the plate that covers a block. The counter and the plate are blueprints that
 * MemoryStartSystem asks for by name; the signs come from factories handed to MemoryGameUiView,
 * which instantiates them as taps are judged. The code here assembles the parts and fills the
 * fields that MemoryGameUiView and MemoryVisuals work with at run time.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Memory;

static class MemoryLayout
{
    const float Side = 0.96f;

    [Blueprint("Dravik ChallengeGameUiMemoryView")]
    static SceneObject Counter()
    {
        var hud = Build.Hud(out MemoryGameUiView view);
        var pill = hud.Middle.Pill(88, 14, new(28, 36, 0, 0));
        pill.Picture("Bulb", 48).Color = Palette.Purple;
        view.Title = pill.Heading(size: 48);
        (view.Title.Text, view.Title.Label.Wraps) = ("0 / 0", false);
        // Holds until the first correct tap of the first sequence: the next step is still 1 and no
        // blocks are cleared yet.
        hud.Middle.Advice("Advice.Memory", () =>
            Contexts.sharedInstance.game is { hasNextMemoryStep: true, nextMemoryStep.Value: 1 } && MemoryService.ClearedMemorySteps == 0);
        view.NumberAsset = new("Number", Number);
        view.FailAsset = new("Cross", () => Sign("Close", Palette.Red));
        view.SequenceCompleteAsset = new("Tick", () => Sign("Check", Palette.Green));
        return hud;
    }

    static SceneObject Number()
    {
        // The group sits on the root because MemoryGameUiView fades the whole disc through it.
        var disc = Build.Part(out CanvasGroup _, 120, 120);
        disc.Layer("Disc", Shapes.FloatingPill);
        disc.Heading(size: 76).Size(120, 120).At(0.5f, 0.5f);
        return disc;
    }

    static SceneObject Sign(string icon, Color color)
    {
        var disc = Build.Part(out CanvasGroup _, 170, 170, Surface.Stage);
        disc.Layer("Disc", Shapes.FloatingPill, color);
        disc.Layer("Rim", Shapes.Ring(10));
        disc.Icon(icon, 100).At(0.5f, 0.5f);
        return disc;
    }

    [Blueprint("MemoryVisuals")]
    static SceneObject Plate()
    {
        var plate = new SceneObject("MemoryVisuals").Add<MemoryVisuals>();
        var cube = Meshes.RoundedBox(new(Side), 0.12f);
        plate.HiddenObject = plate.Transform.AddPiece(cube, Color.Hex("#DAD9F2")).SceneObject;
        plate.Body = plate.Transform.AddPiece(cube, Palette.White);
        (plate.VisibleObject, plate.FailedColor) = (plate.Body.SceneObject, Color.Hex("#F0453F"));
        plate.ValueDisplays = [.. BlockService.Directions.Select(side => Face(plate.Body.Transform, side))];
        plate.Underlines = [.. plate.ValueDisplays.Select(face =>
            face.Transform.AddPiece(Meshes.RoundedBox(new(0.38f, 0.06f, 0.02f), 0.01f), Palette.White, new(0, -0.39f, 0), finish: Finishes.Matte).SceneObject)];
        return plate.SceneObject;
    }

    static SpriteRenderer Face(Transform cube, Vector3 side)
    {
        var face = new SceneObject("Number", cube).Transform;
        // Half the side is 0.48, so the number floats at 0.49, just clear of the surface.
        face.LocalPosition = side * (Side / 2 + 0.01f);
        // On the top and bottom faces the up direction can't be Y, which runs along the line of
        // sight there; Z takes its place, with opposite signs for the two.
        face.LocalRotation = Rotations.Look(-side, side.Y == 0 ? Vector3.UnitY : Vector3.UnitZ * side.Y);
        face.LocalScale = new(0.9f);
        return face.SceneObject.Add<SpriteRenderer>();
    }
}
