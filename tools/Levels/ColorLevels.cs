using System.Text.Json;
using Dravik.App.Config;
using Dravik.Meta.Modes.Colors;
using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels;

/// <summary>Makes the shapes of the colour mode into its levels: how each is painted, what it asks for, and its moves.</summary>
public static class ColorLevels
{
    public const string Plan = "ColorLevels";

    /// <summary>With more moves than this share of the blocks, their colours would hardly matter.</summary>
    public const float MostMoves = 0.7f;

    const float FirstSpare = 0.3f, LastSpare = 0.1f;
    const int SeedsToTry = 200;

    /// <summary>How much of a colour is asked for, by the number of objectives.</summary>
    static readonly float[] shares = [1, 0.75f, 0.55f];

    public static int Print(LevelFolder content, string configFile, TextWriter output)
    {
        var config = JsonSerializer.Deserialize<ColorModeConfig>(File.ReadAllText(configFile), ConfigJson.Options)!;
        var names = content.List(Plan);
        foreach (var (place, name) in names.Index())
        {
            var blocks = content.Read(name).Blocks;
            var level = Enumerable.Range(place * SeedsToTry + 1, SeedsToTry)
                .Select(seed => Design(config, name, blocks, seed, place, (float)place / Math.Max(1, names.Count - 1)))
                .FirstOrDefault(level => level != null) ?? throw new FormatException($"No seed makes a colour level of {name}.");
            output.WriteLine($"    {level.Print()},");
        }
        return 0;
    }

    /// <summary>None where the seed asks for too little thought or too many moves.</summary>
    static ColorModeLevelData? Design(ColorModeConfig config, string name, BlockData[] blocks, int seed, int place, float progress)
    {
        var level = new ColorModeLevelData { DravikAssetLevel = name, RandomSeed = seed, MovementLimit = 0, MovementRefillAmount = 0, ObjectiveDatas = [] };
        var colors = config.GetBlockColors(level, blocks.Length);
        // Every fifth level is a rest.
        var objectives = place < 3 ? 1 : place < 10 || place % 5 == 4 ? 2 : 3;
        level.ObjectiveDatas = [.. Enumerable.Range(place, objectives).Select(turn => config.AllObjectiveColors[turn % config.AllObjectiveColors.Length])
            .Select(color => new ObjectiveData(color.Name, (int)(shares[objectives - 1] * colors.Count(color.Equals))))];

        var moves = new ColorSolver(blocks, colors).Solve(level.ObjectiveDatas).Count;
        level.MovementLimit = (int)MathF.Ceiling(moves * (1 + float.Lerp(FirstSpare, LastSpare, progress)));
        level.MovementRefillAmount = Math.Clamp(moves / 5, 5, 10);

        var isFair = level.ObjectiveDatas.All(objective => objective.ObjectiveCount >= 5) && level.MovementLimit <= MostMoves * blocks.Length;
        return isFair && moves > level.ObjectiveDatas.Sum(objective => objective.ObjectiveCount) ? level : null;
    }
}
