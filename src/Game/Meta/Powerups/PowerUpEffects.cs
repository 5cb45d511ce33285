/*
 * Holds the curves, colours and material for power-up particles, and a helper that sets up an
 * emitter with them. DrillViewLayout calls Emitter and then adds rates, speeds and sizes. The
 * material is one shared instance, so a change to it shows wherever it is used.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Powerups;

/// <summary>What the fire, smoke and shards of power-ups are made of.</summary>
static class PowerUpEffects
{
    /// <summary>
    /// Starts at 0.3, is full after a quarter of its life and ends at 0.
    /// </summary>
    public static readonly Curve Puff = new(new CurveKey(0, 0.3f, 0, 4), new CurveKey(0.25f, 1), new CurveKey(1, 0, -2, 0));
    /// <summary>
    /// Keeps 0.9 of its size until 60% of its life, then drops to 0.
    /// </summary>
    public static readonly Curve Dwindle = new(new CurveKey(0, 1), new CurveKey(0.6f, 0.9f), new CurveKey(1, 0, -3, 0));
    public static readonly Color[] Fire = [Palette.Yellow, Palette.Orange, Color.Hex("#FFE08A")];
    public static readonly Color[] Smoke = [Palette.Mist, Palette.Track, Color.Hex("#BDB9D3")];

    public static Material Glowing { get; } = new("glowing") { CastsShadow = false };

    /// <summary>Solid bits that shrink away. It waits to be played.</summary>
    public static ParticleEmitter Emitter(this Transform parent, string name, Mesh? mesh, Color[] colors, Curve size)
    {
        var emitter = new SceneObject(name, parent).Add<ParticleEmitter>();
        emitter.Mesh = mesh;
        // A default that callers may replace, as the drill's smoke does with Glowing.
        emitter.Material = Finishes.Matte;
        emitter.Colors = colors;
        emitter.PlaysAtStart = false;
        (emitter.SizeOverLife, emitter.AlphaOverLife) = (size, Curve.Constant(1));
        return emitter;
    }
}
