/*
 * Builds the token block of each season from shared parts. The season methods pick a box colour
 * and pairs of mesh and colour; Block assembles them with gold edges and sparkles. The sign meshes
 * come from outlines that Sign extrudes and sets on each face, and are cached in their properties,
 * so all blocks of a season use the same ones.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Ui.Themes;

namespace Dravik.Meta.BattlePass.Seasons;

/// <summary>A token block is a casket in its season's colour, with the token raised on each face.</summary>
static class TokenBlocksLayout
{
    const string Heart = "M12 20.2 C5 15.2 2.6 11.8 2.8 8.6 C3 5.6 5.2 3.6 7.8 3.6 C9.7 3.6 11.2 4.6 12 6.2 "
        + "C12.8 4.6 14.3 3.6 16.2 3.6 C18.8 3.6 21 5.6 21.2 8.6 C21.4 11.8 19 15.2 12 20.2 Z";
    const string Egg = "M12 1 C17 1 20.5 9 20.5 14.5 C20.5 19.8 16.8 23 12 23 C7.2 23 3.5 19.8 3.5 14.5 C3.5 9 7 1 12 1 Z";
    /// <summary>
    /// Serves as the band on both the egg and the bauble; a change here alters the two.
    /// </summary>
    const string Zigzag = "M0 2 L3 0 L6 2 L9 0 L12 2 L15 0 L18 2 L18 5 L15 3 L12 5 L9 3 L6 5 L3 3 L0 5 Z";
    const string Flower = "M9 7.9 A4.6 4.6 0 1 1 15 7.9 A4.6 4.6 0 1 1 16.8 13.6 A4.6 4.6 0 1 1 12 17.1 A4.6 4.6 0 1 1 7.2 13.6 A4.6 4.6 0 1 1 9 7.9 Z";
    const string Bauble = "M9.5 1 L14.5 1 L14.5 5.3 A9 9 0 1 1 9.5 5.3 Z";

    // Each is made when its season first needs it.
    static Mesh Hearts => field ??= Sign(Heart, 0.56f);
    static Mesh Eggs => field ??= Sign(Egg, 0.6f);
    /// <summary>
    /// Its height of 0.485 lies above the 0.46 that the egg gets by default, so the band shows on
    /// top of the egg instead of sinking into it.
    /// </summary>
    static Mesh EggBands => field ??= Sign(Zigzag, 0.42f, 0.485f);
    static Mesh Flowers => field ??= Sign(Flower, 0.6f);
    /// <summary>
    /// A sphere squashed to half its width along Y makes a flat button for the middle of the
    /// flower.
    /// </summary>
    static Mesh Pistils => field ??= TreasureBlocks.OnEachFace("Pistils", Meshes.Sphere(), Matrix4x4.CreateScale(0.2f, 0.1f, 0.2f), 0.5f);
    static Mesh Baubles => field ??= Sign(Bauble, 0.6f);
    /// <summary>
    /// The negative shift moves the band below the middle of the face, towards the round part of
    /// the bauble.
    /// </summary>
    static Mesh BaubleBands => field ??= Sign(Zigzag, 0.44f, 0.485f, -0.05f);

    [Blueprint("VadTokenBlock")]
    static SceneObject Vad() => Block("#4B37B5", (Flowers, Palette.White), (Pistils, Palette.Yellow));

    [Blueprint("EasterTokenBlock")]
    static SceneObject Easter() => Block("#22B884", (Eggs, Color.Hex("#FFF3C9")), (EggBands, Color.Hex("#FF6FA3")));

    [Blueprint("ValentineTokenBlock")]
    static SceneObject Valentine() => Block("#FFD3E2", (Hearts, Color.Hex("#F5305F")));

    [Blueprint("XmasTokenBlock")]
    static SceneObject Xmas() => Block("#14855A", (Baubles, Color.Hex("#F5433D")), (BaubleBands, Palette.White));

    /// <summary>
    /// The shift is applied before the quarter turn, so it runs along the outline's own vertical
    /// and ends up on Z. In the other order it would stay on Y and change the distance to the face
    /// instead.
    /// </summary>
    static Mesh Sign(string outline, float size, float height = 0.46f, float up = 0) => TreasureBlocks.OnEachFace("Tokens",
        Meshes.Extrude(outline, size, 0.09f, 0.015f), Matrix4x4.CreateTranslation(0, up, 0) * Matrix4x4.CreateRotationX(MathF.PI / 2), height);

    /// <summary>
    /// Each sign adds one piece to the box and its edges: Valentine's block has three pieces, the
    /// others four.
    /// </summary>
    static SceneObject Block(string color, params (Mesh Mesh, Color Color)[] signs)
    {
        var block = new SceneObject("TokenBlock").Add<GoldenBlock>();
        block.Transform.AddPiece(Meshes.RoundedBox(new(0.9f), 0.08f), Color.Hex(color));
        block.Transform.AddPiece(TreasureBlocks.Edges, TreasureBlocks.PaleGold, finish: Finishes.Metal);
        foreach (var sign in signs) block.Transform.AddPiece(sign.Mesh, sign.Color);
        block.Particles = TreasureBlocks.AddSparkles(block.Transform);
        return block.SceneObject;
    }
}
