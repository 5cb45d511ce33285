/*
 * Runs the level categories: reads their remote setup, adapts the progress when the list is
 * switched on or off, unlocks it and keeps the furthest level. The first systems do their work at
 * startup, while the unlock and the furthest level also follow each change of `CompletedLevels`.
 * What must outlast a run lives in `Stored` values and `PlayerPrefs`, and is mirrored in
 * components that the menu and `LevelCategoriesService` read.
 */
using System.Globalization;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Levels.MetaData;
using Dravik.Levels.Reports;
using Dravik.Services.Analytics;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Levels.Categories;

/// <summary>The main track in three categories, from which the player can pick a level and go on there.</summary>
public sealed class LevelCategoriesFeature : Feature
{
    public LevelCategoriesFeature(Contexts contexts)
    {
        // Stands first so that remote categories are in the config before the later systems work
        // with levels.
        Add(new InitializeLevelCategoriesSystem(contexts));
        Add(new LevelCategoriesMigrationSystem(contexts));
        Add(new LevelCategoriesUnlockedSystem(contexts));
        Add(HighestLevel.In<LevelCategoriesHighestLevelComponent>(contexts));
        Add(new LevelCategoriesHighestLevelSystem(contexts));
        Add(new Stored<bool>("Dravik.LevelCategories.Seen").In<LevelCategoriesSeenComponent>(contexts));
    }

    /// <summary>Without it the highest completed level is the furthest that is known of.</summary>
    internal static Stored<int> HighestLevel =>
        new("Dravik.LevelCategories.HighestLevel", LevelMetadataFeature.Highest(0).Value, LevelService.IsWithinReach);
}

public sealed class InitializeLevelCategoriesSystem(Contexts contexts) : IInitializeSystem
{
    DravikConfig Config => contexts.config.dravik;

    public void Initialize()
    {
        if (!Config.LevelCategoriesEnabled) return;
        if (!string.IsNullOrWhiteSpace(Config.RemoteLevelCategories)) TakeRemote(Config.RemoteLevelCategories);
        LevelFigures.Contribute(figures =>
        {
            // Challenge levels keep the difficulty they have, as they are not part of the
            // categories.
            if (figures.Level.Type != LevelType.Challenge) figures.Difficulty = LevelService.GetLevelDifficultyString(figures.Level.Level);
        });
    }

    void TakeRemote(string text)
    {
        // The config is replaced only by a list that parses and passes the check; otherwise the
        // categories it already has stay in force.
        if (Parse(text) is not { } ends) Log.Error($"Remote config for categories {text} could not be parsed to int on all values");
        else if (!DravikConfig.AreSoundCategories(ends)) Log.Error($"Remote config for categories {text} needs three or more rising values above 0");
        else Config.LevelCategories = ends;
    }

    /// <summary>
    /// "50;120;300" gives 50, 120 and 300. Empty entries drop out, so "50;;120" gives two values,
    /// while one entry that is no whole number makes the result null.
    /// </summary>
    static int[]? Parse(string text)
    {
        var entries = text.Split(';', StringSplitOptions.RemoveEmptyEntries);
        var ends = new int[entries.Length];
        for (var i = 0; i < ends.Length; i++)
            if (!int.TryParse(entries[i], CultureInfo.InvariantCulture, out ends[i])) return null;
        return ends;
    }
}

/// <summary>With the list, all levels before the player's are done. Without it, the player is back on the furthest one.</summary>
public sealed class LevelCategoriesMigrationSystem(Contexts contexts) : IInitializeSystem
{
    public const string ActiveKey = "Dravik.LevelCategories.Active";

    public void Initialize()
    {
        var isOn = contexts.config.dravik.LevelCategoriesEnabled;
        // Compares the switch with the one saved at the end of the last startup, so the progress
        // is adapted once per change and not on every run.
        if (isOn != (PlayerPrefs.GetInt(ActiveKey) == 1))
        {
            Log.Info($"Level Categories: Migrate {(isOn ? "To" : "From")}");
            // The list asks level by level whether it is done, so those before the player's place
            // are marked one by one. The other way, the player moves only if the furthest level
            // lies ahead.
            if (isOn) LevelCategoriesService.CompleteLevelsBefore(LevelService.CompletedLevels);
            else if (LevelCategoriesFeature.HighestLevel.Value > LevelService.CompletedLevels)
                LevelService.StartLevel(LevelCategoriesFeature.HighestLevel.Value);
            contexts.game.isLevelCategoriesMigrated = true;
        }
        // Saved after the migration, so a run that breaks off before this line tries it again.
        PlayerPrefs.SetBool(ActiveKey, isOn);
    }
}

public sealed class LevelCategoriesUnlockedSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    /// <summary>
    /// An index from 0, so it is the fifth level that unlocks the list.
    /// </summary>
    const int UnlockingLevel = 4;

    static readonly Stored<bool> unlocked = new("Dravik.LevelCategories.Unlocked");

    bool IsEnabled => contexts.config.dravik.LevelCategoriesEnabled;

    /// <summary>
    /// Switching the feature off hides the list but leaves the stored unlock, which counts again
    /// when it comes back.
    /// </summary>
    public void Initialize() => contexts.game.isLevelCategoriesUnlocked = IsEnabled && unlocked.Value;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CompletedLevels);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!IsEnabled || contexts.game.isLevelCategoriesUnlocked || !LevelService.IsLevelComplete(UnlockingLevel)) return;
        // Sets the stored value and the flag together; the flag then stops later completions at
        // the check above, and with it a second report.
        contexts.game.isLevelCategoriesUnlocked = unlocked.Value = true;
        Tracking.Instance.TrackLevelCategoriesUnlock("level_difficulty:medium_and_hard");
    }
}

/// <summary>
/// Only ever raises the value: a player who goes back from 40 to 10 keeps 40, which is what lets
/// the menu offer the way back.
/// </summary>
public sealed class LevelCategoriesHighestLevelSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CompletedLevels);

    protected override void Execute(List<GameEntity> entities) => LevelCategoriesService.RaiseHighestLevel();
}
