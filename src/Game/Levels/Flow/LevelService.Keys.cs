using Dravik.App.UserData;
using Dravik.Levels.Categories;

namespace Dravik.Levels.Flow;

// Where the player's counters are stored.
public static partial class LevelService
{
    public const string LevelHintKey = "Game.Level.Hint";

    /// <summary>No player gets there.</summary>
    const int Most = 1_000_000_000;

    public static string CompletedLevelsKey => GetUserDataKey("CompletedLevels");
    public static string HighestLevelKey => GetUserDataKey("HighestLevel");
    public static string LevelMetaDataKey => GetUserDataKey("Level.Normal.MetaData");
    public static string TotalLevelsKey => GetUserDataKey("Level.TotalLevels");
    public static string TotalLevelStartKey => GetUserDataKey("TotalLevelStart");
    public static string TotalLevelStartsFirstSessionKey => GetUserDataKey("TotalLevelStartsFirstSession");
    public static string TotalLevelCompletesKey => GetUserDataKey("TotalLevelCompletes");
    public static string TotalLevelCompletesFirstSessionKey => GetUserDataKey("TotalLevelCompletesFirstSession");
    public static string TotalLevelRetriesKey => GetUserDataKey("TotalLevelRetries");

    static LocalUserData UserData => BackendService.Instance.GetUserData();

    /// <summary>Under which key the running game keeps a value.</summary>
    public static string GetUserDataKey(string name) => $"{Contexts.app.activeGameEntity!.game.GameName}.{name}";

    /// <summary>As it is stored: for whoever asks before the counters are read. A won level counts at once.</summary>
    public static int GetCompletedLevels() => ReadPlace().Completed;

    public static void LoadCompletedLevels() => Game.ReplaceCompletedLevels(GetCompletedLevels());
    public static void LoadHighestLevel() => Game.ReplaceHighestLevel(ReadPlace().Highest);
    public static void LoadTotalLevels() => Game.ReplaceTotalLevels(Read(TotalLevelsKey));
    public static void LoadTotalLevelStart() => Contexts.gameState.ReplaceTotalLevelStarts(Read(TotalLevelStartKey));
    public static void LoadTotalLevelStartsFirstSession() => Contexts.gameState.ReplaceTotalLevelStartsFirstSession(Read(TotalLevelStartsFirstSessionKey));
    public static void LoadTotalLevelCompletes() => Contexts.gameState.ReplaceTotalLevelCompletes(Read(TotalLevelCompletesKey));
    public static void LoadTotalLevelCompletesFirstSession() =>
        Contexts.gameState.ReplaceTotalLevelCompletesFirstSession(Read(TotalLevelCompletesFirstSessionKey));
    public static void LoadTotalLevelRetries() => Contexts.gameState.ReplaceTotalLevelRetries(Read(TotalLevelRetriesKey));

    /// <summary>
    /// Both stand on the same level until the end of the set, from where only the completed ones count on. So a damaged one
    /// is healed by the other, or past the end by the furthest level that was ever reached.
    /// </summary>
    static (int Completed, int Highest) ReadPlace()
    {
        var (completed, highest, count) = (Read(CompletedLevelsKey), Read(HighestLevelKey), GetCurrentLevelSet(Contexts).LevelCount);
        if (highest == 0 || highest > count) highest = Math.Min(completed, count);
        if (completed == 0 && highest >= count - 1) completed = LevelCategoriesService.HighestLevel;
        return (Math.Max(completed, highest), highest);
    }

    /// <summary>A count or a level that is stored is damaged otherwise.</summary>
    internal static bool IsWithinReach(int count) => count is >= 0 and <= Most;

    static int Read(string key) => UserData.GetInt(key) is var count && IsWithinReach(count) ? count : 0;
}
