using System.Text.RegularExpressions;
using Xunit;

namespace Dravik.Tests;

/// <summary>The areas of the game lie in layers. Each names only its own layer and those below.</summary>
public partial class LayerTests
{
    /// <summary>From the lowest to the highest.</summary>
    static readonly string[][] layers =
    [
        ["Util", "Ecs"],
        ["App", "Ui", "Services", "Monetization", "UiKits"],
        ["Levels", "Puzzle"],
        ["Meta"],
        ["Composition"],
    ];

    /// <summary>One configuration for all features, with the types of their values.</summary>
    const string SharedConfiguration = "Services/DravikConfiguration/DravikConfig";

    /// <summary>No more than five: a feature that is needed farther down is handed in, or moves.</summary>
    static readonly Dictionary<string, string> exceptions = new()
    {
        ["Ecs/GameContext.Indices.cs"] = "the contexts know the components of all areas, and an index the type of its key",
        ["Puzzle/DravikUtil.cs"] = "finds the skins' data, which blocks and background wear",
        ["Puzzle/BlockViews/BlockView.cs"] = "follows the kinds of skins that a block wears",
        ["Puzzle/Blocks/BlockService.Kinds.cs"] = "a coin block pays in the very step that takes it out",
    };

    [Fact]
    public void No_area_names_a_higher_one()
    {
        var game = Path.Combine(SourceTree.Root, "src", "Game");
        var offenders =
            from path in Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            let file = Path.GetRelativePath(game, path).Replace('\\', '/')
            where !file.StartsWith("obj/") && !file.StartsWith(SharedConfiguration)
            let layer = LayerOf(file.Split('/')[0])
            where AreaName().Matches(File.ReadAllText(path)).Any(name => LayerOf(name.Groups[1].Value) > layer)
            select file;
        Assert.Equal(exceptions.Keys.Order(), offenders.Order());
    }

    /// <summary>What lies in no area, such as the usings of all files, belongs to the lowest layer.</summary>
    static int LayerOf(string area) => Math.Max(0, Array.FindIndex(layers, layer => layer.Contains(area)));

    [GeneratedRegex(@"\bDravik\.(\w+)")]
    private static partial Regex AreaName();
}
