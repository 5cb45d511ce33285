/*
 * Lets the debug options set the flag that unlocks all daily challenges.
 */
namespace Dravik.Meta.Challenges.Daily;

[Category("Challenges")]
public sealed class DailyChallengeCheats : IRovudezDebugOption
{
    public void UnlockAllDailyChallenges() => Contexts.sharedInstance.game.isAllDailyChallengesUnlocked = true;
}
