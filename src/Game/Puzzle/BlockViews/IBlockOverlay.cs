namespace Dravik.Puzzle.BlockViews;

/// <summary>What a feature hangs on a block with <see cref="BlockOverlayComponent"/>, as a number to remember.</summary>
public interface IBlockOverlay
{
    /// <summary>It adds its own listeners to the view's entity, and may switch the view's visuals off.</summary>
    void Initialize(BlockView view, Contexts contexts);

    /// <summary>Asked before the block sets off. With false it stays, and the overlay shows the move in its own way.</summary>
    bool OnMove(GameEntity block, Vector3 throughPoint);
}
