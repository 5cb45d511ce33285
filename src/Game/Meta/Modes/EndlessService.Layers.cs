using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;

namespace Dravik.Meta.Modes;

// The layers that the endless mode shares with the match mode.
public static partial class EndlessService
{
    public static Matcher<GameEntity> LayeredBlocksMatcher => LayerGrid.Blocks;

    public static float GetEndlessLayerScaleFactor(GameContext game) => LayerGrid.GetScaleFactor(game);

    public static float GetEndlessLayerScale(GameContext game, int layer) => LayerGrid.GetScale(game, layer);

    public static Vector3 LayeredToWorldPosition(GameContext game, Vector3 position, int layer) => LayerGrid.Convert(game, position, layer);

    public static List<Vector3Int> GetVector3IntsLayerBlockPositions(Vector3Int size) => LayerGrid.GetShell(size);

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
