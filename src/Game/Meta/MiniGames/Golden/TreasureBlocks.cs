using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Golden;

/// <summary>What the precious blocks have in common: gilded edges, raised signs, sparkles and the shake of their arrival.</summary>
public static class TreasureBlocks
{
    static readonly Curve blink = new(new CurveKey(0, 0), new CurveKey(0.7f, 1), new CurveKey(1, 0));
    static readonly Vector3[] faces = [new(0, 0, 0), new(180, 0, 0), new(-90, 0, 0), new(-90, 90, 0), new(-90, 180, 0), new(-90, 270, 0)];

    public static Color PaleGold { get; } = Color.Hex("#FFD65C");

    public static Mesh Edges { get; } = SpecialBlocks.MakeCage(thick: 0.14f, steps: 3);

    /// <param name="pose">Lays the sign down so that it looks up.</param>
    /// <param name="height">Of its middle above the block's.</param>
    public static Mesh OnEachFace(string name, Mesh sign, Matrix4x4 pose, float height)
    {
        var raised = pose * Matrix4x4.CreateTranslation(0, height, 0);
        return Meshes.Merge(name, [.. faces.Select(face => (sign, raised * Matrix4x4.CreateFromQuaternion(Rotations.Euler(face)), Color.White))]);
    }

    /// <summary>The block twinkles from now on. What comes back is the burst for <see cref="Announce"/>.</summary>
    public static ParticleEmitter AddSparkles(Transform block)
    {
        var twinkles = Sparkles("Twinkles");
        (twinkles.PerSecond, twinkles.Seconds, twinkles.Speed) = (10, float.MaxValue, new(1.1f, 1.4f));
        var burst = Sparkles("Burst");
        burst.PlaysAtStart = false;
        burst.Burst = 28;
        burst.Speed = new(2.5f, 5);
        burst.Drag = 0.95f;
        return burst;

        ParticleEmitter Sparkles(string name)
        {
            var sparkles = new SceneObject(name, block).Add<ParticleEmitter>();
            (sparkles.Picture, sparkles.Colors, sparkles.Spread) = (Picture.Find("Twinkle"), [Palette.White, PaleGold], 180);
            sparkles.Size = new(0.3f, 0.5f);
            sparkles.Life = new(0.8f, 1);
            sparkles.SizeOverLife = blink;
            sparkles.AlphaOverLife = Curve.Constant(1);
            return sparkles;
        }
    }

    public static void Announce(Transform block, ParticleEmitter burst)
    {
        burst.Play();
        block.ShakeRotation(1.5f, new(15));
    }
}
