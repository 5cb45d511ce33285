using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Assets;
using Dravik.Meta.Skins;

namespace Dravik.Services.DravikConfiguration;

/// <summary>What one day of the winter calendar brings: the named skin, else the next one of a kind, else coins.</summary>
public sealed record WinterDayReward
{
    [Range(1, 25)] public required int Day { get; init; }

    public string SkinId { get; init; } = "";

    public required SkinUnlockType UnlockType { get; init; }

    [Range(0, 1_000_000)] public required int CoinFallbackAmount { get; init; }

    public bool SpecialBox { get; init; } = true;
}

// The winter calendar.
public sealed partial class DravikConfig
{
    public required bool WinterEventEnabled { get; init; }

    /// <summary>As the player counts.</summary>
    [Range(0, 100_000)] public required int WinterEventMinLevel { get; init; }

    /// <summary>The days' boxes take these in turn.</summary>
    public required Color[] WinterEventColors { get; init; }

    public required Color WinterEventBackgroundColor { get; init; }

    public required Blueprint WinterEventEnvironmentAsset { get; init; }

    public required WinterDayReward[] WinterEventDayRewards { get; init; }

    /// <summary>Once a day, a box without a skin of its own brings the next one of these kinds.</summary>
    public required SkinUnlockType[] WinterRewardUnlockTypes { get; init; }

    [Range(0, 1_000_000)] public required int WinterEventFallbackCoinReward { get; init; }

    /// <summary>For so many days the menu announces the calendar.</summary>
    [Range(0, 30)] public required int WinterEventPreTooltipDays { get; init; }

    /// <summary>So many days after the last one the menu's farewell is gone.</summary>
    [Range(0, 30)] public required int WinterEventPostTooltipDays { get; init; }
}
