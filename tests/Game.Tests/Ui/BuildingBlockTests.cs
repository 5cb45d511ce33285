/*
 * Tries single interface parts, and the main menu as a whole, inside a started game. Start gives a
 * game in play at level 4 with 100 coins, and Show puts one part into a view of its own and hands
 * it back after a frame. The tests then change a balance, a language, the pointer or the clock,
 * let frames pass and read what the part shows. Frames must pass between cause and check wherever
 * the part follows by itself. The contexts are reached through GameHost's static property, so a
 * test has to start its game before it touches them.
 */
using System.Numerics;
using Dravik.App.MainMenu;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class BuildingBlockTests
{
    [Fact]
    public void A_price_button_follows_the_balance_also_while_it_is_hidden()
    {
        using var game = Start();
        // The price is above half of the 100 coins: the first payment leaves 40, which is too
        // little for a second.
        var button = Show(game, box => box.PriceButton());
        button.Price = 60;
        Assert.True(button.TryPay("test", ""));
        Assert.Equal((false, false, 40), (button.UiElement.IsEnabled, button.TryPay("test", ""), CurrencyService.GetGoldCurrencyBalance()));

        button.SceneObject.SetActive(false);
        // Brings the balance to 60, exactly the price, while the button is inactive. It must be
        // enabled as soon as it is back, with no frame in between.
        CurrencyService.AddGoldCurrency(20);
        button.SceneObject.SetActive(true);
        Assert.True(button.UiElement.IsEnabled);
    }

    [Fact]
    public void A_video_that_is_given_up_says_so_and_frees_its_button()
    {
        using var game = Start();
        var button = Show(game, box => box.VideoButton());
        var answers = new List<string>();
        // The three callbacks share one list, so the check also proves that neither of the other
        // two was called and that the answer came only once.
        button.ShowRewardedVideo(new("test", "test"), () => answers.Add("seen"), () => answers.Add("failed"), () => answers.Add("given up"));
        game.Await("GiveUpButton");
        game.Click("GiveUpButton");
        game.Seconds(1);
        Assert.Equal(["given up"], answers);
        Assert.True(button.IsInteractable);
    }

    /// <summary>
    /// Each case runs for 30 frames of 100 ms, three seconds in all. From 61 seconds the whole
    /// seconds read 61, 60, 59 and 58, which makes four writes; from 7201 the text changes once, on
    /// falling below two hours. The last case runs on to minus two seconds and must stay at "0s"
    /// without another write.
    /// </summary>
    [Theory]
    [InlineData(7 * 86400 - 1, "6d 23h", 1)]
    [InlineData(2 * 3600 + 1, "1h 59m", 2)]
    [InlineData(61, "58s", 4)]
    [InlineData(1, "0s", 2)]
    public void A_countdown_is_written_only_when_it_reads_differently(int seconds, string text, int writes)
    {
        using var game = Start();
        var (left, written) = (TimeSpan.FromSeconds(seconds), 0);
        // Wraps the short format to count its calls. The first write, made while the part is
        // shown, counts too.
        var format = CountdownFormat.Short with { Write = span => { written++; return CountdownFormat.Short.Write(span); } };
        // The lambda captures the variable and not its value, so the countdown sees each
        // subtraction below.
        var countdown = Show(game, box => box.Heading().Counting(() => left, format));
        for (var frame = 0; frame < 30; frame++)
        {
            left -= TimeSpan.FromMilliseconds(100);
            game.Frames();
        }
        Assert.Equal((text, writes), (countdown.Label.Text, written));
    }

    [Fact]
    public void Tiles_close_ranks_and_stay_centred_within_the_screen()
    {
        using var game = Start();
        var (open, tiles) = (0, new List<TileButton>());
        GameHost.Contexts.gameState.isPause = true;
        GameHost.Contexts.game.CreateGameScreen(new Blueprint("Menu", () =>
        {
            var grid = MainMenuLayout.Menu(out _);
            // The condition reads the captured counter anew, so raising it in the loop below
            // brings out one more tile. It is 0 while the screen comes in.
            tiles.AddRange(Enumerable.Range(0, 8).Select(i => grid.MenuTile("Flag", Palette.Blue, "").ShownWhile(() => i < open)));
            return grid;
        }));
        game.Seconds(1);
        for (open = 1; open <= 8; open++)
        {
            game.Frames();
            // Tiles of a row must share exactly the same Y to fall into one group. Groups keep the
            // order in which their first tile was found, so the last group is the row of the last
            // tile.
            var rows = tiles.Where(tile => tile.IsActiveAndEnabled).Select(tile => tile.Transform.Position).GroupBy(place => place.Y).ToList();
            // Four tiles fill a row: with 4 open (4 + 3) / 4 gives one row, with 5 it gives two.
            Assert.Equal((open, (open + 3) / 4), (rows.Sum(row => row.Count()), rows.Count));
            Assert.All(rows, row => Assert.Equal(Screen.Width / 2f, row.Average(place => place.X), 1));
            // Y grows upwards. Half a tile's height is turned from the 1920 units of the layout
            // into pixels, so the centre of the last row lies high enough for its tiles to end
            // above the lower edge.
            Assert.True(rows[^1].Key > TileButtonLayout.MenuHeight / 2 * Screen.Height / 1920);
        }
    }

    [Fact]
    public void Tabs_tell_only_of_the_players_choice_of_another_one()
    {
        using var game = Start();
        var tabs = Show(game, box => box.Tabs());
        var chosen = new List<int>();
        tabs.Chosen += chosen.Add;
        foreach (var name in new[] { "A", "B", "C" }) tabs.Add(Palette.Blue, name).Named(name);
        // Setting the tab from code must raise no event, or a 1 would stand first in the list.
        tabs.Current = 1;
        game.Frames();
        // B is current already and the second C repeats the first, so only the first C and the A
        // are choices: 2, then 0.
        foreach (var name in new[] { "B", "C", "C", "A" }) game.Click(name);
        Assert.Equal([2, 0], chosen);
        Assert.Equal([true, false, false], tabs.Tabs.Select(tab => tab.IsCurrent));
    }

    [Fact]
    public void A_tooltip_stays_on_the_screen_and_a_second_one_gets_its_whole_time()
    {
        using var game = Start();
        var tooltip = Show(game, box => box.Tooltip());
        tooltip.Show(new Vector2(270, 400), "First");
        game.Seconds(1.5);
        // Points to 20 pixels from the right edge, where a bubble centred on the point would stick
        // out.
        tooltip.Show(new Vector2(Screen.Width - 20, 400), "Second");
        game.Seconds(1.5);
        // Three seconds after the first call and 1.5 after the second. Were the first one's time
        // still running, it would have hidden the bubble by now, since 2.5 seconds are enough to
        // end one, as the last check shows.
        Assert.Equal(1, tooltip.Group.Alpha);
        Assert.InRange(tooltip.Bubble.ToWorld(new(tooltip.Bubble.LocalRect.Max, 0)).X, Screen.Width - 40, Screen.Width);
        game.Seconds(1);
        Assert.Equal(0, tooltip.Group.Alpha);
    }

    [Fact]
    public void A_control_that_comes_to_light_under_a_still_pointer_is_explained_once_that_has_moved_and_until_it_is_read()
    {
        using var game = Start();
        // Two moves before the control exists, so that the pointer has come to rest at the centre
        // and no movement is left over for the control to notice.
        game.Host.MovePointer(Screen.Size / 2 - Vector2.UnitX);
        game.Frames();
        game.Host.MovePointer(Screen.Size / 2);
        game.Frames(2);
        var explanation = Show(game, box => box.BareButton(300, 300).At(0.5f, 0.5f).Explained("Help.Drill.Description"));
        game.Seconds(1);
        // Glides one pixel a frame to 30 pixels right of the centre. A pointer that is still
        // travelling must not bring up the help.
        Move(step => step);
        Assert.Equal(0, explanation.Tooltip.Group.Alpha);
        // Trembles between 30 and 31 pixels, as a hand does that holds the pointer in place. This
        // counts as resting, and the help appears.
        Move(step => 30 + step % 2);
        Assert.Equal(1, explanation.Tooltip.Group.Alpha);
        // The text stays for longer than 6.5 seconds and is gone after 8, well beyond the time of
        // a plain tooltip.
        game.Seconds(6.5);
        Assert.Equal(1, explanation.Tooltip.Group.Alpha);
        game.Seconds(1.5);
        Assert.Equal(0, explanation.Tooltip.Group.Alpha);

        // Puts the pointer at an offset from the centre, given by the number of the step, for 30
        // frames.
        void Move(Func<int, int> way)
        {
            for (var step = 1; step <= 30; step++)
            {
                game.Host.MovePointer(Screen.Size / 2 + way(step) * Vector2.UnitX);
                game.Frames();
            }
        }
    }

    [Fact]
    public void A_control_that_is_hidden_under_the_pointer_has_forgotten_it_when_it_comes_back()
    {
        using var game = Start();
        game.Host.MovePointer(Screen.Size / 2);
        game.Frames();
        var explanation = Show(game, box => box.BareButton(300, 300).At(0.5f, 0.5f).Explained("Help.Drill.Description"));
        game.Frames(2);
        // The pointer leaves while the control is inactive and can't notice it. If it still
        // believed the pointer to be over it, the small move in the far corner would bring up its
        // help.
        explanation.SceneObject.SetActive(false);
        game.Host.MovePointer(default);
        game.Frames();
        explanation.SceneObject.SetActive(true);
        game.Host.MovePointer(Vector2.One);
        game.Seconds(1);
        Assert.Equal(0, explanation.Tooltip.Group.Alpha);
    }

    [Fact]
    public void A_model_in_a_view_is_no_part_of_the_scene_and_goes_with_the_view()
    {
        using var game = Start();
        // Counted before the view exists, because the scene has solid pieces of its own. The eight
        // pieces of the logo must turn up on the image's stage only.
        var inScene = Stage.Current.Solid.Sum(batch => batch.Count);
        var image = Show(game, box => box.Logo(400));
        var model = image.Model;
        Assert.Equal((inScene, 8), (Stage.Current.Solid.Sum(batch => batch.Count), image.Stage.Solid.Sum(batch => batch.Count)));
        // Projects the centre and a point half the view's height above it, along the camera's own
        // upward direction. They lie 100 pixels apart, so the view is 200 pixels high on the
        // screen.
        Assert.Equal(100, (image.WorldToScreenPoint(image.CameraRotation.Rotate(Vector3.UnitY) * image.ViewHeight / 2) - image.WorldToScreenPoint(default)).Y, 1);

        image.SceneObject.SetActive(false);
        Assert.False(model.ActiveInHierarchy);
        image.SceneObject.Destroy();
        game.Frames();
        Assert.False(model.IsAlive);
    }

    [Fact]
    public void A_language_brings_its_font_and_its_picture()
    {
        using var game = Start();
        var config = GameHost.Contexts.config;
        // Set before the label and the sign are made, so that both start with these overwrites in
        // the configuration.
        config.ReplaceThemeConfig(config.theme with { FontOverwrite = [new("Serif", "German")], WorldFontOverwrite = [new("Mono", FontWeight.Light, "German")] });
        var label = Show(game, box => box.Heading("MainMenu.PlayButton"));
        var sign = new SceneObject("Sign").Add<WorldLabel>();
        sign.LocalizeTextKey = "MainMenu.PlayButton";
        var image = Show(game, box =>
        {
            var picture = box.Picture("Coin");
            picture.SceneObject.Add<UiLocalizedImage>().SpriteOverwrites = [new("French", Shapes.Pill), new("German", Shapes.Card)];
            return picture;
        });
        // No overwrite of a font fits the language at the start, so both fonts stay null, while
        // the image takes the first picture of its list.
        Assert.Equal((null, null, Shapes.Pill), (label.Label.Font, sign.Font, image.Sprite));

        GameHost.Contexts.app.ReplaceLanguage("German");
        game.Frames();
        Assert.Equal(("Serif", "Mono", "Spielen", Shapes.Card), (label.Label.Font, sign.Font, sign.Text, image.Sprite));
    }

    [Fact]
    public void An_image_shows_the_picture_that_a_text_names_and_keeps_it_if_there_is_none()
    {
        using var game = Start();
        var image = Show(game, box => box.Picture("Coin").SceneObject.Add<UiLocalizableImage>());
        image.LocalizeImageKey = "MainMenu.DefaultLogo.SpritePath";
        // This key has a text, but no picture goes by it, so the logo of the key before must stay.
        image.LocalizeImageKey = "LevelComplete.Text";
        Assert.Same(Picture.Find("Logo"), image.SceneObject.Get<UiImage>()!.Sprite);
    }

    [Fact]
    public void A_countdown_changes_its_units_with_the_language()
    {
        using var game = Start();
        // The time left is constant, so nothing but the change of language can cause the second
        // text.
        var countdown = Show(game, box => box.Heading().Counting(() => new(2, 3, 0, 0)));
        Assert.Equal("2d 3h", countdown.Label.Text);
        GameHost.Contexts.app.ReplaceLanguage("Russian");
        game.Frames();
        Assert.Equal("2д 3ч", countdown.Label.Text);
    }

    [Fact]
    public void A_list_of_entities_fills_the_cell_that_it_is_given()
    {
        using var game = Start();
        // Two entities and index 1, so that a source that hands out the first one whatever the
        // index fails.
        var (source, cell) = (new LoopScrollArrayEntitySource([GameHost.Contexts.game.CreateEntity(), GameHost.Contexts.game.CreateEntity()]), new Cell());
        source.ProvideData(cell, 1);
        Assert.Equal((2, GameHost.Contexts, source[1]), (source.Count, cell.Given.Contexts, cell.Given.Entity));
    }

    [Fact]
    public void The_menu_opens_once_whoever_has_paused_the_game()
    {
        using var game = Start();
        GameHost.Contexts.gameState.isPause = true;
        // Twice within one frame, before any system has run, and once more after it: neither way
        // may a second modal come about.
        MainMenuService.Open(GameHost.Contexts);
        MainMenuService.Open(GameHost.Contexts);
        game.Frames();
        MainMenuService.Open(GameHost.Contexts);
        game.Seconds(1);
        Assert.Single(GameHost.Contexts.game.GetGroup(GameMatcher.Modal));
    }

    [Fact]
    public void The_menu_moves_without_allocating()
    {
        using var game = Start();
        MainMenuService.Open(GameHost.Contexts);
        var quads = new List<Quad>();
        // Warms up first, so that opening the menu, compiling methods and growing buffers are over
        // before the bytes are counted. The list of quads is reused for the same reason.
        Run(900);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(120);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Run(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                game.Frames();
                Interface.Draw(quads);
            }
        }
    }

    /// <summary>
    /// Keeps what the source passes to it, so that the test can read it.
    /// </summary>
    sealed class Cell : ICell
    {
        public (Contexts Contexts, GameEntity Entity) Given { get; private set; }

        public void Setup(Contexts contexts, GameEntity entity) => Given = (contexts, entity);
    }

    static GameHost Start() => GameHost.Start(new() { Level = 4, Coins = 100 }).Play();

    /// <summary>
    /// Authors one part in a column of 1080 by 600 units. The part is assigned when the blueprint
    /// is built, so it can be returned only after that, and the frame gives it its first layout and
    /// update.
    /// </summary>
    static T Show<T>(GameHost game, Func<Box, T> author) where T : Component
    {
        T part = null!;
        GameHost.Contexts.game.CreateAppCanvasView(new Blueprint("Part", () =>
        {
            var column = Build.View<EngineView>(out _).Column();
            column.Rect.Size(1080, 600);
            part = author(column);
            return column;
        }));
        game.Frames();
        return part;
    }
}
