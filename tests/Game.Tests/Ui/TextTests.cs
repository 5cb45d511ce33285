/*
 * Covers the way from a text file to the words on the screen. TextTable reads the lines,
 * Localization looks a key up in the language, then in the base, then gives back the key itself,
 * and Plurals and LanguageUtil choose word forms and language names. Other tests go over the
 * shipped texts, using reflection and the tables' keys, to find texts that are missing or whose
 * placeholders differ. The last group changes the language in a running game and reads the result
 * after a frame.
 */
using System.Reflection;
using Dravik.Engine.Assets;
using Dravik.Ui.Texts;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class TextTests
{
    /// <summary>
    /// The first "=" divides key and value, and of equal keys the last wins. A backslash at the end
    /// joins the next line, skipping a comment between them, and a last line that ends in one is
    /// dropped. Spaces are trimmed before escapes are read, so a final \n survives. Placeholders
    /// are filled once: the ${a} that came in with b stays, which also keeps a and b from filling
    /// each other forever.
    /// </summary>
    [Theory]
    [InlineData(" a = b=c ", "a", "b=c")]
    [InlineData("a=1\r\nb=2\ra=3", "a", "3")]
    [InlineData("a=one \\\n# comment\n   two", "a", "one two")]
    [InlineData("  # a=1\na=2 # 3", "a", "2 # 3")]
    [InlineData("a=line\\nnext\\t\\x \\n ", "a", "line\nnext\t\\x \n")]
    [InlineData("a=1\na=2\\", "a", "1")]
    [InlineData("A=1", "a", null)]
    [InlineData("a=${b} ${c} ${}\nb=<${a}>", "a", "<${a}> ${c} ${}")]
    public void A_table_is_read_line_by_line(string source, string key, string? value) => Assert.Equal(value, new TextTable(source).Find(key));

    [Fact]
    public void A_line_without_a_value_is_an_error()
    {
        Assert.Equal("Invalid property: no value", Assert.Throws<FormatException>(() => new TextTable("a=1\n no value")).Message);
        // A blank line between others counts as a line without a value. The message shows the
        // trimmed line, which is empty here.
        Assert.Equal("Invalid property: ", Assert.Throws<FormatException>(() => new TextTable("a=1\n  \nb=2")).Message);
    }

    [Fact]
    public void A_text_comes_from_the_language_then_from_the_base_then_from_its_key()
    {
        // The base comes first and the language second. PlayButton is in both, LevelComplete only
        // in the base, and the settings title in neither, so its key comes back.
        var texts = new Localization("LevelComplete.Text=Cleared\nMainMenu.PlayButton=Play\nBattlePass.Progress=${max}: ${current}", "MainMenu.PlayButton=Los");
        Assert.Equal("Los", texts.MainMenuPlayButton);
        Assert.Equal("Cleared", texts.LevelCompleteText);
        Assert.Equal(Localization.KeySettingsTitle, texts.SettingsTitle);
        // Values go in by name and not by position: current is passed first, but the text has max
        // first.
        Assert.Equal("10: 3", texts.BattlePassProgress("3", "10"));
    }

    [Fact]
    public void Every_known_text_is_shipped_and_takes_what_is_filled_in()
    {
        using var game = new GameHost();
        var texts = new Localization(Content.Text("texts/base")!, null);
        // Without any texts each property returns its own key, which is how the loop learns the
        // keys that the code asks for.
        var empty = new Localization("", null);
        foreach (var property in typeof(Localization).GetProperties().Where(property => property.PropertyType == typeof(string) && property.GetIndexParameters().Length == 0))
            Assert.Contains((string)property.GetValue(empty)!, texts.Keys);
        // Property accessors are methods with special names and are left out, so these are the
        // texts with something to fill in.
        foreach (var method in typeof(Localization).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly).Where(method => !method.IsSpecialName))
        {
            // Each argument gets a mark of its own, "<0>", "<1>" and so on, so a value that never
            // arrives in the text can be told from the others.
            var values = method.GetParameters().Select((_, place) => (object)$"<{place}>").ToArray();
            var text = (string)method.Invoke(texts, values)!;
            Assert.All(values, value => Assert.Contains((string)value, text));
            Assert.DoesNotContain("${", text);
        }
    }

    [Fact]
    public void Translations_fill_in_what_the_base_fills_in()
    {
        using var game = new GameHost();
        var texts = new TextTable(Content.Text("texts/base")!);
        foreach (var name in Content.Names("texts").Where(name => name != "texts/base"))
        {
            var translation = new TextTable(Content.Text(name)!);
            // Name and key are part of the comparison only so that a failure says which text of
            // which language is wrong.
            foreach (var key in translation.Keys)
                Assert.Equal((name, key, Placeholders(texts, key)), (name, key, Placeholders(translation, key)));
        }

        // Takes what stands between "${" and "}" and sorts it, because a translation may use
        // another word order: "${max}: ${current}" gives "current max". A key that is missing from
        // the table counts as having no placeholders.
        static string Placeholders(TextTable table, string key) =>
            string.Join(' ', (table.Find(key) ?? "missing").Split("${").Skip(1).Select(part => part.Split('}')[0]).Order());
    }

    [Theory]
    [InlineData("German")]
    [InlineData("Russian")]
    public void Every_text_that_has_words_is_translated(string language)
    {
        using var game = new GameHost();
        // These hold no words to translate, so a language may leave them out and use the base.
        string[] wordless = [Localization.KeyLinksInstagram, Localization.KeyMainMenuDefaultLogoSpritePath, "SkinSelector.SkinButton.ChallengeLock"];
        Assert.Empty(new TextTable(Content.Text("texts/base")!).Keys.Except(new TextTable(Content.Text($"texts/{language}")!).Keys).Except(wordless));
    }

    /// <summary>
    /// Only the unit letters change with the language. The numbers stay, and so does 4:12, which
    /// has no unit.
    /// </summary>
    [Theory]
    [InlineData(null, "6d 03h, 12m 5s, 01:30h, 4:12")]
    [InlineData("Russian", "6д 03ч, 12м 5с, 01:30ч, 4:12")]
    public void A_time_has_the_units_of_the_language(string? language, string expected)
    {
        using var game = new GameHost();
        var texts = new Localization(Content.Text("texts/base")!, Content.Text($"texts/{language}"));
        Assert.Equal(expected, texts.Time("6d 03h, 12m 5s, 01:30h, 4:12"));
    }

    /// <summary>
    /// With two forms only 1 takes the first. With three, 1, 21 and 101 take the first, 2, 34 and
    /// other numbers ending in 2 to 4 the second, and the rest the third, including 11 and 112.
    /// Without a number before it the last form is used, and brackets without a bar are left alone.
    /// </summary>
    [Theory]
    [InlineData("1 [move|moves], 21 [move|moves], 0 [move|moves]", "1 move, 21 moves, 0 moves")]
    [InlineData("1 [a|b|c] 21 [a|b|c] 101 [a|b|c] 11 [a|b|c]", "1 a 21 a 101 a 11 c")]
    [InlineData("2 [a|b|c] 34 [a|b|c] 112 [a|b|c] 5 [a|b|c] 100 [a|b|c]", "2 b 34 b 112 c 5 c 100 c")]
    [InlineData("How many [a|b|c]? 3 [points]", "How many c? 3 [points]")]
    public void A_word_follows_the_number_before_it(string text, string expected) => Assert.Equal(expected, Plurals.Choose(text));

    [Fact]
    public void The_language_can_change_while_the_game_runs()
    {
        using var game = new GameHost() { ExpectsErrors = true };
        game.Until(() => GameHost.Contexts.app.hasLocalization);
        Assert.Equal("German", Speak("German", "Spielen"));
        Assert.Equal("keys", Speak("keys", "MainMenu.PlayButton"));
        // The two special names need no translation file: "keys" shows the keys themselves, and
        // "double-length" each text twice.
        Assert.Equal("double-length", Speak("double-length", "Play Play"));
        // A language without texts falls back to the base, yet its name is still the one that is
        // stored.
        Assert.Equal("Klingon", Speak("Klingon", "Play"));
        Assert.Empty(game.Errors);

        string Speak(string language, string play)
        {
            GameHost.Contexts.app.ReplaceLanguage(language);
            // The new texts are read only after a frame has passed since the language was
            // replaced.
            game.Frames();
            Assert.Equal(play, GameHost.Contexts.app.localization.value.MainMenuPlayButton);
            return Dravik.Util.Preferences.PlayerPrefs.GetString("Rovudez.Localization.Language");
        }
    }

    /// <summary>
    /// For Chinese the region decides between the two scripts, while pt-BR is simply Portuguese. An
    /// empty culture, or one whose language has no name here, gives "Unknown".
    /// </summary>
    [Theory]
    [InlineData("de-AT", "German")]
    [InlineData("zh-TW", "ChineseTraditional")]
    [InlineData("zh-CN", "ChineseSimplified")]
    [InlineData("nb-NO", "Norwegian")]
    [InlineData("pt-BR", "Portuguese")]
    [InlineData("", "Unknown")]
    [InlineData("ga-IE", "Unknown")]
    public void A_culture_speaks_one_of_the_named_languages(string culture, string language) => Assert.Equal(language, LanguageUtil.NameOf(culture));
}
