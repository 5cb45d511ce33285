/*
 * Builds the look of a golden block and announces it when it appears during play. Model puts the
 * pieces and sparkles together under one component, whose OnCreated decides whether to play the
 * announcement.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Golden;

/// <summary>Calls attention to a block that turns golden in play. One that arrives with its level keeps still.</summary>
public sealed class GoldenBlock : Component
{
    public ParticleEmitter Particles;

    protected override void OnCreated()
    {
        // Anything still fading in means that the level is just arriving, so the block makes no
        // show of itself.
        if (Contexts.sharedInstance.game.GetGroup(GameMatcher.FadingIn).Count == 0) TreasureBlocks.Announce(Transform, Particles);
    }
}

static class GoldenBlockLayout
{
    static readonly Color ruby = Color.Hex("#F0386B");
    /// <summary>
    /// Both meshes are made once and shared by the blocks. The scale of 0.11 flattens the cylinder
    /// into a thin stone, and its 0.5 against the ring's 0.45 sets it further out.
    /// </summary>
    static readonly Mesh gems = TreasureBlocks.OnEachFace("Gems", Meshes.Cylinder(8, 0.14f, 0.25f), Matrix4x4.CreateScale(1, 0.11f, 1), 0.5f);
    static readonly Mesh settings = TreasureBlocks.OnEachFace("Settings", Meshes.Torus(0.27f, 0.05f, 32), Matrix4x4.Identity, 0.45f);

    /// <summary>Polished gold with a ruby on each face.</summary>
    [Blueprint("GoldenBlock")]
    public static SceneObject Model()
    {
        var block = new SceneObject("GoldenBlock").Add<GoldenBlock>();
        block.Transform.AddPiece(Meshes.RoundedBox(new(0.9f), 0.08f), Color.Hex("#FFB21E"), finish: Finishes.Metal);
        block.Transform.AddPiece(TreasureBlocks.Edges, TreasureBlocks.PaleGold, finish: Finishes.Metal);
        block.Transform.AddPiece(settings, TreasureBlocks.PaleGold, finish: Finishes.Metal);
        block.Transform.AddPiece(gems, ruby);
        block.Particles = TreasureBlocks.AddSparkles(block.Transform);
        return block.SceneObject;
    }
}
