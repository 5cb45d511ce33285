/*
 * Tallies the player's deeds from the live contexts, so that a tally taken earlier can be compared
 * with a later one through Exceed.
 */
using Dravik.Ecs;
using Dravik.Meta.BattlePass;
using Dravik.Meta.Challenges;

namespace Dravik.Tests.Play;

/// <summary>How often the player has done each thing that pays once.</summary>
readonly record struct Deeds(int Ranks, int Goals, int Days, int PassPrizes, int Challenges)
{
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>
    /// Prizes count only when claimed and belonging to the given pass; without a level bar the rank
    /// is 0.
    /// </summary>
    public static Deeds Of(BattlePassEntity? pass) => new(
        Game.hasUserLevelBar ? Game.userLevelBar.Value : 0,
        Game.GetGroup(GameMatcher.GoalsCompleted).Sum(tally => tally.goalsCompleted.Value),
        Game.GetGroup(GameMatcher.DailyRewardAwarded).Count,
        GameHost.Contexts.battlePass.GetGroup(BattlePassMatcher.BattlePassRewardState)
            .Count(prize => prize.battlePassRewardState.Value == RewardState.Claimed && prize.battlePassId.Value == pass?.battlePassId.Value),
        Game.GetGroup(GameMatcher.ChallengeState).Count(challenge => challenge.challengeState.Value == ChallengeState.Completed && challenge.IsListed()));

    /// <summary>
    /// One rise is enough, whatever falls: Goals from 3 to 4 counts even if Days drops from 2 to 0.
    /// </summary>
    public bool Exceed(Deeds before) =>
        Ranks > before.Ranks || Goals > before.Goals || Days > before.Days || PassPrizes > before.PassPrizes || Challenges > before.Challenges;
}
