namespace Dravik.Meta.Combo;

/// <summary>The best combo of each level.</summary>
public sealed class ComboService : Singleton<ComboService>
{
    static ConfigContext Config => Contexts.sharedInstance.config;

    public static bool IsComboLevel(int level) => Config.dravikCombo.FirstLevelWithComboEnabled <= level;

    public string ComboLevelKey(int level) => "Combo.Level" + level.ToText();

    public void SaveMaxComboForLevel(int level, int maxComboLevel) => BestOf(level).Value = maxComboLevel;

    public int GetMaxComboForLevelOrZero(int level) => BestOf(level).Value;

    /// <summary>None while the combo is switched off.</summary>
    public int? GetEnabledMaxComboForLevelOrZero(int level) => Config.combo.FeatureEnabled ? GetMaxComboForLevelOrZero(level) : null;

    /// <summary>None for a level that has no combo.</summary>
    public int? GetValidEnabledMaxComboLevelForLevelOrZero(int level) => IsComboLevel(level) ? GetEnabledMaxComboForLevelOrZero(level) : null;

    Stored<int> BestOf(int level) => new(ComboLevelKey(level), 0, best => best is >= 0 and <= 100_000);
}
