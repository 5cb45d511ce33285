/*
 * Plays the game in a GameHost and checks how skins are priced, unlocked, selected, offered,
 * stored and reported, with two further tests on the tap effect and on a damaged progress file.
 * The helpers at the top read the contexts of the running host, so call them only while one is
 * alive. Tests that look past a restart run two hosts one after the other on the same Folder and
 * carry ids and numbers between them in locals. Within a host, a test presses buttons by name,
 * advances time by seconds or frames, and then compares coins, selection and flags.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json.Nodes;
using Dravik.App.Games;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;
using Dravik.Meta.Skins.Selector;
using Dravik.Puzzle.BlockViews;
using Dravik.Services.Outside;
using Dravik.Tests.Levels.Flow;
using Dravik.Ui.Views;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class SkinTests : LevelTests
{
    const int Level = 12;

    /// <summary>
    /// The cost lives on one entity per skin type, so it has to be read again after each draw: the
    /// draw test sees 200 and then 400.
    /// </summary>
    static int Price => Game.GetEntityWithSkinCost(SkinType.Blocks)!.skinCost.Value;
    static string Selected(string type) => Game.GetEntityWithSkinSelected(type)!.skinSelected.Id;
    static GameEntity Skin(string id) => Game.GetEntityWithSkinId(id)!;
    /// <summary>
    /// Only block skins count here, in the order GetSkins gives them. That order matters to
    /// callers: the draw test expects element 0 to be won next, and the patience test expects it to
    /// be ready before the last one.
    /// </summary>
    static GameEntity[] Locked(SkinUnlockType way) =>
        SkinService.GetSkins(skin => !skin.isSkinUnlocked && skin.skinType.Value == SkinType.Blocks && skin.skinUnlockType.Value == way);

    [Fact]
    public void The_catalogue_is_sound()
    {
        using var game = Start();
        var catalogue = GameHost.Contexts.config.dravikSkins;
        var skins = catalogue.GetSkins().ToList();
        // Entities are looked up by id alone, without the type, so an id may not occur twice even
        // in different types.
        Assert.Equal(skins.Count, skins.DistinctBy(skin => skin.Id).Count());
        Assert.All(skins, skin =>
        {
            // Unlocked ids are stored as one list joined by commas, as in "Wooden, Puffy", so an
            // id with a comma would come back as two.
            Assert.DoesNotContain(",", skin.Id);
            Assert.NotNull(skin.Icon);
            Assert.Contains(skin.LocalizedName, GameHost.Contexts.app.localization.value.Keys);
            // Single also fails when a type has no page or two. A skin whose unlock type is
            // missing from its page's sections would have no section to appear in; Instagram skins
            // are exempt.
            if (skin.UnlockType != SkinUnlockType.Instagram) Assert.Contains(skin.UnlockType, catalogue.SkinPages.Single(page => page.Type == skin.Type).Sections);
            if (skin is BlockSkinData blocks) Assert.All(PlainBlocks.Kinds, kind => Assert.Contains(blocks.BlockModels.Models, model => model.Type == kind));
            // An empty effect name is allowed and skips the check; any other name must lead to an
            // asset.
            if (skin is WinEffectSkinData { WinEffectName: not "" } win) Assert.NotNull(Assets.Find(win.WinEffectName));
        });
        // Each type needs a skin that is owned from the start, so that something can be selected
        // before the player has won anything.
        Assert.All(SkinService.GetSkinTypes(),
            type => Assert.Contains(skins, skin => skin.Type == type && skin is { UnlockedByDefault: true, UnlockType: SkinUnlockType.Money }));
        Assert.True(Skin(catalogue.DefaultBlockSkinId).isSkinUnlocked);
    }

    [Fact]
    public void The_pictures_of_all_blocks_are_asked_for_while_the_menu_stands()
    {
        // Built with the constructor and run just until the game is ready, so that the list of
        // wanted pictures can be seen empty before the menu has had time to fill it.
        using var game = new GameHost(new() { DataFolder = Folder });
        game.Until(() => GameHost.Contexts.app.isGameReady);
        Assert.Empty(ObjectPicture.Wanted);
        // The wait grows with the catalogue, 0.4 seconds for each block skin, so adding skins
        // doesn't break the test. Sets are compared next: order and repeats don't matter, but a
        // picture of anything other than a block skin would fail.
        game.Seconds(0.4 * GameHost.Contexts.config.dravikSkins.BlockSkins.Count);
        Assert.Equal(GameHost.Contexts.config.dravikSkins.BlockSkins.Select(skin => skin.Icon).ToHashSet(), [.. ObjectPicture.Wanted]);
    }

    [Fact]
    public void A_chosen_skin_dresses_the_level_at_once_and_survives_a_restart_and_a_reload()
    {
        var chosen = new Dictionary<string, string>();

        // No skin has come by levels yet.
        using (var game = Start(8))
        {
            // Kept for a comparison by reference: after the selection the block must carry another
            // model instance, which shows that the standing level was dressed anew and not just
            // the next one.
            var body = BodyOfABlock();
            foreach (var type in SkinService.GetSkinTypes())
            {
                var skin = SkinService.GetSkins(skin => skin.skinType.Value == type)[^1];
                SkinService.Win(skin);
                SkinService.Select(skin, SkinSelectionMethod.Manual);
                chosen[type] = skin.skinId.Value;
            }
            game.Frames(1);
            Assert.NotSame(body, BodyOfABlock());
            // Switching to the same game reloads it inside the running host. The second host below
            // covers the other way back, from the stored file.
            GameSwitcherService.Instance.SwitchGame("Dravik");
            game.Frames(1);
            Run(game);
            Check(game);
        }
        using (var game = Start()) Check(game);

        void Check(GameHost game)
        {
            game.Seconds(1);
            Assert.All(chosen, choice =>
            {
                Assert.Equal(choice.Value, Selected(choice.Key));
                Assert.True(Skin(choice.Value).isSkinUnlocked);
            });
            // Winning a skin may not leave an unseen mark behind once it has been selected.
            Assert.Empty(Game.GetGroup(GameMatcher.UnseenThemes));
        }

        static SceneObject? BodyOfABlock() => ((BlockView)Blocks.First().view.Value).Visuals.InstantiatedModel;
    }

    [Fact]
    public void Each_draw_costs_what_its_button_says()
    {
        // 599 pays for the first draw at 200 and leaves 399, one coin short of the second at 400.
        // One added coin then makes exactly 400, so both sides of the limit are tested.
        using var game = OpenScreen(coins: 599);
        // Read before the draw, because the winner is no longer among the locked skins afterwards.
        var first = Locked(SkinUnlockType.Money)[0].skinId.Value;
        Assert.Equal(200, Price);
        game.Click("UnlockRandomMoneyButton");
        game.Seconds(1);
        // A second into the draw nothing has been paid yet; the coins go only when it ends.
        Assert.Equal(599, Coins);
        // Nothing else can be pressed meanwhile.
        game.Click("UnlockRandomMoneyButton");
        game.Seconds(3);
        Assert.Equal((399, first, 400), (Coins, Selected(SkinType.Blocks), Price));
        game.Click("UnlockRandomMoneyButton");
        game.Seconds(4);
        // The press with 399 coins must change neither the balance nor the selection.
        Assert.Equal((399, first), (Coins, Selected(SkinType.Blocks)));
        CurrencyService.AddGoldCurrency(1);
        game.Click("UnlockRandomMoneyButton");
        game.Seconds(4);
        Assert.Equal(0, Coins);
    }

    [Fact]
    public void Leaving_during_a_draw_costs_nothing_and_leaves_the_game_usable()
    {
        using var game = OpenScreen(coins: 1000);
        var locked = Locked(SkinUnlockType.Money).Length;
        game.Click("UnlockRandomMoneyButton");
        game.Seconds(1);
        game.Host.PressKey(Engine.Input.Key.Escape);
        // A full draw is over after four seconds in the test above, so a payment that outlived the
        // screen would show by now.
        game.Seconds(4);
        Assert.Equal((1000, locked), (Coins, Locked(SkinUnlockType.Money).Length));
        Open(game);
        var bought = Locked(SkinUnlockType.Buy)[0];
        game.Click(bought.skinId.Value);
        game.Frames(2);
        // For a skin of type Buy the unlock order is its price in coins, and buying also selects
        // it.
        Assert.Equal((1000 - bought.skinUnlockOrder.Value, bought.skinId.Value), (Coins, Selected(SkinType.Blocks)));
    }

    [Fact]
    public void What_older_versions_stored_joins_what_this_one_has()
    {
        // Both prefixes hold values at once. The unlocked lists are united, with Puffy in both,
        // and of the progress values 40 and 70 the result is 70.
        using var game = GameHost.Start(new()
        {
            Stored =
            {
                ["Game.Skin.Unlocked"] = "Wooden, Puffy", ["Dravik.Skin.Unlocked"] = "Puffy, Gold", ["Game.Skin.Unlockable"] = "PlasticToy",
                ["Game.Skin.Progress"] = 40, ["Dravik.Skin.Progress"] = 70, ["Game.Skin.Progress.CurrentSkin"] = "EmojiFace",
                ["Game.Skin.Selected.Blocks"] = "Wooden", ["Game.Currency"] = 250,
            },
        });
        // The checks come after a restart, so they see what was written back and not only what the
        // first start held in memory.
        game.Restart();
        Assert.All(["Wooden", "Puffy", "Gold"], id => Assert.True(Skin(id).isSkinUnlocked));
        Assert.Equal((true, 70, "EmojiFace"), (Skin("PlasticToy").isSkinUnlockable, Game.skinProgress.Value, Game.skinProgressCurrentSkin.Value));
        Assert.Equal(("Wooden", 250), (Selected(SkinType.Blocks), Coins));
        // The old key has to go, or its list would be joined in again at a later start.
        Assert.False(PlayerPrefs.HasKey("Game.Skin.Unlocked"));
    }

    [Fact]
    public void Skins_that_are_only_tried_on_are_not_reported()
    {
        using (var game = OpenScreen(coins: 0))
        {
            // Default is left out because it is the skin tried on the first visit; the other two
            // are tried on the second.
            var others = SkinService.GetSkins(skin => skin.skinType.Value == SkinType.Blocks && skin.skinId.Value != "Default")[..2];
            foreach (var skin in others) skin.isSkinUnlocked = skin.isSkinSeen = true;
            game.Frames(3);
            Try("Default");
            game.Click("BackButton");
            game.Seconds(1);
            Open(game);
            foreach (var skin in others) Try(skin.skinId.Value);
            game.Click("BackButton");
            game.Seconds(1);
            Try(null);

            void Try(string? skin)
            {
                if (skin != null) game.Click(skin);
                game.Frames(3);
            }
        }
        // Read once the host is disposed. Three skins are clicked over two visits, but only two
        // Manual lines are expected: one for each visit, however many skins were tried during it.
        var reports = File.ReadLines(Path.Combine(Folder, ReportLog.FileName)).Where(line => line.Contains("skin_selected", StringComparison.Ordinal)).ToList();
        Assert.Equal(["Automatic", "Manual", "Manual"], reports.Select(line => line.Split("method=")[1].Split(' ')[0]));
    }

    [Fact]
    public void Levels_and_patience_open_skins()
    {
        string late;
        int level;
        using (var game = Start())
        {
            // Taken now for the second host: the id of the last skin that waits for time, and the
            // level that opens the first level skin.
            var waiting = Locked(SkinUnlockType.Time);
            (late, level) = (waiting[^1].skinId.Value, Locked(SkinUnlockType.Level)[0].skinUnlockOrder.Value);
            // One second past the first unlock time opens that skin and selects it, while the last
            // one stays locked.
            game.Host.Date.Date = waiting[0].skinUnlockTime.Value.AddSeconds(1);
            game.Frames(3);
            Assert.Equal(waiting[0].skinId.Value, Selected(SkinType.Blocks));
            Assert.False(Skin(late).isSkinUnlocked);
        }
        // A clock that was far ahead at the first start doesn't lock the skin for ever.
        Store(store =>
        {
            store.SetString($"Dravik.Skin.UnlockTime.{late}", DateTime.MaxValue.Ticks.ToString(CultureInfo.InvariantCulture));
            // Marks the levels before the wanted one as done: for level 5 these would be the keys
            // 0 to 3. Clearing the level played below then completes the count.
            for (var done = 0; done < level - 1; done++) store.SetInt($"Dravik.LevelComplete_{done}", 1);
        });
        using (var game = Start(level - 1))
        {
            var next = Locked(SkinUnlockType.Level)[0];
            Assert.Equal(level, next.skinUnlockOrder.Value);
            Clear(game);
            game.Until(() => GameHost.Find<LevelCompletePopupView>() != null);
            // Winning isn't enough: the skin opens when the next level starts, not while the popup
            // stands.
            Assert.False(next.isSkinUnlocked);
            LevelService.StartNextLevel();
            game.Frames(3);
            Assert.True(next.isSkinUnlocked);

            // For a time skin the unlock order is its wait in seconds. Moving the clock by that
            // much must suffice although the stored time is the largest a DateTime can hold.
            game.Host.Date.Date = game.Host.Date.Date.AddSeconds(Skin(late).skinUnlockOrder.Value);
            game.Frames(3);
            Assert.True(Skin(late).isSkinUnlocked);
        }
    }

    [Theory]
    [InlineData("taken")]
    [InlineData("given up")]
    [InlineData("quit")]
    public void A_full_skin_is_offered_until_the_player_has_chosen(string choice)
    {
        string offered;
        // At 95 a single win fills the meter, so each case reaches the offer on its first level.
        Store(store => store.SetInt("Dravik.Skin.Progress", 95));
        using (var game = Start())
        {
            offered = WinLevel(game);
            game.Click("GetSkinButton");
            game.Seconds(1);
            // The skin can't be turned down while the video runs; giving up the video comes first.
            Assert.False(GameHost.Find<SkinChoice>()!.LoseSkinButton.IsInteractable);
            if (choice == "given up")
            {
                game.Click("GiveUpButton");
                game.Seconds(1);
                game.Click("LoseSkinButton");
                var meter = GameHost.Find<PrizeMeter>()!;
                Assert.Equal("100%", meter.ProgressText.Text);
                game.Seconds(1.1);
                Assert.Equal(("Later", 1f), (meter.ProgressText.Text, meter.ProgressTextCanvasGroup.Alpha));
            }
            // Quitting leaves the block after one second, in the middle of the video and with no
            // choice made. The other two cases wait until the choice has been carried out.
            game.Seconds(choice == "quit" ? 1 : 8);
            if (choice != "quit")
            {
                // Taken means unlocked; given up means not unlocked but unlockable later. Either
                // way the progress starts again from 0.
                Assert.Equal((choice == "taken", choice == "given up", 0), (Skin(offered).isSkinUnlocked, Skin(offered).isSkinUnlockable, Game.skinProgress.Value));
                game.Click("ContinueButton");
                game.Seconds(2);
                Assert.False(Game.isLevelComplete);
            }
        }
        using (var game = Start())
        {
            var next = WinLevel(game);
            // Only the player who quit sees the same skin again; after a choice another one is
            // being filled.
            Assert.Equal(choice == "quit", next == offered);
            // Whoever wins the skin elsewhere goes on with the next one, and keeps the progress.
            SkinService.Win(Skin(next));
            // Noted before Choose runs, so the last line shows that moving on to another skin
            // leaves the progress alone.
            var progress = Game.skinProgress.Value;
            Assert.NotEqual(next, ProgressSkin.Choose(Game)!.skinId.Value);
            Assert.Equal(progress, Game.skinProgress.Value);
        }

        static string WinLevel(GameHost game)
        {
            game.Seconds(1);
            Clear(game);
            game.Until(() => GameHost.Find<LevelCompletePopupView>() != null);
            // Gives the popup time to fill its meter, so that its buttons can be pressed when the
            // caller goes on.
            game.Seconds(5);
            return Game.skinProgressCurrentSkin.Value;
        }
    }

    [Fact]
    public void Every_press_on_the_scene_shows_the_tap_effect_and_none_over_the_interface()
    {
        using var game = Start(Level);
        game.Seconds(1);
        Assert.Null(GameHost.Find<TapEffect>());
        game.Click("PauseButton");
        game.Seconds(1);
        Assert.Null(GameHost.Find<TapEffect>());
        // Ends the pause through the context and not with a button, which would be another press
        // on the interface.
        GameHost.Contexts.gameState.isPause = false;
        game.Seconds(1);
        // Twelve presses at x from 30 to 140 leave ten effects, so their number is capped.
        for (var i = 0; i < 12; i++) game.Click(new Vector2(30 + 10 * i, 300));
        Assert.Equal(10, World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<TapEffect>()).Count());
    }

    [Theory]
    [InlineData(-1, "")]
    [InlineData(int.MaxValue, "99999999999999999999, ,\uFFFF")]
    [InlineData(int.MinValue, "9223372036854775807")]
    [InlineData(7, "{\"Level\":")]
    public void A_start_with_every_stored_value_damaged_reaches_the_menu(int number, string text)
    {
        // This run exists only to have the game write a progress file with real keys to damage.
        using (var game = Start()) Clear(game);
        var file = Path.Combine(Folder, "progress.json");
        var content = JsonNode.Parse(File.ReadAllText(file))!;
        // Each value is replaced by one of its own kind, so the file stays readable and only its
        // contents are absurd. The nodes come from functions because a JsonNode can have just one
        // parent, and the keys are copied to a list because the object changes during the loop.
        foreach (var (kind, damaged) in new (string, Func<JsonNode>)[] { ("Ints", () => number), ("Floats", () => (float)number), ("Strings", () => text) })
            foreach (var key in content[kind]!.AsObject().Select(pair => pair.Key).ToList()) content[kind]![key] = damaged();
        File.WriteAllText(file, content.ToJsonString());

        using var again = new GameHost(new() { DataFolder = Folder }) { ExpectsErrors = true };
        again.Until(() => GameHost.Contexts.app.isGameReady);
        again.Seconds(2);
        // Stored selections now name no real skin, so each type must have fallen back to one that
        // exists.
        Assert.All(SkinService.GetSkinTypes(), type => Assert.NotNull(Game.GetEntityWithSkinSelected(type)));
        again.Click("PlayButton");
        again.Seconds(2);
        Assert.NotEmpty(Blocks);
    }

    /// <summary>
    /// The coins are added to what the start gave, and callers compare exact balances, so they
    /// count on starting with none. The caller owns the host and must dispose it.
    /// </summary>
    GameHost OpenScreen(int coins)
    {
        var game = Start(Level);
        CurrencyService.AddGoldCurrency(coins);
        Open(game.Play());
        return game;
    }

    static void Open(GameHost game)
    {
        game.Click("SkinButton");
        game.Until(() => GameHost.Find<SkinScreenView>() != null);
        game.Seconds(1);
    }
}
