namespace Dravik.Meta.Challenges;

[Category("Challenges")]
public sealed class ChallengeCheats : IRovudezDebugOption
{
    static GameEntity[] All => [.. Contexts.sharedInstance.game.GetGroup(GameMatcher.ChallengeState)];

    /// <summary>Wins the first normal challenges, one at least.</summary>
    public int ChallengesCompleted
    {
        get => 0;
        set => Turn(ChallengesService.GetList(ChallengeDifficulty.Normal).Take(Math.Max(1, value)), _ => true, ChallengeState.Completed);
    }

    public void AllChallengesAvailable() => Turn(All, state => state == ChallengeState.Unavailable, ChallengeState.Available);

    public void AllChallengesUnlocked() => Turn(All, state => state < ChallengeState.Unlocked, ChallengeState.Unlocked);

    public void AllHardChallengesAvailable()
    {
        AllChallengesUnlocked();
        Turn(ChallengesService.GetList(ChallengeDifficulty.Normal), state => state == ChallengeState.Unlocked, ChallengeState.Completed);
    }

    static void Turn(IEnumerable<GameEntity> challenges, Func<ChallengeState, bool> from, ChallengeState to)
    {
        foreach (var challenge in challenges.Where(challenge => from(challenge.challengeState.Value))) challenge.ReplaceChallengeState(to);
    }
}
