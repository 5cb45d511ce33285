using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Sound;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Skins;

/// <summary>Prices, progress and order of the skins.</summary>
public sealed class SkinConfig
{
    /// <summary>Coins for a video watched in the skin screen.</summary>
    [RemoteConfigValue, Range(1, 100_000)] public required int AdReward { get; init; }

    [RemoteConfigValue, Range(0, 1_000_000)] public required int BaseThemeCost { get; init; }
    [RemoteConfigValue, Range(0, 1_000_000)] public required int ThemeCostIncrease { get; init; }

    /// <summary>What the first, second, third... skin of a type costs, in place of a steady increase.</summary>
    public required IReadOnlyList<int> SpecificThemeCost { get; init; }

    /// <summary>From this level on the player gets to the skin screen. Counts from 1.</summary>
    [RemoteConfigValue] public required int SkinUnlockLevel { get; init; }

    /// <summary>Ids between commas: these skins take their place in the list as their order.</summary>
    [RemoteConfigValue] public required string SkinUnlockOrder { get; init; }

    /// <summary>A level fills the progress skin by a number of percent between these.</summary>
    [RemoteConfigValue, Range(1, 100)] public required int MinProgress { get; init; }
    [RemoteConfigValue, Range(1, 100)] public required int MaxProgress { get; init; }

    /// <summary>From this level on, counted from 1, a mini-game may end with the progress skin.</summary>
    [RemoteConfigValue] public required int MinLevelForProgressSkin { get; init; }

    /// <summary>The first level, from 1, that ends with chests, where the game has them.</summary>
    [RemoteConfigValue, Range(1, int.MaxValue)] public required int ChestLevelStart { get; init; }

    /// <summary>So many levels later they come again; 0 brings them once, -1 after every level.</summary>
    [RemoteConfigValue, Range(-1, int.MaxValue)] public required int ChestLevelInterval { get; init; }

    /// <summary>They still come when all their skins are won.</summary>
    public required bool ChestWithoutSkinsEnabled { get; init; }

    [RemoteConfigValue, Range(0, 100_000)] public required int ChestMinCurrency { get; init; }

    /// <summary>A chest holds less than this, but never less than the minimum.</summary>
    [RemoteConfigValue, Range(0, 100_000)] public required int ChestMaxCurrency { get; init; }

    /// <summary>Of the tiles in the skin screen.</summary>
    public required Color TileBackgroundColor { get; init; }

    /// <summary>The cell for each way to come by a skin. The first entry counts; a way without one gets a plain cell.</summary>
    public required IReadOnlyList<SkinScreenViewConfig> SelectionTemplates { get; init; }

    /// <summary>Tints the picture of a skin that is still out of reach.</summary>
    public required Color SkinProgressLockedIcon { get; init; }

    /// <summary>Tints the picture of a skin that can be had now.</summary>
    public required Color SkinProgressUnlockableIcon { get; init; }

    public required Color SkinProgressUnlockedIcon { get; init; }

    /// <summary>Plays when a skin is won.</summary>
    public required AudioClip SkinFull { get; init; }

    /// <summary>A skin is put on as soon as it is unlocked.</summary>
    [RemoteConfigValue] public required bool AutoEquipSkins { get; init; }

    /// <param name="unlocked">How many skins of the type the player has, the first one included.</param>
    public int GetThemeCost(int unlocked) =>
        SpecificThemeCost.GetAtIndexClamped(unlocked - 1) is var cost && SpecificThemeCost.Count > 0
            ? Math.Max(0, cost)
            : Math.Max(0, BaseThemeCost + ThemeCostIncrease * (unlocked - 1));
}

public sealed record SkinScreenViewConfig(SkinUnlockType Type, SkinCellTemplate Template);

/// <summary>The kinds of cell that the skin screen has.</summary>
public enum SkinCellTemplate { Plain, Buy, Rewarded, Progress, CustomProgress, Level, CustomLevel, Time, Instagram }
