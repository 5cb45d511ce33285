using System.ComponentModel.DataAnnotations;
using System.Text.Json.Serialization;
using Dravik.Engine.Assets;

namespace Dravik.Levels.Sets;

/// <summary>An ordered list of levels.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "Kind")]
[JsonDerivedType(typeof(ListedLevelSet), "Listed")]
[JsonDerivedType(typeof(PrefixedLevelSet), "Prefixed")]
public interface ILevelSet
{
    string Name { get; }
    int LevelCount { get; }

    /// <summary>So many of the first levels are left out when the set is played again. Below 1 the configuration decides.</summary>
    int ShuffleFrom { get; }

    string GetLevelName(int levelIndex);
}

/// <summary>The levels that a shipped text names, one in each line.</summary>
public sealed class ListedLevelSet : ILevelSet
{
    string[]? levels;

    public required string Name { get; init; }

    /// <summary>The text's name among the shipped files.</summary>
    public required string List { get; init; }

    public int ShuffleFrom { get; init; } = -1;
    public int LevelCount => Levels.Length;

    string[] Levels => levels ??=
        (Content.Text(List) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public string GetLevelName(int levelIndex) => Levels[levelIndex];
}

/// <summary>Levels of one name that are numbered.</summary>
public sealed class PrefixedLevelSet : ILevelSet
{
    public required string Name { get; init; }
    public required string Prefix { get; init; }

    [Range(1, int.MaxValue)]
    public required int LevelCount { get; init; }

    public bool StartFromOne { get; init; }
    public int ShuffleFrom { get; init; } = -1;

    public string GetLevelName(int levelIndex) => $"{Prefix}{(StartFromOne ? levelIndex + 1 : levelIndex)}";
}
