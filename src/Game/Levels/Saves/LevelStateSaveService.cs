using System.Text.Json;
using Dravik.Levels.Flow;
using Dravik.Levels.Providers;
using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Saves;

/// <summary>Keeps half-played levels of the main track, each under its level number; with another prefix those of a mode.</summary>
public static class LevelStateSaveService
{
    const string LevelStateKey = "Dravik.LevelStateSave.Level_";

    static readonly Matcher<GameEntity> inShape = GameMatcher.BlockType
        .AllOf(GameMatcher.Orientation)
        .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed, GameMatcher.InTunnel, GameMatcher.LockedBlockUnlock);

    /// <summary>Once a level is asked for, the counters may already stand on another one.</summary>
    internal static bool CanSave => LevelService.IsOnMainTrack && !LevelService.IsOver && !LevelService.IsMainLevelRequested;

    /// <summary>A resumed level gets back the moves that were left. Its blocks come back in any case.</summary>
    public static bool LevelSaveStateEnabled(Contexts contexts) => contexts.config.dravik.LevelStateSaveEnabled;

    /// <summary>The blocks that are still in the shape.</summary>
    public static BlockData[] GetRemainingBlocks(Contexts contexts)
    {
        var blocks = contexts.game.GetGroup(inShape);
        var remaining = new BlockData[blocks.Count];
        var place = 0;
        foreach (var block in blocks) remaining[place++] = block.ToBlockData();
        return remaining;
    }

    /// <param name="left">The blocks to resume the level with.</param>
    public static LevelStateSave Record(Contexts contexts, BlockData[] left, int moves) => new()
    {
        RemainingBlocks = left,
        MovesRemaining = moves,
        DrilledKeyholes = BlockService.GetDrilledKeyholes(contexts),
        IsShuffled = contexts.game.isBlocksShuffled,
    };

    /// <summary>None when the level wasn't begun. A save that can't be played is dropped.</summary>
    public static LevelStateSave? LoadLevelState(int level, string keyPrefix = LevelStateKey)
    {
        var text = PlayerPrefs.GetString(keyPrefix + level);
        if (text == "") return null;
        try
        {
            var save = JsonSerializer.Deserialize<LevelStateSave>(text);
            return LevelFile.IsPlayable(save?.RemainingBlocks) ? save : throw new JsonException("It has no blocks, or unknown ones.");
        }
        catch (JsonException error)
        {
            Log.Error($"Error loading level {level}: {error.Message}");
            PlayerPrefs.DeleteKey(keyPrefix + level);
            return null;
        }
    }

    /// <summary>The save belongs to the store from now on.</summary>
    public static void SaveLevelState(int level, LevelStateSave save, string keyPrefix = LevelStateKey) =>
        PlayerPrefs.SetStringLater(keyPrefix + level, () => JsonSerializer.Serialize(save));

    /// <summary>Whatever happens off the main track leaves its saves alone.</summary>
    public static void Reset(int level)
    {
        if (LevelService.IsOnMainTrack) PlayerPrefs.DeleteKey(LevelStateKey + level);
    }
}
