/*
 * Supplies the bodies of coins, keys, keyholes, rocks, links and turning blocks, put together in
 * code from shared meshes. Methods with a Blueprint attribute each build one scene object under
 * that name, while Golden and Token choose a model from the game's state whenever they are read.
 * MakeCage and MakePlates run once, for the static fields.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.BlockViews;

/// <summary>Models that look the same in every skin that has none of its own for them.</summary>
public static class SpecialBlocks
{
    // From the tip to the handle.
    const string KeyOutline = "M0,-5.5 L43,-5.5 A20 20 0 1 1 43,5.5 L27,5.5 L27,15 L19,15 L19,5.5 L13,5.5 L13,18 L5,18 L5,5.5 L0,5.5 Z "
        + "M72,0 A10 10 0 1 0 52,0 A10 10 0 1 0 72,0 Z";

    static readonly Color gold = Color.Hex("#FFC43C"), ink = Color.Hex("#3A365C"), steel = Color.Hex("#6E6A92"), pearl = Color.Hex("#F4F3FF");

    // Made once: blocks with the same mesh are drawn together.
    static readonly Mesh cage = MakeCage(), plates = MakePlates(),
        bar = Meshes.Merge("Link bar", (Meshes.Cylinder(), Matrix4x4.CreateScale(0.2f, 2.1f, 0.2f), Color.White));

    /// <summary>
    /// The plain one-cell body; coin, key and keyhole differ only in colour and mark.
    /// </summary>
    static Mesh Cube => BlockBodies.BodyOf(BlockType.Fwd1X1);

    public static DravikConfig Config => Contexts.sharedInstance.config.dravik;

    /// <summary>The feature that brings these blocks names their model. A saved one may be there without it.</summary>
    public static Blueprint Golden =>
        Contexts.sharedInstance.game is { hasGoldenBlockCurrentModel: true } game && Assets.Find(game.goldenBlockCurrentModel.Value) is { } model ? model
        : Config.DefaultCoinBlockModel;

    /// <summary>
    /// Falls back in two steps: without a token model to Golden, and without a golden one to the
    /// configured coin block.
    /// </summary>
    public static Blueprint Token => Contexts.sharedInstance.game is { hasTokenBlockModel: true } game ? game.tokenBlockModel.Value : Golden;

    /// <summary>A block that goes nowhere.</summary>
    public static Blueprint Rock(BlockType type) => new($"{type}", () => BlockBodies.Part($"{type}", BlockBodies.BodyOf(type), steel).SceneObject);

    /// <summary>
    /// Shares one mesh among the cages of links and of CellCages; only colour and parent differ.
    /// </summary>
    public static MeshRenderer Cage(string name, Color color, Transform parent) => BlockBodies.Part(name, cage, color, parent: parent);

    [Blueprint("Coin block")]
    static SceneObject Coin() => BlockBodies.Part("Coin block", Cube, gold, BlockMark.Coin).SceneObject;

    [Blueprint("Key block")]
    static SceneObject Key() => BlockBodies.Part("Key block", Cube, pearl, BlockMark.Key).SceneObject;

    [Blueprint("Keyhole block")]
    static SceneObject Keyhole()
    {
        var block = BlockBodies.Part("Keyhole block", Cube, steel, BlockMark.Keyhole).SceneObject;
        var animation = new SceneObject("Unlocking", block.Transform).Add<LockedBlockUnlockAnimationView>();
        animation.AnimationRoot = new SceneObject("Root", animation.Transform).Transform;
        // Hidden until LockedBlockUnlockAnimationView.Play switches it on.
        animation.Key = new SceneObject("Key", animation.AnimationRoot, active: false).Transform;
        // The start of the animation: Play slides the key along x from 1.6 to 0.45 and then turns
        // it from -90 degrees to no rotation.
        animation.Key.LocalPosition = new(1.6f, 0, 0);
        animation.Key.LocalRotation = Rotations.Euler(-90, 0, 0);
        var key = BlockBodies.Part("Body", Meshes.Extrude(KeyOutline, 0.95f, 0.14f, 0.02f), gold, parent: animation.Key);
        // The offset sits on the body, because Play moves and turns the Key transform above it.
        key.Transform.LocalPosition = new(0.2f, 0, 0);
        return block;
    }

    /// <summary>Goes around a block that turns: the plates on its sides are what is tapped for it.</summary>
    [Blueprint("Turning plates")]
    static SceneObject Turning() => BlockBodies.Part("Turning plates", plates, ink, BlockMark.Around).SceneObject;

    [Blueprint("Block link")]
    static SceneObject Link()
    {
        var link = new SceneObject("Link").Add<BlockLinkView>();
        link.LinkTransform = BlockBodies.Part("Bar", bar, pearl, parent: link.Transform).Transform;
        // The bar's mesh is long in y; a quarter turn about z lays it along x.
        link.LinkTransform.LocalRotation = Rotations.Euler(0, 0, 90);
        // Stays at the link's origin, so the view gets no reference to it; the far cage is handed
        // over.
        Cage("Near cage", pearl, link.Transform);
        link.CageTransform = Cage("Far cage", pearl, link.Transform).Transform;
        return link.SceneObject;
    }

    static Mesh MakePlates()
    {
        var plate = Meshes.Cylinder(40);
        // The factors apply from left to right: the cylinder is flattened along y, then turned so
        // that its flat sides face along x. The shift to either side has to come last, or it would
        // be turned as well.
        var lying = Matrix4x4.CreateScale(0.76f, 0.06f, 0.76f) * Matrix4x4.CreateRotationZ(MathF.PI / 2);
        return Meshes.Merge("Turning plates",
            (plate, lying * Matrix4x4.CreateTranslation(-0.465f, 0, 0), Color.White),
            (plate, lying * Matrix4x4.CreateTranslation(0.465f, 0, 0), Color.White));
    }

    /// <summary>The edges of a cell.</summary>
    public static Mesh MakeCage(float thick = 0.085f, int steps = 1)
    {
        // The distance from the middle to a beam's centre line. With a thickness of 0.085 it is
        // 0.445, and half a beam more gives 0.4875, so the cage measures 0.975 across.
        var reach = (0.975f - thick) / 2;
        var parts = new List<(Mesh, Matrix4x4, Color)>();
        // Four beams along each of three axes make the twelve edges.
        for (var axis = 0; axis < 3; axis++)
        {
            var size = new Vector3(thick);
            // Long on its own axis and thin on the others: for axis 1 the size is (0.085, 0.975,
            // 0.085).
            size[axis] = 0.975f;
            var beam = Meshes.RoundedBox(size, thick * 0.35f, steps);
            foreach (var a in new[] { -reach, reach })
                foreach (var b in new[] { -reach, reach })
                {
                    // The beam is shifted only on the two other axes; the remainder wraps them
                    // round, so for axis 2 they are 0 and 1.
                    var place = Vector3.Zero;
                    (place[(axis + 1) % 3], place[(axis + 2) % 3]) = (a, b);
                    parts.Add((beam, Matrix4x4.CreateTranslation(place), Color.White));
                }
        }
        return Meshes.Merge("Cage", [.. parts]);
    }
}
