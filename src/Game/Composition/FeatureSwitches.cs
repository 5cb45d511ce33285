/*
 * Maps short feature names to the configuration values that switch them off. Only takes the
 * features to keep and returns the off value of each row that belongs to another feature.
 * Only("Combo"), for instance, leaves out both Combo rows and returns the rest, so kept features
 * stay as they are configured and are not switched on. Names are compared exactly, and an unknown
 * one is ignored without an error. The configuration paths become dictionary keys, so each may
 * stand in the table once: a second row with the same path would make Only throw.
 */
namespace Dravik.Composition;

/// <summary>
/// How each shipped feature that opens popups, puts things into levels or pays coins is switched off. Tests and tools
/// use it to meet one feature at a time.
/// </summary>
public static class FeatureSwitches
{
    /// <summary>A feature may have several lines.</summary>
    static readonly (string Feature, string Value, object Off)[] switches =
    [
        ("Multiplier", "CoinMultiplier.InteractiveCoinMultiplierNormalLevelEnabled", false),
        ("Multiplier", "CoinMultiplier.InteractiveCoinMultiplierChallengeEnabled", false),
        ("Golden", "CoinMultiplier.GoldenBlockNormalLevelEnabled", false),
        ("Powerups", "Dravik BombConfig.MinLevel", -1),
        ("Powerups", "Dravik DrillConfig.MinLevel", -1),
        ("Powerups", "Dravik.BlockShuffleMinLevel", -1),
        ("Combo", "Combo Config.FeatureEnabled", false),
        ("Combo", "Dravik Combo Config.EndLevelComboPopupActiveTime", 0),
        ("Challenges", "Dravik.ChallengeOfferOnLevelComplete", false),
        ("Match", "Match Mode Config.MatchModeEnabled", false),
        ("Goals", "Dravik.GoalsEnabled", false),
        ("DailyRewards", "Dravik DailyRewardsConfig.MinLevel", -1),
        ("ChestGame", "ChestGame.EnableChestGame", false),
        ("GiftBoxes", "Dravik GiftBoxConfig.LevelStart", -1),
        ("GiftBoxes", "Dravik GiftBoxConfig.EndlessLayerStart", -1),
        ("Jigsaws", "Dravik.PuzzleFeatureEnabled", false),
        ("Colors", "ColorModeConfig.ColoredBlocksModeActive", false),
        ("Endless", "Dravik EndlessConfig.EndlessEnabled", false),
        ("Pass", "Vad Battle Pass Config.BattlePassEnabled", false),
        ("Pass", "Easter Battle Pass Config.BattlePassEnabled", false),
        ("Pass", "Valentine Battle Pass Config.BattlePassEnabled", false),
        ("Pass", "Xmas Battle Pass Config.BattlePassEnabled", false),
        ("Winter", "Dravik.WinterEventEnabled", false),
        ("Race", "Dravik Daily Race Config.EnableDailyRace", false),
        ("Rank", "LevelUp.EnableNormalLevelUp", false),
        ("PopupChoice", "Dravik.vipSkipPopupGroup", 0),
        ("Wheel", "MiniGames.WheelSpinLevelStart", -1),
        ("SlotMachine", "MiniGames.SlotMachineLevelStart", -1),
        ("Dice", "MiniGames.HigherLowerChallengeLevelStart", -1),
        ("Hammer", "MiniGames.HammerGameLayerStart", -1),
    ];

    /// <summary>
    /// Several rows may share a feature, so Distinct reduces the three Powerups rows to one name.
    /// This must stay below the table: static initializers run from top to bottom, and above it the
    /// table would still be null.
    /// </summary>
    public static string[] All { get; } = [.. switches.Select(entry => entry.Feature).Distinct()];

    /// <summary>The changes to the configurations that leave the plain puzzle and these features.</summary>
    public static Dictionary<string, object?> Only(params IReadOnlyList<string> features) =>
        switches.Where(entry => !features.Contains(entry.Feature)).ToDictionary(entry => entry.Value, object? (entry) => entry.Off);
}
