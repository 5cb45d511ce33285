/*
 * Carries token blocks from spawn to payout. One system turns spawned golden blocks into token
 * blocks; a tap then either pays the tokens at once or marks the blocks as collected, which
 * triggers the system that draws the tokens and opens the popup. Another keeps the block model in
 * step with the active season. Each asks the battle pass context anew for a pass that takes block
 * tokens, since the season may end between two steps.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.BattlePass.Sources;

/// <summary>On the main track some golden blocks come as token blocks, up to a number a day.</summary>
public sealed class ReplaceGoldenBlockWithTokenBlockSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// Counts runs of Execute, not single blocks, and lives in memory only, so a new instance
    /// starts at 0.
    /// </summary>
    int passedOver;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GoldenBlockSpawned);

    protected override bool Filter(GameEntity entity) => entity.hasGoldenBlockSpawned;

    protected override void Execute(List<GameEntity> spawns)
    {
        if (!LevelService.IsOnMainTrack || contexts.battlePass.GetBattlePassPaidBy(TokenSource.Block) is not { } pass) return;
        // With a frequency of 3, three runs leave their blocks golden and the fourth goes on to
        // the daily count. Runs off the main track or without a pass have returned before this and
        // do not count.
        if (passedOver < pass.Config.TokenBlockFrequency)
        {
            passedOver++;
            return;
        }
        // Read once, so that day, month and year in the key belong together even around midnight.
        // The date in the key gives each day a count of its own, with no reset needed.
        var day = Today.Local;
        var count = new Stored<int>($"{pass.Config.TokenBlockDailyCapKey}.{day.Day}.{day.Month}.{day.Year}");
        // Stopping here leaves passedOver full, so the next day's first spawn is not passed over
        // again.
        if (count.Value > pass.Config.TokenBlockDailyCap) return;

        foreach (var block in spawns.Select(spawn => spawn.goldenBlockSpawned.Value))
        {
            block.ChangeKind(BlockType.TokenBlock1x1);
            block.ReplaceBattlePassBridge(pass);
        }
        count.Value++;
        passedOver = 0;
    }
}

/// <summary>
/// A token block that no pass wants any more is as good as a golden one. So it is for who leaves out the popup of those: then its
/// tokens come at once, too.
/// </summary>
public sealed class CollectTokenBlockSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.RewardTapped);

    protected override void ExecuteForEach(GameEntity tapped)
    {
        if (!tapped.IsTokenBlock() || tapped.isMovedOut) return;
        var pass = contexts.battlePass.GetBattlePassPaidBy(TokenSource.Block);
        // Only a running pass and a player who still gets the popup lead to it. The flag set on
        // the collected blocks is what PrepareTokensForTokenBlockPressedSystem waits for.
        if (pass != null && !GoldenBlockService.CanPlayerCollectGoldenBlockWithoutPopup())
        {
            GoldenBlockService.CollectTapped(tapped).ForEach(block => block.isTokenBlockCollected = true);
            return;
        }
        // Reached without a pass, when there are no tokens to pay, or with the popup left out,
        // when they are paid on the spot. Both cases then go on as a golden block.
        if (pass?.Config is { } config)
            TokenReward.Owe(pass, TokenReward.Draw(config.TokenFromBlockMin, config.TokenFromBlockMax), TokenReward.BlockSource).Pay();
        GoldenBlockService.HandleGoldenBlockCollect(tapped);
    }
}

/// <summary>Tokens and coins are owed from the tap on, and the level waits for their popup.</summary>
public sealed class PrepareTokensForTokenBlockPressedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.TokenBlockCollected);

    protected override void Execute(List<GameEntity> blocks)
    {
        if (contexts.battlePass.GetBattlePassPaidBy(TokenSource.Block) is not { Config: var config } pass) return;
        var (tokens, coins) = (0, 0);
        // Draws for each block separately, then opens one popup for the sum: three blocks with
        // bounds 2 and 4 bring 6 to 12 tokens.
        foreach (var _ in blocks)
        {
            tokens += TokenReward.Draw(config.TokenFromBlockMin, config.TokenFromBlockMax);
            coins += InteractiveCoinMultiplierService.CalculateCurrencyReward();
        }

        // Lives on the game context until the popup is destroyed, which closes its entity.
        contexts.game.ReplaceTokensForSpecialBlock(tokens);
        var popup = InteractiveCoinMultiplierService.OpenRewardPopup(config.Theme.TokenBlockFoundPopup, coins, blocks.Count);
        // The owed tokens travel on the popup's entity, where CreateOffer finds them, and fall due
        // with it.
        popup.AddExtraReward(TokenReward.Owe(pass, tokens, TokenReward.BlockSource).DueWith(popup));
        popup.AddBattlePassBridge(pass);
        popup.AddInteractiveCoinMultiplierLocation(config.Id);
        popup.AddInteractiveCoinMultiplierCurrencyType(config.TokenId);
    }
}

/// <summary>Token blocks wear the running season's model; without one they look golden.</summary>
public sealed class TokenBlockModelSystem(Contexts contexts) : DefaultReactiveSystem<BattlePassEntity>(contexts.battlePass), IInitializeSystem
{
    /// <summary>
    /// The trigger reacts to changes only; a season that is already active at the start needs this
    /// first choice.
    /// </summary>
    public void Initialize() => Choose();

    /// <summary>
    /// Removal counts too, or the model of an ended season would stay.
    /// </summary>
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) =>
        context.CreateCollector(BattlePassMatcher.BattlePassActive.AddedOrRemoved());

    protected override void Execute(List<BattlePassEntity> entities) => Choose();

    void Choose()
    {
        if (contexts.battlePass.GetFirstActiveBattlePassWith(TokenSource.Block) is { } pass) contexts.game.ReplaceTokenBlockModel(pass.Config.TokenBlockAsset);
        else if (contexts.game.hasTokenBlockModel) contexts.game.RemoveTokenBlockModel();
    }
}
