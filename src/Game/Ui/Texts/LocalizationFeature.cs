/*
 * Takes the language from the host at the start and loads the texts whenever the language
 * component changes. Two systems react to that component: one saves the name in PlayerPrefs, the
 * other builds a new Localization from the base texts and the language's own, and puts it into the
 * app context.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Hosts;

namespace Dravik.Ui.Texts;

public sealed class LocalizationFeature : Feature
{
    public LocalizationFeature(Contexts contexts)
    {
        Add(new LanguageUserDataSystem(contexts));
        Add(new LocalizationSystem(contexts));
    }
}

/// <summary>The game speaks the machine's language, whatever it spoke last time.</summary>
public sealed class LanguageUserDataSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    const string Key = "Rovudez.Localization.Language";

    /// <summary>
    /// A culture that LanguageUtil has no name for comes in as "Unknown".
    /// </summary>
    public void Initialize() => contexts.app.ReplaceLanguage(LanguageUtil.NameOf(Host.Current.Language));

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.Language);

    protected override bool Filter(AppEntity entity) => entity.hasLanguage;

    protected override void Execute(List<AppEntity> entities) => PlayerPrefs.SetString(Key, contexts.app.language.Value);
}

/// <summary>Reads the texts of the language that was chosen.</summary>
public sealed class LocalizationSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.Language);

    protected override bool Filter(AppEntity entity) => entity.hasLanguage;

    /// <summary>
    /// Reads the app's current language, not the collected entities, so several changes before one
    /// run cost a single read, of the latest.
    /// </summary>
    protected override void Execute(List<AppEntity> entities) => contexts.app.ReplaceLocalization(Read(contexts.app.language.Value));

    public static Localization Read(string language)
    {
        var baseStrings = Content.Text("texts/base") ?? "";
        if (baseStrings.Length == 0) Log.Error("The texts are missing: their keys are shown.");
        try
        {
            // A test language made from the base texts goes first; the language's file is read
            // only if there is none. If that gives null too, the Localization finds its texts in
            // the base table alone.
            return new(baseStrings, TestLanguages.Make(language, baseStrings) ?? Content.Text("texts/" + language));
        }
        catch (FormatException error)
        {
            // A broken translation must not cost the texts that are sound.
            Log.Error($"The texts of the language \"{language}\" can't be read", error);
            return new(baseStrings, null);
        }
    }
}
