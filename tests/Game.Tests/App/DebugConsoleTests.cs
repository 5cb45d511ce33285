/*
 * Opens the debug console in a running game and uses it as a developer would, by key, page and
 * control. Start turns on the debug option and OpenPage brings the console to a named page from
 * whatever state it is in. Examples is a small set of options that shows which members become
 * controls and how failures appear. The last test skips the console and goes through the option
 * types directly, with a new game for each type.
 */
using Dravik.App.Debugging;
using Dravik.App.Network;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Modals;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;
using Dravik.Util.Debugging;
using Dravik.Util.Tasks;
using Xunit;

namespace Dravik.Tests.App;

public class DebugConsoleTests
{
    static Contexts Contexts => GameHost.Contexts;

    /// <summary>
    /// Looked up anew at each use, so null means that the console is not open at that moment.
    /// </summary>
    static DebugConsoleView? Console => GameHost.Find<DebugConsoleView>();

    static GameHost Start(params string[] features) => GameHost.Start(new() { Level = 4, With = features, Options = options => options with { IsDebug = true } });

    /// <summary>
    /// F1 is typed only while the console is closed. If another page is showing, its PagesButton
    /// leads back to the list first, so calls can follow each other in any order.
    /// </summary>
    static void OpenPage(GameHost game, string page)
    {
        if (Console == null) game.Type("", Key.F1);
        if (GameHost.Find("PagesButton") != null) game.Click("PagesButton");
        game.Click($"{page} page");
    }

    /// <summary>
    /// Each member stands for one case. The static property, the array and the method with a
    /// parameter are expected to be left out, Missing fails when it is read, and Fail fails when it
    /// is run and sits on a page of its own.
    /// </summary>
    sealed class Examples : IRovudezDebugOption
    {
        public static int Shared { get; set; }
        public bool IsOn { get; set; }
        public float Speed { get; set; } = 1.5f;
        public DayOfWeek Day { get; set; } = DayOfWeek.Saturday;
        public int Missing => throw new InvalidOperationException();
        public int[] List { get; set; } = [];
        public void Add(int amount) => Shared += amount;
        [Category("Elsewhere")]
        public void Fail() => throw new InvalidOperationException("no game");
    }

    [Fact]
    public void Without_the_option_there_is_no_console()
    {
        using var game = GameHost.Start(new());
        game.Type("", Key.F1);
        Assert.Null(Console);
        Assert.Null(GameHost.Find<DebugConsole>());
    }

    [Fact]
    public void The_console_pays_coins_and_outlives_the_game()
    {
        using var game = Start().Play();
        OpenPage(game, "Currency");
        game.Click("Add1000Currency");
        Assert.Equal("1000", GameHost.Find("Currency")!.Get<UiLabel>()!.Text);
        game.Click("CurrencyTarget");
        game.Type("250");
        game.Click("AdjustCurrencyToTarget");
        Assert.Equal(250, CurrencyService.GetGoldCurrencyBalance());
        Assert.False(ModalService.HasAnyModalUi);

        OpenPage(game, "Level");
        game.Click("Level");
        game.Type("40", Key.Enter);
        game.Seconds(2);
        // Level 40 is the one being played, so 39 levels count as completed.
        Assert.Equal(39, Contexts.game.completedLevels.Value);

        OpenPage(game, "Game");
        game.Click("Unload");
        game.Seconds(1);
        Assert.False(Contexts.app.isActiveGame);
        // The console is still usable after the game is unloaded, and its "Dravik" button starts
        // the game again.
        game.Click("Dravik");
        game.Await("PlayButton");

        OpenPage(game, SharedCheatsContainer.InternetCategory);
        game.Click("ShowNoInternetPopup");
        game.Seconds(1);
        // With both the console and the popup open, Escape must close the console and leave the
        // popup standing.
        game.Type("", Key.Escape);
        Assert.Null(Console);
        Assert.True(ModalService.HasModal<NoInternetPopupView>());
    }

    [Fact]
    public void Members_become_controls_and_failures_are_shown()
    {
        using var game = Start();
        var examples = new Examples();
        var options = DebugOption.AllOf(examples).ToArray();
        // Shared, List and Add are missing from the expected names, and the rest keep the order of
        // their declaration.
        Assert.Equal(["IsOn", "Speed", "Day", "Missing", "Fail"], options.Select(option => option.Name));
        GameHost.Find<DebugConsole>()!.Options = options;
        OpenPage(game, "Examples");
        game.Click("IsOn");
        // Saturday is the last value of DayOfWeek, so one click has to wrap round to Sunday.
        game.Click("Day");
        game.Click("Speed");
        game.Type("2.25", Key.Enter);
        game.Click("Speed");
        // "fast" is not a number, so the property keeps 2.25 and the field has to show that value
        // again.
        game.Type("fast", Key.Enter);
        Assert.Equal((true, DayOfWeek.Sunday, 2.25f), (examples.IsOn, examples.Day, examples.Speed));
        Assert.Equal("2.25", GameHost.Find("Speed")!.Get<TextField>()!.Text);
        Assert.Equal("failed", GameHost.Find("Missing")!.Get<UiLabel>()!.Text);

        // The exception is meant to reach the error log as well as the status line, so the game is
        // told to expect errors before the click.
        game.ExpectsErrors = true;
        OpenPage(game, "Elsewhere");
        game.Click("Fail");
        Assert.Contains("no game", Console!.Status.Text);
        Assert.Contains("no game", Assert.Single(game.Errors));
    }

    [Fact]
    public void Languages_follow_each_other_in_a_ring()
    {
        using var game = Start();
        var cheats = new LocalizationCheats();
        Contexts.app.ReplaceLanguage("French");
        cheats.NextLang();
        Assert.Equal("German", Contexts.app.language.Value);
        // Going back from German gives English and not French, the language the test began with,
        // so the two steps do not undo each other here.
        cheats.PreviousLang();
        Assert.Equal("English", Contexts.app.language.Value);
        cheats.KeysLang();
        cheats.PreviousLang();
        Assert.Equal("Russian", Contexts.app.language.Value);
    }

    /// <summary>Each class of options has a game of its own, with every feature on.</summary>
    [Fact]
    public void Every_option_works_in_a_running_game()
    {
        // Faults are collected over all the types and asserted once at the end, so a single run
        // lists every option that fails.
        var faults = new List<string>();
        foreach (var type in RovudezDebugOptionService.OptionTypes)
        {
            using var game = GameHost.Start(new() { Level = 40, Coins = 500, With = FeatureSwitches.All, ExpectsErrors = true, Options = options => options with { IsDebug = true } }).Play();
            foreach (var option in DebugOption.AllOf((IRovudezDebugOption)Activator.CreateInstance(type)!))
            {
                // Errors pile up within one game. Only those after this count belong to the option
                // about to be used.
                var known = game.Errors.Count;
                Use(option).FireAndForget();
                game.Seconds(1);
                faults.AddRange(game.Errors.Skip(known).Where(error => !error.Contains("Test exception - please ignore"))
                    .Take(1).Select(error => $"{type.Name}.{option.Name}: {error}"));
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));

        static async Task Use(DebugOption option)
        {
            // An option without a value type is an action and is run. For the others the pattern
            // matches any value, so the getter is called even when the option is read only, and a
            // writable one gets its own value back.
            if (option.ValueType == null) await option.Run();
            else if (option.Value is var value && option.CanWrite) option.Value = value;
        }
    }
}
