/*
 * Starts games whose way to the menu is blocked by an update popup, by assets that fail to load or
 * by scenes still loading, and checks when the way becomes free. Versions and the store address
 * are passed in as configuration changes. `FlakyAssets` stands in for the asset service and fails
 * in two different ways before it succeeds. The scene test drives its feature by hand, step by
 * step, to see in which step the flag is raised.
 */
using Dravik.App.Platform;
using Dravik.App.Preloading;
using Dravik.App.Prewarm;
using Dravik.App.Updates;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.App;

/// <summary>What can hold the start: an update, assets and scenes.</summary>
public class StartGateTests
{
    static Contexts Contexts => GameHost.Contexts;

    /// <summary>
    /// Returns a host that has only been created. The test has to let time pass itself, so it can
    /// watch the start being held.
    /// </summary>
    static GameHost StartWithVersions(string latest, string minimum, string store = "https://store.example/dravik") => new(new()
    {
        ConfigChanges = new Dictionary<string, object?>
        {
            ["App.LatestAppVersion"] = latest,
            ["App.MinimumAppVersion"] = minimum,
            ["App.StoreUrl"] = store,
        },
    });

    /// <summary>
    /// The word "own" becomes the running version, and "nine" stands for text that is no version.
    /// The latest version alone decides about an offer: a minimum of 9.0 offers nothing while the
    /// latest is the own one or unreadable. An unreadable minimum makes no update compulsory, so
    /// the last case can still be skipped.
    /// </summary>
    [Theory]
    [InlineData("0.0", "0.0", false)]
    [InlineData("own", "9.0", false)]
    [InlineData("nine", "9.0", false)]
    [InlineData("9.0.0", "own", true)]
    [InlineData("9.0.0", "nine", true)]
    public void A_newer_version_is_offered_and_can_wait(string latest, string minimum, bool isOffered)
    {
        var own = AppInfo.Version.ToString();
        using var game = StartWithVersions(latest.Replace("own", own), minimum.Replace("own", own));
        game.Seconds(8);
        // An offered update holds the start until it is answered; otherwise the game is ready
        // within these 8 seconds.
        Assert.Equal(!isOffered, Contexts.app.isGameReady);
        if (isOffered) game.Click("SkipButton");
        game.Await("PlayButton");
        Assert.Empty(game.Host.OpenedAddresses);
    }

    [Fact]
    public void A_required_update_holds_the_start_however_its_popup_is_closed()
    {
        using var game = StartWithVersions("9.0.0", "9.0.0");
        game.Await("UpdateButton");
        Assert.Null(GameHost.Find("SkipButton"));
        // Three ways out are tried in turn: the button, Escape and closing the modal from code.
        // After each the popup must be there again or still, and only the button may open the
        // store, hence the single address.
        game.Click("UpdateButton");
        game.Type("", Key.Escape);
        ModalService.CloseModal<ForceUpdatePopupView>();
        game.Seconds(60);
        Assert.True(ModalService.HasModal<ForceUpdatePopupView>());
        Assert.False(Contexts.app.areAllServicesInitialized);
        Assert.Equal("https://store.example/dravik", Assert.Single(game.Host.OpenedAddresses).AbsoluteUri);
    }

    [Fact]
    public void A_required_update_without_a_store_still_offers_a_way_out()
    {
        using var game = StartWithVersions("9.0.0", "9.0.0", store: "");
        game.Await("QuitButton");
        // A button that leads nowhere isn't shown; quitting is what remains.
        Assert.Null(GameHost.Find("UpdateButton"));
        game.Click("QuitButton");
        Assert.True(game.Host.IsQuitting);
    }

    sealed class FlakyAssets : AddressablesService
    {
        public List<string> Loaded { get; } = [];

        /// <summary>
        /// The label itself is the only location, so `Loaded` reads as a list of labels in the
        /// order of loading.
        /// </summary>
        public override IEnumerable<string> Locate(string label) => [label];

        public override Task<bool> Load(IReadOnlyList<string> locations, bool keep)
        {
            // Recorded before the outcome is chosen, so the count below includes the current
            // attempt: the first returns false, the second throws and the third succeeds.
            Loaded.AddRange(locations);
            return locations[0] != "flaky" ? Task.FromResult(true)
                : Loaded.Count(name => name == "flaky") switch { 1 => Task.FromResult(false), 2 => throw new IOException(), _ => Task.FromResult(true) };
        }
    }

    [Fact]
    public void Only_the_critical_group_that_failed_is_loaded_again_after_each_popup()
    {
        using var game = GameHost.Start(new() { ExpectsErrors = true });
        var assets = new FlakyAssets();
        PreWarmGroup[] critical =
        [
            new() { Label = "good", KeepInMemory = true }, new() { Label = "flaky", KeepInMemory = true }, new() { Label = "present" },
            new() { Label = "", KeepInMemory = true }, new ExamplePreWarmGroup { Label = "phone", KeepInMemory = true },
        ];
        // The second list isn't critical: "later" is loaded without holding up the result, and no
        // popup depends on it.
        var done = new PrewarmService(new(critical, [new() { Label = "later", KeepInMemory = true }]), Contexts, assets).Init();
        game.Await("OkButton");
        game.Click("OkButton");
        game.Seconds(1);
        // The retry after the first popup is the attempt that throws. It must lead to another
        // popup, just like the attempt that returned false.
        Assert.False(done.IsCompleted);
        game.Type("", Key.Escape);
        game.Until(() => done.IsCompletedSuccessfully);
        // "good" appears once because success isn't repeated. "present" isn't kept in memory and
        // is never loaded, and neither is the "phone" group.
        Assert.Equal(["later", "good", "flaky", "flaky", "flaky"], assets.Loaded);
    }

    [Fact]
    public void A_kept_group_is_read_from_memory()
    {
        using var game = GameHost.Start(new());
        var text = Content.Text("texts/base");
        Assert.True(game.Await(new PreWarmGroup { Label = "texts", KeepInMemory = true }.Execute(new())));
        // The stream's type shows where the bytes come from; the text read before loading shows
        // that they are the same ones.
        Assert.IsType<MemoryStream>(Content.Stream("texts/base"));
        Assert.Equal(text, Content.Text("texts/base"));
    }

    /// <summary>
    /// The end index is exclusive. From 1 to 3 loads scenes 1 and 2; from 2 to 2 loads nothing;
    /// from 2 to 4 loads scene 2 and fails on 3, which doesn't exist and logs an error.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 2)]
    [InlineData(2, 2, 0)]
    [InlineData(2, 4, 1)]
    public void Scenes_are_preloaded_when_the_last_of_their_range_has_come_or_failed(int start, int end, int loaded)
    {
        using var game = GameHost.Start(new() { Config = { ["Scene.StartIndex"] = start, ["Scene.EndIndex"] = end }, ExpectsErrors = end > 3 });
        for (var i = 0; i < 3; i++) Scenes.Add(new($"Scene {i}", () => new()));
        var feature = new SceneFeature(Contexts);
        feature.CommitChanges();
        feature.Initialize();
        // Cleared by hand so that only the loader under test can raise it again.
        Contexts.app.areAllScenesPreloaded = false;
        PreloadScenesFromBuildSettingsLoader.Initialize(Contexts);
        feature.Execute();
        // An empty range has nothing to wait for, so the flag is up after the first step. The
        // other ranges need the frames below.
        Assert.Equal(start == end, Contexts.app.areAllScenesPreloaded);
        game.Frames(2);
        feature.Execute();
        Assert.True(Contexts.app.areAllScenesPreloaded);
        // Counts scene entities that are neither loading nor carrying progress, which leaves out
        // the scene that failed.
        Assert.Equal(loaded, Contexts.app.GetGroup(AppMatcher.Scene.NoneOf(AppMatcher.Progress, AppMatcher.Preloading)).Count);
    }
}
