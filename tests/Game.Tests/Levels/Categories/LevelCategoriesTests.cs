/*
 * Plays the list of level categories in the real game: when its tile appears, where a chosen level
 * leads, how the player gets back, and what outlives a restart. Most tests start a GameHost at
 * some level, with stored progress or changed configuration, then click through the screens or
 * call LevelCategoriesService.Play, and compare Place. Going to an old level sets the completed
 * count back too, so the furthest level is kept apart, under the key in Highest. Rows, Open and
 * Win do the reading, clicking and winning that the tests share.
 */
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Levels.Categories;
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Meta.Challenges;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rank;
using Dravik.Tests.Meta.Challenges;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.Levels.Categories;

public sealed class LevelCategoriesTests
{
    const string Highest = "Dravik.LevelCategories.HighestLevel", Active = "Dravik.LevelCategories.Active";

    static GameContext Game => GameHost.Contexts.game;
    static LevelCategoriesUiView List => GameHost.Find<LevelCategoriesUiView>()!;
    /// <summary>
    /// Both services count from zero, and the 1 turns that into the player's numbers. On an old
    /// level both values go back: from 41, the tile "Level 8" gives (8, 8).
    /// </summary>
    static (int Level, int Played) Place => (LevelService.CompletedLevels + 1, LevelService.CurrentLevel + 1);

    [Fact]
    public void The_fifth_win_brings_a_tile_that_calls_until_the_list_was_seen()
    {
        // At level 5 four levels are won, so the win below is the fifth.
        using var game = GameHost.Start(new() { Level = 5 });
        Assert.Null(GameHost.Find("OpenLevelCategoriesButton"));
        Win(game.Play());
        game.PressAtRest("PauseButton");
        game.Await("OpenLevelCategoriesButton");
        Assert.True(IsCalling());

        game.Click("OpenLevelCategoriesButton");
        game.Await(LevelCategoriesService.Screen);
        // Nothing held in memory survives this. The tile can only be quiet afterwards because the
        // visit to the list was stored.
        game.Kill();
        Assert.False(IsCalling());
        // Reports reads the log over both starts, so the unlock must not be reported a second time
        // after the restart.
        Assert.Single(game.Reports("temp_event event=vrk_level_unlock details=level_difficulty:medium_and_hard"));
        Assert.Contains("level_difficulty=easy", game.Reports("level_start")[0]);

        static bool IsCalling() => GameHost.Find("OpenLevelCategoriesButton")!.Get<UiPulse>()!.Active;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_old_level_leads_on_to_the_one_after_it_and_the_menu_leads_back(bool isRestarted)
    {
        using var game = GameHost.Start(new() { Level = 41 });
        Assert.Null(GameHost.Find("NextLevelButton"));
        Open(game, "Group 1", "Level 8");
        Assert.Equal((8, 8), Place);
        Win(game.Play());
        // A won old level leads to its neighbour 9, not back to 41.
        Assert.Equal(((9, 9), "Level 9"), (Place, GameHost.Find<CurrentLevelView>()!.LevelText.Text));

        // The menu is reached by a new start or by the pause button. The way back must be offered
        // in both, so it cannot hang on the running session.
        if (isRestarted) game.Kill();
        else game.PressAtRest("PauseButton");
        game.PressAtRest("NextLevelButton");
        game.Seconds(1);
        Assert.Equal(((41, 41), false), (Place, GameHost.Contexts.gameState.isPause));
        game.Restart();
        Assert.Equal((41, 41), Place);
    }

    [Fact]
    public void Who_goes_ahead_finds_open_what_the_levels_in_between_bring()
    {
        using var game = GameHost.Start(new() { Level = 7, With = ["Powerups"] }).Play();
        // Play counts from zero, so this is level 63, far beyond the seventh, where the game
        // began.
        LevelCategoriesService.Play(62);
        game.Seconds(2);
        Assert.DoesNotContain(Enum.GetValues<PowerupType>(), type => new Powerup(type).IsLocked);
        game.OpenList();
        Assert.Equal((ChallengeState.Available, ChallengeState.Available), (ChallengeSteps.StateOf(0), ChallengeSteps.StateOf(2)));
    }

    [Fact]
    public void What_has_opened_stays_open_on_an_old_level()
    {
        using var game = GameHost.Start(new() { Level = 41, With = [.. FeatureSwitches.All.Except(["DailyRewards", "Race"])] });
        game.Seconds(2);
        var offered = Buttons();
        LevelCategoriesService.Play(1);
        game.Seconds(2);
        Assert.True(NormalLevelUpBarService.IsActive);

        game.Kill();
        game.Seconds(2);
        Assert.Equal((2, 2), Place);
        // Only buttons that went missing fail the test. Others may have come in addition.
        Assert.Empty(offered.Except(Buttons()));

        // Climbs from the list's tile to the view that holds it, and takes the names of the active
        // buttons in there.
        static string[] Buttons() =>
            [.. GameHost.Find("OpenLevelCategoriesButton")!.GetInParents<EngineView>()!.SceneObject.GetAllInChildren<UiButtonBase>()
                .Where(button => button.SceneObject.ActiveInHierarchy).Select(button => button.SceneObject.Name)];
    }

    [Theory]
    [InlineData(20, false, 3)]
    [InlineData(20, true, 0)]
    [InlineData(240, false, 3)]
    public void A_level_has_its_prizes_until_it_is_won(int level, bool isWon, int prizes)
    {
        // The stored highest level is at least 60, so level 20 lies below it whether won or not.
        // The first two cases differ only in the start, at 20 or at 21, and the prizes must follow
        // that.
        using var game = GameHost.Start(new()
        {
            Level = isWon ? level + 1 : level,
            Stored = { [Highest] = Math.Max(60, level - 1) },
            With = ["Wheel", "GiftBoxes", "Jigsaws"],
            Config = { ["MiniGames.WheelSpinLevelStart"] = 19, ["Dravik.PieceCollectStart"] = 20, ["Dravik.PieceCollectStartInterval"] = 5 },
        });
        LevelCategoriesService.Play(level - 1);
        game.Seconds(4);
        // Three kinds of prize, each counted once: a popup at the level's end or a mini game, a
        // gift box, and a puzzle piece.
        bool[] found = [Game.hasLevelEndOverridePopup || Game.GetGroup(GameMatcher.MiniGame).Count > 0, GiftBoxService.GetGiftBoxes(Game).Count > 0, Game.isPuzzlePieceReady];
        Assert.Equal(prizes, found.Count(isThere => isThere));
    }

    [Fact]
    public void Groups_and_tiles_show_where_the_player_stands()
    {
        // The categories end at levels 10, 30 and 60 and are cut into groups of 8. The second one,
        // 11 to 30, therefore gives 11 to 18, 19 to 26 and a short rest, 27 to 30.
        using var game = GameHost.Start(new()
        {
            Level = 22,
            With = ["Combo"],
            Stored = { ["Combo.Level19"] = 7 },
            Config = { ["Dravik.LevelCategories"] = (int[])[10, 30, 60], ["Dravik.LevelCategoriesDivisionSize"] = 8 },
        });
        Open(game);
        Assert.Equal(["Done 11 to 18", "Running 19 to 26", "Level 22", "Locked 27 to 30"], Rows());

        game.Click("Group 2");
        game.Seconds(1);
        // In the group 19 to 26, with the player on 22: three levels are won, one is running and
        // four are locked.
        Assert.Equal([3, 1, 4], List.Tiles.SceneObject.GetAllInChildren<LevelCategoriesLevelView>().CountBy(tile => tile.State).Select(count => count.Value));
        Assert.Equal("7", List.MaxComboView.MaxComboText.Text);
        game.Click("Level 23");
        // Level 23 is still locked, so the click changes neither the place nor the button for
        // quick play.
        Assert.Equal(((22, 22), "Level 22"), (Place, List.QuickPlayButton.LevelLabel.Text));

        game.Click("Category 3");
        // The third category is open at its first level although the second is unfinished: each
        // has a running level of its own.
        Assert.Equal(["Running 31 to 38", "Level 31", "Locked 39 to 46", "Locked 47 to 54", "Locked 55 to 60"], Rows());
        game.Click("Category 1");
        game.Frames(2);
        game.Click("Group 2");
        // In a category that is won through there is no level to go on with, so the button is
        // hidden.
        Assert.False(List.QuickPlayButton.SceneObject.ActiveInHierarchy);
        // The first escape leads from the tiles back to the groups, the second closes the list.
        game.Escape();
        Assert.Equal(["Done 1 to 8", "Done 9 to 10"], Rows());
        game.Escape();
        Assert.False(ModalService.HasScreen<LevelCategoriesUiView>());
    }

    [Fact]
    public void The_running_level_just_goes_on_and_escape_still_pauses()
    {
        using var game = GameHost.Start(new() { Level = 8 });
        Open(game, "PlayLevelButton");
        Assert.Equal((1, false), (Game.totalLevels.Value, ModalService.HasAnyModalUi));
        game.Play().Escape();
        Assert.True(GameHost.Contexts.gameState.isPause);
    }

    [Fact]
    public void A_tile_leads_out_of_the_challenge_of_the_same_number()
    {
        using var game = GameHost.Start(new() { Level = 25 }).Play().Enter(0);
        game.PressAtRest("PauseButton");
        Open(game, "Group 1", "Level 1");
        // The challenge and the tile share a number, so Place alone could not tell whether the
        // player has left the challenge.
        Assert.Equal((true, (1, 1)), (LevelService.IsOnMainTrack, Place));
    }

    [Fact]
    public void Past_the_hard_levels_a_row_leads_to_the_furthest_replay()
    {
        using var game = GameHost.Start(new() { Level = 233, Stored = { [Highest] = 249 } });
        Open(game);
        Assert.Equal("Levels Won", Rows()[^1]);
        game.Click("PlayLevelButton");
        game.Seconds(1);
        // The button leads to the stored 249 and not to level 233, where the game began, and the
        // level counts as reused.
        Assert.Equal((249, true), (LevelService.CompletedLevels, Game.isLevelReused));
    }

    /// <summary>
    /// The further of two places wins. A highest of 40 won levels puts the player on 41, while 0
    /// lies behind the progress and leaves level 8. The active category is cleared in both cases.
    /// </summary>
    [Theory]
    [InlineData(40, 41)]
    [InlineData(0, 8)]
    public void Without_the_list_the_player_is_back_on_the_furthest_level(int highest, int level)
    {
        using var game = GameHost.Start(new() { Level = 8, Stored = { [Active] = 1, [Highest] = highest }, Config = { ["Dravik.LevelCategoriesEnabled"] = false } });
        Assert.Equal(((level, level), 0), (Place, PlayerPrefs.GetInt(Active)));
        Assert.Null(GameHost.Find("OpenLevelCategoriesButton"));
    }

    [Fact]
    public void With_the_list_all_earlier_levels_count_as_won()
    {
        using var game = GameHost.Start(new() { Stored = { ["Dravik.CompletedLevels"] = 12, ["Dravik.HighestLevel"] = 12 } });
        game.Kill();
        Assert.Equal((12, 12), (LevelService.GetCompleteLevelsForCategory(0), LevelCategoriesService.HighestLevel));
    }

    /// <summary>
    /// Empty parts are skipped, and a blank text leaves the standard 60 without complaint. A part
    /// that is no number, a missing category or a falling order rejects the whole text, with one
    /// error in the log.
    /// </summary>
    [Theory]
    [InlineData("10;;30;60", 10, 0)]
    [InlineData(" ", 60, 0)]
    [InlineData("10;x;60", 60, 1)]
    [InlineData("10;30", 60, 1)]
    [InlineData("10;60;30", 60, 1)]
    public void Only_sound_categories_are_taken_from_outside(string remote, int easyLevels, int errors)
    {
        // Without ExpectsErrors, the host would throw at the first logged error, before the count
        // could be compared.
        using var game = GameHost.Start(new() { ExpectsErrors = true, Config = { ["Dravik.RemoteLevelCategories"] = remote } });
        Assert.Equal((easyLevels, errors), (LevelService.GetCategoryLevelCount(0), game.Errors.Count));
    }

    [Fact]
    public void An_active_category_moves_the_file_but_not_the_number()
    {
        using var game = GameHost.Start(new() { Level = 66 });
        var blocks = Game.currentLevelMaximumNumberOfBlocks.Value;
        Game.ReplaceActiveLevelCategory(1);
        // The first category has 60 levels, so index 5 of the second is index 65 overall, which is
        // level 66 again. Hence the same number of blocks, while CurrentLevel stays 5.
        LevelService.StartLevel(5);
        game.Frames(2);
        Assert.Equal((5, blocks), (LevelService.CurrentLevel, Game.currentLevelMaximumNumberOfBlocks.Value));
    }

    /// <summary>
    /// Reads the list from top to bottom and leaves out rows that are switched off. A group gives
    /// its state and title, any other row must be the one with the current level.
    /// </summary>
    static string[] Rows() =>
    [
        .. List.ScrollGroups.Content.Children.Select(row => row.SceneObject).Where(row => row.ActiveSelf).Select(row =>
            row.Get<GroupRow>() is { } group ? $"{group.State} {group.Title.Text}" : row.Get<LevelCategoriesCurrentLevelView>()!.LevelLabel.Text),
    ];

    /// <summary>
    /// The tile in the menu is clicked first, so the menu must be open. Each name is awaited before
    /// its click, since it may only appear through the one before.
    /// </summary>
    static void Open(GameHost game, params string[] clicks)
    {
        foreach (var name in clicks.Prepend("OpenLevelCategoriesButton"))
        {
            game.Await(name);
            game.Click(name);
        }
        game.Seconds(1);
    }

    /// <summary>
    /// Needs a level in play. Taking out all blocks wins it, and the button leads on to the next
    /// level.
    /// </summary>
    static void Win(GameHost game)
    {
        game.TakeOut();
        game.PressAtRest("ContinueButton");
        game.Seconds(2);
    }
}
