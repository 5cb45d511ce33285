/*
 * Builds the calendar's scenery in code: a small tree with gifts for a popup, and a wide clearing
 * registered as a blueprint. Both get their tree from Fir, which returns the rims of its tiers,
 * and pass it to Decorate, which hangs baubles on those rims. LetSnow sets up an emitter for
 * either place, with lengths scaled by the caller's unit.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.Rewards;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Events.Winter.Views;

/// <summary>Firs, snow, and who lives there.</summary>
static class WinterModels
{
    /// <summary>The order of flat things that the stage of an opening box must cover.</summary>
    public const int BelowStage = -4;

    const string StarPath = "M50 0L66 29L98 35L76 59L80 91L50 77L20 91L24 59L2 35L34 29Z";

    static readonly Color needles = Color.Hex("#14664F"), farNeedles = Color.Hex("#4BA596"), bark = Color.Hex("#8A5A36"), drift = Color.Hex("#CFDDF5");
    static readonly Color[] lights = [Palette.Yellow, Palette.Red, Palette.White, Palette.Orange];

    /// <summary>One unit high and two wide, standing on the origin.</summary>
    static readonly Mesh tier = Meshes.Turned("Tier",
        [new(0, 0), new(0.9f, 0), new(0.98f, 0.03f), new(1, 0.08f), new(0.96f, 0.15f), new(0.6f, 0.48f), new(0, 1.15f)]);

    /// <summary>The snow on a tier's rim.</summary>
    static readonly Mesh rim = Meshes.Torus(1, 0.05f).WithSimpler(Meshes.Torus(1, 0.05f, steps: 48, sides: 8));

    static readonly Mesh bauble = Meshes.Sphere().WithSimpler(Meshes.Sphere(steps: 8));

    public static Mesh Star(float size, float depth) => Meshes.Extrude(StarPath, size, depth, depth / 3);

    /// <summary>
    /// The order is -5, one below BelowStage, so a stage that covers -4 covers the glow too.
    /// </summary>
    public static void Glow(Transform parent, Vector3 at, float size, Color color) =>
        parent.AddSprite(Shapes.Glow, size, at, color, BelowStage - 1).Facing();

    /// <summary>Flakes appear all over the emitter's area and drift along its up axis.</summary>
    public static void LetSnow(ParticleEmitter flakes, float unit, float perSecond)
    {
        flakes.Picture = Picture.Find("Flake");
        flakes.PerSecond = perSecond;
        // The cast comes before the product, so a fraction of the rate is dropped first: 50 gives
        // 150 flakes and 16 gives 48.
        flakes.Burst = (int)perSecond * 3;
        flakes.Seconds = float.MaxValue;
        flakes.Life = new(4, 8);
        flakes.Speed = new(0.6f * unit, 1.4f * unit);
        flakes.Size = new(0.16f * unit, 0.46f * unit);
        flakes.Spread = 22;
        // Pairs of a share of life and an alpha: a flake fades in over the first 15 percent, holds
        // 0.9 up to 80 percent and fades out, so none pops in or vanishes at once.
        flakes.AlphaOverLife = new(new(0, 0), new(0.15f, 0.9f), new(0.8f, 0.9f), new(1, 0));
    }

    public static SceneObject TreeWithGifts()
    {
        var scene = new SceneObject("Tree").Transform;
        scene.AddPiece(Meshes.Sphere(32), drift, new(0, -1.9f, 0), scale: new(5, 0.6f, 3.6f), finish: Finishes.Matte);
        Decorate(Fir(scene, new(0, -1.8f, 0.3f), new(1.5f, 3.8f, 1.5f), needles), baubleSize: 0.2f);
        scene.AddPiece(Star(0.8f, 0.2f), Palette.Yellow, new(0, 2.15f, 0.2f), finish: Finishes.Metal);
        foreach (var (x, size, paper) in ((float, float, Color)[])[(-1.35f, 0.8f, Palette.Red), (1.4f, 0.7f, Palette.Purple), (0.45f, 0.55f, Palette.Orange)])
        {
            // A larger gift sits higher and further back: size 0.8 gives y -1.22 and z -1.2, size
            // 0.55 gives y -1.37 and z -1.45. The turn follows x, so gifts left and right of the
            // middle turn opposite ways.
            var gift = PrizeModels.Gift(paper, Palette.Yellow).Transform;
            gift.SetParent(scene, false);
            (gift.LocalPosition, gift.LocalScale, gift.LocalAngles) = (new(x, -1.7f + size * 0.6f, size - 2), new(size), new(0, 25 * x, 0));
        }
        return scene.SceneObject;
    }

    /// <summary>The great fir is flat, and stands right behind the boxes.</summary>
    [Blueprint("WinterEnvironment")]
    static SceneObject Clearing()
    {
        var scene = new SceneObject("WinterEnvironment").Transform;
        Glow(scene, new(0, 0, 9), 30, Palette.White.WithAlpha(0.55f));
        // The depth radius of 1.5 around z 2.2 brings the lowest tier forward to about 0.7, still
        // behind the boxes at z 0. A deeper tree or a smaller z would push needles and baubles
        // towards them.
        Decorate(Fir(scene, new(0, -6.3f, 2.2f), new(5.1f, 12.6f, 1.5f), needles), baubleSize: 0.3f);
        scene.AddPiece(Star(1.6f, 0.4f), Palette.Yellow, new(0, 5.75f, 1), finish: Finishes.Metal);
        Glow(scene, new(0, 5.75f, 1.4f), 4.4f, Color.Hex("#FFF0A8"));

        var drifts = ((Vector3, Vector3)[])[(new(0, -10, 2), new(30, 8, 15)), (new(-15, -10.5f, 7), new(30, 11, 13)), (new(16, -10.5f, 7), new(30, 10, 13))];
        foreach (var (at, size) in drifts)
            scene.AddPiece(Meshes.Sphere(48), drift, at, scale: size, finish: Finishes.Matte);
        // The foot rises by 0.05 for each unit away from the middle: x 6.6 gives -5.97 and x 15
        // gives -5.55. The returned rims are dropped, so these firs bear no baubles.
        foreach (var (x, z, height) in ((float, float, float)[])[(-6.4f, 6, 4.6f), (6.6f, 6, 4), (-10, 5, 6.4f), (10.4f, 5, 7), (-14.5f, 7, 5.4f), (15, 7, 5)])
            Fir(scene, new(x, -6.3f + MathF.Abs(x) * 0.05f, z), new(height * 0.36f, height, height * 0.36f), farNeedles);
        Snowman(scene, new(3.1f, -6.35f, -1));

        // Flakes move along the emitter's up axis, so the half turn about Z makes them fall.
        var flakes = new SceneObject("Snow", scene).Add<ParticleEmitter>();
        (flakes.Transform.LocalPosition, flakes.Transform.LocalAngles, flakes.Area) = (new(0, 3, 1), new(0, 0, 180), new(18, 10, 4));
        LetSnow(flakes, unit: 1, perSecond: 50);
        return scene.SceneObject;
    }

    /// <param name="size">Its radius across, its height, and its radius in depth.</param>
    /// <returns>The lower rims of its tiers.</returns>
    static (Transform Fir, (float Y, Vector2 Radius)[] Rims) Fir(Transform scene, Vector3 foot, Vector3 size, Color color)
    {
        // The factors in the loop are tuned to this count. The fifth tier starts at 0.72 of the
        // height and its tip reaches 0.72 + 0.24 * 1.15, about 0.996, so the tree ends at size.Y.
        // A sixth would end near 1.12, above the height that the stars are placed by.
        const int Tiers = 5;
        var fir = new SceneObject("Fir", scene).Transform;
        fir.LocalPosition = foot;
        fir.AddPiece(Meshes.Cylinder(), bark, new(0, size.Y * 0.04f, 0), scale: size * new Vector3(0.3f, 0.2f, 0.5f), finish: Finishes.Matte);
        var rims = new (float, Vector2)[Tiers];
        for (var i = 0; i < Tiers; i++)
        {
            var (y, share) = (size.Y * (0.1f + 0.155f * i), 1 - 0.165f * i);
            fir.AddPiece(tier, Color.Lerp(color, Palette.Green, 0.05f * i), new(0, y, 0),
                scale: size * new Vector3(share, 0.36f - 0.03f * i, share), finish: Finishes.Matte);
            fir.AddPiece(rim, Palette.White, new(0, y + size.Y * 0.012f, 0),
                scale: size * new Vector3(share * 0.97f, 0.3f, share * 0.97f), finish: Finishes.Matte);
            // The Y of this radius is a depth, taken from size.Z; Decorate uses it along Z.
            rims[i] = (y, new Vector2(size.X, size.Z) * share);
        }
        return (fir, rims);
    }

    static void Decorate((Transform Fir, (float Y, Vector2 Radius)[] Rims) tree, float baubleSize)
    {
        foreach (var (row, (y, radius)) in tree.Rims.Index())
        {
            // The rows carry 12, 11, 10, 9 and 8 baubles from the bottom up, 50 for a tree.
            var count = 12 - row;
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
                // Lowered by half its size, the bauble hangs from the rim instead of sitting on
                // it.
                var at = new Vector3(sin * radius.X, y - baubleSize / 2, cos * radius.Y);
                // Adding the row shifts the colours by one per tier: the lowest starts with
                // yellow, the next with red.
                tree.Fir.AddPiece(bauble, lights[(i + row) % lights.Length], at, scale: new(baubleSize));
            }
        }
    }

    static void Snowman(Transform scene, Vector3 foot)
    {
        // The places below are local to the scaled figure: the head's centre at 1.3 ends up 1.04
        // above the foot. The face looks along negative Z, the side the boxes are on.
        var man = new SceneObject("Snowman", scene).Transform;
        (man.LocalPosition, man.LocalAngles, man.LocalScale) = (foot, new(0, 20, 0), new(0.8f));
        man.AddPiece(Meshes.Sphere(24), Palette.White, new(0, 0.45f, 0), scale: new(1.25f), finish: Finishes.Matte);
        man.AddPiece(Meshes.Sphere(24), Palette.White, new(0, 1.3f, 0), scale: new(0.85f), finish: Finishes.Matte);
        // The scarf hides the seam, for the body reaches up to 1.075 and the head down to 0.875.
        man.AddPiece(Meshes.Torus(0.34f, 0.1f), Palette.Red, new(0, 1, 0));
        man.AddPiece(Meshes.Disc(0.42f, 0.06f, 0.02f), Palette.Ink, new(0, 1.64f, 0));
        man.AddPiece(Meshes.Disc(0.27f, 0.36f, 0.04f), Palette.Ink, new(0, 1.82f, 0));
        man.AddPiece(Meshes.Cylinder(topRadius: 0.05f), Palette.Orange, new(0, 1.3f, -0.55f), new(-90, 0, 0), new(0.15f, 0.4f, 0.15f));
        foreach (var coal in (Vector3[])[new(-0.15f, 1.43f, -0.37f), new(0.15f, 1.43f, -0.37f), new(0, 0.7f, -0.57f), new(0, 0.42f, -0.62f)])
            man.AddPiece(bauble, Palette.Ink, coal, scale: new(0.11f));
    }
}
