using Dravik.Levels.Flow;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.Currency;

/// <summary>The coins of a completed level of the main track. They are owed from its last block on, and paid when the next level starts.</summary>
public static class LevelEndCoins
{
    /// <summary>None off the main track. Whoever multiplies the coins pays this, and whoever replaces them drops it.</summary>
    public static OwedReward? Owed => Contexts.sharedInstance.game.levelEndCurrencyEntity is { hasOwedReward: true } end ? end.owedReward.Value : null;

    /// <summary>The level was completed in this very frame.</summary>
    public static bool AreYetToBeOwed => Contexts.sharedInstance.game is { isLevelComplete: true, hasLevelEndCurrency: false };

    public static RewardSource Source => new("level_end", "lvl_" + LevelService.CurrentLevel.ToText());

    /// <summary>Any level has an amount; only the main track's is owed.</summary>
    public static void Owe(int amount)
    {
        var game = Contexts.sharedInstance.game;
        game.ReplaceLevelEndCurrency(amount);
        if (LevelService.IsOnMainTrack) game.levelEndCurrencyEntity!.Paying(RewardService.Owe(new CoinReward(amount), Source));
    }
}

/// <summary>The same number of completed levels always earns the same amount.</summary>
public sealed class LevelCompleteCurrencySystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelComplete.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (game.hasLevelEndCurrency) game.RemoveLevelEndCurrency();
        if (!game.isLevelComplete) return;
        var config = contexts.config.levelCurrency;
        var amount = new RandomService(LevelService.CompletedLevels).Int(config.CurrencyFromLevelCompleteMin, config.CurrencyFromLevelCompleteMax + 1);
        LevelEndCoins.Owe(amount);
    }
}
