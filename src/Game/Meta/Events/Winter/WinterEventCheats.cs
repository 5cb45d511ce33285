/*
 * Debug options that shift the service's date and set or clear the claims of the days.
 */
namespace Dravik.Meta.Events.Winter;

[Category("Winter calendar")]
public sealed class WinterEventCheats : IRovudezDebugOption
{
    public int CurrentDay
    {
        get => WinterEventService.Date.Day;
        // Adding the difference lets the ends roll over: from 10 December, 32 gives 1 January and
        // 0 gives 30 November.
        set => WinterEventService.Date = WinterEventService.Date.AddDays(Math.Clamp(value, 0, 32) - CurrentDay);
    }

    public int CurrentMonth
    {
        get => WinterEventService.Date.Month;
        set => WinterEventService.Date = WinterEventService.Date.AddMonths(Math.Clamp(value, 0, 13) - CurrentMonth);
    }

    static GameEntity[] Days => [.. Contexts.sharedInstance.game.GetGroup(GameMatcher.WinterEventDay)];

    public void UnclaimRewards()
    {
        foreach (var day in Days) day.isWinterRewardClaimed = false;
    }

    public void ClaimAvailableRewards()
    {
        // The |= keeps claims that already stand.
        foreach (var day in Days) day.isWinterRewardClaimed |= WinterEventService.IsClaimable(day.winterEventDay.Value);
    }
}
