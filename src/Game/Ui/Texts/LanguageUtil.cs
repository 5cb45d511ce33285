using System.Globalization;
using Dravik.Engine.Assets;

namespace Dravik.Ui.Texts;

/// <summary>Names of languages, which their text files bear.</summary>
public static class LanguageUtil
{
    /// <summary>Its texts are the base.</summary>
    public const string English = "English";

    static readonly (string Code, string Name)[] languages =
    [
        ("af", "Afrikaans"), ("ar", "Arabic"), ("eu", "Basque"), ("be", "Belarusian"), ("bg", "Bulgarian"), ("ca", "Catalan"),
        ("zh", "Chinese"), ("cs", "Czech"), ("da", "Danish"), ("nl", "Dutch"), ("en", "English"), ("et", "Estonian"),
        ("fo", "Faroese"), ("fi", "Finnish"), ("fr", "French"), ("de", "German"), ("el", "Greek"), ("he", "Hebrew"),
        ("hu", "Hungarian"), ("is", "Icelandic"), ("id", "Indonesian"), ("it", "Italian"), ("ja", "Japanese"), ("ko", "Korean"),
        ("lv", "Latvian"), ("lt", "Lithuanian"), ("no", "Norwegian"), ("nb", "Norwegian"), ("nn", "Norwegian"), ("pl", "Polish"),
        ("pt", "Portuguese"), ("ro", "Romanian"), ("ru", "Russian"), ("sh", "SerboCroatian"), ("sr", "SerboCroatian"),
        ("hr", "SerboCroatian"), ("bs", "SerboCroatian"), ("sk", "Slovak"), ("sl", "Slovenian"), ("es", "Spanish"),
        ("sv", "Swedish"), ("th", "Thai"), ("tr", "Turkish"), ("uk", "Ukrainian"), ("vi", "Vietnamese"),
        ("zh-Hans", "ChineseSimplified"), ("zh-Hant", "ChineseTraditional"),
    ];

    public static string[] GetAvailableLanguages() => [.. languages.Select(language => language.Name).Distinct(), "Unknown"];

    /// <summary>Those with texts of their own, and English.</summary>
    public static string[] GetImplementedLanguages() => [.. GetAvailableLanguages().Where(name => Content.Exists($"texts/{name}")), English];

    /// <summary>The language of a culture such as "de-AT", or of the nearest one above it that has a name here.</summary>
    public static string NameOf(string culture)
    {
        for (var place = CultureInfo.GetCultureInfo(culture); !place.Equals(CultureInfo.InvariantCulture); place = place.Parent)
            if (languages.FirstOrDefault(language => language.Code == place.Name).Name is { } name)
                return name;
        return "Unknown";
    }
}
