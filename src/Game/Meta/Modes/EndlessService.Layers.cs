using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;

namespace Dravik.Meta.Modes;

// All layers stand on the same cells, the shell of one box. Each is drawn so much smaller that it fills the one around it.
public static partial class EndlessService
{
    /// <summary>The blocks that are still in their layers.</summary>
    public static readonly Matcher<GameEntity> LayeredBlocksMatcher = BlockService.BlockMatcher.AllOf(GameMatcher.EndlessLayer, GameMatcher.BlockType);

    public static float GetEndlessLayerScaleFactor(GameContext game) => (game.endlessLevelSize.Value.X - 2f) / game.endlessLevelSize.Value.X;

    /// <summary>Above 1 for negative layers.</summary>
    public static float GetEndlessLayerScale(GameContext game, int layer) => MathF.Pow(GetEndlessLayerScaleFactor(game), layer);

    /// <summary>Where a point of one layer lies in the cells of another.</summary>
    public static Vector3 LayeredToLayeredPosition(GameContext game, Vector3 position, int fromLayer, int toLayer)
    {
        // Not the middle of the blocks: they stay where a slide stops, also outside of the shell.
        var center = (Vector3)(game.endlessLevelSize.Value - Vector3Int.One) / 2;
        return center + (position - center) * GetEndlessLayerScale(game, fromLayer - toLayer);
    }

    public static Vector3 LayeredToWorldPosition(GameContext game, Vector3 position, int layer) => LayeredToLayeredPosition(game, position, layer, 0);

    /// <summary>The cells of a box's shell, ordered by x, then y, then z.</summary>
    public static List<Vector3Int> GetVector3IntsLayerBlockPositions(Vector3Int size)
    {
        var cells = new List<Vector3Int>();
        for (var x = 0; x < size.X; x++)
            for (var y = 0; y < size.Y; y++)
                for (var z = 0; z < size.Z; z++)
                    if (x == 0 || y == 0 || z == 0 || x == size.X - 1 || y == size.Y - 1 || z == size.Z - 1) cells.Add(new(x, y, z));
        return cells;
    }

    /// <summary>
    /// A block that stays where a slide stops. It flies in with the level, or grows in its place when it is added in
    /// play; it gets the usual view unless the caller adds another asset.
    /// </summary>
    public static GameEntity CreateEndlessBlock(GameContext game, BlockData data, int endlessLayer)
    {
        var block = BlockService.CreateBlock(game, data);
        block.AddEndlessLayer(endlessLayer);
        return block;
    }

    /// <summary>Sets the camera before the layers that were just built, and lets them fly in.</summary>
    public static void ShowLayers(Contexts contexts)
    {
        contexts.game.ReplaceLevelDimensions(Vector3Int.Zero, contexts.game.endlessLevelSize.Value - Vector3Int.One);
        CameraService.Reset(contexts, GetVector3IntsLayerBlockPositions(contexts.game.endlessLevelSize.Value));
    }
}
