/*
 * Ends a challenge level through LevelService.Fail when its moves or its seconds run out. The move
 * rule and the ad break react to changes of the remaining moves, while the clock is stepped by
 * hand in each Execute. The clock can only stop itself here, so isChallengeTimerStarted has to be
 * set elsewhere before it runs. The count of used bonuses goes back to 0 at start and whenever the
 * current level is set.
 */
using Dravik.Levels.Flow;
using Dravik.Monetization.Ads;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Meta.Challenges.Rules;

/// <summary>A challenge without moves is lost.</summary>
public sealed class ChallengeMovesSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// The flag is watched in both directions because the counter may reach 0 while the last move
    /// is still in progress. That change can't pass the test in Execute; the removal of the flag
    /// triggers it again.
    /// </summary>
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.ChallengeRemainingMoves, GameMatcher.ChallengeMoveInProgress.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities)
    {
        if (LevelService.IsChallenge
            && contexts.game is { hasChallengeRemainingMoves: true, challengeRemainingMoves.Value: < 1, isChallengeMoveInProgress: false })
            LevelService.Fail();
    }
}

/// <summary>Runs the clock down. Whatever covers the level stops it until the next tap.</summary>
public sealed class ChallengeTimeSystem(Contexts contexts) : IExecuteSystem
{
    const float Last = 0.01f;

    readonly int timeIndex = contexts.game.IndexOf(typeof(ChallengeRemainingTimeComponent));
    readonly int movesAndTimeIndex = contexts.game.IndexOf(typeof(ChallengeRemainingMovesAndTimeComponent));

    public void Execute()
    {
        var game = contexts.game;
        // Without the test for IsOver, a clock that rests at Last would call Fail again in each
        // pass.
        if (!game.isChallengeTimerStarted || LevelService.IsOver || LevelService.IsSolved) return;
        if (contexts.gameState.isPause || ModalService.HasAnyModalUi) game.isChallengeTimerStarted = false;
#pragma warning disable DRV002 // Run tells the listeners.
        else if (game.challengeRemainingTimeEntity is { } timed) Run(timed, timeIndex, ref timed.challengeRemainingTime.Value);
        else if (game.challengeRemainingMovesAndTimeEntity is { } day) Run(day, movesAndTimeIndex, ref day.challengeRemainingMovesAndTime.Time);
#pragma warning restore DRV002
    }

    /// <summary>The component is put back as it is, so that a running clock allocates nothing.</summary>
    static void Run(GameEntity holder, int index, ref float left)
    {
        // Writes through the ref straight into the component. With 0.02 left and a frame of 0.03
        // s, Max gives 0.01 and not -0.01, and since it returns the constant itself, the exact
        // comparison below holds.
        left = Math.Max(Last, left - TimeService.Instance.DeltaTime);
        holder.ReplaceComponent(index, holder.GetComponent(index)!);
        if (left == Last) LevelService.Fail();
    }
}

/// <summary>A long normal challenge breaks for an interstitial between two moves.</summary>
public sealed class ChallengeInterstitialBreakSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    const int FewestBlocks = 3;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ChallengeRemainingMoves);

    protected override bool Filter(GameEntity entity) => entity.hasChallengeRemainingMoves && !contexts.config.dravikLevelUp.EnableNormalLevelUp;

    protected override void Execute(List<GameEntity> entities)
    {
        var seconds = contexts.config.dravik.NormalChallengeInterstitialBreakTimer;
        // A timer below 1 switches the break off.
        if (seconds < 1 || ChallengeKind.Running is not { Difficulty: ChallengeDifficulty.Normal }) return;
        if (BlockService.GetBlockAmount(contexts) < FewestBlocks) return;
        // With a timer of 90, an interstitial shown 90 s ago still holds the next one back. If
        // none is on record there is nothing to wait for.
        if (!contexts.app.hasLastInterstitial || (TimeService.Instance.UtcNow - contexts.app.lastInterstitial.Value).TotalSeconds > seconds)
            AdService.Instance.ShowInterstitial(new("challenge_inter_break", ""));
    }
}

public sealed class ChallengeBonusFeature : Feature
{
    public ChallengeBonusFeature(Contexts contexts) => Add(new ResetBonusUsedCountSystem(contexts));
}

public sealed class ResetBonusUsedCountSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => contexts.game.ReplaceBonusUsedCount(0);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override void Execute(List<GameEntity> entities) => Initialize();
}
