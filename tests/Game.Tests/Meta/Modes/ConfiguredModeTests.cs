/*
 * Takes a mode that is defined by a config from its offer to its end and checks what remains of
 * it: level state, counter, skin, blockers and ad. Start and Quit go through the cheats and let
 * game time pass for the change of level; other tests call GameModeManagementService directly to
 * pick the moment. What is in play is compared through Shape, the worn skin and the number of
 * blocks, and what is stored through PlayerPrefs keys that begin with the mode's id. The contexts
 * are static, so a host has to be started before Mode or Shape is read.
 */
using Dravik.App.Config;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Levels.MetaData;
using Dravik.Levels.Providers;
using Dravik.Meta.Currency;
using Dravik.Meta.Modes.Management;
using Dravik.Meta.Modes.Management.Modules;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Dravik.Util.Preferences;
using Xunit;
using static Dravik.Tests.Meta.Modes.ColorPlay;

namespace Dravik.Tests.Meta.Modes;

public sealed class ConfiguredModeTests
{
    static GameModeContext Mode => GameHost.Contexts.gameMode;

    /// <summary>
    /// Sorted as text, so two layouts are equal whatever order the blocks come in. Single throws
    /// for a block that hasn't exactly one move direction.
    /// </summary>
    static string[] Shape => [.. GameHost.Blocks.Select(block => $"{block.orientation.Position} {block.GetWorldMoveDirections().Single()}").Order()];

    static GameModeConfig TestMode => ConfigFile.Load<GameModeConfig>("TestGameMode");

    /// <summary>The second time, the counter is past the end of the set, and no longer the place of its level.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(27)]
    public void The_test_mode_goes_on_where_it_was_left_and_after_a_win_has_the_next_level_whole(int won)
    {
        var setup = Setup() with { With = FeatureSwitches.All };
        setup.Stored["TestMode_CurrentLevel"] = won;
        using var game = GameHost.Start(setup).Play();
        var main = GameHost.Blocks.Length;

        Start(game);
        Assert.Equal(("Wooden", LevelType.CustomMode), (WornSkin, Game.levelType.Value));
        game.TakeOut(3);
        // Three blocks are gone by now, so this is a level in progress, and the second start has
        // to bring back exactly this.
        var (level, left) = (LevelService.CurrentLevel, Shape);
        Quit(game);
        Assert.Equal((OwnSkin, main, false), (WornSkin, GameHost.Blocks.Length, Mode.hasActiveMode));
        Assert.DoesNotContain(Game.gameUiBlockers.Value, owner => owner is GameModeConfig);

        Start(game);
        Assert.Equal(left, Shape);
        game.TakeOut();
        game.Seconds(5);
        Assert.Equal((true, false), (Game.isLevelComplete, ModalService.HasAnyModalUi));
        Quit(game);

        Start(game);
        Assert.NotEqual(level, LevelService.CurrentLevel);
        // A count equal to that of the level file shows that the next level doesn't inherit the
        // gaps of the one before.
        Assert.Equal(LevelFile.Load(Mode.levelModuleConfig.Value.LevelSet.GetLevelName(LevelService.CurrentLevel))!.Length, GameHost.Blocks.Length);
        // The won level leaves no saved state under its counter value, but its metadata stays,
        // with the time played.
        Assert.False(PlayerPrefs.HasKey($"TestMode_LevelStateSave.Level_{won}"));
        Assert.True(StoredMetaData.Parse(PlayerPrefs.GetString($"TestMode_LevelMetaData_{won}"))!.Data!.Duration > 0);
        game.Kill();
        Assert.Equal((true, OwnSkin, 32, 0), (LevelService.IsOnMainTrack, WornSkin, LevelService.CompletedLevels, CurrencyService.GetGoldCurrencyBalance()));
    }

    [Fact]
    public void The_running_mode_is_not_begun_anew_and_another_takes_its_place_with_nothing_of_it()
    {
        using var game = GameHost.Start(Setup()).Play();
        Start(game);
        var kind = LevelService.Kind;
        GameModeManagementService.StartMode(TestMode);
        game.Seconds(1);
        Assert.Same(kind, LevelService.Kind);

        // Saving is on, but the levels are drawn at random: after the win neither a counter nor a
        // level state may be stored under Drawn.
        var levels = new LevelModuleConfig { LevelSet = Mode.levelModuleConfig.Value.LevelSet, LevelsAreSelectedRandomly = true, SaveLevelState = true };
        var drawn = new GameModeConfig { ModeId = "Drawn", ModeTrackingID = "", Modules = [new(levels), new(new EmptyModuleConfig())] };
        GameModeManagementService.StartMode(drawn);
        game.Seconds(3);
        game.TakeOut();
        game.Seconds(1);

        Assert.Equal([drawn], Game.gameUiBlockers.Value);
        Assert.Equal((OwnSkin, true), (WornSkin, Game.isLevelComplete));
        Assert.DoesNotContain(["Drawn_CurrentLevel", "Drawn_LevelStateSave.Level_0", "TestMode_CurrentLevel"], PlayerPrefs.HasKey);
    }

    [Theory]
    [InlineData(GameModeEndType.Quit, true)]
    [InlineData(GameModeEndType.Fail, false)]
    [InlineData(GameModeEndType.ForceQuit, false)]
    public void Only_a_listed_end_brings_an_ad_and_every_end_takes_back_a_skin_that_is_still_to_come(GameModeEndType end, bool isAdShown)
    {
        using var game = GameHost.Start(Setup() with
        {
            Config = new() { ["Service.AndroidInterstitialAdUnitId"] = "x", ["App.AdFreeSeconds"] = 0, ["App.FirstAdFreeSeconds"] = 0 },
        }).Play();
        GameModeManagementService.StartMode(TestMode);
        // Waiting no longer than this ends the mode while its skin is still to be put on.
        game.Until(() => Mode.hasActiveMode);

        GameModeManagementService.EndMode(end, loadMainTrack: true);
        game.Seconds(1);

        // A Mode.Count of 0 shows that no entity of the mode outlives its end.
        Assert.Equal((isAdShown, OwnSkin, true, 0), (GameHost.Contexts.app.isShowingAd, WornSkin, LevelService.IsOnMainTrack, Mode.Count));
    }

    static void Start(GameHost game)
    {
        new GameModeCheats().ShowModeTestOfferPopup();
        game.PressAtRest("StartModeButton");
        game.Seconds(3);
    }

    static void Quit(GameHost game)
    {
        new GameModeCheats().QuitCurrentMode();
        game.Seconds(2);
    }
}
