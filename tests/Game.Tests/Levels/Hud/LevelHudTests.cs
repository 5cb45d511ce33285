/*
 * Plays through the buttons of a running level: restart, skip, hint and the tooltip on skipping.
 * The tests click as a player would and wait out pop-ups and breaks in game seconds, then read
 * counters, flags and the number of blocks. Many waits are part of what is tested, since some
 * clicks have to be ignored when they come too soon or between two levels.
 */
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Levels.Hints;
using Dravik.Levels.Hud;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Xunit;

namespace Dravik.Tests.Levels.Hud;

public class LevelHudTests
{
    const int Level = 5;

    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void Help_comes_with_the_second_start_and_leads_to_the_next_level()
    {
        using var game = new GameHost(new() { Level = Level });
        game.Until(() => GameHost.Find<CurrentLevelView>()?.LevelText.Text == $"Level {Level}");
        game.Seconds(2);
        // A first attempt offers no skipping; the button comes once the level has been started
        // again.
        Assert.Null(GameHost.Find("SkipButton"));

        game.Click("RestartButton");
        game.Seconds(2);
        // One retry, and two starts in all: the counter of levels counts starts, not different
        // levels.
        Assert.Equal((1, 2), (Game.currentLevelMetaData.Data.Retries, Game.totalLevels.Value));

        // Who gives up the break stays in the level.
        game.Click("SkipButton");
        game.Seconds(1);
        game.Click("GiveUpButton");
        game.Seconds(1);
        Assert.False(Game.isLevelComplete);

        game.Click("SkipButton");
        game.Until(() => Game.isLevelComplete);
        // A skipped level counts as complete but carries a mark that it was not played out.
        Assert.True(Game.currentLevelMetaData.Data.Skipped);
        game.Seconds(0.5);
        // The click falls between the end of this level and the start of the next, when no window
        // may open.
        game.Click("SkinButton");
        game.Frames(3);
        Assert.False(ModalService.HasAnyModalUi);
        game.Seconds(1);
        // The next level is at its first start again, so the offer is gone.
        Assert.Null(GameHost.Find("SkipButton"));
    }

    [Fact]
    public void A_level_that_was_begun_takes_two_clicks_to_start_over_and_no_double_click()
    {
        using var game = GameHost.Start(new() { Level = 10 }).Play();
        var whole = GameHost.Blocks.Length;
        game.TakeOut(5);
        // Ends and resumes the game, so the level is one that was begun earlier and comes back
        // with five blocks missing.
        game.Kill();
        game.Play();
        game.Seconds(2);
        var arrow = GameHost.Middle(GameHost.Find("RestartButton")!);
        // The pointer stays there for all four clicks, which differ just in timing.
        game.Host.MovePointer(arrow);
        // The first click arms the button. The second follows after 0.2 seconds and is taken for a
        // double click, although it is held for half a second. After seven seconds the first has
        // lapsed, so the third merely arms again. The fourth, 0.6 seconds later, starts the level
        // over.
        foreach (var (pause, hold, isKept) in ((double, double, bool)[])[(0, 0, true), (0.2, 0.5, true), (7, 0, true), (0.6, 0, false)])
        {
            game.Seconds(pause);
            game.Host.Press();
            game.Seconds(hold);
            game.Frames();
            game.Host.Release();
            game.Frames(3);
            Assert.Equal(isKept ? whole - 5 : whole, GameHost.Blocks.Length);
        }
    }

    /// <summary>
    /// The last row is the counterpart: the same level 22 has a prize with one feature and none
    /// with the other.
    /// </summary>
    [Theory]
    [InlineData(10, "GiftBoxes", true)]
    [InlineData(20, "Jigsaws", true)]
    [InlineData(17, "Wheel", true)]
    [InlineData(22, "SlotMachine", true)]
    [InlineData(22, "Jigsaws", false)]
    public void Skipping_says_that_it_leaves_out_the_prize_of_the_level(int level, string feature, bool hasPrize)
    {
        // The tutorial is marked as seen beforehand so that it does not come up in these levels.
        using var game = GameHost.Start(new() { Level = level, With = [feature], Stored = { ["Dravik.GameMechanics.TutorialSeen.rotate_blocks"] = 1 } }).Play();
        game.Press("RestartButton");
        game.Seconds(2);
        game.Host.MovePointer(GameHost.Middle(GameHost.Find("SkipButton")!));
        game.Seconds(1);
        // The tooltip exists in both cases, so its alpha and not its presence tells whether it is
        // shown.
        Assert.Equal(hasPrize ? 1 : 0, GameHost.Find<BottomUiView>()!.SceneObject.GetInChildren<Tooltip>()!.Group.Alpha);
    }

    [Fact]
    public void A_level_that_is_solved_asks_for_no_video_to_skip_it()
    {
        using var game = GameHost.Start(new() { Level = Level }).Play();
        game.Click("RestartButton");
        game.Seconds(2);
        // Nothing is left to solve, but the button is still there and is clicked before the level
        // has ended.
        game.TakeOut();
        game.Click("SkipButton");
        game.Seconds(0.5);
        Assert.False(GameHost.Contexts.app.isShowingAd);
    }

    [Fact]
    public void A_hint_keeps_the_blocks_and_lasts_until_the_next_level()
    {
        using var game = GameHost.Start(new() { Level = Level }).Play();
        // This view is put up by hand, as the main level does not bring the one with the hint
        // button.
        Game.CreateGameCanvasView("Dravik BottomUiSkipAndHint");
        game.Frames(2);
        // Two restarts make three starts. The hint starts the level once more, hence the 4 below,
        // yet the blocks already taken out stay out.
        for (var start = 0; start < 2; start++)
        {
            game.Click("RestartButton");
            game.Seconds(2);
        }
        game.TakeOut(2);
        var left = GameHost.Blocks.Length;
        game.Click("HintButton");
        game.Seconds(RewardedBreakView.Duration + 3);
        // The hint is stored with the zero-based index of its level, so 4 for level 5.
        Assert.Equal((Level - 1, left, 4), (Game.levelHint.Value, GameHost.Blocks.Length, Game.totalLevels.Value));
        Assert.False(GameHost.Find<LevelHintView>()!.Button.IsInteractable);

        // The hint has been paid for with a break, so it must survive leaving the game in the same
        // level.
        game.Restart();
        game.Play();
        game.Await("SkipButton");
        Assert.Equal((Level - 1, true), (Game.levelHint.Value, Game.currentLevelMetaData.Data.Hint));

        new LevelCheats().NextLevel();
        game.Seconds(1);
        // The key has to go with the level; otherwise the hint would still be in store after a
        // later start.
        Assert.False(PreferenceStore.Current.HasKey(LevelService.LevelHintKey));
        Assert.Null(GameHost.Find("SkipButton"));
    }
}
