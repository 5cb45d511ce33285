/*
 * Poses goals on top of moments that other sample classes define, and the calendar of daily
 * rewards. Showing copies a sample, adds the feature, lowers the goals' minimum level to 0, begins
 * the goals ahead of the sample's own Before and gives the picture 2 seconds more. Calendar works
 * through stored values alone, which hold the streak and the days already claimed.
 */
using Dravik.Meta.Events.DailyRewards;
using Dravik.Meta.Events.Goals;
using Dravik.Meta.Events.Goals.Types;

namespace Dravik.Tools.Gallery;

static class GoalSamples
{
    static Sample Goals => Showing(LevelSamples.LevelComplete, GoalType.RemoveBlocks, GoalType.ChainTap, GoalType.ChallengeCompletes);
    static Sample GoalsOfOtherTypes => Showing(LevelSamples.LevelComplete, GoalType.UnlockSkins, GoalType.SessionsInDay, GoalType.ClashBlocks);
    static Sample GoalsWithMultiplier => Showing(MultiplierSamples.MultiplierAtLevelEnd, GoalType.LevelCompletes, GoalType.LevelProgress, GoalType.ChainTap);
    static Sample GoalsInChallenge => Showing(ChallengeSamples.ChallengeWonMultiplied, GoalType.ChallengeCompletes, GoalType.ChainTap, GoalType.RemoveBlocks);
    static Sample GoalsInEndless => Showing(EndlessSamples.EndlessMilestoneAhead, GoalType.EndlessBlocks, GoalType.EndlessProgress, GoalType.EndlessLayerClears);
    /// <summary>
    /// With no types given, no goal is begun here and the slots keep what the game gave them.
    /// </summary>
    static Sample GoalsInLeaderboard1 => Showing(EndlessSamples.EndlessLeaderboard1);
    static Sample GoalsInLeaderboard3 => Showing(EndlessSamples.EndlessLeaderboard3);
    static Sample GoalsWithWheel => Showing(MiniGameSamples.LevelEndWheel);
    static Sample GoalsWithSlotMachine => Showing(MiniGameSamples.LevelEndSlotMachineAndSkin);

    static Sample GoalReached => Goals with
    {
        Then = visit =>
        {
            visit.Seconds(7);
            // Goal indices count from 0, so this completes the second goal. The 7 seconds before
            // it let the level end play out to where the goals show.
            visit.Game.GetEntityWithGoalIndex(1)!.isGoalComplete = true;
        },
        Seconds = 0.85f,
    };

    static Sample DailyRewardFirst => Calendar(streak: 1, taken: 0);
    static Sample DailyRewardTwoDays => Calendar(streak: 5, taken: 3);
    static Sample DailyRewardClaimed => DailyRewardTwoDays with { Then = visit => visit.Click("ClaimButton"), Seconds = 0.35f };
    static Sample DailyRewardSkin => Calendar(streak: 7, taken: 6);
    static Sample DailyRewardSkinClaimed => DailyRewardSkin with { Then = visit => visit.Click("ClaimButton") };

    /// <summary>
    /// Sets six coin rewards that grow by 50 a day, from 50 on the first to 300 on the sixth.
    /// </summary>
    static Sample DailyRewardButtons => Calendar(streak: 2, taken: 1) with
    {
        Config = new() { ["Dravik DailyRewardsConfig.Rewards"] = Enumerable.Range(1, 6).Select(day => new { Kind = "Coin", Amount = 50 * day, Asset = "DailyRewardButton" }).ToArray() },
    };

    /// <summary>The same moment with goals, some of them under way.</summary>
    static Sample Showing(Sample sample, params GoalType[] types) => sample with
    {
        With = [.. sample.With, "Goals"],
        Config = new(sample.Config) { ["Dravik.MinLevelForGoals"] = 0 },
        Before = visit =>
        {
            // Pairs slots and types in order and stops at the shorter of the two, so surplus types
            // are dropped.
            foreach (var (slot, type) in visit.Game.GetGoalSlots().Zip(types)) slot.BeginGoal(type);
            visit.Frames(2);
            // Or this very win reaches the goal of the day.
            visit.Game.isSessionsInDayCounted = true;
            // Runs two frames after the goals began, so that their states exist. Only the two
            // kinds matched below get progress; the others stay at their start.
            foreach (var state in visit.Game.GetGoalSlots().Select(slot => slot.currentGoalState.Value))
            {
                if (state is RemoveBlocksGoalState blocks) blocks.BlocksRemoved = 112;
                if (state is ChainTapGoalState chain) chain.SuccessfulTaps = 6;
            }
            // The sample's own Before is called here because this one replaces it. It comes last,
            // so the goals are under way when it starts a mode or a level.
            sample.Before?.Invoke(visit);
        },
        Seconds = sample.Seconds + 2,
    };

    /// <summary>
    /// Stores a claimed mark for days 0 to taken - 1, then the streak: taken 3 gives the marks 0, 1
    /// and 2. The lambda states object as its result so that the dictionary fits Stored.
    /// </summary>
    static Sample Calendar(int streak, int taken) => new(DailyRewardsService.ScreenName)
    {
        Stored = new(Enumerable.Range(0, taken).ToDictionary(DailyRewardsService.DailyRewardStreakBonusClaimed, object (_) => 1)) { [DailyRewardsService.StreakKey] = streak },
    };
}
