/*
 * Plays through the skin screen: its pages, the draws for coins and videos, the social skin, and
 * what is worn in the end. Open starts a game and enters the screen, Leave and Enter close and
 * reopen it, and ScrollTo brings a part into view before it is clicked. View, Page, Skin and the
 * others look things up in the running game at each use, so they follow the screen through a
 * restart.
 */
using System.Globalization;
using System.Numerics;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Meta.Skins.Selector;
using Dravik.Ui.Widgets;
using Dravik.Util.Objects;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class SkinScreenTests
{
    const string Social = "Ghost", VideoDraw = "UnlockRandomRewardedButton";

    static GameContext Game => GameHost.Contexts.game;
    static SkinScreenView View => GameHost.Find<SkinScreenView>()!;
    static SkinPageView Page => GameHost.Find<SkinPageView>()!;
    static string Worn => Game.GetEntityWithSkinSelected(SkinType.Blocks)!.skinSelected.Id;
    /// <summary>
    /// Fetched again at each use, so its length shrinks as skins are unlocked.
    /// </summary>
    static GameEntity[] ForVideos => SkinService.GetLockedSkinEntities(SkinUnlockType.RewardedRandom);

    static GameEntity Skin(string id) => Game.GetEntityWithSkinId(id)!;

    [Theory]
    [InlineData("")]
    [InlineData("file:///etc/passwd")]
    public void Without_a_web_address_only_its_owner_sees_the_social_skin(string address)
    {
        // The address has to be set before the screen opens. Neither an empty one nor one that
        // points to a file may bring up the skin.
        using var game = Open(() => Link(address));
        Assert.Null(GameHost.Find(Social));

        Leave(game);
        // Once owned, the skin is shown even though the address is still unusable.
        SkinService.Win(Skin(Social));
        Enter(game);
        Assert.NotNull(GameHost.Find(Social));
    }

    [Fact]
    public void Headings_are_written_in_the_letters_of_their_language_whatever_the_machine_speaks()
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("tr-TR");
        try
        {
            using var game = Open();
            Assert.Contains("SURPRISES FOR COINS", Page.SceneObject.GetAllInChildren<TextLabel>().Select(label => label.Text));
        }
        finally
        {
            // Runs after the game is disposed, and also when the test fails, so that later tests
            // get their culture back.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void The_social_skin_comes_half_a_second_after_its_page_is_opened()
    {
        using var game = Open(() => Link("https://example.org/dravik"));
        // The social skin's cell comes first in its section, right after the background.
        Assert.Equal(["Gradient", Social], GameHost.Find(Social)!.Transform.Parent!.Children.Take(2).Select(cell => cell.SceneObject.Name));
        // Inactive objects are included, so a hidden second view would be found too.
        Assert.Single(View.SceneObject.GetAllInChildren<SkinSelectionInstagramUnlockView>(includeInactive: true));

        ScrollTo(game, Social);
        // The second click comes before the skin is won and must not open the address again.
        game.Click(Social);
        game.Click(Social);
        Assert.Equal("https://example.org/dravik", Assert.Single(game.Host.OpenedAddresses).AbsoluteUri);
        Assert.False(Skin(Social).isSkinUnlocked);

        // Leaving takes a second, so the half second runs out while the screen closes. The skin
        // must be won all the same, and count as seen.
        Leave(game);
        Assert.True(Skin(Social) is { isSkinUnlocked: true, isSkinSeen: true });
        Assert.Contains("purchase_type=Instagram", Assert.Single(game.Reports("skin_unlocked")));
    }

    [Fact]
    public void Each_video_draws_one_skin_until_none_is_left()
    {
        using var game = Open();
        ScrollTo(game, VideoDraw);
        game.Click(VideoDraw);
        game.Seconds(1);
        // A video that is given up draws nothing: all three skins are still locked.
        game.Click("GiveUpButton");
        game.Seconds(5);
        Assert.Equal(3, ForVideos.Length);

        // The loop goes over the array as it was at the start, while ForVideos in its body is read
        // anew.
        foreach (var next in ForVideos)
        {
            game.SeeVideo(VideoDraw);
            // With several skins left, the drawn one stays locked while the light jumps. For the
            // last there is nothing to choose between, so it is unlocked at once: both sides are
            // false, false, then true.
            Assert.Equal(ForVideos.Length == 0, next.isSkinUnlocked);
            game.Seconds(3);
            Assert.Equal((true, next.skinId.Value), (next.isSkinUnlocked, Worn));
        }

        // Videos cost no coins, and with nothing left to draw the button is disabled.
        Assert.Equal(1000, CurrencyService.GetGoldCurrencyBalance());
        Assert.False(Page.UnlockRandomRewardedButton!.UiElement.IsEnabled);
        Assert.Contains(game.Reports(), report => report.Contains("skin_unlock_rewarded_random", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("the screen")]
    [InlineData("the game")]
    [InlineData("by a kill")]
    public void Who_leaves_during_the_draw_has_not_watched_in_vain(string left)
    {
        using var game = Open();
        // Ids are kept rather than entities, because the skins are looked up again after the game
        // has been restarted.
        var (first, second) = (ForVideos[0].skinId.Value, ForVideos[1].skinId.Value);
        ScrollTo(game, VideoDraw);
        game.SeeVideo(VideoDraw);
        // The video is over but the draw still runs, which is the moment to leave.
        Assert.False(Skin(first).isSkinUnlocked);
        if (left == "the screen") Leave(game);
        else if (left == "the game") game.Restart();
        else game.Kill();
        game.Seconds(3);
        // The first skin is won and worn; the second stays locked, so the video has not been paid
        // twice.
        Assert.Equal((true, false, first), (Skin(first).isSkinUnlocked, Skin(second).isSkinUnlocked, Worn));
    }

    [Fact]
    public void Coins_draw_no_skin_that_a_rank_has_won_already()
    {
        using var game = Open();
        var ids = SkinService.GetLockedSkins(SkinType.Blocks, SkinUnlockType.Money).Select(skin => skin.Id).ToArray();
        // Owed but not unlocked. The draw has to pass over ids[0] even though it still counts as
        // locked, and so gives ids[1].
        Win(ids[0]);
        Draw();
        Assert.Equal((false, true), (Skin(ids[0]).isSkinUnlocked, Skin(ids[1]).isSkinUnlocked));

        // The next rank comes while the light jumps.
        var coins = Coins;
        // The rank takes ids[2], the next in order, a second into the draw. The draw then gives
        // nothing, and the coins are as before.
        Draw(() => Win(ids[2]));
        Assert.Equal((coins, false), (Coins, Skin(ids[2]).isSkinUnlocked));

        // Now the remaining skins are owed as well. The button must be disabled although they are
        // still locked.
        foreach (var id in ids[3..]) Win(id);
        Draw();
        Assert.Equal((coins, false), (Coins, Page.UnlockRandomMoneyButton!.UiElement.IsEnabled));

        // Records the debt without paying it, as a rank does whose popup is still open.
        static void Win(string id) => RewardService.Owe(new SkinReward(id, 25), new("rank"));

        void Draw(Action? meanwhile = null)
        {
            game.Click("UnlockRandomMoneyButton");
            game.Seconds(1);
            meanwhile?.Invoke();
            game.Seconds(3);
        }
    }

    [Fact]
    public void A_skin_that_was_put_on_unseen_glows_and_is_marked_until_it_is_clicked()
    {
        using var game = Open();
        var cell = Page.Cells[Skin("Wooden")];
        // Unlocked from outside the screen, without a click on it. The skin is put on, but the
        // player hasn't noticed it yet.
        Skin("Wooden").isSkinUnlocked = true;
        game.Seconds(1);
        Assert.Equal(("Wooden", true, true), (Worn, cell.News.Active, cell.RotatorImage.SceneObject.ActiveSelf));

        // Turning to the other page and back doesn't count as having seen the skin.
        View.SetPage(1);
        game.Seconds(1);
        View.SetPage(0);
        game.Seconds(1);
        Assert.True(cell.News.Active);

        game.Click("Wooden");
        game.Seconds(1.2);
        Assert.Equal((false, false), (cell.News.Active, cell.RotatorImage.SceneObject.ActiveSelf));
        // No skin of this type may stay marked as unseen in the game either, not just in the cell.
        Assert.Null(Game.GetEntityWithUnseenThemes(SkinType.Blocks));
    }

    [Fact]
    public void The_coins_show_only_where_they_buy_something()
    {
        var catalogue = () => GameHost.Contexts.config.skins;
        // The first page loses its sections that sell for coins before the screen is built; the
        // second stays as it was.
        using var game = Open(() => catalogue().SkinPages =
            [catalogue().SkinPages[0] with { Sections = [SkinUnlockType.Level, SkinUnlockType.Instagram] }, catalogue().SkinPages[1]]);
        Assert.Equal((0, SkinPageButtons.None), (View.MoneyPool.Alpha, Page.Buttons));
        Assert.Equal("FOR LEVELS", Page.SceneObject.GetInChildren<UiLabel>()!.Text);
        Assert.Null(GameHost.Find(Social));

        // There are two pages, 0 and 1, so 7 is brought down to 1.
        View.SetPage(7);
        game.Seconds(1);
        Assert.Equal((1, 1f, true), (View.GetPage(), View.MoneyPool.Alpha, View.HasEnoughMoney));
    }

    /// <summary>
    /// The numbers are the way per frame. 19 to the side is too slow, 22 is enough, and 22 with 30
    /// upwards is more of a scroll than a swipe.
    /// </summary>
    [Theory]
    [InlineData(-19, 0, 0)]
    [InlineData(-22, 0, 1)]
    [InlineData(-22, 30, 0)]
    public void Only_a_brisk_swipe_to_the_side_turns_the_page(int x, int y, int page)
    {
        using var game = Open();
        for (var frame = 0; frame < 6; frame++)
        {
            // Frame 0 puts the pointer in the middle, where it is pressed; five moves follow
            // without a release, so -22 ends 110 to the left.
            game.Host.MovePointer(Screen.Size / 2 + new Vector2(x, y) * frame);
            if (frame == 0) game.Host.Press();
            game.Frames(1);
        }
        Assert.Equal(page, View.GetPage());
    }

    [Fact]
    public void An_arrow_shows_while_there_is_more_in_its_direction()
    {
        using var game = Open();
        // At the top there is nothing above, so only the arrow down is shown. In between, both may
        // show; at the bottom the lower one goes.
        Assert.Null(GameHost.Find("ScrollToTopButton"));
        game.Click("ScrollToBottomButton");
        game.Seconds(2);
        Assert.NotNull(GameHost.Find("ScrollToTopButton"));

        Page.List.ScrollToTheBottom();
        game.Frames(2);
        Assert.Null(GameHost.Find("ScrollToBottomButton"));
    }

    [Fact]
    public void A_configured_order_holds_for_records_and_queries_and_only_for_its_run()
    {
        // The list holds an unknown name, a space and a repeated skin. None may upset the order:
        // Trail8 is expected at 0, the place of its first mention.
        using (GameHost.Start(new() { Config = { ["Dravik SkinConfig.SkinUnlockOrder"] = "Trails.Trail8,nothing, Trails.Trail6,Trails.Trail8" } }))
        {
            Assert.Equal([("Trails.Trail8", 0), ("Trails.Trail2", 1), ("Trails.Trail6", 2)], Trails());
            // The query returns its skins in unlock order, not in the order asked for, and drops
            // the unknown id and those not locked behind coins.
            Assert.Equal(["Trails.Trail2", "Wooden", "Puffy"],
                SkinService.GetLockedSkins<SkinData>(["Puffy", "gone", "Trails.Trail2", "Default", "Gold", "Wooden"], SkinUnlockType.Money).Select(skin => skin.Id));
            // Asking for the wrong record type throws; it doesn't quietly give an empty list.
            Assert.Throws<InvalidCastException>(() => SkinService.GetLockedSkins<TapSkinData>(SkinType.Blocks));
        }
        // A new run without the setting has Trail8 last again, so the configured order has not
        // leaked out of the first run.
        using (GameHost.Start(new())) Assert.Equal(("Trails.Trail8", 3), Trails()[^1]);

        static (string, int)[] Trails() =>
            [.. SkinService.GetLockedSkins<TrailSkinData>(SkinType.Trails, SkinUnlockType.Money).Select(skin => (skin.Id, skin.UnlockOrder))];
    }

    [Fact]
    public void A_reload_makes_every_choice_one_of_the_start()
    {
        using var game = Open();
        game.Click("Default");
        // Taking the flag away and setting it again stands for a save being loaded anew. The click
        // on Default then no longer counts as the player's choice in this run.
        GameHost.Contexts.app.isCloudSaveLoaded = false;
        GameHost.Contexts.app.isCloudSaveLoaded = true;
        game.Frames(2);
        Assert.Equal(SkinSelectionMethod.Startup, Game.GetEntityWithSkinSelected(SkinType.Blocks)!.skinSelected.Method);
    }

    [Fact]
    public void The_default_provider_ends_a_level_with_chests_or_a_skin_while_there_are_any()
    {
        using var game = GameHost.Start(new()).Play();
        var rules = DefaultSkinLevelProvider.Create().Rules;
        Assert.Equal("Dravik LevelCompleteSkinPopup", rules.ForComplete(GameHost.Contexts));
        // With the last progress skin won, the level ends with the plain popup.
        Array.ForEach(SkinService.GetLockedSkinEntities(SkinUnlockType.Progress), SkinService.Win);
        Assert.Equal("Dravik LevelCompletePopup", rules.ForComplete(GameHost.Contexts));
        // A waiting chest is enough to bring up the chests' popup, even with no skin left.
        Game.isChestReady = true;
        Assert.Equal("ChestsPopup", rules.ForComplete(GameHost.Contexts));
    }

    /// <summary>
    /// The callback runs in the started game but before the screen is entered, so what it changes
    /// is there when the screen is built.
    /// </summary>
    static GameHost Open(Action? before = null)
    {
        var game = GameHost.Start(new() { Level = 12, Coins = 1000 }).Play();
        before?.Invoke();
        Enter(game);
        return game;
    }

    /// <summary>
    /// Replaces the whole localization with this one line, so other texts are no longer found in
    /// it.
    /// </summary>
    static void Link(string address) => GameHost.Contexts.app.ReplaceLocalization(new($"Links.Instagram={address}", null));

    static void Enter(GameHost game)
    {
        game.Click("SkinButton");
        game.Seconds(1);
    }

    static void Leave(GameHost game)
    {
        game.Host.PressKey(Key.Escape);
        game.Seconds(1);
    }

    static void ScrollTo(GameHost game, string part)
    {
        // A part outside the visible list can't be clicked; the two frames let the list settle at
        // its new place.
        Page.List.FocusOnItem(GameHost.Find(part)!.Rect);
        game.Frames(2);
    }
}
