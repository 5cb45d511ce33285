namespace Dravik.Meta.Skins;

/// <summary>How a skin is come by. The numbers stand in configurations.</summary>
public enum SkinUnlockType
{
    Disabled = -1,
    Money = 0,
    Level = 1,
    Instagram = 2,
    Progress = 3,
    Buy = 4,
    Chest = 5,
    Rewarded = 6,
    RewardedRandom = 7,
    Time = 8,
    Goal = 9,
    Puzzle = 10,
    EndlessMilestone = 11,
    GiftBox = 12,
    Xmas2022 = 13,
    Valentine2023 = 14,
    Vad = 15,
    Easter2023 = 16,
    ChestGame = 17,
}

/// <summary>Who chose a skin, as reports name it.</summary>
public static class SkinSelectionMethod
{
    public const string Startup = "Startup";
    public const string Automatic = "Automatic";
    public const string Manual = "Manual";
}
