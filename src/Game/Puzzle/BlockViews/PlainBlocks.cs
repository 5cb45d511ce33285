using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>The skin that every player has, and what blocks wear before any is chosen.</summary>
public static class PlainBlocks
{
    static readonly Color red = Color.Hex("#FF7A6B"), yellow = Color.Hex("#FFC43C"), green = Color.Hex("#58C4A0"),
        blue = Color.Hex("#4F9DF5"), purple = Color.Hex("#9478F0");

    /// <summary>The kinds that every block skin has to dress.</summary>
    public static IReadOnlyList<BlockType> Kinds { get; } =
    [
        BlockType.Fwd1X1, BlockType.Fwd1X2, BlockType.Fwd2X1, BlockType.Fwd2X2, BlockType.Fwd1X1_R, BlockType.Fwd1X2_R,
        BlockType.FwdBck1X1, BlockType.FwdBck1X2, BlockType.FwdBck1X1_R, BlockType.FwdBck1X2_R,
    ];

    public static BlockModelContainer Models { get; } = new()
    {
        Models = [.. Kinds.Select(kind => BlockBodies.Colored(kind))],
        ColorSets =
        [
            Layers("#E9F0FF", "#FFE8E0", red, yellow, green, blue, purple),
            Layers("#E4F5F3", "#FFF3DC", blue, green, yellow, red),
            Layers("#F1EAFF", "#E0F1FF", yellow, red, purple, blue),
            Layers("#FFF0E2", "#F0E8FF", green, blue, purple, red, yellow),
        ],
    };

    public static Blueprint Trail { get; } = new("Plain trail", () =>
    {
        var trail = new SceneObject("Plain trail").Add<TrailRenderer>();
        trail.Seconds = 0.35f;
        trail.Width = Curve.Line(0, 0.7f, 1, 0.1f);
        trail.SceneObject.Add<ColoredTrail>().Trail = trail;
        return trail.SceneObject;
    });

    /// <summary>Layers of one colour each, from the bottom up.</summary>
    static ColorSet Layers(string top, string bottom, params Color[] colors) => new()
    {
        BackgroundColor = Color.Hex(top),
        BackgroundBottomColor = Color.Hex(bottom),
        AccentType = AccentType.GradientStraight,
        AccentColorGradient = new([.. colors.SelectMany((color, i) => new GradientKey[]
        {
            new((float)i / colors.Length, color), new((i + 1f) / colors.Length, color),
        })]),
    };
}

/// <summary>A trail in the colour of its block.</summary>
public sealed class ColoredTrail : Component, IColorableBlock
{
    public TrailRenderer Trail;

    public void SetColor(Color color) => Trail.Colors = Gradient.Between(color.WithAlpha(0.5f), color.WithAlpha(0));
}
