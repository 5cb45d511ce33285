/*
 * Paints plain blocks green when they move out and in the colour of an invalid move when they are
 * stuck, and gives them their own colour back at rest. ColorizeSystem holds the trigger and the
 * filter that the four reacting systems share, and the painting goes through
 * ColorizeBlocksOnTapService. The configuration must be loaded before any of them filters, for the
 * filter reads it.
 */
using Dravik.App.Config;
using Dravik.Puzzle.Blocks;
using static Dravik.Puzzle.TapColors.ColorizeBlocksOnTapService;

namespace Dravik.Puzzle.TapColors;

/// <summary>Plain blocks show by their colour what a tap has come to.</summary>
public sealed class ColorizeBlocksOnTapFeature : Feature
{
    public ColorizeBlocksOnTapFeature(Contexts contexts)
    {
        Add(new InitializeColorizeBlocksOnTapSystem(contexts));
        // First, for a block may be tapped in the very frame in which it comes to rest.
        Add(new ResetColorAtRestSystem(contexts));
        Add(new ColorizeMovedOutBlocksSystem(contexts));
        Add(new ColorizeBumpedBlocksSystem(contexts));
        Add(new ColorizeInvalidMoveBlocksSystem(contexts));
    }
}

public sealed class InitializeColorizeBlocksOnTapSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplaceColorizeBlockOnTapConfig(ConfigFile.Load<ColorizeBlockOnTapConfig>("ColorizeBlockOnTap"));
}

public abstract class ColorizeSystem(Contexts contexts, params Trigger<GameEntity>[] triggers) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected sealed override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(triggers);

    /// <summary>
    /// Sealed, so that each subclass obeys the same switch and touches the same type of block, the
    /// reset included.
    /// </summary>
    protected sealed override bool Filter(GameEntity entity) => Enabled && entity is { hasBlockType: true, blockType.Value: BlockType.Fwd1X1 };
}

public sealed class ColorizeMovedOutBlocksSystem(Contexts contexts) : ColorizeSystem(contexts, GameMatcher.MovedOut)
{
    protected override void ExecuteForEach(GameEntity block) => ColorizeBlock(block, ColorizeBlocksOnTapService.Config.Green);
}

public sealed class ColorizeBumpedBlocksSystem(Contexts contexts) : ColorizeSystem(contexts, GameMatcher.Bump)
{
    protected override void ExecuteForEach(GameEntity block)
    {
        // The block was collected when its bump was set, but the bump may be gone by now. Painting
        // it then would leave the colour on a block at rest, as the reset has already run.
        if (block.hasBump && ColorizeBlocksOnTapService.Config.ColorizeBumpChain) ColorizeBlock(block, InvalidMoveColor);
    }
}

public sealed class ColorizeInvalidMoveBlocksSystem(Contexts contexts) : ColorizeSystem(contexts, GameMatcher.InvalidMove)
{
    protected override void ExecuteForEach(GameEntity block)
    {
        // Skips a block whose invalid move has ended since it was collected, for the same reason
        // as with a bump.
        if (block.hasInvalidMove) ColorizeBlock(block, InvalidMoveColor);
    }
}

public sealed class ResetColorAtRestSystem(Contexts contexts)
    : ColorizeSystem(contexts, GameMatcher.Bump.Removed(), GameMatcher.Move.Removed(), GameMatcher.InvalidMove.Removed())
{
    protected override void ExecuteForEach(GameEntity block)
    {
        // Any of the three removals wakes this, but another motion may still be going on. If a
        // bump ends while the block still moves, nothing happens until the removal of the move
        // wakes it again.
        if (block is { hasBump: false, hasMove: false }) ResetColor(block);
    }
}
