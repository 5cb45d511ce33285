/*
 * Provides models and a trail that need no skin. BlockView falls back on them in UpdateBlocks, and
 * BlockVisuals makes an instance of the trail for each body, then colours it through ColoredTrail.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>The skin that every player has, and what blocks wear before any is chosen.</summary>
public static class PlainBlocks
{
    const string Red = "#FF7A6B", Yellow = "#FFC43C", Green = "#58C4A0", Blue = "#4F9DF5", Purple = "#9478F0";

    /// <summary>The kinds that every block skin has to dress.</summary>
    public static IReadOnlyList<BlockType> Kinds { get; } =
    [
        BlockType.Fwd1X1, BlockType.Fwd1X2, BlockType.Fwd2X1, BlockType.Fwd2X2, BlockType.Fwd1X1_R, BlockType.Fwd1X2_R,
        BlockType.FwdBck1X1, BlockType.FwdBck1X2, BlockType.FwdBck1X1_R, BlockType.FwdBck1X2_R,
    ];

    /// <summary>
    /// Must stay below Kinds: static initialisers run from top to bottom, and this one reads that
    /// list.
    /// </summary>
    public static BlockModelContainer Models { get; } = new()
    {
        Models = [.. Kinds.Select(kind => BlockBodies.Colored(kind))],
        ColorSets =
        [
            ColorSet.Layers("#E9F0FF", "#FFE8E0", Red, Yellow, Green, Blue, Purple),
            ColorSet.Layers("#E4F5F3", "#FFF3DC", Blue, Green, Yellow, Red),
            ColorSet.Layers("#F1EAFF", "#E0F1FF", Yellow, Red, Purple, Blue),
            ColorSet.Layers("#FFF0E2", "#F0E8FF", Green, Blue, Purple, Red, Yellow),
        ],
    };

    /// <summary>
    /// The function makes a new trail object with its ColoredTrail already attached, so that
    /// painting the block finds it.
    /// </summary>
    public static Blueprint Trail { get; } = new("Plain trail", () =>
    {
        var trail = new SceneObject("Plain trail").Add<TrailRenderer>();
        trail.Seconds = 0.35f;
        // Narrows from 0.7 at one end to 0.1 at the other.
        trail.Width = Curve.Line(0, 0.7f, 1, 0.1f);
        trail.SceneObject.Add<ColoredTrail>().Trail = trail;
        return trail.SceneObject;
    });
}

/// <summary>A trail in the colour of its block.</summary>
public sealed class ColoredTrail : Component, IColorableBlock
{
    public TrailRenderer Trail;

    /// <summary>
    /// Replaces the colour's own alpha: half transparent at one end, gone at the other.
    /// </summary>
    public void SetColor(Color color) => Trail.Colors = Gradient.Between(color.WithAlpha(0.5f), color.WithAlpha(0));
}
