/*
 * Enters the shipped themes as entities, then puts on the one whose id PlayerPrefs holds, and
 * stores the id again when the theme changes. InitThemesSystem must initialize first, or the
 * lookups find no theme.
 */
namespace Dravik.Ui.Themes;

public sealed class InitThemesSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        foreach (var theme in ShippedThemes.All) contexts.app.CreateEntity().AddTheme(theme.Id, theme);
    }
}

/// <summary>Dresses the interface as the player left it, and remembers each change.</summary>
public sealed class ThemeUserDataSystem(Contexts contexts) : DefaultReactiveSystem<ConfigEntity>(contexts.config), IInitializeSystem
{
    const string Key = "Rovudez.Theme.Id", DefaultThemeId = nameof(UiThemeId.Default);

    public static string CurrentThemeId => PlayerPrefs.GetString(Key, DefaultThemeId);

    public void Initialize()
    {
        // A stored id that no theme has, say of one since renamed, falls back to Default.
        var theme = contexts.app.GetEntityWithTheme(CurrentThemeId) ?? contexts.app.GetEntityWithTheme(DefaultThemeId)!;
        contexts.config.SetThemeConfig(theme.theme.Value);
    }

    protected override Collector<ConfigEntity> GetTrigger(Context<ConfigEntity> context) => context.CreateCollector(ConfigMatcher.ThemeConfig);

    protected override void Execute(List<ConfigEntity> entities) => PlayerPrefs.SetString(Key, contexts.config.theme.Id);
}
