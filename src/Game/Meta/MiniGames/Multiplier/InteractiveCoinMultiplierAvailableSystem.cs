/*
 * Sets one flag on the game context whenever a level completes, and the level's popup reads it to
 * choose between the multiplier and its usual button. A popup that overrides the level's end rules
 * the offer out; otherwise challenges and the main track each have their own conditions, and other
 * levels get none. The flag is written whether the answer is yes or no, so an earlier level's
 * answer does not linger.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>Decides whether the popup of a completed level offers the multiplier.</summary>
public sealed class InteractiveCoinMultiplierAvailableSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// The steps repeat after five targets: target index 7 is step 2 again.
    /// </summary>
    const int TrackSteps = 5;

    InteractiveCoinMultiplierConfig Config => contexts.config.interactiveCoinMultiplier;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override void Execute(List<GameEntity> entities) => contexts.game.isInteractiveCoinMultiplierAvailable =
        !contexts.game.hasLevelEndOverridePopup && (LevelService.IsChallenge ? IsOfferedAfterChallenge() : LevelService.IsOnMainTrack && IsOfferedOnTrack());

    /// <summary>The level has filled a step of the skin track.</summary>
    bool IsOfferedOnTrack() =>
        Config.InteractiveCoinMultiplierNormalLevelEnabled
        && contexts.game is { hasProgressionTrackTargetIndex: true, hasProgressionTrackStatus: true, progressionTrackStatus.CurrentProgress: >= 100 }
        && IsMilestone(contexts.game.progressionTrackTargetIndex.Value % TrackSteps)
        && LevelService.HasReached(Config.InteractiveCoinMultiplierMinLevel);

    /// <summary>
    /// With the list [false, true], step 1 is offered, while step 2 is logged as an error and
    /// refused. Empty text gives an empty list, which refuses every step without a log entry.
    /// </summary>
    bool IsMilestone(int step)
    {
        var milestones = InteractiveCoinMultiplierConfig.ParseMilestones(Config.InteractiveCoinMultiplierEnabledOnMilestones);
        if (milestones is not { Length: > 0 }) return false;
        if (step >= 0 && step < milestones.Length) return milestones[step];
        Log.Error($"The coin multiplier's milestones have no step {step}");
        return false;
    }

    /// <summary>The dice may have taken all of its reward.</summary>
    bool IsOfferedAfterChallenge() =>
        Config.InteractiveCoinMultiplierChallengeEnabled
        && ChallengeKind.Running?.Entity is { hasChallengeReward: true, challengeReward.Value: > 0 } challenge
        && (!challenge.isChallengeRewardClaimed || Config.InteractiveCoinMultiplierChallengeAlreadyClaimedEnabled);
}
