using System.Globalization;
using Dravik.Levels.Flow;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Currency;

/// <summary>
/// The coins of a completed level. They are owed from its last block on and paid once, whatever comes in between: at the
/// start of the next level, or with that of the game.
/// </summary>
public static class LevelEndCoins
{
    const string Owed = "Dravik.LevelEndCurrency";

    public static void Owe(int amount) => PlayerPrefs.SetInt(Owed, amount);

    /// <summary>What is still owed. Whoever takes it pays it.</summary>
    public static int Take()
    {
        var amount = PlayerPrefs.GetInt(Owed);
        PlayerPrefs.DeleteKey(Owed);
        return amount;
    }

    public static void Pay(Contexts contexts, int level)
    {
        if (Take() is not (> 0 and var amount)) return;
        contexts.game.CollectCurrency(amount);
        Report(amount, level);
    }

    public static void Report(int amount, int level) => Tracking.Instance.TrackCurrencyReceived(
        "level_end", amount, CurrencyService.GetGoldCurrencyBalance(), "lvl_" + level.ToString(CultureInfo.InvariantCulture));
}

/// <summary>The same number of completed levels always earns the same amount.</summary>
public sealed class LevelCompleteCurrencySystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    int level;

    public void Initialize() => LevelEndCoins.Pay(contexts, LevelService.CompletedLevels - 1);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelComplete.AddedOrRemoved());

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        LevelEndCoins.Pay(contexts, level);
        if (contexts.game.hasLevelEndCurrency) contexts.game.RemoveLevelEndCurrency();
        if (!contexts.game.isLevelComplete) return;
        var config = contexts.config.levelCurrency;
        var random = new RandomService(LevelService.CompletedLevels);
        var amount = random.Int(config.CurrencyFromLevelCompleteMin, config.CurrencyFromLevelCompleteMax + 1);
        level = LevelService.CurrentLevel;
        contexts.game.ReplaceLevelEndCurrency(amount);
        LevelEndCoins.Owe(amount);
    }
}
