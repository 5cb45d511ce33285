using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;
using Dravik.Ui.Views;

namespace Dravik.Meta.MiniGames.Multiplier;

public static class InteractiveCoinMultiplierService
{
    const string Suffix = "_" + InteractiveCoinMultiplierTrackingParameters.CoinMultiplier;

    static GameContext Game => Contexts.sharedInstance.game;
    static ConfigContext Config => Contexts.sharedInstance.config;

    /// <summary>What the completed level has earned. In mid-level it is drawn anew each time.</summary>
    public static int LevelEndCurrency => Game.hasLevelEndCurrency
        ? Game.levelEndCurrency.Value
        : RandomService.Game.Int(Config.currency.CurrencyFromLevelCompleteMin, Config.currency.CurrencyFromLevelCompleteMax + 1);

    /// <summary>How many blocks can still be moved.</summary>
    public static int RemainingRegularBlocks => Game.GetGroup(BlockService.BlockMatcher).Count(block => block.hasMoveDirections);

    /// <summary>The coins of one golden block. Its bounds come from outside one by one, so they may be the wrong way round.</summary>
    public static int CalculateCurrencyReward()
    {
        var (one, other) = (Config.interactiveCoinMultiplier.MinCoinsGoldenBlock, Config.interactiveCoinMultiplier.MaxCoinsGoldenBlock);
        return RandomService.Game.Int(Math.Min(one, other), Math.Max(one, other));
    }

    /// <summary>Sets a needle to the left end, and lets it run.</summary>
    public static void ConfigureInteractiveCoinMultiplierEntity(GameEntity needle)
    {
        needle.ReplaceInteractiveCoinMultiplierNormalizedPosition(0);
        needle.ReplaceInteractiveCoinMultiplierState(0, -1);
        needle.isInteractiveCoinMultiplierMoving = true;
    }

    /// <summary>Opens a popup for the coins of blocks that were just collected. They are owed from now on, and the level waits.</summary>
    /// <param name="view">An <see cref="InteractiveCoinMultiplierPopupView"/>.</param>
    public static GameEntity OpenRewardPopup(ViewKey view, int coins, int blocks)
    {
        var popup = Game.CreateGamePopup(view);
        popup.Paying(RewardService.Owe(new CoinReward(coins), new(Trigger, InteractiveCoinMultiplierTrackingParameters.LevelMid)));
        popup.AddCurrencyRewardSourceCount(blocks);
        popup.isLevelCompleteBlocker = true;
        return popup;
    }

    public static string GetTrackingLocationForCoinMultiplierVideo(string? customTrackingLocation)
    {
        var level = Tracking.Instance.GetProgressionAndLevelType() switch
        {
            ("Match", var variant) => "Match_" + variant,
            ("Challenge", _) => "Challenge_" + (Game.hasChallengeRemainingTime ? "time" : "") + (Game.hasChallengeRemainingMoves ? "moves" : ""),
            var (progression, _) => progression,
        };
        return level + (string.IsNullOrEmpty(customTrackingLocation) ? "" : "_" + customTrackingLocation) + Suffix;
    }

    /// <param name="balance">With the reward.</param>
    /// <param name="multiplier">0 where nothing was multiplied.</param>
    public static void TrackCurrencyReceived(
        int reward, int balance, int multiplier, string typeOfCoinMultiplierFeature, int blocksRemainingCount, string? customCurrencyType = null) =>
        Tracking.Instance.TrackCurrencyCoinMultiplier(Trigger, reward, balance, typeOfCoinMultiplierFeature, multiplier, blocksRemainingCount,
            LevelService.CompletedLevels, string.IsNullOrEmpty(customCurrencyType) ? GameCurrencyTrackingExtension.DefaultCurrencyType : customCurrencyType);

    static string Trigger => (Game.hasLevelType ? Game.levelType.Value : "") + Suffix;
}
