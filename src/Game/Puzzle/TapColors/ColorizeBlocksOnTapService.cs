/*
 * Decides for the systems of ColorizeBlocksOnTapFeature whether blocks are painted and in which
 * colour, and passes the painting on to the block's view.
 */
using Dravik.Puzzle.BlockViews;

namespace Dravik.Puzzle.TapColors;

public static class ColorizeBlocksOnTapService
{
    public static ColorizeBlockOnTapConfig Config => Contexts.sharedInstance.config.colorizeBlockOnTap;

    /// <summary>
    /// False as well while no level type is set.
    /// </summary>
    public static bool Enabled => Config.BlockColoringEnabled && Contexts.sharedInstance.game is { hasLevelType: true, levelType.Value: "Normal" };

    public static Color InvalidMoveColor => Config.UseOnlyGreens ? Config.Green : Config.Red;

    public static void ColorizeBlock(GameEntity block, Color color) => ViewOf(block)?.ChangeColor(color);

    public static void ResetColor(GameEntity block) => ViewOf(block)?.ResetColor();

    /// <summary>
    /// Null for a block without a view or with another kind of view, and then painting and
    /// resetting do nothing.
    /// </summary>
    static BlockView? ViewOf(GameEntity block) => block.hasView ? block.view.Value as BlockView : null;
}
