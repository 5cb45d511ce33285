using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Modes;

/// <summary>Which ways the blocks of a layer point. Either can always be cleared.</summary>
public enum EndlessGenerationType
{
    /// <summary>Away from the middle.</summary>
    FacingOutwards = 0,

    /// <summary>Along their side of the box, each side in two ways of its own.</summary>
    SideBased = 1,
}

/// <summary>A cell of a layer that is being built.</summary>
public sealed record BlockPosition(Vector3Int Position)
{
    public bool IsEmojiBlock { get; set; }
}

// How a new layer is filled.
public static partial class EndlessService
{
    static readonly Vector3Int[] axes = [Vector3Int.Right, Vector3Int.Up, Vector3Int.Forward];

    static RandomService Random => LayeredKind.Running?.Random ?? RandomService.Game;

    public static List<BlockPosition> GetLayerBlockPositions(Vector3Int size) =>
        GetVector3IntsLayerBlockPositions(size).ConvertAll(cell => new BlockPosition(cell));

    /// <summary>Coins and ways follow from how many layers came before this one.</summary>
    public static void CreateEndlessLayer(Contexts contexts, int layer, bool createCoinBlocks)
    {
        var config = contexts.config.dravikEndless;
        var number = layer + contexts.game.endlessClearedLayers.Value;
        var hasCoins = createCoinBlocks && LayeredKind.Running is not { HasCoinBlocks: false }
            && number % config.CoinBlockSpawnLayerInterval == config.CoinBlockSpawnLayerInterval - 1;
        var coins = hasCoins ? (int)MathF.Round(Random.Float(config.CoinBlockSpawnMinAmount, config.CoinBlockSpawnMaxAmount)) : 0;
        CreateEndlessLayer(contexts.game, layer, coins, config.EndlessGenerationTypes.GetAtIndexWrapped(number));
    }

    public static void CreateEndlessLayer(GameContext game, int layer, int coinBlocks, EndlessGenerationType generationType)
    {
        var size = game.endlessLevelSize.Value;
        var cells = GetLayerBlockPositions(size);
        for (var coin = 0; coin < coinBlocks && cells.Count > 0; coin++)
        {
            var cell = Random.Element(cells);
            cells.Remove(cell);
            var turns = Vector3Int.Round(Random.Vector3(Vector3.Zero, new(4)));
            CreateEndlessBlock(game, new() { Position = cell.Position, SnappedEulerRotation = turns, BlockType = BlockType.CoinBlock1x1 }, layer);
        }
        LayeredKind.Running?.ChooseEmojiBlocks(cells);
        switch (generationType)
        {
            case EndlessGenerationType.FacingOutwards: CreateLayerFacingOutwards(game, layer, size, cells); break;
            case EndlessGenerationType.SideBased: CreateLayerSideBased(game, layer, size, cells); break;
            default: throw new ArgumentOutOfRangeException(nameof(generationType));
        }
        game.isEndlessLayerCreated = true;
    }

    /// <summary>An edge belongs to the first of its sides that is drawn, so no two sides hold each other.</summary>
    public static void CreateLayerSideBased(GameContext game, int layer, Vector3Int size, List<BlockPosition> remainingPositions)
    {
        var sides = axes.SelectMany(axis => new[] { 0, Vector3.Dot(size, axis) - 1 }, (axis, at) => (Axis: axis, At: at, Ways: DrawWays(axis))).ToList();
        while (sides.Count > 0)
        {
            var side = Random.Element(sides);
            sides.Remove(side);
            Predicate<BlockPosition> isOnSide = cell => Vector3.Dot(cell.Position, side.Axis) == side.At;
            foreach (var cell in remainingPositions.FindAll(isOnSide)) CreatePointing(game, layer, cell, Random.Element(side.Ways));
            remainingPositions.RemoveAll(isOnSide);
        }
    }

    static void CreateLayerFacingOutwards(GameContext game, int layer, Vector3Int size, List<BlockPosition> cells)
    {
        foreach (var cell in cells)
        {
            var offset = (Vector3)cell.Position - (Vector3)size / 2;
            CreatePointing(game, layer, cell, Random.Element<Vector3Int>([.. BlockService.Directions.Where(way => Vector3.Dot(way, offset) > 0)]));
        }
    }

    /// <summary>Two ways across an axis, at a right angle.</summary>
    static Vector3Int[] DrawWays(Vector3Int axis)
    {
        var ways = BlockService.GetPerpendicularAxes(axis).ToList();
        ways.Shuffle(Random);
        return [ways[2], ways.Find(way => Vector3.Dot(way, ways[2]) == 0)];
    }

    static void CreatePointing(GameContext game, int layer, BlockPosition cell, Vector3Int way)
    {
        var block = CreateEndlessBlock(game, new() { Position = cell.Position, Rotation = Rotations.Look(way), BlockType = BlockType.Fwd1X1 }, layer);
        if (cell.IsEmojiBlock) LayeredKind.Running?.DressEmojiBlock(block);
    }
}
