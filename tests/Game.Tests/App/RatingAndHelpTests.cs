/*
 * Plays through the rating question and the help desk by clicking named buttons, then checks open
 * modals, opened web addresses and analytics reports. The rating tests depend on the configured
 * store address and share `WinAndContinueTwice`, which wins a level and presses the continue
 * button twice. The help tests open the desk from the settings and also replace it with
 * `SilentDesk`, which never becomes ready. Double presses are deliberate throughout: they must
 * have the effect of one.
 */
using Dravik.App.Network;
using Dravik.App.Rating;
using Dravik.App.Settings;
using Dravik.App.Support;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Canvases;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;
using Dravik.Util.Tasks;
using Xunit;

namespace Dravik.Tests.App;

public class RatingAndHelpTests
{
    const string Store = "https://store.example/dravik";

    static Contexts Contexts => GameHost.Contexts;

    static void WinAndContinueTwice(GameHost game)
    {
        game.Play();
        // Closes popups and lets a second pass until none is left, since anything still open would
        // be in the way of playing the level.
        for (; ModalService.HasAnyModalUi; game.Seconds(1)) ModalService.CloseAllPopups();
        game.Play().TakeOut();
        game.Await("ContinueButton");
        game.Seconds(3);
        var button = GameHost.Find("ContinueButton")!.Get<UiButtonBase>()!;
        // Both clicks go straight to the button within one frame, so the second arrives before the
        // popup can have gone.
        button.InvokeButtonClick();
        button.InvokeButtonClick();
        game.Seconds(1);
    }

    /// <summary>
    /// Either answer closes the question and leads on. Only "RateButton" opens a page, hence the
    /// expected counts 1 and 0.
    /// </summary>
    [Theory]
    [InlineData("RateButton", 1)]
    [InlineData("CloseButton", 0)]
    public void The_player_is_asked_once_and_goes_on_to_the_next_level(string answer, int openedPages)
    {
        using var game = GameHost.Start(new() { Level = 20, Config = { ["App.StoreUrl"] = Store, ["Level.RatePopupLevelInterval"] = 1 } });
        WinAndContinueTwice(game);
        Assert.True(ModalService.HasModal<RatingPopupView>());
        Assert.Empty(game.Host.OpenedAddresses);
        game.Click(answer);
        game.Seconds(2);
        Assert.False(ModalService.HasModal<RatingPopupView>() || ModalService.HasModal<LevelCompletePopupView>());
        // Starting at level 20, one win makes 20 completed levels. If the second click counted
        // too, the number would be higher.
        Assert.Equal((20, openedPages), (LevelService.CompletedLevels, game.Host.OpenedAddresses.Count));

        // The interval of 1 would allow the question after this win as well, but the list of
        // reports still holds the single one from before the restart.
        game.Restart();
        WinAndContinueTwice(game);
        Assert.Equal(["rate trigger=level_complete"], game.Reports("rate "));
    }

    [Fact]
    public void Without_a_store_nothing_asks_for_a_rating()
    {
        using var game = GameHost.Start(new() { Level = 20 });
        Assert.Null(GameHost.Find("RateButton"));
        WinAndContinueTwice(game);
        game.Seconds(1);
        Assert.False(ModalService.HasModal<RatingPopupView>() || ModalService.HasModal<LevelCompletePopupView>());
        Assert.Equal(20, LevelService.CompletedLevels);
        // With no store to send the player to, the question counts as settled, although no page
        // was opened.
        Assert.True(Contexts.app.isAppRated);
        Assert.Empty(game.Host.OpenedAddresses);
    }

    [Fact]
    public void The_rate_buttons_open_the_store_and_leave_the_question_open()
    {
        using var game = GameHost.Start(new() { Config = { ["App.StoreUrl"] = Store } });
        game.Click("RateButton");
        game.Click("SettingsButton");
        game.Seconds(1.5);
        game.Click("RateButton");
        Assert.Equal([Store, Store], game.Host.OpenedAddresses.Select(address => address.AbsoluteUri));
        Assert.Equal(["rate trigger=main_menu", "rate trigger=settings"], game.Reports("rate "));
        // Opening the store from the menu or the settings doesn't count as an answer, so the
        // question after a level can still come.
        Assert.False(Contexts.app.isAppRated);
    }

    [Fact]
    public void The_help_opens_once_each_time_also_without_a_network()
    {
        using var game = GameHost.Start(new() { Config = { ["Service.AndroidBannerAdUnitId"] = "banner" } });
        game.Host.HasNetwork = false;
        game.Click("SettingsButton");
        // The second visit shows that leaving with Escape puts everything back: the settings
        // screen is there, the banner has returned, and the desk can be opened anew.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Seconds(1.5);
            game.Click("SupportButton");
            game.Click("SupportButton");
            game.Seconds(1);
            // Counts the view entities instead of asking whether a modal exists, because only a
            // count reveals a second desk opened by the second click.
            Assert.Single(Contexts.game.GetGroup(GameMatcher.View), entity => entity.view.Value is HelpDeskView);
            Assert.Equal(game.Folder, GameHost.Find<HelpDeskView>()!.Folder.Text);
            Assert.False(Contexts.app.isAsyncLoading || UiBanner.Current!.HasBanner);
            game.Type("", Key.Escape);
            Assert.False(ModalService.HasModal<HelpDeskView>());
            Assert.True(ModalService.HasScreen<SettingsScreenView>() && UiBanner.Current!.HasBanner);
        }
    }

    /// <summary>
    /// Reports `Initializing` forever, so whoever waits for the desk has to end the wait by a time
    /// limit.
    /// </summary>
    sealed class SilentDesk : HelpDeskView
    {
        public override HelpDeskStatus Status => HelpDeskStatus.Initializing;
    }

    [Fact]
    public void A_help_desk_that_never_gets_ready_is_given_up()
    {
        using var game = GameHost.Start(new() { ExpectsErrors = true });
        SupportService.Instance.HelpDesk = new Blueprint("SilentDesk", () =>
        {
            var screen = Build.Screen(out SilentDesk view);
            // One text serves both fields, as the test needs them filled but never reads them.
            view.Folder = view.Version = screen.Text();
            return screen;
        });
        // The task isn't awaited because it can finish only while the game's time is moved on
        // below.
        SupportService.Instance.Show().FireAndForget();
        game.Seconds(4.5);
        // The wait is still on at 4.5 seconds and over at 5.5, so the limit lies between them.
        // Giving up clears the loading state, shows the popup about the connection and logs one
        // error.
        Assert.True(Contexts.app.isAsyncLoading);
        game.Seconds(1);
        Assert.False(Contexts.app.isAsyncLoading || ModalService.HasModal<HelpDeskView>());
        Assert.True(ModalService.HasModal<NoInternetPopupView>());
        Assert.Single(game.Errors);
    }
}
