using Dravik.Engine.Input;
using Dravik.Engine.Physics;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.Blocks;

// The blocks of the running level.
public static partial class BlockService
{
    /// <summary>The blocks that are still in the shape.</summary>
    public static readonly Matcher<GameEntity> BlockMatcher = GameMatcher.BlockVolume
        .AllOf(GameMatcher.Orientation)
        .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed);

    /// <summary>A block that goes with the running level.</summary>
    public static GameEntity CreateBlock(GameContext game, BlockData data)
    {
        var block = game.CreateEntity();
        block.isCleanUpWithLevel = true;
        block.isReturningToOrigin = data.ReturnsToOrigin;
        block.AddOrientation(data.Position, data.Rotation);
        block.ChangeKind(data.BlockType);
        if (data.ModelOverride > 0) block.AddModelIndex(data.ModelOverride - 1);
        return block;
    }

    /// <summary>The block as saves keep it.</summary>
    public static BlockData ToBlockData(this GameEntity block) =>
        new() { Position = block.orientation.Position, Rotation = block.orientation.Rotation, BlockType = block.blockType.Value };

    /// <summary>Gives a block the cells, the ways and the look of a kind.</summary>
    public static void ChangeKind(this GameEntity block, BlockType type)
    {
        block.ReplaceBlockVolume([.. type.GetLocalVolume()]);
        if (type.GetLocalMoveDirections() is { Length: > 0 } directions) block.ReplaceMoveDirections(directions);
        else if (block.hasMoveDirections) block.RemoveMoveDirections();
        block.ReplaceBlockType(type);
    }

    public static IEnumerable<Vector3Int> GetWorldVolume(this GameEntity block) =>
        GetWorldVolume(block.blockVolume.Values, block.orientation.Position, block.orientation.Rotation);

    /// <summary>Where one of the block's own cells lies.</summary>
    public static Vector3Int ToWorld(this GameEntity block, Vector3Int cell) =>
        Vector3Int.Round(block.orientation.Rotation.Rotate(cell) + block.orientation.Position);

    public static IEnumerable<Vector3Int> GetWorldMoveDirections(this GameEntity block) =>
        block.hasMoveDirections ? block.moveDirections.Values.Rotate(block.orientation.Rotation) : [];

    /// <summary>All cells that are taken by blocks, in one set to ask as often as needed.</summary>
    public static HashSet<Vector3Int> GetOccupied(Contexts contexts)
    {
        var occupied = new HashSet<Vector3Int>();
        foreach (var block in contexts.game.GetGroup(BlockMatcher))
            foreach (var cell in block.blockVolume.Values)
                occupied.Add(block.ToWorld(cell));
        return occupied;
    }

    /// <summary>The cells of the objects among the blocks. They stop no block, they only keep each other apart.</summary>
    public static HashSet<Vector3Int> GetCustomBlockedPositions(GameContext game, int? endlessLayer = null) =>
    [
        .. game.GetGroup(GameMatcher.LevelObject.AllOf(GameMatcher.Position3).NoneOf(GameMatcher.Destroyed))
            .Where(entity => endlessLayer == null || entity.hasEndlessLayer && entity.endlessLayer.Value == endlessLayer)
            .Select(entity => Vector3Int.Round(entity.position3.Value)),
    ];

    public static GameEntity? FindEntityAtPosition(Group<GameEntity> blocks, Vector3Int cell)
    {
        foreach (var block in blocks)
            foreach (var own in block.blockVolume.Values)
                if (block.ToWorld(own) == cell) return block;
        return null;
    }

    /// <summary>The nearest thing under a point of the screen.</summary>
    public static RayHit? Raycast(Contexts contexts, Vector2 screenPoint) =>
        contexts.game.hasCamera && Collisions.Raycast(contexts.game.camera.Value.ScreenPointToRay(screenPoint), out var hit) ? hit : null;

    /// <summary>The block that a ray has hit, if it was one that is still in the shape.</summary>
    public static GameEntity? FindBlock(RayHit hit) =>
        hit.SceneObject.GetInParents<EngineView>()?.LinkedEntity is { hasBlockType: true } entity && BlockMatcher.Matches(entity)
            ? entity
            : null;

    public static int GetBlockAmount(Contexts contexts) => contexts.game.GetGroup(BlockMatcher).Count;

    /// <summary>Something is on stage: a prize or a game has come out from among the blocks.</summary>
    public static bool IsStageTaken(GameContext game) => game.GetGroup(GameMatcher.OnStage).Count > 0;

    /// <summary>The player can't touch the blocks now.</summary>
    /// <param name="fadingInCount">How many blocks are still fading in.</param>
    public static bool IsInputBlocked(Contexts contexts, int fadingInCount) =>
        contexts.gameState.isPause
        || contexts.game.isLevelFailed
        || fadingInCount > 0
        || contexts.game.isLevelComplete
        || ModalService.HasAnyModalUi
        || IsStageTaken(contexts.game)
        || IsLockedByTutorial(contexts)
        || Touches.All.Count > 1;

    /// <summary>True when the player can NOT touch the blocks: ask <see cref="IsInputBlocked"/>, which says so.</summary>
    public static bool CanUserInteract(Contexts contexts, int fadingInCount) => IsInputBlocked(contexts, fadingInCount);

    static bool IsLockedByTutorial(Contexts contexts) =>
        contexts.game is { hasTutorialStep: true, tutorialStep.Value: 1 }
        && contexts.config.dravik.LockGameplayForRotateTutorial;
}
