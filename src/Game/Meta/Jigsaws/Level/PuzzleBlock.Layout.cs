/*
 * Builds the level's side button, whose icon is the target of the DravikFlyingPuzzle attached to
 * it, and the piece model that is registered under PlacePuzzlePieceSystem.View.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Meta.Jigsaws.Views;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Jigsaws.Level;

public static class PuzzleBlockLayout
{
    const string Outline = "M14 20H23C20 8 39 8 36 20H45Q49 20 49 24V33C61 30 61 49 49 46V55Q49 59 45 59"
        + "H36C39 48 20 48 23 59H14Q10 59 10 55V46C21 49 21 30 10 33V24Q10 20 14 20Z";

    /// <summary>The way to the collection, on which a collected piece lands.</summary>
    public static TileButton PuzzleButton(this Box box)
    {
        var button = box.SideButton("Piece", Palette.Orange).OpensPuzzles();
        var flight = button.SceneObject.Add<DravikFlyingPuzzle>();
        // It starts without a picture, because PieceFlight sets one when a piece is collected.
        flight.FlyingPuzzlePiece = Box.On(button).Picture((Picture?)null, 136).At(0.5f, 0.5f, 0, 4).Named("FlyingPuzzlePiece");
        flight.Target = button.Icon.Transform;
        return button;
    }

    [Blueprint(PlacePuzzlePieceSystem.View)]
    static SceneObject Piece()
    {
        var view = new SceneObject("PuzzleBlock").Add<DravikPuzzleBlockView>();
        view.Collider = view.SceneObject.Add<BoxCollider>();
        // DravikPuzzleBlockView.Update turns Model towards the camera; as a child it turns without
        // the collider on the root.
        view.Model = new SceneObject("Model", view.Transform).Transform;
        view.Model.AddPiece(Meshes.Extrude(Outline, 1.2f, 0.16f, 0.025f), Palette.White, new(0.01f, 0.01f, 0.04f));
        view.Model.AddPiece(Meshes.Extrude(Outline, 1.06f, 0.2f, 0.05f), Palette.Purple, new(0, 0, -0.04f));
        return view.SceneObject;
    }
}
