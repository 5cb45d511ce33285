using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;

namespace Dravik.Puzzle.Tutorial;

/// <summary>Points at the next block to tap, or asks to turn the shape until that has been done.</summary>
public sealed class TutorialSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>The share of a face's width that the slant must leave: nobody hits a narrower one.</summary>
    const float Narrowest = 0.2f;

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);
    readonly Group<GameEntity> fadingIn = contexts.game.GetGroup(GameMatcher.FadingIn);

    /// <summary>Where the camera was in the last frame, as seen from the middle of the level.</summary>
    Vector3 lastSide;
    float dragged;

    public void Execute()
    {
        if (contexts.game is not { hasTutorialStep: true, hasLevelBounds: true, cameraEntity: { hasPosition3: true } rig } game)
        {
            // A new start sets the camera back; that is none of the player's doing.
            lastSide = default;
            return;
        }
        var camera = rig.position3.Value;
        if (game.tutorialStep.Value == TutorialStep.Turn) CountTurns(camera - game.levelBounds.Value.Center);
        Show(fadingIn.Count == 0 && blocks.Count > 0 ? FindPath(camera) : null);
    }

    bool IsWaitingForATap => CameraService.IsFree(contexts) && contexts.game.blockPressedEntity == null;

    void CountTurns(Vector3 side)
    {
        var degrees = lastSide == default || lastSide == side ? 0 : side.AngleTo(lastSide);
        lastSide = side;
        if (degrees == 0) return;
        var config = contexts.config.dravik;
        dragged += degrees.Divide(MathF.Abs(config.CameraRotationSpeed.X)) * Screen.Width;
        if (dragged > config.CameraTutorialMinDistance) contexts.game.ReplaceTutorialStep(TutorialStep.Done);
    }

    Vector3[]? FindPath(Vector3 camera) => contexts.game.tutorialStep.Value switch
    {
        TutorialStep.Turn when !contexts.gameState.isPause && !LevelService.IsOver => [],
        TutorialStep.Tap when IsWaitingForATap => FindTap(camera) is { } point ? [point] : null,
        _ => null,
    };

    void Show(Vector3[]? path)
    {
        var game = contexts.game;
        if (path == null)
        {
            if (game.hasTutorialSwipe) game.RemoveTutorialSwipe();
        }
        else if (!game.hasTutorialSwipe || !game.tutorialSwipe.Points.AsSpan().SequenceEqual(path))
        {
            game.ReplaceTutorialSwipe(path);
        }
    }

    /// <summary>A stuck block that a turn frees comes first: nobody guesses that.</summary>
    Vector3? FindTap(Vector3 camera)
    {
        var occupied = BlockService.GetOccupied(contexts);
        var nearest = blocks.OrderBy(block => Vector3.DistanceSquared(block.orientation.Position, camera)).ToArray();
        var teachesTurns = contexts.config.dravik.RotateBlockEnabled;
        return nearest.Where(block => teachesTurns && block.IsRotateBlock() && !CanLeave(block, occupied) && CanLeaveTurned(block, occupied))
                .Select(block => FindFace(block, camera, turns: true)).FirstOrDefault(face => face != null)
            ?? nearest.Where(block => CanLeave(block, occupied))
                .Select(block => FindFace(block, camera, turns: false)).FirstOrDefault(face => face != null);
    }

    /// <summary>The middle of the face that the player sees best, if any.</summary>
    /// <param name="turns">A turning block turns by its side faces only, and leaves by the others.</param>
    static Vector3? FindFace(GameEntity block, Vector3 camera, bool turns)
    {
        var place = block.orientation.Position;
        var axis = block.orientation.Rotation.Rotate(Vector3.UnitX);
        foreach (var side in BlockService.Directions.OrderBy(side => Vector3.DistanceSquared(place + (Vector3)side / 2, camera)))
        {
            if (block.IsRotateBlock() && MathF.Abs(Vector3.Dot(side, axis)) > 0.5f != turns) continue;
            var face = place + (Vector3)side / 2;
            var sight = Vector3.Normalize(face - camera);
            if (Vector3.Dot(side, -sight) > Narrowest && Collisions.Raycast(new(camera, sight), out var hit)
                && BlockService.FindBlock(hit) == block && Vector3.Dot(hit.Normal, side) > 0.5f) return face;
        }
        return null;
    }

    /// <summary>A tap takes the block out of the shape.</summary>
    bool CanLeave(GameEntity block, HashSet<Vector3Int> occupied)
    {
        if (block.IsKeyholeBlock()) return BlockService.GetKeyCount(contexts) > 0;
        if (block.IsKeyBlock() || block.IsCoinBlock()) return true;
        return block.GetWorldMoveDirections().ToArray() is [var direction] && IsFree(block, direction, occupied);
    }

    static bool CanLeaveTurned(GameEntity block, HashSet<Vector3Int> occupied)
    {
        var axis = Vector3Int.Round(block.orientation.Rotation.Rotate(Vector3.UnitX));
        return BlockService.GetPerpendicularAxes(axis).Any(direction => IsFree(block, direction, occupied));
    }

    static bool IsFree(GameEntity block, Vector3Int direction, HashSet<Vector3Int> occupied) =>
        BlockService.CanMoveOut([.. block.GetWorldVolume()], direction, occupied);
}
