using System.ComponentModel.DataAnnotations;

namespace Dravik.Services.DravikConfiguration;

// The categories of the main track, and the moves that its levels allow.
public sealed partial class DravikConfig
{
    /// <summary>The player can pick levels from a list.</summary>
    public required bool LevelCategoriesEnabled { get; init; }

    /// <summary>Before which level, from 0, the easy, the medium and the hard ones end.</summary>
    public required int[] LevelCategories { get; set; }

    /// <summary>So many levels are one group of the list.</summary>
    [Range(1, 200)]
    public required int LevelCategoriesDivisionSize { get; init; }

    /// <summary>The moves of a level for every hundred of its blocks.</summary>
    [Range(100, 10_000)]
    public required float MainMovesPercentEasy { get; init; }

    [Range(100, 10_000)]
    public required float MainMovesPercentMedium { get; init; }

    [Range(100, 10_000)]
    public required float MainMovesPercentHard { get; init; }

    /// <summary>There are at least three, and none is empty.</summary>
    public static bool AreSoundCategories(int[] ends) => ends is [> 0, _, _, ..] && ends.Zip(ends[1..]).All(pair => pair.First < pair.Second);
}
