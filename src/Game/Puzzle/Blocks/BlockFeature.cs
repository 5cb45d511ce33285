using Dravik.Puzzle.BlockViews;
using Dravik.Puzzle.Mechanics;

namespace Dravik.Puzzle.Blocks;

/// <summary>Makes the blocks playable.</summary>
public sealed class BlockFeature : Feature
{
    public BlockFeature(Contexts contexts)
    {
        Add(new ShowGameMechanicsTutorialPopupSystem(contexts));
        Add(new MoveBlocksSystem(contexts));
        Add(new KeylockedBlocksFeature(contexts));
        Add(new RotateBlockFeature(contexts));
        Add(new BlockCompletionSystem(contexts));
        Add(new DiscardBlockInputSystem(contexts));
        Add(new ShowBlocksSystem(contexts));
    }
}

/// <summary>Drops a press when a popup, a pause or the level's end takes the blocks away from the player.</summary>
public sealed class DiscardBlockInputSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> fadingIn = contexts.game.GetGroup(GameMatcher.FadingIn);

    public void Execute()
    {
        if (contexts.game.blockPressedEntity is { } pressed && BlockService.IsInputBlocked(contexts, fadingIn.Count))
            pressed.isBlockPressed = false;
    }
}
