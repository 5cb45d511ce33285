using System.ComponentModel.DataAnnotations;
using Dravik.Levels.Flow;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Modes.Colors;

public sealed class ColorModeConfig : IValidatableObject
{
    [RemoteConfigValue] public required bool ColoredBlocksModeActive { get; init; }

    /// <summary>From 1; below that the mode is always open.</summary>
    [RemoteConfigValue] public required int ColoredBlocksModeStartLevel { get; init; }

    /// <summary>The skins that are worn in the mode. They have to show a block's colour as it is.</summary>
    public required string BlockSkinType { get; init; }
    public required string BlockSkinId { get; init; }
    public required string TrailSkinType { get; init; }
    public required string TrailSkinId { get; init; }

    [MinLength(1)] public required ObjectiveColor[] AllObjectiveColors { get; init; }

    [MinLength(1)] public required List<ColorModeLevelData> ColorModeLevelDataList { get; init; }

    /// <summary>The part of the list, from its beginning, that is left out when the list is played again.</summary>
    [Range(0, 0.99)] public required float RemovedLowerLevels { get; init; }

    /// <summary>Into so many stretches the list is cut when it is played again; each is shuffled for itself. 0 shuffles nothing.</summary>
    [Range(0, 1000)] public required int ShuffleGroups { get; init; }

    /// <summary>Seconds after which the lesson goes on by itself.</summary>
    [Range(0.5, 60)] public required float TutorialStepDuration { get; init; }

    /// <summary>A level pays less than this, unless it is the minimum too.</summary>
    [Range(0, 1_000_000)] public required int MaxReward { get; init; }
    [Range(0, 1_000_000)] public required int MinReward { get; init; }

    public ObjectiveColor GetColor(string name) => AllObjectiveColors.First(color => color.Name == name);

    /// <summary>The level for a player who has won so many.</summary>
    public ColorModeLevelData GetLevel(int won)
    {
        var count = ColorModeLevelDataList.Count;
        return ColorModeLevelDataList[ReplayOrder.GetLevelIndex(won, count, (int)(RemovedLowerLevels * count), ShuffleGroups)];
    }

    /// <summary>The colours of a level's blocks, in the order of its file.</summary>
    public ObjectiveColor[] GetBlockColors(ColorModeLevelData level, int blockCount, RandomService? random = null)
    {
        if (level.SavedLevelColorConfig.Length == blockCount) return Array.ConvertAll(level.SavedLevelColorConfig, GetColor);

        random ??= new(level.RandomSeed);
        return [.. Enumerable.Range(0, blockCount).Select(_ => random.Element(AllObjectiveColors))];
    }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        var names = AllObjectiveColors.DistinctBy(color => color.Color).Select(color => color.Name).ToHashSet();
        if (names.Count < AllObjectiveColors.Length) yield return new($"{nameof(AllObjectiveColors)} has a name or a colour twice.");
        if (MinReward > MaxReward) yield return new($"{nameof(MinReward)} is above {nameof(MaxReward)}.");
        foreach (var level in ColorModeLevelDataList)
        {
            var wanted = Array.ConvertAll(level.ObjectiveDatas, objective => objective.ObjectiveColor);
            if (wanted.Distinct().Count() < wanted.Length) yield return new($"{level.DravikAssetLevel} asks for a colour twice.");
            if (!names.IsSupersetOf([.. wanted, .. level.SavedLevelColorConfig])) yield return new($"{level.DravikAssetLevel} names an unknown colour.");
        }
    }
}
