/*
 * Checks when the popup with new content appears over the main menu, which hangs on the version
 * stored under NewContentPopup.LatestVersion and on whether the player is new. The tests share the
 * WithNews setup and vary how the earlier sessions ended: normally, by a restart at a question, or
 * before the menu was reached.
 */
using Dravik.App.MainMenu;
using Dravik.App.Platform;
using Dravik.Meta.News;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta;

public class NewsTests
{
    /// <summary>
    /// Lists one text entry and two skins, one of them named Unknown. The popup is expected to hold
    /// 2 items, not 3.
    /// </summary>
    static GameSetup WithNews => new()
    {
        Config = { ["Dravik.NewContentPopupConfig"] = new { MainContent = new[] { new { Text = "Bombs", Sprite = "Bomb" } }, Skins = new[] { "Wooden", "Unknown" } } },
    };

    /// <summary>
    /// The known version decides: 0.9 and 0.0 are older than the app, 99.0 is newer, and "new" is
    /// no version number at all.
    /// </summary>
    [Theory]
    [InlineData("0.9", true)]
    [InlineData("0.0", true)]
    [InlineData("99.0", false)]
    [InlineData("new", false)]
    public void News_come_once_over_the_menu_after_an_update(string known, bool areShown)
    {
        using var game = GameHost.Start(WithNews with { Stored = new() { ["Rovudez.Session.FirstSession"] = 0, ["NewContentPopup.LatestVersion"] = known } });
        Assert.Equal(areShown, ModalService.HasPopup<NewContentPopup>());
        if (areShown)
        {
            Assert.Equal(2, GameHost.Find<NewContentPopup>()!.SceneObject.GetAllInChildren<NewContentPopupItem>().Count());
            game.Click("ContinueButton");
            Assert.True(ModalService.HasScreen<MainMenuView>() && !ModalService.HasPopup<NewContentPopup>());
        }
        game.Restart();
        Assert.False(ModalService.HasPopup<NewContentPopup>());
        // Showing the news stores the app's own version, which keeps the restart quiet. Otherwise
        // the known value stays as it was, so 99.0 is not lowered.
        Assert.Equal(areShown ? AppInfo.Version.ToString() : known, NewContentPopupService.LatestVersion);
    }

    [Fact]
    public void Who_closes_the_first_start_at_a_question_has_no_news_in_the_second()
    {
        var isFirst = true;
        using var game = GameHost.Start(WithNews with { Config = new(WithNews.Config) { ["App.LatestAppVersion"] = "99.0" } }, answer: game =>
        {
            // The first question is met with a restart, later ones with a click on SkipButton if
            // there is one. The final assertion includes isFirst, so the test cannot pass without
            // a question having been asked.
            if (isFirst)
            {
                isFirst = false;
                game.Restart();
            }
            else if (GameHost.Find("SkipButton") != null) game.Click("SkipButton");
        });
        Assert.False(isFirst || ModalService.HasPopup<NewContentPopup>());
    }

    [Fact]
    public void A_fresh_install_has_no_news_even_if_its_first_session_ends_before_the_menu()
    {
        // Built by the constructor instead of GameHost.Start, so that the test can step in as soon
        // as the game is active and end the first session there.
        using var game = new GameHost(new() { ConfigChanges = WithNews.Config });
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        GameHost.Contexts.app.isFirstSession = false;
        game.Seconds(2);
        Assert.False(ModalService.HasPopup<NewContentPopup>());
    }
}
