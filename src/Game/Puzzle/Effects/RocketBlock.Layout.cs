/*
 * Builds four blueprints that work as a set: the block with its effect components, the glow that
 * stands in the scene, and the blast and the trail that the block spawns on each move. The block
 * looks up the last two by name, so those strings must match their blueprints. Its body is drawn
 * with the material that Emission writes its numbers to, which ties it to the "Rocket glow" in the
 * environment.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.Effects;

/// <summary>A model with every effect, and what it needs around it: the pattern for skins that want some of them.</summary>
static class RocketBlockLayout
{
    static readonly Picture glow = new GlowPicture();
    static readonly Material streak = new() { IsTransparent = true, CastsShadow = false };
    /// <summary>
    /// Turned first, then moved half a cell back, so the mesh runs from -1 to 0 along Z. A scale
    /// along Z then stretches it backwards only, and its front end stays put.
    /// </summary>
    static readonly Mesh tail = Meshes.Merge("Tail",
        (Meshes.Cylinder(20, 0.36f, 0.02f), Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0, -0.5f), Color.White));

    [Blueprint("Rocket block")]
    static SceneObject Block()
    {
        var block = BlockBodies.Colored(BlockType.Fwd1X1, Emission.Material).Model.Author();
        block.Add<Emitter>();
        var engine = block.Add<RocketEngine>();
        (engine.Blast, engine.Offset) = (Assets.Find("Rocket blast")!, new(0, 0, -0.55f));
        var trail = block.Add<Trail>();
        (trail.Asset, trail.TrailMesh, trail.Offset) = (Assets.Find("Rocket trail")!, tail, new(0, 0, -0.45f));
        return block;
    }

    /// <summary>For the skin's environment.</summary>
    [Blueprint("Rocket glow")]
    static SceneObject Glow() => new SceneObject("Rocket glow").Add<Emission>().SceneObject;

    [Blueprint("Rocket blast")]
    static SceneObject Blast()
    {
        var sparks = new SceneObject("Rocket blast").Add<ParticleEmitter>();
        (sparks.Picture, sparks.Colors) = (glow, [Palette.Yellow, Palette.Orange, Color.White]);
        sparks.Burst = 14;
        sparks.PerSecond = 70;
        sparks.Seconds = 0.35f;
        sparks.Spread = 28;
        (sparks.Life, sparks.Speed, sparks.Size) = (new(0.25f, 0.5f), new(1.5f, 4), new(0.3f, 0.6f));
        // Sparks are emitted for 0.35 s and live for 0.5 s at most, so the last is gone at 0.85 s,
        // before the timer destroys the object at 1 s.
        sparks.SceneObject.Add<SelfdestrucktTimer>().TimeLimit = 1;

        var light = sparks.Transform.AddSprite(glow, 2.4f, color: Palette.Yellow).Facing();
        light.SceneObject.Add<FadingLight>().Speed = 4;
        return sparks.SceneObject;
    }

    [Blueprint("Rocket trail")]
    static SceneObject Streak()
    {
        // Trail.OnMove later replaces the colour but keeps this alpha of 0.55.
        var renderer = BlockBodies.Part("Rocket trail", tail, Color.White.WithAlpha(0.55f), material: streak);
        // No length yet, or a full cell of trail could show before TrailAnimation writes its first
        // scale.
        renderer.Transform.LocalScale = new(1, 1, 0);
        var animation = renderer.SceneObject.Add<TrailAnimation>();
        (animation.Growth, animation.Curve) = (7, new(new(0, 0), new(0.15f, 1.2f), new(0.45f, 0)));
        // Outlasts the curve, which is back at 0 after 0.45 s. Behind a leaving block the trail
        // gets to about 7 * 1.6 = 11 cells.
        renderer.SceneObject.Add<SelfdestrucktTimer>().TimeLimit = 1.6f;
        return renderer.SceneObject;
    }
}
