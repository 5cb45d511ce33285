/*
 * Checks the ways to reach a level other than by winning the one before: a link, a choice in the
 * level list, and cheats. Each test starts the game through GameHost, makes the jump, lets some
 * frames pass and reads the place back. The place is zero-based while the numbers in links and
 * setups are one-based or not, so the expected values shift by one in places.
 */
using Dravik.Levels.Categories;
using Dravik.Levels.Flow;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public sealed class LevelJumpTests
{
    static (int, int) Place => (LevelService.CompletedLevels, LevelService.CurrentLevel);

    /// <summary>
    /// Level 4 of the setup is place 3, so a row that expects 3 is one whose link is ignored: below
    /// zero, too large, or no number.
    /// </summary>
    [Theory]
    [InlineData("7", 7)]
    [InlineData("-5", 3)]
    [InlineData("2147483647", 3)]
    [InlineData("seven", 3)]
    public void A_link_leads_to_its_level_at_the_start_and_in_the_running_game(string value, int level)
    {
        var link = new Uri($"https://example.org/play?level={value}");
        using (var game = GameHost.Start(new() { Level = 4, Options = options => options with { Link = link } }).Play())
            Assert.Equal((level, level), Place);
        using (var game = GameHost.Start(new() { Level = 4 }).Play())
        {
            // The same link replaced while a level runs has to give the same place as one given at
            // the start.
            GameHost.Contexts.app.ReplaceDynamicLink(link);
            game.Frames(3);
            Assert.Equal((level, level), Place);

            // The restart follows without waiting for completion, and place 3 comes back: the jump
            // to 7 was not stored.
            game.TakeOut();
            game.Restart();
            Assert.Equal((3, 3), Place);
        }
    }

    /// <summary>
    /// Levels here are one-based, Play takes an index. In the second row level 40 counts as won
    /// already, through key 39, so nothing is told.
    /// </summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(30, false, 40)]
    [InlineData(25, false)]
    public void Who_went_ahead_in_the_list_is_told_of_the_shuffle_in_the_first_level_from_26_on(int level, bool isTold, int? won = null)
    {
        var setup = new GameSetup { Level = 20, With = ["Powerups"] };
        if (won != null) setup.Stored[$"Dravik.LevelComplete_{won - 1}"] = 1;
        using var game = GameHost.Start(setup);
        LevelCategoriesService.Play(41);
        game.Frames(2);
        LevelCategoriesService.Play(level - 1);
        game.Play();
        ModalService.CloseAllPopups();
        game.Seconds(1);
        Assert.Equal(isTold, GameHost.Find("Advice.Shuffle") != null);
        if (!isTold) return;

        // Level 35 shows no advice, yet going back to level 30 shows it again: it belongs to that
        // level, not to the first visit.
        LevelCategoriesService.Play(34);
        game.Seconds(2);
        ModalService.CloseAllPopups();
        game.Seconds(1);
        Assert.Null(GameHost.Find("Advice.Shuffle"));
        LevelCategoriesService.Play(level - 1);
        game.Seconds(2);
        ModalService.CloseAllPopups();
        game.Seconds(1);
        Assert.NotNull(GameHost.Find("Advice.Shuffle"));
        game.Seconds(Explanation.Duration + 1);
        Assert.Equal(0, GameHost.Find("Advice.Shuffle")!.Get<Advice>()!.Group.Alpha);
    }

    [Fact]
    public void Levels_that_a_cheat_has_passed_stay_done()
    {
        using var game = GameHost.Start(new()).Play();
        // Level 20 is index 19. Two steps complete 19 and 20 and lead to place 21; the step back
        // moves the place but keeps both marks.
        var cheats = new LevelCheats { Level = 20 };
        cheats.NextLevel();
        cheats.NextLevel();
        game.Frames(2);
        Assert.Equal((21, 21), Place);
        cheats.PreviousLevel();
        game.Frames(2);
        Assert.Equal((20, 20), Place);

        game.Restart();
        game.Play();
        Assert.Equal([19, 20], Enumerable.Range(0, 30).Where(LevelService.IsLevelComplete));
        Assert.Equal((21, 20), (cheats.Level, GameHost.Contexts.gameState.highestCompletedLevel.Value));
    }
}
