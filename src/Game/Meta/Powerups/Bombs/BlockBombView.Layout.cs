/*
 * Builds the bomb in code: an iron ball with a burning fuse, a box to touch it by, and the blast
 * that is played when it goes off. The view on the root gets the collider, the model, the body and
 * the blast. The fuse burns from the start, while the blast stays invisible until BlastView plays
 * it.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Powerups.Bombs;

static class BlockBombViewLayout
{
    static readonly Color iron = Color.Hex("#36325A"), cord = Color.Hex("#D9B78A");
    /// <summary>
    /// The ring's fill is transparent, so only its outline of 8 shows. The dot is the picture of
    /// the fuse's sparks.
    /// </summary>
    static readonly Picture ring = new RoundedPicture { Radius = 124, Fill = Color.White.WithAlpha(0), Outline = 8 }, dot = new RoundedPicture { Radius = 16 };

    [Blueprint("BlockBombView")]
    static SceneObject Bomb()
    {
        var root = new SceneObject("BlockBombView");
        var view = root.Add<BlockBombView>();
        view.Collider = root.Add<BoxCollider>();
        // The box is sized from the view's own IdleScale, so a change there carries over to the
        // touch area.
        view.Collider.Size = new(view.IdleScale * 1.2f);
        // The blast hangs from the root beside the model, not under it, so moving, turning or
        // scaling the model leaves the blast alone.
        view.Model = new SceneObject("Model", root.Transform).Transform;
        view.Body = view.Model.AddPiece(Meshes.Sphere(32), iron);
        Fuse(view.Model);
        view.Blast = Blast(root.Transform);
        return root;
    }

    static void Fuse(Transform model)
    {
        var neck = new SceneObject("Neck", model).Transform;
        // Tilts the whole neck, so cap, cord and spark lean together.
        neck.LocalAngles = new(-12, 0, -28);
        neck.AddPiece(Meshes.Disc(0.17f, 0.16f, 0.04f), Palette.Yellow, new(0, 0.51f, 0), finish: Finishes.Metal);
        var tip = Vector3.Zero;
        // Thirteen beads along a curve make the cord. Dividing by 12f runs from 0 at the cap to 1
        // at the end; a division of whole numbers would leave all but the last bead at 0.
        for (var knot = 0; knot <= 12; knot++)
        {
            tip = Bezier.GetPoint(new(0, 0.58f, 0), new(-0.04f, 0.84f, 0), new Vector3(0.17f, 0.88f, 0), knot / 12f);
            neck.AddPiece(Meshes.Sphere(8), cord, tip, scale: new(0.085f), finish: Finishes.Matte);
        }

        var spark = new SceneObject("Spark", neck).Transform;
        // After the loop the tip is the place of the last bead, (0.17, 0.88, 0), so the spark sits
        // on the cord's end.
        spark.LocalPosition = tip;
        spark.AddPiece(Meshes.Sphere(8), Palette.Yellow, scale: new(0.14f), finish: PowerUpEffects.Glowing);
        spark.AddSprite(Shapes.Glow, 0.6f, color: Palette.Orange).Facing();
        // These sparks start by themselves, go on without an end, and stay in local space, so they
        // move along with the bomb.
        var sparks = spark.Emitter("Sparks", null, PowerUpEffects.Fire, PowerUpEffects.Dwindle);
        (sparks.Picture, sparks.PlaysAtStart, sparks.InWorldSpace) = (dot, true, false);
        (sparks.PerSecond, sparks.Seconds, sparks.Spread) = (60, float.MaxValue, 110);
        (sparks.Speed, sparks.Life, sparks.Size) = (new(0.5f, 1.4f), new(0.15f, 0.35f), new(0.03f, 0.07f));
    }

    static BlastView Blast(Transform root)
    {
        var view = new SceneObject("Blast", root).Add<BlastView>();
        var blast = view.Transform;
        // The sprites start with alpha 0 and are unseen until Burst raises it. Their order puts
        // the ring over the core and the core over the flash.
        view.Flash = blast.AddSprite(Shapes.Glow, 1, color: Palette.Yellow.WithAlpha(0), order: 1).Facing();
        view.Core = blast.AddSprite(Shapes.Glow, 1, color: Palette.White.WithAlpha(0), order: 2).Facing();
        view.Ring = blast.AddSprite(ring, 1, color: Palette.White.WithAlpha(0), order: 3).Facing();

        var fire = blast.Emitter("Fire", Meshes.Sphere(), [.. PowerUpEffects.Fire, Palette.Red], PowerUpEffects.Puff);
        // All 30 particles come in one burst, and the spread of 180 sends them out in every
        // direction.
        fire.Burst = 30;
        fire.Spread = 180;
        fire.Drag = 0.998f;
        fire.Material = PowerUpEffects.Glowing;
        (fire.Speed, fire.Life, fire.Size) = (new(2, 6.5f), new(0.3f, 0.5f), new(0.5f, 0.95f));

        var smoke = blast.Emitter("Smoke", Meshes.Sphere(), PowerUpEffects.Smoke, PowerUpEffects.Puff);
        smoke.Burst = 20;
        smoke.Spread = 180;
        smoke.Drag = 0.97f;
        // Negative gravity lets the smoke rise, where the sparks below have positive gravity and
        // fall.
        smoke.Gravity = -1.6f;
        // The smoke comes a little after the fire, so the flames are seen first.
        smoke.Delay = 0.12f;
        smoke.Area = new(0.4f);
        smoke.Material = PowerUpEffects.Glowing;
        (smoke.Speed, smoke.Life, smoke.Size) = (new(1.5f, 3.5f), new(0.55f, 1), new(0.3f, 0.6f));

        var sparks = blast.Emitter("Sparks", Meshes.Sphere(6), PowerUpEffects.Fire, PowerUpEffects.Dwindle);
        sparks.Burst = 70;
        sparks.Spread = 180;
        sparks.Drag = 0.95f;
        sparks.Gravity = 4;
        sparks.Material = PowerUpEffects.Glowing;
        (sparks.Speed, sparks.Life, sparks.Size) = (new(5, 12), new(0.4f, 0.9f), new(0.04f, 0.1f));

        // BlastView starts only the emitters listed here, so a new one has to be added to the
        // list.
        view.Emitters = [fire, smoke, sparks];
        return view;
    }
}
