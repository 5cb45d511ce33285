using Dravik.App.Haptics;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;

namespace Dravik.Puzzle.Blocks;

// What the special kinds do.
public static partial class BlockService
{
    static readonly Matcher<GameEntity> inTunnel = GameMatcher.InTunnel.NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed);

    public static bool IsCoinBlock(this GameEntity entity) => Is(entity, BlockType.CoinBlock1x1);
    public static bool IsKeyBlock(this GameEntity entity) => Is(entity, BlockType.KeyBlock1x1);
    public static bool IsKeyholeBlock(this GameEntity entity) => Is(entity, BlockType.KeyholeBlock1x1);
    public static bool IsGoldenBlock(this GameEntity entity) => Is(entity, BlockType.GoldenBlock1x1);
    public static bool IsTokenBlock(this GameEntity entity) => Is(entity, BlockType.TokenBlock1x1);
    public static bool IsRotateBlock(this GameEntity entity) => Is(entity, BlockType.RotateBlock1x1);
    public static bool IsLinkedBlock(this GameEntity entity) => entity.hasBlockType && entity.blockType.Value.IsLinkedBlock();

    /// <summary>One cell that goes one way and carries nothing: the level can do without it.</summary>
    public static bool IsPlainBlock(this GameEntity entity) =>
        Is(entity, BlockType.Fwd1X1) && entity is { hasMemoryStep: false, hasMatchModeEmojiBlock: false, isCovered: false, isInTunnel: false };

    /// <summary>The blocks of a kind that are still in the shape.</summary>
    public static List<GameEntity> GetBlocks(Contexts contexts, BlockType type) => [.. contexts.game.GetGroup(BlockMatcher).Where(block => Is(block, type))];

    public static int GetGoldenBlockAmount(Contexts contexts) => GetBlocks(contexts, BlockType.GoldenBlock1x1).Count;

    public static int GetTokenBlockAmount(Contexts contexts) => GetBlocks(contexts, BlockType.TokenBlock1x1).Count;

    public static int GetGoldenLookingBlocks(Contexts contexts) => GetGoldenBlockAmount(contexts) + GetTokenBlockAmount(contexts);

    /// <summary>Pays a coin block out.</summary>
    /// <param name="rumble">The player has tapped it.</param>
    public static void RewardCoinBlock(GameEntity block, Contexts contexts, bool rumble)
    {
        if (block.isMovedOut) return;
        Collect(block);
        var config = contexts.config.dravik;
        var amount = RandomService.Game.Int(config.CoinBlockMinValue, config.CoinBlockMaxValue);
        contexts.game.CollectCurrencyAt(GetWorldPosition(contexts.game, block), amount);
        var levelType = contexts.game.isChallengeEndless ? "Endless" : contexts.game.hasLevelType ? contexts.game.levelType.Value : "";
        Tracking.Instance.TrackCurrencyReceived("coin_block", amount, CurrencyService.GetGoldCurrencyBalance(), "LevelType_" + levelType);
        if (rumble) contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
    }

    /// <summary>Takes the key out of the shape. <see cref="CountKeysSystem"/> hands it to the player.</summary>
    public static void CollectKeyBlock(GameEntity block) => Collect(block);

    /// <summary>The keys that the player has for keyholes.</summary>
    public static int GetKeyCount(Contexts contexts) => contexts.game.hasBlockKeyCount ? contexts.game.blockKeyCount.Value : 0;

    /// <summary>Spends a key on a keyhole. Without one nothing happens.</summary>
    public static bool TryUnlockKeyholeBlock(GameEntity block, Contexts contexts)
    {
        if (!block.IsKeyholeBlock() || GetKeyCount(contexts) is not (> 0 and var keys)) return false;
        contexts.game.ReplaceBlockKeyCount(keys - 1);
        return true;
    }

    /// <summary>
    /// Gives a half-played level the keys back that the player held: those that are gone from it and not spent.
    /// Called while the level is built.
    /// </summary>
    /// <param name="level">The blocks of the untouched level.</param>
    /// <param name="left">What is left of them.</param>
    public static void ResumeKeys(Contexts contexts, IEnumerable<BlockData> level, IEnumerable<BlockData> left, int drilledKeyholes = 0)
    {
        contexts.game.ReplaceResumedKeys(Math.Max(0, KeysAhead(level) - KeysAhead(left) + drilledKeyholes));
        if (drilledKeyholes > 0) CountDrilledKeyholes(contexts, drilledKeyholes);
    }

    /// <summary>With those that a drill is on its way to.</summary>
    public static int GetDrilledKeyholes(Contexts contexts) => CountOpened(contexts.game) + contexts.game.GetGroup(inTunnel).Count(IsKeyholeBlock);

    public static void CountDrilledKeyholes(Contexts contexts, int more)
    {
        contexts.game.ReplaceDrilledKeyholes(CountOpened(contexts.game) + more);
        contexts.game.drilledKeyholesEntity!.isCleanUpWithLevel = true;
    }

    static int CountOpened(GameContext game) => game.hasDrilledKeyholes ? game.drilledKeyholes.Value : 0;

    static int KeysAhead(IEnumerable<BlockData> blocks) => blocks.Sum(block => block.BlockType switch
    {
        BlockType.KeyBlock1x1 => 1,
        BlockType.KeyholeBlock1x1 => -1,
        _ => 0,
    });

    static bool Is(GameEntity entity, BlockType type) => entity.hasBlockType && entity.blockType.Value == type;

    /// <summary>The block is gone at once; its entity stays until the level ends.</summary>
    public static void Collect(GameEntity block)
    {
        block.isMovedOut = true;
        if (block.hasView) block.view.Value.sceneObject.SetActive(false);
    }
}
