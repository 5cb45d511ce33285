/*
 * Debug options that change the current level's data in place. That object is the very entry of
 * the configuration's list, so edits last in memory while the game runs, and the limit, objectives
 * and painting take effect when the level is next built. Setting LevelIndex picks another entry
 * and starts it, and StartLevel applies edits to the present one.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Hosts;
using Dravik.Levels.Providers;

namespace Dravik.Meta.Modes.Colors;

/// <summary>Edits the level that is up next, in the running game. What comes of it is copied into the configuration by hand.</summary>
[Category("Colours")]
public sealed class ColorModeCheats : IRovudezDebugOption
{
    static ColorModeLevelData Level => ColoredModeService.CurrentLevelData;

    static ColorModeConfig Config => ColoredModeService.Config;

    /// <summary>The place in the list; setting it starts that level.</summary>
    public int LevelIndex
    {
        // Compared by reference, since records are equal by value and a fresh copy from
        // AddNewLevel could match its model.
        get => Config.ColorModeLevelDataList.FindIndex(level => ReferenceEquals(level, Level));
        set
        {
            if (value < 0 || value >= Config.ColorModeLevelDataList.Count) return;

            // The stored count of wins stays as it is: with 12 stored, a win after jumping to 3
            // leads to the level for 13.
            Contexts.sharedInstance.game.ReplaceCurrentColorModeLevelData(Config.ColorModeLevelDataList[value], value);
            StartLevel();
        }
    }

    public string AssetLevel
    {
        get => Level.DravikAssetLevel;
        // A name without a level file is ignored and the old one stays.
        set => Level.DravikAssetLevel = Content.Bytes($"levels/{value}") != null ? value : Level.DravikAssetLevel;
    }

    public int RandomSeed { get => Level.RandomSeed; set => Level.RandomSeed = value; }

    public int MovementLimit { get => Level.MovementLimit; set => Level.MovementLimit = Math.Max(1, value); }

    public int MovementRefillAmount { get => Level.MovementRefillAmount; set => Level.MovementRefillAmount = Math.Max(1, value); }

    /// <summary>"Red 5, Sky 3". What can't be read is left out.</summary>
    public string Objectives
    {
        get => string.Join(", ", Level.ObjectiveDatas.Select(objective => $"{objective.ObjectiveColor} {objective.ObjectiveCount}"));
        // "Red 5, Red 9, Sky x" becomes "Red 5": the first entry of a colour wins, as each colour
        // has a single objective.
        set => Level.ObjectiveDatas = [.. value.Split(',').Select(ParseObjective).OfType<ObjectiveData>().DistinctBy(objective => objective.ObjectiveColor)];
    }

    public void StartLevel() => ColoredModeService.StartNextColorModeLevel();

    /// <summary>The blocks keep their colours, whatever becomes of the seed.</summary>
    public void SaveColorConfiguration()
    {
        // Draws from the seed just as the running level does. If a full list is already saved,
        // that list comes back, so clear it before saving the colours of a new seed.
        if (LevelFile.Load(Level.DravikAssetLevel) is { } blocks)
            Level.SavedLevelColorConfig = Array.ConvertAll(Config.GetBlockColors(Level, blocks.Length), color => color.Name);
    }

    public void ClearColorConfiguration() => Level.SavedLevelColorConfig = [];

    public void AddNewLevel() => Config.ColorModeLevelDataList.Add(Level with { SavedLevelColorConfig = [] });

    public void CopyLevelToClipboard() => Host.Current.Clipboard = Level.Print();

    /// <summary>
    /// The name has to be in the palette because GetColor throws on an unknown one. Two spaces
    /// between name and number make three parts, and the entry is dropped.
    /// </summary>
    static ObjectiveData? ParseObjective(string text) =>
        text.Trim().Split(' ') is [var name, var number]
        && Config.AllObjectiveColors.Any(color => color.Name == name)
        && int.TryParse(number, out var count) && count >= 0
            ? new(name, count)
            : null;
}
