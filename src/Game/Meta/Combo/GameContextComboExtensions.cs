/*
 * Keeps the combo's level and fill in the game context and works out how awards and decrements
 * change them. InitializeCombo must run first, as the other methods read values it creates.
 * Changes go through SetFill and SetLevel, which keep the value before, and then
 * ReplaceComboViewStateWithCurrentValues compares old with new and publishes the fill as a share
 * of the bar. The stored fill is an amount, not a share.
 */
namespace Dravik.Meta.Combo;

/// <summary>The arithmetic of the bar.</summary>
public static class GameContextComboExtensions
{
    static ComboConfig Config => Contexts.sharedInstance.config.combo;

    public static void InitializeCombo(this GameContext game, int initialMaxCombo, bool isActiveCombo)
    {
        // The view state is reset without animation, and the active flag is set last, when all
        // values are in place.
        game.ReplaceComboViewState(0, 0, false);
        game.ReplaceMaxComboLevelReached(initialMaxCombo);
        game.ReplacePreviousComboLevel(0);
        game.ReplacePreviousStatusOfCurrentComboLevel(0);
        game.ReplaceCurrentComboLevel(0);
        game.ReplaceStatusOfCurrentComboLevel(0);
        game.ReplaceRemainingGraceComboPreiod(0);
        game.ReplacePauseCountCombo(0);
        game.isActiveCombo = isActiveCombo;
    }

    /// <summary>
    /// The best starts from the one stored for the level, so it only rises once this run beats it.
    /// Levels below 1 have no lookup and start at 0.
    /// </summary>
    public static void InitializeComboForLevel(this GameContext game, int level) =>
        game.InitializeCombo(level < 1 ? 0 : ComboService.Instance.GetMaxComboForLevelOrZero(level), Config.FeatureEnabled);

    /// <summary>The first levels are played without it.</summary>
    public static void InitializeDravikComboForLevel(this GameContext game, int level)
    {
        game.InitializeComboForLevel(level);
        if (!ComboService.IsComboLevel(level)) game.isActiveCombo = false;
    }

    /// <summary>True for a record.</summary>
    public static bool SaveCurrentMaxComboForLevel(this GameContext game, int level)
    {
        // The comparison reads the stored best, so it must come before the save.
        var isRecord = game.IsCurrentMaxComboBetterThanPrevious(level);
        ComboService.Instance.SaveMaxComboForLevel(level, game.maxComboLevelReached.Value);
        return isRecord;
    }

    public static bool IsCurrentMaxComboBetterThanPrevious(this GameContext game, int level) =>
        ComboService.Instance.GetMaxComboForLevelOrZero(level) < game.maxComboLevelReached.Value;

    /// <summary>What the bar of a combo level holds.</summary>
    public static float GetFillComboCostForLevel(this GameContext game, int level) => 1 + Config.ComboFillCostIncrementPerLevel * level;

    /// <summary>
    /// Follows the current level at the moment of the call, so it matters whether SetLevel ran
    /// before it.
    /// </summary>
    public static float GetFillComboCostForCurrentComboLevel(this GameContext game) => game.GetFillComboCostForLevel(game.currentComboLevel.Value);

    /// <summary>Every bar that one award fills counts as the one in which it began.</summary>
    public static void AwardCombo(this GameContext game, float amount)
    {
        var (level, fill, cost) = (game.currentComboLevel.Value, game.statusOfCurrentComboLevel.Value + amount, game.GetFillComboCostForCurrentComboLevel());
        // With a cost increment of 0.5, an award of 2 at level 0 and fill 0.5 makes 2.5; at a cost
        // of 1 that gives level 2 with 0.5 left, shown as 0.5 / 2 = 0.25. An exactly full bar also
        // moves up and leaves 0. The cost must be above 0 for the loop to end.
        for (; fill >= cost; fill -= cost) level++;
        game.SetFill(fill);
        game.SetLevel(level);
        game.ReplaceComboViewStateWithCurrentValues(animateFill: true);
        if (game.maxComboLevelReached.Value < level) game.ReplaceMaxComboLevelReached(level);
    }

    public static void DecrementCombo(this GameContext game, float decrementAmount, bool animateFill)
    {
        game.DecrementComboIteration(decrementAmount);
        game.ReplaceComboViewStateWithCurrentValues(animateFill);
    }

    /// <summary>However much is taken, it costs one combo level at most.</summary>
    public static void DecrementComboIteration(this GameContext game, float decrementAmount)
    {
        // With the same increment, taking 5 from level 2 with fill 0.3 empties the bar and lands
        // on level 1 with 1.5, its full bar. The rest of the 5 is dropped.
        if (game.DecrementStateInComboLevel(decrementAmount)) game.DecrementComboLevel();
    }

    /// <summary>True when the bar is empty.</summary>
    public static bool DecrementStateInComboLevel(this GameContext game, float decrementAmount)
    {
        // The fill stops at 0. A bar that was already empty reports empty again, so right after an
        // exact fill any decrement costs the level.
        game.SetFill(MathF.Max(0, game.statusOfCurrentComboLevel.Value - decrementAmount));
        return game.statusOfCurrentComboLevel.Value <= 0;
    }

    /// <summary>Falls to the full bar of the level below, if there is one.</summary>
    public static bool DecrementComboLevel(this GameContext game)
    {
        if (game.currentComboLevel.Value < 1) return false;
        // The level drops first, because the cost read next is that of the current level. The fill
        // is then written without SetFill, so the previous fill remains the one from before the
        // decrement.
        game.SetLevel(game.currentComboLevel.Value - 1);
        game.ReplaceStatusOfCurrentComboLevel(game.GetFillComboCostForCurrentComboLevel());
        return true;
    }

    public static void ReplaceComboViewStateWithCurrentValues(this GameContext game, bool animateFill)
    {
        var (level, fill) = (game.currentComboLevel.Value, game.statusOfCurrentComboLevel.Value);
        // Nothing is published when both match their previous values, as when a decrement hits an
        // empty bar at level 0 after a reset.
        if (level != game.previousComboLevel.Value || fill != game.previousStatusOfCurrentComboLevel.Value)
            game.ReplaceComboViewState(fill / game.GetFillComboCostForCurrentComboLevel(), level, animateFill);
    }

    /// <summary>
    /// Pauses are counted, so several can overlap: after two registrations and one removal the
    /// combo is still paused. Each registration needs its own removal.
    /// </summary>
    public static void RegisterComboPause(this GameContext game) => game.ReplacePauseCountCombo(game.pauseCountCombo.Value + 1);

    public static void UnregisterComboPause(this GameContext game) => game.ReplacePauseCountCombo(game.pauseCountCombo.Value - 1);

    public static bool IsComboPaused(this GameContext game) => game.pauseCountCombo.Value > 0;

    static void SetFill(this GameContext game, float fill)
    {
        // The old value has to be saved before the next line overwrites it.
        game.ReplacePreviousStatusOfCurrentComboLevel(game.statusOfCurrentComboLevel.Value);
        game.ReplaceStatusOfCurrentComboLevel(fill);
    }

    static void SetLevel(this GameContext game, int level)
    {
        game.ReplacePreviousComboLevel(game.currentComboLevel.Value);
        game.ReplaceCurrentComboLevel(level);
    }
}
