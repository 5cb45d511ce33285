/*
 * Turns a click on an uncovered block into a course for the waiting drills. Execute carries the
 * press from frame to frame in pressPoint, and a release near that point calls Aim. Aim gives each
 * drill a start cell outside the level and a direction into it, and flags it as needing a layer.
 */
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Meta.Powerups.Drills;

/// <summary>A click on a block's face aims the drills that wait. A drag turns the shape as ever.</summary>
public sealed class DrillInputSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> ready = contexts.game.GetGroup(DrillService.DrillMatcher);

    /// <summary>Where the press on a block began that may still become a click.</summary>
    Vector2? pressPoint;

    public void Execute()
    {
        if (ready.Count == 0 || LevelService.IsOver || ModalService.HasAnyModalUi
            || contexts.game is not { hasLevelDimensions: true, isShufflingBlocks: false })
            pressPoint = null;
        else if (Pointer.WentDown()) pressPoint = !Pointer.IsOverInterface && Touched() != null ? Pointer.Position : null;
        else if (pressPoint is { } point)
        {
            // Measured from the press in every frame: straying too far once clears it, so a drag
            // that comes back is no click.
            var isClick = Vector2.Distance(point, Pointer.Position) <= contexts.config.dravik.DragThreshold;
            if (isClick && Pointer.WentUp()) Aim();
            if (!isClick || !Pointer.IsHeld()) pressPoint = null;
        }
    }

    void Aim()
    {
        if (Touched() is not var (block, normal)) return;
        var side = Vector3Int.Round(normal);
        // For a block at x = 1 clicked on its +x side, in a level that ends at x = 3, this gives x
        // = 4, and the drill heads for -x.
        var start = block.orientation.Position + side;
        while (DrillService.IsInLevel(contexts.game, start)) start += side;

        // Clearing the idle flag takes a drill out of this group, so the loop runs over a copy.
        foreach (var drill in ready.ToArray())
        {
            (drill.isBlockDrillIdle, drill.isBlockDrillFlyingIn, drill.isBlockDrillTargetDestroyed) = (false, true, true);
            drill.AddBlockDrillTarget([], -side);
            drill.AddPosition3Int(start);
        }
    }

    (GameEntity Block, Vector3 Normal)? Touched() =>
        BlockService.Raycast(contexts, Pointer.Position) is { } hit && BlockService.FindBlock(hit) is { isCovered: false } block ? (block, hit.Normal) : null;
}
