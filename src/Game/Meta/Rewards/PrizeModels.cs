/*
 * Builds a gift, a chest and a trophy as small trees of scene objects out of simple meshes. Each
 * builder makes a new root, hangs coloured pieces on it and returns it, while the meshes in the
 * static fields are shared by these trees. In the gift and the chest, what opens hangs on a child
 * of its own, and its pieces are placed from that child's origin, not from the root's.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Rewards;

/// <summary>Prizes and what they come in. Each is about one unit large and stands around the origin; what opens has a child called "Lid".</summary>
public static class PrizeModels
{
    public const string Lid = "Lid";

    static readonly Color wood = Color.Hex("#B9733A"), lightWood = Color.Hex("#D48F4C"), inside = Color.Hex("#4A2A18");
    /// <summary>
    /// A quarter turn about x: walls extruded along z then stand up along y, and a torus that lay
    /// flat shows its hole to the front.
    /// </summary>
    static readonly Vector3 upright = new(90, 0, 0);

    /// <summary>The sides of a gift: without its lid one looks into it.</summary>
    static readonly Mesh walls = Meshes.Extrude("M9 0H85L90 1L93 4L94 9V85L93 90L90 93L85 94H9L4 93L1 90L0 85V9L1 4L4 1ZM6 6V88H88V6Z", 0.94f, 0.8f, 0.02f);

    static readonly Mesh knot = Meshes.Sphere().WithSimpler(Meshes.Sphere(steps: 8));
    static readonly Mesh loops = Meshes.Torus(0.15f, 0.05f, 32).WithSimpler(Meshes.Torus(0.15f, 0.05f, steps: 16, sides: 8));

    /// <summary>
    /// Points of radius and height, turned about y. They go from the axis up the outside to the rim
    /// at 0.52, then down the inside to the axis at 0.1, which makes the cup hollow.
    /// </summary>
    static readonly Mesh bowl = Meshes.Turned("Cup",
    [
        new(0, -0.42f), new(0.24f, -0.42f), new(0.22f, -0.37f), new(0.1f, -0.32f), new(0.06f, -0.24f), new(0.06f, -0.14f), new(0.11f, -0.08f),
        new(0.22f, -0.02f), new(0.31f, 0.09f), new(0.36f, 0.24f), new(0.38f, 0.52f), new(0.33f, 0.52f), new(0.3f, 0.24f), new(0, 0.1f),
    ]);

    /// <summary>Fills this box with a closed gift.</summary>
    public static ModelImage GiftBox(this Box box, Color color) =>
        box.Model(new("Gift", () => Gift(color, Palette.Yellow)), box.Rect.SizeDelta.X, box.Rect.SizeDelta.Y, 1.85f, new(20, -35, 0)).At(0.5f, 0.5f);

    public static SceneObject Gift(Color paper, Color ribbon)
    {
        var gift = new SceneObject("Gift").Transform;
        var lid = new SceneObject(Lid, gift).Transform;
        // The lid is 0.24 high, so it reaches from 0.15 to 0.39 and overlaps the walls, which end
        // at 0.2: no gap shows while it is closed.
        lid.LocalPosition = new(0, 0.27f, 0);
        gift.AddPiece(walls, paper, new(0, -0.2f, 0), upright);
        gift.AddPiece(Meshes.RoundedBox(new(0.86f, 0.04f, 0.86f), 0.02f), paper.Deep(), new(0, -0.57f, 0), finish: Finishes.Matte);
        foreach (var side in (float[])[-0.45f, 0.45f])
        {
            gift.AddPiece(Meshes.RoundedBox(new(0.21f, 0.83f, 0.07f), 0.03f), ribbon, new(0, -0.2f, side));
            gift.AddPiece(Meshes.RoundedBox(new(0.07f, 0.83f, 0.21f), 0.03f), ribbon, new(side, -0.2f, 0));
        }

        var size = new Vector3(1.08f, 0.24f, 1.08f);
        lid.AddPiece(Meshes.RoundedBox(size, 0.07f), Color.Lerp(paper, Palette.White, 0.15f));
        // The added 0.03 lets the ribbon stand 0.015 out of the lid on each side; its width comes
        // to 0.21, as on the walls.
        lid.AddPiece(Meshes.RoundedBox(size with { X = 0.18f } + new Vector3(0.03f), 0.04f), ribbon);
        lid.AddPiece(Meshes.RoundedBox(size with { Z = 0.18f } + new Vector3(0.03f), 0.04f), ribbon);
        lid.AddPiece(knot, ribbon, new(0, 0.19f, 0), scale: new(0.22f));
        foreach (var side in (int[])[-1, 1])
        {
            var loop = new SceneObject("Loop", lid).Transform;
            loop.LocalAngles = new(0, -35, side * 28);
            loop.AddPiece(loops, ribbon, new(side * 0.33f, 0.15f, 0), upright, new(1.35f, 1.9f, 0.9f));
        }
        return gift.SceneObject;
    }

    /// <summary>Its lock looks against z; the lid hangs on its hinge, and opens by turning about x.</summary>
    public static SceneObject Chest()
    {
        const float Depth = 0.8f;
        var chest = new SceneObject("Chest").Transform;
        var lid = new SceneObject(Lid, chest).Transform;
        // The lid's origin is the hinge at the upper back edge. Its pieces need the offset in
        // middle, which brings them back over the chest: 0.4 - 0.4 = 0.
        lid.LocalPosition = new(0, 0.08f, Depth / 2);
        var middle = new Vector3(0, 0.04f, -Depth / 2);
        chest.AddPiece(Meshes.RoundedBox(new(1.14f, 0.56f, Depth), 0.06f), wood, new(0, -0.22f, 0));
        // The chest is solid. This dark plate passes for its inside when the lid is open: its top
        // at 0.085 lies above the gold rim's at 0.07.
        chest.AddPiece(Meshes.RoundedBox(new(1.04f, 0.04f, Depth - 0.12f), 0.02f), inside, new(0, 0.065f, 0), finish: Finishes.Matte);
        Gold(chest, Meshes.RoundedBox(new(1.2f, 0.1f, Depth + 0.06f), 0.04f), new(0, 0.02f, 0));
        lid.AddPiece(Vault(1.14f, Depth), lightWood, middle with { Y = 0.19f }, new(0, 90, 0));
        Gold(lid, Meshes.RoundedBox(new(1.2f, 0.08f, Depth + 0.06f), 0.035f), middle);
        lid.AddPiece(Meshes.RoundedBox(new(1.04f, 0.04f, Depth - 0.12f), 0.02f), wood, middle with { Y = 0.01f }, finish: Finishes.Matte);
        foreach (var x in (float[])[-0.36f, 0.36f])
        {
            Gold(chest, Meshes.RoundedBox(new(0.14f, 0.56f, Depth + 0.05f), 0.04f), new(x, -0.235f, 0));
            Gold(lid, Vault(0.14f, Depth + 0.06f), middle with { X = x, Y = 0.205f }).Transform.LocalAngles = new(0, 90, 0);
        }
        Gold(lid, Meshes.RoundedBox(new(0.26f, 0.3f, 0.1f), 0.045f), new(0, -0.03f, -Depth - 0.03f));
        lid.AddPiece(Meshes.Disc(0.05f, 0.04f, 0.01f, 20), inside, new(0, -0.03f, -Depth - 0.07f), upright, finish: Finishes.Matte);
        return chest.SceneObject;
    }

    public static SceneObject Trophy(Color metal, Color foot, Material finish)
    {
        var cup = new SceneObject("Trophy").Transform;
        cup.AddPiece(bowl, metal, finish: finish);
        cup.AddPiece(Meshes.Torus(0.36f, 0.04f), metal, new(0, 0.52f, 0), finish: finish);
        cup.AddPiece(Meshes.Disc(0.32f, 0.18f, 0.04f), foot, new(0, -0.5f, 0), finish: finish);
        // The inner side of each ring, at 0.44 - 0.15 = 0.29, is sunk into the bowl, which is
        // about 0.36 wide there, so a handle remains outside.
        foreach (var side in (int[])[-1, 1])
            cup.AddPiece(Meshes.Torus(0.15f, 0.04f, 32), metal, new(side * 0.44f, 0.26f, 0), upright, finish: finish);
        return cup.SceneObject;
    }

    static MeshRenderer Gold(Transform part, Mesh mesh, Vector3 at) => part.AddPiece(mesh, Palette.Yellow, at, finish: Finishes.Metal);

    /// <summary>
    /// Half an ellipse, 100 wide and 42 high, with its flat side down: a span of 0.8 gives a height
    /// of about 0.34.
    /// </summary>
    static Mesh Vault(float length, float span) => Meshes.Extrude("M0 42A50 42 0 0 1 100 42Z", span, length, 0.025f);
}
