using Dravik.App.UserData;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.List;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Meta.Challenges;

/// <summary>What there is to know about the challenges of the lists, and the ways to them.</summary>
public static class ChallengesService
{
    public const string LifeKey = "Game.Life", LifeLastPlayDateKey = "Game.Life.LastPlayDate", LifeLastKnownSecondsKey = "Game.Life.LastKnownSeconds";
    public const string ScreenName = "Dravik ChallengesScreen";

    static readonly Matcher<GameEntity> challenges = GameMatcher.ChallengeState.AllOf(GameMatcher.ChallengeCosts, GameMatcher.ChallengeLevel);

    static Contexts Contexts => Contexts.sharedInstance;

    public static Group<GameEntity> GetChallenges(Contexts contexts) => contexts.game.GetGroup(challenges);

    /// <summary>One list, in the order in which its challenges open.</summary>
    public static GameEntity[] GetList(ChallengeDifficulty difficulty) =>
        [.. GetChallenges(Contexts).Where(challenge => challenge.IsListed() && challenge.challengeLevel.Difficulty == difficulty)
            .OrderBy(challenge => challenge.challengeUnlockLevel.Value)];

    /// <summary>It is none of the <see cref="SpecialLevels"/>.</summary>
    public static bool IsListed(this GameEntity challenge) =>
        challenge is { hasChallengeLevel: true, challengeLevel.Value: >= 0, hasChallengeUnlockLevel: true };

    /// <summary>One that costs nothing needn't be bought.</summary>
    public static ChallengeState GetShownState(this GameEntity challenge) =>
        challenge is { challengeState.Value: ChallengeState.Available, challengeCosts.Value: < 1 } ? ChallengeState.Unlocked : challenge.challengeState.Value;

    /// <summary>What a win would pay now.</summary>
    public static int GetDueReward(this GameEntity challenge) => challenge.challengeReward.Value / (challenge.isChallengeRewardClaimed ? 2 : 1);

    /// <summary>The place of the challenge to take next: an open one before a lost one before one to come. -1 when all are won.</summary>
    public static int FindNext(GameEntity[] list)
    {
        var next = Find(state => state is ChallengeState.Available or ChallengeState.Unlocked);
        if (next < 0) next = Find(state => state == ChallengeState.Failed);
        return next < 0 ? Find(state => state == ChallengeState.Unavailable) : next;

        int Find(Func<ChallengeState, bool> fits) => Array.FindIndex(list, challenge => fits(challenge.challengeState.Value));
    }

    /// <summary>The normal challenge that the next level opens, for a level's end to offer it. None if the player has bought it already.</summary>
    public static GameEntity? FindNew() => Array.Find(GetList(ChallengeDifficulty.Normal),
        challenge => challenge.challengeUnlockLevel.Value == LevelService.CompletedLevels + 2 && !challenge.IsBought());

    public static bool IsBought(this GameEntity challenge) => challenge.challengeState.Value > ChallengeState.Available;

    public static bool IsChallengeAffordable(int challengeCost) => CurrencyService.GetGoldCurrencyBalance() >= challengeCost;

    public static bool AnyChallengeAffordable(Contexts contexts) => GetAffordableChallenges(contexts).Count > 0;

    public static List<GameEntity> GetAffordableChallenges(Contexts contexts) =>
        [.. GetChallenges(contexts)
            .Where(challenge => challenge.challengeState.Value == ChallengeState.Available && IsChallengeAffordable(challenge.challengeCosts.Value))];

    public static int GetCompletedNormalChallengesCount()
    {
        var count = 0;
        foreach (var challenge in GetChallenges(Contexts))
        {
            if (challenge is { challengeLevel: { Value: >= 0, Difficulty: ChallengeDifficulty.Normal }, challengeState.Value: ChallengeState.Completed })
                count++;
        }
        return count;
    }

    /// <summary>The normal challenges to win before this list opens.</summary>
    public static int GetWinsNeeded(ChallengeDifficulty difficulty) => difficulty switch
    {
        ChallengeDifficulty.Hard => Contexts.config.challenge.HardChallengeUnlockLevel,
        ChallengeDifficulty.Timed => Contexts.config.dravik.TimedChallengeUnlockLevel,
        ChallengeDifficulty.Memory => Contexts.config.dravik.MemoryChallengesUnlockLevel,
        _ => 0,
    };

    public static bool IsListOpen(ChallengeDifficulty difficulty) => GetCompletedNormalChallengesCount() >= GetWinsNeeded(difficulty);

    public static bool AreTimedChallengesUnlocked() => IsListOpen(ChallengeDifficulty.Timed);

    public static bool AreMemoryChallengesUnlocked() => IsListOpen(ChallengeDifficulty.Memory);

    /// <summary>The first challenge has opened.</summary>
    public static bool AreChallengesOpen() =>
        Contexts.game.GetEntityWithChallengeLevel(0, ChallengeDifficulty.Normal)
            is { hasChallengeState: true, challengeState.Value: not ChallengeState.Unavailable };

    /// <param name="shortenFactor">The share of its blocks and moves that a normal challenge keeps.</param>
    public static bool IsShortenedChallenge(int challengeIndex, out float shortenFactor)
    {
        var config = Contexts.config.dravik;
        float most = config.ShortChallengeRemovedBlocksPercentage;
        var isEarly = challengeIndex >= 0 && challengeIndex < config.ShortChallengesCount;
        var removed = isEarly ? most - most * ((float)challengeIndex / config.ShortChallengesCount) : 0;
        var isShortened = removed is >= 1 and <= 99;
        shortenFactor = isShortened ? 1 - removed / 100 : 1;
        return isShortened;
    }

    public static string GetDataPath(int level) => LevelService.GetUserDataKey("C." + level.ToText());

    /// <summary>None if nothing readable is stored.</summary>
    public static PlayerChallengeSave? GetChallengeSave(int level) => BackendService.Instance.GetUserData().GetObject<PlayerChallengeSave>(GetDataPath(level));

    /// <summary>It is paid for, or free.</summary>
    public static void Unlock(GameEntity challenge)
    {
        Tracking.Instance.TrackChallengeLevelUnlock(challenge);
        challenge.ReplaceChallengeState(ChallengeState.Unlocked);
    }

    public static void OpenList(ChallengeDifficulty difficulty)
    {
        Contexts.game.ReplaceCurrentChallengeDifficulty(difficulty);
        if (!ModalService.HasScreen<GroupChallengeUiView>()) Contexts.game.CreateGameScreen(ScreenName, isPooled: true);
    }
}
