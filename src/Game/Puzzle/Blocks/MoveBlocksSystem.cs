using Dravik.Engine.Input;
using Dravik.Engine.Physics;
using Dravik.Engine.Timing;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Puzzle.Blocks;

/// <summary>
/// Turns the pointer into moves. A tap acts on the block by its kind, a swipe along one of the block's ways moves it
/// that way; a long press, or a drag that moves nothing out, goes on as a turn of the camera.
/// </summary>
public sealed partial class MoveBlocksSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);
    readonly Group<GameEntity> fadingIn = contexts.game.GetGroup(GameMatcher.FadingIn);
    Vector2 pressPoint;
    double pressTime;
    int movedBlocks;

    DravikConfig Config => contexts.config.dravik;

    public void Execute()
    {
        if (BlockService.IsInputBlocked(contexts, fadingIn.Count)) return;
        var pressed = contexts.game.blockPressedEntity;
        if (contexts.game.isDebugTapMode) TapOnAndOn();
        else if (Pointer.WentDown())
        {
            // One that is still pressed never saw its release.
            if (pressed != null) pressed.isBlockPressed = false;
            Press();
        }
        else if (pressed != null)
        {
            // It may have been taken out under the finger, and a lost focus ends a press without a release.
            if (blocks.Contains(pressed))
            {
                if (Pointer.WentUp()) Release(pressed);
                else if (Pointer.IsHeld() && !TurnsIntoDrag(pressed)) return;
            }
            pressed.isBlockPressed = false;
        }
    }

    void Press()
    {
        if (Pointer.IsOverInterface || Raycast() is not { } hit || BlockService.FindBlock(hit) is not { } block) return;
        if (BlockService.IsTooDeep(contexts.game, block)) return;
        block.isBlockPressed = true;
        (pressPoint, pressTime) = (Pointer.Position, Clock.Time);
    }

    /// <summary>The press is no tap any more: it swiped the block, or belongs to the camera.</summary>
    bool TurnsIntoDrag(GameEntity block)
    {
        if (Clock.Time - pressTime <= Config.MaxTapDuration)
        {
            var drag = Pointer.Position - pressPoint;
            if (Config.DragThreshold <= 0 || drag.Length() <= Config.DragThreshold) return false;
            if (Swipe(block, drag)) return true;
        }
        contexts.game.ReplaceCameraInput(Pointer.Position);
        return true;
    }

    bool Swipe(GameEntity block, Vector2 drag)
    {
        var directions = block.GetWorldMoveDirections().ToArray();
        if (directions.Length == 1 && !Config.EnableSwipeForOneDirectionalBlocks) return false;
        var camera = contexts.game.camera.Value.Transform;
        foreach (var direction in directions)
        {
            // What points at the viewer or away can't be told on the screen.
            if (camera.Forward.AngleTo(direction) is <= 30 or >= 150) continue;
            var onScreen = camera.DirectionToLocal(direction) with { Z = 0 };
            if (new Vector3(drag, 0).AngleTo(onScreen) < 45 && BlockService.TryMove(contexts, block, direction, bumpOnFail: true))
                return true;
        }
        return false;
    }

    void Release(GameEntity block)
    {
        movedBlocks++;
        Log.Debug($"Pressed blocks: {movedBlocks}");
        switch (block.blockType.Value)
        {
            case BlockType.GoldenBlock1x1 or BlockType.TokenBlock1x1:
                block.isRewardTapped = true;
                break;
            case BlockType.CoinBlock1x1:
                BlockService.RewardCoinBlock(block, contexts, rumble: true);
                break;
            case BlockType.KeyBlock1x1:
                BlockService.CollectKeyBlock(block);
                break;
            case BlockType.KeyholeBlock1x1 when BlockService.TryUnlockKeyholeBlock(block, contexts):
                block.ReplaceLockedBlockUnlock(TouchedSide(block) ?? Vector3.UnitX);
                break;
            case BlockType.KeyholeBlock1x1:
                block.ReplaceInvalidMove(Vector3.Zero);
                break;
            case BlockType.RotateBlock1x1 when TouchedSide(block) is { } side && IsAcross(block, side):
                block.isRotateBlockTriggered = true;
                break;
            default:
                Tap(block);
                break;
        }
    }

    /// <summary>Only a block with a single way moves by a tap; others shake.</summary>
    void Tap(GameEntity block)
    {
        var directions = block.GetWorldMoveDirections().ToArray();
        if (directions.Length != 1 || !BlockService.TryMove(contexts, block, directions[0], bumpOnFail: true))
            block.ReplaceInvalidMove(directions.FirstOrDefault());
    }

    /// <summary>The side faces are those that a turning block turns about.</summary>
    static bool IsAcross(GameEntity block, Vector3 side)
    {
        var local = Vector3Int.Round(Quaternion.Conjugate(block.orientation.Rotation).Rotate(side));
        return local == Vector3Int.Left || local == Vector3Int.Right;
    }

    Vector3? TouchedSide(GameEntity block) =>
        Raycast() is { } hit && BlockService.FindBlock(hit) == block ? hit.Normal : null;

    RayHit? Raycast() => BlockService.Raycast(contexts, Pointer.Position);
}
