/*
 * Reaches the next day without looking at the date, then offers the screen.
 */
namespace Dravik.Meta.Events.DailyRewards;

[Category("Events")]
public sealed class DailyRewardCheats : IRovudezDebugOption
{
    public void NextDailyReward()
    {
        DailyRewardsService.Step();
        DailyRewardsService.Offer();
    }
}
