using Dravik.App.Config;
using Dravik.Levels.Flow;
using Dravik.Levels.Moves;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Rank;

/// <summary>The player's rank on the main track.</summary>
public static class NormalLevelUpBarService
{
    public const string StartingMovesOnRankKey = "AMOUNT_OF_MOVES_ON_NORMAL_RANK_START", RanksForLevelKeyPrefix = "RANK_UP_COUNT_FOR_LEVEL_";

    static readonly Stored<int> startMoves = new(StartingMovesOnRankKey, -1);

    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;
    static DravikLevelUpConfig Config => Contexts.config.dravikLevelUp;

    /// <summary>The level being played fills the bar.</summary>
    public static bool IsActive =>
        Config.EnableNormalLevelUp && LevelService.HasReached(Config.LevelToUnlockLevelUp) && Game.hasLevelType && LevelService.IsOnMainTrack;

    public static bool HasReached(int rank) => rank >= 0 && rank <= Game.userLevelBar.Value;

    /// <summary>A list that can't be read is an empty one: every rank pays coins.</summary>
    public static void ParseLevelUpRewardList()
    {
        var rewards = JsonAsText.Parse<LevelUpRewards>(Config.RewardsPerLevel)?.Rewards;
        if (rewards == null) Log.Error("Error parsing level up rewards");
        Game.ReplaceLevelUpRewardList(new(rewards ?? []));
    }

    /// <summary>Of several entries for the player's rank the last one holds.</summary>
    public static void PrepareLevelUpReward() => Game.ReplaceUserLevelReward(
        Game.levelUpRewardList.Value.Rewards.LastOrDefault(reward => reward?.Level == Game.userLevelBar.Value) ?? new(0, LevelUpRewardType.Coin));

    /// <summary>The next rank at once, however full the bar is: its reward is paid unseen, and it adds no moves.</summary>
    public static void CompleteRankSilently()
    {
        MysteryBoxService.Instance.OpenMysteryBox(RaiseRank(), LevelUpTrackingEvents.NormalLevelUp, position: null, openMysteryBoxPopup: false);
        SaveStartMovesOnRankUp();
    }

    public static void SaveStartMovesOnRankUp()
    {
        if (!Game.hasChallengeRemainingMoves) return;
        startMoves.Value = Game.challengeRemainingMoves.Value;
        Game.ReplaceAmountOfMovesOnStartRank(startMoves.Value);
    }

    public static void LoadStartMovesOnRankUp()
    {
        if (startMoves.Value < 0) SaveStartMovesOnRankUp();
        Game.ReplaceAmountOfMovesOnStartRank(Math.Max(0, startMoves.Value));
    }

    public static void UpdateCountOfRankUpsForLevel(int level) => Counter(RanksForLevelKeyPrefix, level).Value++;

    public static int GetCountOfOfRankUpsForLevel(int level) => Counter(RanksForLevelKeyPrefix, level).Value;

    /// <summary>Empties the bar, reports the new rank and tells what it brings.</summary>
    internal static LevelUpRewardType RaiseRank()
    {
        var old = Game.userLevelBar.Value;
        Game.ReplaceUserLevelBar(old + 1);
        Game.ReplaceCurrentUserLevelBarProgress(0);
        PrepareLevelUpReward();
        var moves = Game is { hasAmountOfMovesOnStartRank: true, hasChallengeRemainingMoves: true }
            ? Game.amountOfMovesOnStartRank.Value - Game.challengeRemainingMoves.Value
            : 0;
        var requests = MovesOnTheMainTrackService.GetCountOfExtraMovesRequestedForRank(old);
        Tracking.Instance.LevelUp(old + 1, LevelService.CompletedLevels, LevelService.CurrentLevel, moves, Config.NumberOfBlocksToLevelUp,
            requests, requests * Contexts.config.dravik.MainMovesRvMoveAmount);
        return Game.userLevelReward.Value!.RewardType;
    }

    static Stored<int> Counter(string prefix, int number) => new(prefix + number.ToText());
}
