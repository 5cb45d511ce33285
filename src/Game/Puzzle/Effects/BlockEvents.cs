namespace Dravik.Puzzle.Effects;

/// <summary>Lets a model set off its own effects when something happens to its block.</summary>
public sealed class BlockEvents : BlockBehaviour, IMoveListener, IBumpListener, IFadingInListener, IBlockPressedListener
{
    public Action? Spawning, Bumped, Tapped, Moved;

    /// <summary>After <see cref="Moved"/>, when the move takes it out.</summary>
    public Action? Solved;

    public void OnFadingIn(GameEntity entity) => Spawning?.Invoke();

    public void OnBump(GameEntity entity, Vector3 direction) => Bumped?.Invoke();

    public void OnBlockPressed(GameEntity entity) => Tapped?.Invoke();

    public void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        Moved?.Invoke();
        if (entity.isMovedOut) Solved?.Invoke();
    }

    protected override void AddListeners(GameEntity block)
    {
        block.AddMoveListener(this);
        block.AddBumpListener(this);
        block.AddFadingInListener(this);
        block.AddBlockPressedListener(this);
        // A block gets its view when it is flying in already.
        if (block.isFadingIn) OnFadingIn(block);
    }

    protected override void RemoveListeners(GameEntity block)
    {
        block.RemoveMoveListener(this);
        block.RemoveBumpListener(this);
        block.RemoveFadingInListener(this);
        block.RemoveBlockPressedListener(this);
    }
}
