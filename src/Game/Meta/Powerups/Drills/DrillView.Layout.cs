/*
 * Builds the drill's scene object from simple meshes and hands its moving parts to DrillView. The
 * root carries the view and is what flies; Model hangs below it and takes the idle size, bobbing
 * and judder, and Bit below Model spins. The emitters hang on the root instead, so they neither
 * judder nor shrink with the model. BuildScrew makes the mesh of the bit from a formula for its
 * surface.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Powerups.Drills;

static class DrillViewLayout
{
    /// <summary>Heights in the model. Its origin stands in the layer that is bored.</summary>
    const float Tip = 0.5f, Foot = -0.5f;

    static readonly Color steel = Color.Hex("#B4BDD6"), groove = Color.Hex("#3A365C");

    /// <summary>
    /// Built on first use and then kept, so all drills share one mesh.
    /// </summary>
    static Mesh Screw => field ??= BuildScrew(radius: 0.44f, turns: 4.5f);

    [Blueprint("BlockDrill")]
    static SceneObject Drill()
    {
        var root = new SceneObject("BlockDrill");
        var view = root.Add<DrillView>();
        var model = view.Model = new SceneObject("Model", root.Transform).Transform;
        view.IdleScale = 0.3f;
        view.Bit = new SceneObject("Bit", model).Transform;
        view.Bit.AddPiece(Screw, Color.White, finish: Finishes.Metal);
        view.Bit.AddPiece(Meshes.Disc(0.49f, 0.12f, 0.05f), Palette.Yellow, new(0, Foot - 0.04f, 0), finish: Finishes.Metal);
        for (var bolt = 0; bolt < 6; bolt++)
            view.Bit.AddPiece(Meshes.Sphere(8), Palette.Ink, Rotations.About(Vector3.UnitY, bolt * 60).Rotate(new(0.48f, Foot - 0.04f, 0)), scale: new(0.07f));
        // From here on the pieces hang on the model and not on the bit, so they stand still while
        // it spins.
        model.AddPiece(Meshes.Disc(0.33f, 0.1f, 0.02f), Palette.Ink, new(0, Foot - 0.14f, 0));
        model.AddPiece(Meshes.Disc(0.32f, 0.44f, 0.1f), Palette.Orange, new(0, Foot - 0.38f, 0));
        model.AddPiece(Meshes.Disc(0.18f, 0.14f, 0.05f), Palette.Ink, new(0, Foot - 0.63f, 0));
        foreach (var degrees in (int[])[45, 135])
            model.AddPiece(Meshes.RoundedBox(new(0.9f, 0.26f, 0.08f), 0.035f), Palette.Blue, new(0, Foot - 0.49f, 0), new(0, degrees, 0));

        // What is bored out is thrown back, out of the hole.
        var back = new SceneObject("Back", root.Transform).Transform;
        (back.LocalPosition, back.LocalAngles) = (new(0, -0.15f, 0), new(180, 0, 0));
        var chip = Meshes.RoundedBox(new(1, 0.7f, 0.85f), 0.15f, steps: 2);
        // White only holds until DrillView.Bite puts in the colours of the layer.
        var shards = view.ShardsParticles = back.Emitter("Shards", chip, [Color.White], PowerUpEffects.Dwindle);
        shards.PerSecond = 90;
        // Once played it runs until DrillView.Rest stops it, however long a layer takes.
        shards.Seconds = float.MaxValue;
        shards.Spread = 60;
        shards.Area = new(0.45f, 0.1f, 0.45f);
        shards.Speed = new(2, 4.6f);
        shards.Life = new(0.6f, 1.1f);
        shards.Size = new(0.05f, 0.14f);
        shards.Spin = new(200, 700);
        (shards.Gravity, shards.Drag) = (6, 0.6f);
        var smoke = view.SmokeParticles = back.Emitter("Smoke", Meshes.Sphere(), PowerUpEffects.Smoke, PowerUpEffects.Puff);
        smoke.Material = PowerUpEffects.Glowing;
        smoke.Burst = 4;
        smoke.PerSecond = 30;
        smoke.Seconds = float.MaxValue;
        smoke.Spread = 70;
        smoke.Area = new(0.45f, 0.1f, 0.45f);
        smoke.Speed = new(1, 2.4f);
        smoke.Life = new(0.4f, 0.8f);
        smoke.Size = new(0.14f, 0.3f);
        // Below zero, so smoke rises where the shards fall.
        smoke.Gravity = -0.8f;
        smoke.Drag = 0.9f;
        return root;
    }

    /// <summary>A cone with a groove that winds up to its tip.</summary>
    static Mesh BuildScrew(float radius, float turns)
    {
        const int Rings = 96, Steps = 48;
        const float Nudge = 1e-3f;
        var builder = new MeshBuilder();
        for (var step = 0; step <= Steps; step++)
            for (var ring = 0; ring <= Rings; ring++)
            {
                // The last ring stops at 0.998. At 1 the radius is 0, so a step around would not
                // move the point, and the normal would have no length to divide by.
                var (around, up) = ((float)step / Steps, MathF.Min((float)ring / Rings, 1 - 2 * Nudge));
                var point = Point(around, up);
                // The slope upwards crossed with the slope around points outwards; swapping the
                // two would turn the normals inwards.
                var normal = Vector3.Cross((Point(around, up + Nudge) - point) / Nudge, (Point(around + Nudge, up) - point) / Nudge);
                builder.Add(point, Vector3.Normalize(normal), Color.Lerp(steel, groove, Depth(around, up)));
            }
        for (var step = 0; step < Steps; step++)
            for (var ring = 0; ring < Rings; ring++)
            {
                // Each step added Rings + 1 = 97 points, so step 1, ring 0 is point 97, and its
                // quad is 97, 98, 195, 194.
                var corner = step * (Rings + 1) + ring;
                builder.Quad(corner, corner + 1, corner + Rings + 2, corner + Rings + 1);
            }
        return builder.Build("Screw");

        // From 0 on the ridge to 1 in the middle of the groove. The square narrows the groove: a
        // quarter turn off its middle the depth is 0.25, not 0.5.
        float Depth(float around, float up) => MathF.Pow(0.5f + 0.5f * MathF.Cos((around - up * turns) * MathF.Tau), 2);

        Vector3 Point(float around, float up)
        {
            // At the foot the ridge reaches 0.44 and the groove 0.352; both shrink evenly towards
            // the tip.
            var reach = radius * (1 - up) * (1 - 0.2f * Depth(around, up));
            return new(reach * MathF.Cos(around * MathF.Tau), float.Lerp(Foot, Tip, up), reach * MathF.Sin(around * MathF.Tau));
        }
    }
}
