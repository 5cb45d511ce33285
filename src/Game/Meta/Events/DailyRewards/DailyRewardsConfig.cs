using System.ComponentModel.DataAnnotations;

namespace Dravik.Meta.Events.DailyRewards;

public sealed class DailyRewardsConfig
{
    /// <summary>With 0 all days stand in one row.</summary>
    [Range(0, 100)]
    public required int MaxElementsPerRow { get; init; }

    /// <summary>The days of the calendar.</summary>
    [MinLength(1)]
    public required DayReward[] Rewards { get; init; }

    /// <summary>Every start is a new day.</summary>
    public required bool ForceTomorrow { get; init; }

    /// <summary>So many completed levels open the calendar. Below 0 there is none.</summary>
    public required int MinLevel { get; init; }
}
