using Dravik.App.UserData;

namespace Dravik.Levels.Flow;

// Where the player's counters are stored.
public static partial class LevelService
{
    public const string LevelHintKey = "Game.Level.Hint";

    /// <summary>No player gets there; from here on a counter can still count.</summary>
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
    public static int GetCompletedLevels() => Read(CompletedLevelsKey);

    public static void LoadCompletedLevels() => Game.ReplaceCompletedLevels(GetCompletedLevels());
    public static void LoadHighestLevel() => Game.ReplaceHighestLevel(Read(HighestLevelKey));
    public static void LoadTotalLevels() => Game.ReplaceTotalLevels(Read(TotalLevelsKey));
    public static void LoadTotalLevelStart() => Contexts.gameState.ReplaceTotalLevelStarts(Read(TotalLevelStartKey));
    public static void LoadTotalLevelStartsFirstSession() => Contexts.gameState.ReplaceTotalLevelStartsFirstSession(Read(TotalLevelStartsFirstSessionKey));
    public static void LoadTotalLevelCompletes() => Contexts.gameState.ReplaceTotalLevelCompletes(Read(TotalLevelCompletesKey));
    public static void LoadTotalLevelCompletesFirstSession() => Contexts.gameState.ReplaceTotalLevelCompletesFirstSession(Read(TotalLevelCompletesFirstSessionKey));
    public static void LoadTotalLevelRetries() => Contexts.gameState.ReplaceTotalLevelRetries(Read(TotalLevelRetriesKey));

    static int Read(string key) => Math.Clamp(UserData.GetInt(key), 0, Most);
}
