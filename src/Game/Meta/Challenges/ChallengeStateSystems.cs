/*
 * Moves challenges through their states as the player progresses: opening them, selling them,
 * marking losses and settling wins. The systems react to flags and components on the game context,
 * and meet only through challenge state. A win recorded as Completed is itself a trigger for the
 * system that opens challenges, so a won normal challenge opens its Hard, Timed or Memory siblings
 * without a direct call. Those that deal with a running level ask ChallengeKind.Running and do
 * nothing outside a challenge.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Providers;
using Dravik.Meta.Challenges.Rules;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.Challenges;

/// <summary>The main track opens the normal challenges, and each of those that is won opens the others of its number.</summary>
public sealed class ChallengeAvailableSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// ChallengeState is both watched and written here. The repeated pass changes nothing, since a
    /// challenge just opened or closed fits neither branch below.
    /// </summary>
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelComplete, GameMatcher.CompletedLevels, GameMatcher.ChallengeState);

    protected override void Execute(List<GameEntity> entities)
    {
        // The list of levels lets the player pass over some.
        var reached = Math.Max(LevelService.GetCompleteNormalLevelCount(), LevelService.FurthestLevel) + 1;
        // Counted once before the loop, which moves challenges only between Unavailable and
        // Available and so can't alter the number of wins.
        var wins = ChallengesService.GetCompletedNormalChallengesCount();
        foreach (var challenge in ChallengesService.GetChallenges(contexts).Where(ChallengesService.IsListed).ToArray())
        {
            var (level, difficulty, state) = (challenge.challengeLevel.Value, challenge.challengeLevel.Difficulty, challenge.challengeState.Value);
            // Only Timed and Memory lists are held to their number of wins here; for other
            // difficulties this is false. With 5 wins needed and 4 made, their challenges stay
            // closed even if the normal one of the same number is won.
            var isListLocked = difficulty is ChallengeDifficulty.Timed or ChallengeDifficulty.Memory && wins < ChallengesService.GetWinsNeeded(difficulty);
            var isDue = difficulty == ChallengeDifficulty.Normal
                ? challenge.challengeUnlockLevel.Value <= reached
                : contexts.game.GetEntityWithChallengeLevel(level, ChallengeDifficulty.Normal) is { challengeState.Value: ChallengeState.Completed };

            // Closing touches only Available, so a challenge already bought, lost or won keeps its
            // state when its list is locked.
            if (state == ChallengeState.Available && isListLocked) challenge.ReplaceChallengeState(ChallengeState.Unavailable);
            else if (state == ChallengeState.Unavailable && isDue && !isListLocked) challenge.ReplaceChallengeState(ChallengeState.Available);
        }
    }
}

public sealed class ChallengeUnlockSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ChallengeUnlock);

    /// <summary>
    /// A request for a challenge that is already bought is ignored, so it can't be charged twice.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { hasChallengeState: true, challengeState.Value: ChallengeState.Available };

    protected override void ExecuteForEach(GameEntity challenge)
    {
        // Without a cost, or with one below 1, the first test succeeds and no coins are spent.
        // Otherwise a refused payment leaves the challenge Available.
        if (challenge is not { hasChallengeCosts: true, challengeCosts.Value: > 0 and var cost }
            || CurrencyService.TrySpend(cost, "unlock_challenge", ChallengeTrackingEvents.Details(challenge)))
            ChallengesService.Unlock(challenge);
    }
}

public sealed class ChallengeFailSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelFailed);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.game.isLevelFailed || ChallengeKind.Running is not { } kind) return;
        // Colour mode only silences the report; the loss is still marked.
        if (!contexts.game.isColorModeActive) kind.TrackFail();
        kind.MarkFailed();
    }
}

public sealed class TrackChallengeCompleteSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.isLevelComplete) ChallengeKind.Running?.TrackComplete();
    }
}

/// <summary>
/// State, score and coins of a win are settled in one step, so that none of them can be lost without the others. Where dice
/// hold the completion back, each of their outcomes takes the place of the coins.
/// </summary>
public sealed class ChallengeCompleteSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelWon, GameMatcher.ChallengeReward);

    /// <summary>
    /// The entity that carries LevelWon has no reward and passes. A challenge whose reward changed
    /// passes only if it also has an initial reward and the level isn't complete yet, which is the
    /// time when dice can still change the sum.
    /// </summary>
    protected override bool Filter(GameEntity entity) => !entity.hasChallengeReward || entity.hasInitialChallengeReward && !contexts.game.isLevelComplete;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (!game.isLevelWon || ChallengeKind.Running is not { Entity: { } challenge } kind) return;
        // A win already owed means that this is a later outcome: the old sum is dropped before the
        // new one is owed, and state and score stay as recorded.
        if (game.hasChallengeWin) game.challengeWin.Value.Drop();
        else Record(challenge);
        if (challenge.hasChallengeReward && kind.CompletePopup != null) Owe(challenge);
    }

    static void Record(GameEntity challenge)
    {
        challenge.ReplaceChallengeState(ChallengeState.Completed);
        // A score only rises: after a win with 7 left, one with 5 left keeps the 7. A null score
        // leaves the stored one alone.
        if (ChallengeLimits.GetScore(challenge) is { } score && (!challenge.hasChallengeScore || challenge.challengeScore.Value < score))
            challenge.ReplaceChallengeScore(score);
    }

    void Owe(GameEntity challenge)
    {
        var source = new RewardSource(ChallengeTrackingEvents.ChallengeLevelComplete, ChallengeTrackingEvents.Details(challenge))
        {
            Initial = challenge.hasInitialChallengeReward ? new(challenge.initialChallengeReward.Value, challenge.initialChallengeReward.Source) : null,
        };
        var win = contexts.game.challengeWinEntity ?? CustomLevelProvider.CreateGameEntity();
        // The sum is worked out before the claim is marked on the entity, so a first win with a
        // reward of 25 owes 25 and a later one 12, by integer division.
        win.ReplaceChallengeWin(RewardService.Owe(new CoinReward(challenge.GetDueReward()), source).DueWith(win));
        if (!challenge.IsListed()) return;

        // Until the level goes, its popup still has to know whether this was the first win.
        ChallengeSaves.Change(challenge.challengeLevel.Value, record => record.rewardClaimed = 1);
        win.OnDestroyEntity += _ =>
        {
            // The challenge may have been destroyed before the win entity, so it is touched only
            // while enabled.
            if (challenge.isEnabled) challenge.isChallengeRewardClaimed = true;
        };
    }
}
