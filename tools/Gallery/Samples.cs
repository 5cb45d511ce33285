using Dravik.App.Haptics;

namespace Dravik.Tools.Gallery;

/// <summary>What a view's entity carries in the game, for views that show nothing without it.</summary>
static class Samples
{
    static AppContext App => Contexts.sharedInstance.app;

    static readonly Dictionary<string, Action<GameEntity>> samples = new()
    {
        ["GenericPopup"] = entity => entity.AddGenericPopupData(new("Good to see you", "Your blocks have waited for you. Shall we go on?", "Let's play", null)),
        ["SettingsScreen"] = _ =>
        {
            Vibrator.Device = static _ => { };
            Contexts.sharedInstance.app.isUserAffectedByGdpr = true;
        },
        ["Dravik LevelCompletePopup"] = _ => CompleteLevel(4),
        ["Dravik LevelCompleteSkinPopup"] = _ => CompleteLevel(5),
        ["AsyncLoading"] = entity =>
        {
            // The flag brings an overlay of its own.
            entity.Close();
            App.isAsyncLoading = true;
        },
    };

    static void CompleteLevel(int level)
    {
        Contexts.sharedInstance.game.ReplaceCompletedLevels(level - 1);
        Contexts.sharedInstance.game.ReplaceLevelEndCurrency(25);
    }

    public static void Fill(string name, GameEntity entity)
    {
        if (samples.TryGetValue(name, out var fill)) fill(entity);
    }

    /// <summary>What an entity's end doesn't undo.</summary>
    public static void Clear() => App.isAsyncLoading = false;
}
