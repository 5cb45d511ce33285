/*
 * Follows the coins of a level from the win to the balance, through clicks, videos, covered popups
 * and games that end too early. The amount is fixed in levelEndCurrency when the level is won, and
 * reaches the balance later, when the player leaves the popup or the video is over. Tests that
 * need the popup go through Win, the others set the flags of the game state themselves. To see
 * what was stored, a test disposes the host and starts another one on the same folder.
 */
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Race;
using Dravik.Monetization.Ads;
using Dravik.Tests.Play;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Dravik.Util.Random;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public sealed class LevelEndTests : LevelTests
{
    /// <summary>A level that offers to multiply its coins.</summary>
    const int OfferingLevel = 3;

    static int Earned => Game.levelEndCurrency.Value;
    static string Counter => GameHost.Find<CurrencyUiView>()!.MoneyText.Text;

    [Fact]
    public void The_popup_leads_on_once_however_fast_the_clicks()
    {
        using var game = Start();
        Win(game);
        var (earned, config) = (Earned, GameHost.Contexts.config.levelCurrency);
        // Nothing is paid yet while the popup is open. The amount can be foretold, since it is
        // drawn with the level's index, here 0, as the seed.
        Assert.Equal((0, new RandomService(0).Int(config.CurrencyFromLevelCompleteMin, config.CurrencyFromLevelCompleteMax + 1)), (Coins, earned));
        // Only the first click may count: a second one that got through would complete another
        // level or pay again.
        for (var i = 0; i < 3; i++) game.Click("ContinueButton");
        game.Seconds(2);
        Assert.Equal((1, 1, earned), (LevelService.CompletedLevels, LevelService.CurrentLevel, Coins));
        Assert.Equal($"{earned}", Counter);
        Assert.False(ModalService.HasAnyModalUi);
        Assert.False(Game.hasLevelEndCurrency);
    }

    /// <summary>A kill between the two frames brings the level back: whatever was paid for it by then would be paid again.</summary>
    [Theory]
    [InlineData(SetUps.Shipped)]
    [InlineData(SetUps.Store)]
    [InlineData(SetUps.Variants)]
    public void Nothing_is_stored_of_a_win_before_the_level_counts(string setUp)
    {
        using var game = GameHost.Start(SetUps.Named(setUp) with { Level = 39, Stored = new() { ["Dravik.Puzzle.SkippedLevels"] = 0 } }).Play();
        DailyRaceService.StartDailyRace();
        Game.ReplaceCurrentUserLevelBarProgress(0.5f);
        game.Seconds(1);
        // Taken after the race and the level bar have had a second to store their own values, so
        // that only writes of the win can differ.
        var before = PreferenceStore.Current.All.ToArray();

        Game.isLevelCompleteRequested = true;
        game.Frames();
        Assert.True(Game.isLevelComplete);
        // Except leaves the pairs that are new or have another value than before.
        Assert.Empty(PreferenceStore.Current.All.Except(before));
        game.Frames();
        Assert.Equal(39, PreferenceStore.Current.GetInt(LevelService.CompletedLevelsKey));
    }

    [Theory]
    [InlineData("quit at once")]
    [InlineData("quit on the popup")]
    [InlineData("killed on the popup")]
    [InlineData("quit in the next level")]
    [InlineData("popup closed by somebody else")]
    [InlineData("popup covered")]
    public void The_coins_of_a_level_are_paid_once_whatever_comes_in_between(string what)
    {
        var progress = Path.Combine(Folder, "progress.json");
        var (earned, left) = (0, "");
        using (var game = Start())
        {
            // Clear stops before the popup has opened, so in this case the host is disposed with
            // the coins still waiting.
            if (what == "quit at once") Clear(game);
            else Win(game);
            earned = Earned;
            switch (what)
            {
                case "killed on the popup":
                    // Disposing the host may still write progress, which a kill wouldn't. The file
                    // is therefore copied here and put back after the host is gone, so the next
                    // start finds what was on disk at this moment.
                    PreferenceStore.Current.Flush();
                    left = File.ReadAllText(progress);
                    break;
                case "quit in the next level":
                    game.Click("ContinueButton");
                    game.Frames(3);
                    break;
                case "popup closed by somebody else":
                    ModalService.CloseAllPopups();
                    game.Seconds(1);
                    break;
                case "popup covered":
                    var cover = Game.CreateGamePopup("GenericPopup");
                    game.Seconds(1);
                    cover.Close();
                    game.Seconds(1);
                    game.Click("ContinueButton");
                    game.Seconds(1);
                    break;
            }
        }
        if (left != "") File.WriteAllText(progress, left);
        using (Start()) Assert.Equal((1, earned), (LevelService.CompletedLevels, Coins));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_multiplies_the_coins_and_a_refused_one_costs_nothing(bool watches)
    {
        using var game = Start(OfferingLevel);
        Win(game);
        var earned = Earned;
        game.Click("BonusButton");
        // The second click must not start another video or multiply twice.
        game.Click("BonusButton");
        game.Seconds(1);
        if (!watches) game.Click("GiveUpButton");
        game.Seconds(RewardedBreakView.Duration + 1);
        // A watched video pays the threefold sum at once. After a refused one the plain sum is
        // still waiting for ContinueButton.
        Assert.Equal(watches ? earned * 3 : 0, Coins);
        game.Click("ContinueButton");
        game.Seconds(1);
        // Leaving the popup adds nothing to a sum that is already paid: with 10 coins earned the
        // balance stays at 30, or goes from 0 to 10 without the video.
        Assert.Equal((OfferingLevel + 1, watches ? earned * 3 : earned), (LevelService.CompletedLevels, Coins));
    }

    [Fact]
    public void A_lost_level_pays_nothing_and_begins_anew()
    {
        using var game = Start();
        Game.isLevelFailed = true;
        game.Until(() => GameHost.Find<LevelFailPopupView>() != null);
        game.Seconds(2.5);
        game.Click("ContinueButton");
        game.Click("ContinueButton");
        game.Seconds(1);
        Assert.Equal((0, 0, false), (Coins, LevelService.CompletedLevels, Game.isLevelFailed));
        // The failure outlives the restart, because the figures belong to the level and not to one
        // attempt.
        Assert.Equal(1, Game.currentLevelMetaData.Data.Fails);
        Assert.False(ModalService.HasAnyModalUi);
    }

    /// <summary>Until the popup of the won level can be answered.</summary>
    static void Win(GameHost game)
    {
        Clear(game);
        game.Until(() => GameHost.Find<LevelCompletePopupView>() != null);
        // The popup exists before its buttons can be used, so its opening has to play out first.
        game.Seconds(4.5);
    }
}
