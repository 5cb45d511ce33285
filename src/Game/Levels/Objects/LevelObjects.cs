using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;

namespace Dravik.Levels.Objects;

/// <summary>Things that stand among the blocks without being one: they stop no block, and go with the level.</summary>
public static class LevelObjects
{
    /// <param name="cell">From <see cref="ObjectCells"/>.</param>
    /// <param name="view">A <see cref="LevelObjectView"/>.</param>
    /// <param name="holdsLevel">The level doesn't complete before the object has had its turn and is released.</param>
    /// <param name="layer">Of the endless mode.</param>
    public static GameEntity CreateLevelObject(this GameContext game, Vector3 cell, ViewKey view, bool holdsLevel = false, int? layer = null)
    {
        var entity = game.CreateEntity();
        entity.isLevelObject = entity.isCleanUpWithLevel = true;
        entity.isLevelCompleteBlocker = holdsLevel;
        if (layer is { } number) entity.AddEndlessLayer(number);
        entity.AddPosition3(cell);
        view.AddTo(entity);
        return entity;
    }

    /// <summary>The object is seen in place of a block, which goes on stopping others until it is taken.</summary>
    public static GameEntity CreateLevelObjectOver(this GameContext game, GameEntity block, ViewKey view)
    {
        var entity = game.CreateLevelObject(block.orientation.Position, view, layer: block.hasEndlessLayer ? block.endlessLayer.Value : null);
        entity.AddCoveredBlock(block);
        block.isCovered = true;
        if (block.hasView) block.view.Value.sceneObject.SetActive(false);
        return entity;
    }

    /// <summary>The block under the object leaves the shape, unless something else has taken it out before.</summary>
    public static void TakeCoveredBlock(this GameEntity entity)
    {
        if (entity.coveredBlock.Value is { isEnabled: true } block && BlockService.BlockMatcher.Matches(block)) BlockService.Collect(block);
    }

    /// <summary>
    /// Opens the object's one popup. However that is closed, the object is released; if the object goes first, as with
    /// its level, the popup goes along.
    /// </summary>
    /// <param name="onEnd">Runs before the release. It may open a further popup, for which the release then waits.</param>
    public static GameEntity OpenOwnPopup(this GameEntity owner, ViewKey view, Action? onEnd = null, bool isPooled = false)
    {
        if (owner.hasOwnPopup) return owner.ownPopup.Value;
        var popup = Contexts.sharedInstance.game.CreateGamePopup(view, isPooled);
        owner.AddOwnPopup(popup);
        owner.OnDestroyEntity += _ => popup.Close();
        popup.OnDestroyEntity += _ =>
        {
            if (owner is not { isEnabled: true, isDestroyed: false }) return;
            owner.RemoveOwnPopup();
            try
            {
                onEnd?.Invoke();
            }
            finally
            {
                if (owner is { isEnabled: true, hasOwnPopup: false }) owner.ReleaseLevel();
            }
        };
        return popup;
    }

    /// <summary>The object is done: the next blocker has its turn, or play goes on.</summary>
    public static void ReleaseLevel(this GameEntity entity) => entity.isOnStage = entity.isLevelCompleteBlocker = false;
}
