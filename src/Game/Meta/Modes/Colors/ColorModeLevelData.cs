using System.ComponentModel.DataAnnotations;
using System.Text.Json;

namespace Dravik.Meta.Modes.Colors;

public sealed record ObjectiveColor(string Name, Color Color);

/// <param name="ObjectiveColor">The name of a colour of the palette.</param>
public sealed record ObjectiveData(string ObjectiveColor, [property: Range(0, 10_000)] int ObjectiveCount);

/// <summary>A level of the colour mode: a shape, how it is painted, and what has to leave it within how many moves.</summary>
public sealed record ColorModeLevelData
{
    /// <summary>The file of its blocks.</summary>
    public required string DravikAssetLevel { get; set; }

    [Range(1, 10_000)] public required int MovementLimit { get; set; }

    /// <summary>The moves that a video gives.</summary>
    [Range(1, 10_000)] public required int MovementRefillAmount { get; set; }

    public int RandomSeed { get; set; } = 2546526;

    public required ObjectiveData[] ObjectiveDatas { get; set; }

    /// <summary>With the name of a colour for every block, it stands in for the seed.</summary>
    public string[] SavedLevelColorConfig { get; set; } = [];

    /// <summary>As a line of the configuration.</summary>
    public string Print() => JsonSerializer.Serialize(this).Replace($",\"{nameof(SavedLevelColorConfig)}\":[]", "");
}
