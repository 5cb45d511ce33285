using System.ComponentModel.DataAnnotations;
using System.Globalization;
using System.Text.Json.Serialization;
using Dravik.App.Config;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>Where coins can be multiplied, and when blocks turn golden. Levels count from 1.</summary>
public sealed class InteractiveCoinMultiplierConfig
{
    const int MostPieces = 12, MostFactor = 1000;

    [RemoteConfigValue] public required bool InteractiveCoinMultiplierNormalLevelEnabled { get; init; }
    [RemoteConfigValue] public required bool InteractiveCoinMultiplierChallengeEnabled { get; init; }
    [RemoteConfigValue] public required bool InteractiveCoinMultiplierChallengeAlreadyClaimedEnabled { get; init; }
    [RemoteConfigValue] public required int InteractiveCoinMultiplierMinLevel { get; init; }

    /// <summary>Whole numbers, parted by commas or semicolons.</summary>
    [RemoteConfigValue, CustomValidation(typeof(InteractiveCoinMultiplierConfig), nameof(CheckMultipliers))]
    public required string InteractiveCoinMultiplierMultipliers { get; init; }

    /// <summary>Seconds for the needle's way over all pieces.</summary>
    [RemoteConfigValue, Range(0.1, 60)] public required float InteractiveCoinMultiplierMoveCycleDuration { get; init; }

    /// <summary>A list in JSON: for each of the skin track's five steps, whether its level offers the multiplier.</summary>
    [RemoteConfigValue, JsonConverter(typeof(JsonAsText)), CustomValidation(typeof(InteractiveCoinMultiplierConfig), nameof(CheckMilestones))]
    public required string InteractiveCoinMultiplierEnabledOnMilestones { get; init; }

    [RemoteConfigValue, Range(0.0, 30)] public required float DelayToShowCancelButtonInSeconds { get; init; }
    [RemoteConfigValue, Range(0.0, 30)] public required float GoldenBlockDelayToShowCancelButtonInSeconds { get; init; }

    /// <summary>Without it no kind of level gets golden blocks.</summary>
    [RemoteConfigValue] public required bool GoldenBlockNormalLevelEnabled { get; init; }
    [RemoteConfigValue] public required bool GoldenBlockDailyChallengesEnabled { get; init; }
    [RemoteConfigValue] public required bool GoldenBlockChallengesEnabled { get; init; }
    [RemoteConfigValue] public required bool GoldenBlockEndlessEnabled { get; init; }
    [RemoteConfigValue] public required bool GoldenBlockMatchModeEnabled { get; init; }
    [RemoteConfigValue] public required int MinimumNumberOfBlocksPerLevelToEnableGoldenBlock { get; init; }
    [RemoteConfigValue, Range(1, int.MaxValue)] public required int NumberOfMovedBlocksToSpawnGoldenBlock { get; init; }

    /// <summary>A level of the main track with more blocks has one golden block, just past its middle: each is a popup.</summary>
    [RemoteConfigValue, Range(1, 100_000)] public required int NumberOfBlocksForSingleGoldenBlock { get; init; }
    [RemoteConfigValue] public required int LevelToUnlockGoldenBlock { get; init; }

    /// <summary>A <see cref="GoldenBlockFrequencyPerLevelsData"/> in JSON.</summary>
    [RemoteConfigValue, JsonConverter(typeof(JsonAsText)), CustomValidation(typeof(InteractiveCoinMultiplierConfig), nameof(CheckFrequencies))]
    public required string GoldenBlockExplicitFrequency { get; init; }

    [RemoteConfigValue, Range(1, 100_000)] public required int MinCoinsGoldenBlock { get; init; }

    /// <summary>A block always holds less than this, unless both values are the same.</summary>
    [RemoteConfigValue, Range(1, 100_000)] public required int MaxCoinsGoldenBlock { get; init; }

    /// <summary>A tap on one collects all of its kind.</summary>
    [RemoteConfigValue] public required bool GoldenBlockCollectAllEnabled { get; init; }
    [RemoteConfigValue] public required bool ShowInterstitialOnMultiplierPopupClose { get; init; }
    [RemoteConfigValue] public required bool GoldenBlockInLevelCapEnabled { get; init; }
    [RemoteConfigValue, Range(0, int.MaxValue)] public required int GoldenBlockInLevelCap { get; init; }
    [Range(1, 20)] public required int MaxAttemptsToFindGoldenBlockCandidate { get; init; }
    [Range(1, 50)] public required int InitialPrecisionToFindGoldenBlockCandidate { get; init; }
    public required string GoldenBlockDefaultModel { get; init; }

    /// <summary>What is no number counts as 0.</summary>
    public static int[] ParseMultipliers(string text) =>
    [
        .. text.Split([',', ';'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(entry => int.TryParse(entry, CultureInfo.InvariantCulture, out var factor) ? factor : 0),
    ];

    public static bool[]? ParseMilestones(string text) => string.IsNullOrWhiteSpace(text) ? [] : JsonAsText.Parse<bool[]>(text);

    public static GoldenBlockSpawnParameters[]? ParseFrequencies(string text) => JsonAsText.Parse<GoldenBlockFrequencyPerLevelsData>(text)?.FrequencyPerLevel;

    public static ValidationResult? CheckMultipliers(string text) => Check(
        ParseMultipliers(text) is { Length: > 0 and <= MostPieces } factors && factors.All(factor => factor is > 0 and <= MostFactor),
        $"The multipliers must be 1 to {MostPieces} numbers from 1 to {MostFactor}.");

    public static ValidationResult? CheckMilestones(string text) => Check(ParseMilestones(text) != null, "The milestones must be a list of true and false.");

    public static ValidationResult? CheckFrequencies(string text) => Check(
        ParseFrequencies(text)?.All(entry => entry is { NumberOfMoves: > 0 }) == true, "FrequencyPerLevel must list levels with at least one move each.");

    static ValidationResult? Check(bool isSound, string fault) => isSound ? ValidationResult.Success : new(fault);
}

public sealed record GoldenBlockFrequencyPerLevelsData(GoldenBlockSpawnParameters[] FrequencyPerLevel);

/// <summary>In this level a block turns golden after so many moves.</summary>
public sealed record GoldenBlockSpawnParameters(int Level, int NumberOfMoves);
