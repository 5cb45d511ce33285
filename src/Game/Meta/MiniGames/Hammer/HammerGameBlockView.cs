/*
 * Turns a tap on the hammer block into a request for the hammer game, which a system answers by
 * creating the game. In endless levels it also remembers the layer, from which the next hammer is
 * spaced. The layout builds the block that carries this view.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Levels.Objects;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>A tap takes the hammer out of its layer.</summary>
public sealed class HammerGameBlockView : LevelObjectView
{
    public const string Asset = "HammerGameBlockView";

    protected override void OnTapped()
    {
        var game = Contexts.game;
        // While a request is still open the block stays in its layer, so it can be tapped again
        // later.
        if (game.isHammerGameRequested)
        {
            Log.Warn("Hammer Game already requested");
            Wiggle();
            return;
        }

        game.isHammerGameRequested = true;
        // Setting the flag creates this entity, so it has to come first.
        game.hammerGameRequestedEntity!.AddPosition3(Transform.Position);
        if (game.isChallengeEndless)
        {
            var layer = LinkedEntity.hasEndlessLayer ? Math.Max(0, LinkedEntity.endlessLayer.Value) : 0;
            // Cleared layers plus the place among the present ones give the absolute layer: 12
            // cleared and layer 3 make 15.
            game.ReplaceLastHammerGameLayer(game.endlessClearedLayers.Value + layer);
        }
        Rumble();
        LinkedEntity.Close();
    }
}

static class HammerGameBlockLayout
{
    const string Outline = "M6 0H58Q64 0 64 6V28Q64 34 58 34H39V82Q39 88 32 88Q25 88 25 82V34H6Q0 34 0 28V6Q0 0 6 0Z";

    /// <summary>
    /// The sign is turned by 45 degrees in its own plane first and laid flat after that; the other
    /// order would tilt it.
    /// </summary>
    static readonly Mesh hammers = TreasureBlocks.OnEachFace("Hammers", Meshes.Extrude(Outline, 0.64f, 0.14f, 0.025f),
        Matrix4x4.CreateRotationZ(-MathF.PI / 4) * Matrix4x4.CreateRotationX(MathF.PI / 2), 0.45f);

    /// <summary>Dark enamel with gilded edges, and a hammer on each face.</summary>
    [Blueprint(HammerGameBlockView.Asset)]
    static SceneObject Block()
    {
        var view = new SceneObject("HammerBlock").Add<HammerGameBlockView>();
        view.Collider = view.SceneObject.Add<BoxCollider>();

        view.Transform.AddPiece(Meshes.RoundedBox(new(0.88f), 0.06f), Palette.Ink);
        view.Transform.AddPiece(TreasureBlocks.Edges, Palette.Yellow, finish: Finishes.Metal);
        view.Transform.AddPiece(hammers, Palette.White);
        TreasureBlocks.AddSparkles(view.Transform);
        return view.SceneObject;
    }
}
