using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Views;

namespace Dravik.Meta.Events.DailyRewards;

/// <summary>The days of the calendar, row by row.</summary>
public sealed class DailyRewardsView : Component
{
    readonly List<DailyRewardButtonBaseView> days = [];

    public Blueprint RowAsset;
    public Transform RowParent;

    public IReadOnlyList<DailyRewardButtonBaseView> Days => days;

    public void Setup()
    {
        if (days.Count == 0) CreateDays();
        foreach (var day in days) day.CheckAvailability();
    }

    public void Claim()
    {
        foreach (var day in days) day.CollectReward();
    }

    void CreateDays()
    {
        var config = DailyRewardsService.Config;
        foreach (var rewards in config.Rewards.Chunk(config.MaxElementsPerRow > 0 ? config.MaxElementsPerRow : config.Rewards.Length))
        {
            var row = RowAsset.Instantiate(RowParent).Transform;
            foreach (var reward in rewards)
            {
                var day = Assets.Find(reward.Asset)!.Instantiate(row).Get<DailyRewardButtonBaseView>()!;
                day.DayOffset = days.Count;
                day.Init();
                days.Add(day);
            }
        }
    }
}
