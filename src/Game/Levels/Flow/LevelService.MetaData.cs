using Dravik.Levels.Kinds;
using Dravik.Levels.MetaData;

namespace Dravik.Levels.Flow;

// How the player fares on the running level, and which levels are done.
public static partial class LevelService
{
    static readonly Matcher<GameStateEntity> completeLevels = GameStateMatcher.LevelMetadata.AllOf(GameStateMatcher.Completed);

    /// <summary>A level that is started again keeps its record; any other begins a new one.</summary>
    public static void InitializeMetaData(int level)
    {
        if (!IsKnown()) LoadMetaData();
        if (!IsKnown()) Game.ReplaceCurrentLevelMetaData(level, LevelType.Normal, new());

        bool IsKnown() => Game is { hasCurrentLevelMetaData: true, currentLevelMetaData: { Type: LevelType.Normal } known } && known.Level == level;
    }

    public static void ChangeMetaData(Action<LevelMetaData> change)
    {
        var current = Game.currentLevelMetaData;
        change(current.Data);
        Game.currentLevelMetaDataEntity!.ReplaceComponent(GameComponentsLookup.CurrentLevelMetaData, current);
    }

    /// <summary>Only the main track's record is kept here.</summary>
    public static void SaveMetaData()
    {
        if (Game is not { hasCurrentLevelMetaData: true, currentLevelMetaData: { Type: LevelType.Normal } current }) return;
        UserData.SetString(LevelMetaDataKey, StoredMetaData.Print(current));
    }

    /// <summary>Whether this place of the level set has been completed.</summary>
    public static bool IsLevelComplete(int level) => Contexts.gameState.GetEntityWithLevelMetadata(level) is { isCompleted: true };

    public static void SetLevelComplete(int level)
    {
        if (Contexts.gameState.GetEntityWithLevelMetadata(level) is { } record) record.isCompleted = true;
    }

    /// <summary>How many levels of the main track are done; past the end of the set every replay counts.</summary>
    public static int GetCompleteNormalLevelCount() =>
        Contexts.gameState.GetGroup(completeLevels).Count
        + Math.Max(0, Contexts.gameState.highestCompletedLevel.Value + 1 - LevelCount);

    public static void LoadMetaData()
    {
        if (StoredMetaData.Parse(UserData.GetString(LevelMetaDataKey)) is { Data: { } data } stored)
            Game.ReplaceCurrentLevelMetaData(stored.Level, LevelType.Normal, data);
    }
}
