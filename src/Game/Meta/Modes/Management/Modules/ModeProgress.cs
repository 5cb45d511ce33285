using Dravik.Levels.MetaData;
using Dravik.Levels.Saves;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Modes.Management.Modules;

/// <summary>What a mode keeps of its levels. All of it stands under the count of won levels, which no replay shares.</summary>
public sealed class ModeProgress(string modeId)
{
    readonly Stored<int> level = new(modeId + "_CurrentLevel", isSound: won => won is >= 0 and < 1_000_000_000);

    public int Level => level.Value;

    string MetaDataKey => modeId + "_LevelMetaData_";

    string LevelStateKey => modeId + "_LevelStateSave.Level_";

    /// <summary>Of the mode that runs.</summary>
    public static ModeProgress Of(Contexts contexts) => new(contexts.gameMode.activeMode.Value);

    /// <summary>The level is won.</summary>
    public void Advance()
    {
        PlayerPrefs.DeleteKey(LevelStateKey + Level);
        level.Value++;
    }

    public void LoadMetaData(GameContext game) =>
        game.ReplaceCurrentLevelMetaData(Level, modeId, StoredMetaData.Parse(PlayerPrefs.GetString(MetaDataKey + Level))?.Data ?? new());

    public void SaveMetaData(CurrentLevelMetaDataComponent current)
    {
        if (current.Type == modeId) PlayerPrefs.SetString(MetaDataKey + current.Level, StoredMetaData.Print(current));
    }

    public LevelStateSave? LoadLevelState() => LevelStateSaveService.LoadLevelState(Level, LevelStateKey);

    public void SaveLevelState(BlockData[] remaining) => LevelStateSaveService.SaveLevelState(Level, new() { RemainingBlocks = remaining }, LevelStateKey);
}
