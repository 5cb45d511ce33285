/*
 * Debug commands that replace the app's language, either with a test language or with a neighbour
 * in the list of implemented ones; LocalizationSystem reacts by reading the texts.
 */
namespace Dravik.Ui.Texts;

[Category("Localization")]
public sealed class LocalizationCheats : IRovudezDebugOption
{
    static AppContext App => Contexts.sharedInstance.app;

    public void BaseLang() => App.ReplaceLanguage("base");

    public void DoubleLengthLang() => App.ReplaceLanguage(TestLanguages.DoubleLength);

    public void KeysLang() => App.ReplaceLanguage(TestLanguages.Keys);

    public void PreviousLang() => SwitchLanguage(-1);

    public void NextLang() => SwitchLanguage(1);

    void SwitchLanguage(int step)
    {
        var languages = LanguageUtil.GetImplementedLanguages();
        if (languages.Length <= 1) return;
        var place = Array.IndexOf(languages, App.language.Value);
        // Any other language shows the English texts.
        if (place < 0) place = Array.IndexOf(languages, LanguageUtil.English);
        // Adding the length keeps the sum from going below zero: of 5 languages, place 0 and step
        // -1 give 4 % 5 = 4, the last.
        App.ReplaceLanguage(languages[(place + step + languages.Length) % languages.Length]);
    }
}
