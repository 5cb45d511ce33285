/*
 * Plays the match mode from its offer to its result, both with a clock and with a number of moves.
 * The first test takes the whole way through offer, tutorial, video and popups, while others use
 * EnterMatch to begin in a running game. They collect emojis or send off blocks, let time pass,
 * and read the time left, slots, coins and reports. Because the mode brings its own skin, camera
 * distance and level, many of them also check that the main level or the endless mode is itself
 * again afterwards.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Modes.Match.Blocks;
using Dravik.Meta.Modes.Match.Hud;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Ui.Modals;
using Xunit;
using static Dravik.Tests.Meta.Challenges.ChallengeSteps;
using static Dravik.Tests.Meta.Modes.MatchPlay;

namespace Dravik.Tests.Meta.Modes;

public sealed class MatchModeTests
{
    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void A_game_goes_from_the_offer_over_a_video_back_to_the_level_as_it_was()
    {
        var setup = MatchSetup();
        // The endless mode has its own progress, which a match game must not touch: the 500 blocks
        // and 5 layers are checked again at the end.
        setup.Stored[EndlessUserData.Key] = """{"ClearedBlocks":500,"ClearedLayers":5}""";
        using var game = GameHost.Start(setup);
        var blocks = GameHost.Blocks.Length;
        Assert.Null(GameHost.Find(MatchPopups.Offer));
        game.Play().PressAtRest("PlayButton");

        game.Await(MatchPopups.Tutorial);
        Assert.Equal("3 same = +8s", GameHost.Find<MatchModeTutorialPopupView>()!.SameReward.Text);
        game.Escape();
        game.Seconds(5);
        // Five seconds have passed since the tutorial and 45 are still left, so the clock doesn't
        // run before the first move.
        Assert.Equal((45, "00:45", "Default", 3 * 24), (Left, Overlay.MovesOrTime.Label.Text, WornSkin, EmojiBlocks.Length));

        game.Collect(1, 1, 1);
        Assert.InRange(Left, 52.9, 53);
        game.Seconds(0.9);
        Assert.All(Overlay.Slots, slot => Assert.True(slot.Gold.IsOn));
        // Three of a kind add 8 s at once, so 45 become 53, but the label follows later. After 0.9
        // s it still counts down from 45 and shows 44; after 3.4 s it shows 49, which is 53 - 3.4
        // rounded down.
        Assert.Equal("00:44", Overlay.MovesOrTime.Label.Text);
        game.Seconds(2.5);
        Assert.Equal("00:49", Overlay.MovesOrTime.Label.Text);
        Assert.Equal([null, null, null], Shown);

        game.SendOffPlain(110);
        game.PressAtRest("ContinueButton");
        game.Seconds(1);
        game.SendOffPlain(1);
        game.Until(() => GameHost.Find(MatchPopups.NewRecord) != null, seconds: 50);
        game.Seconds(3);
        Assert.Equal((20, true), (Coins, ModalService.HasPopup<MatchModeRecordPopupView>()));

        game.Watch("RetryButton");
        // The video adds 20 s to the same game instead of starting another, so the reports below
        // have one level_start besides those of normal levels.
        Assert.Equal((20, "Default", false), (Left, WornSkin, ModalService.HasAnyModalUi));
        game.SendOffPlain(1);
        game.Seconds(12);
        // About 8 of the 20 seconds are left here, few enough for the warning.
        Assert.True(Overlay.MovesOrTime.IsWarning);
        game.Await(MatchPopups.NewRecord);
        game.PressAtRest("DeclineButton");
        game.AwaitMainTrack();

        Assert.Equal((40, "Wooden", blocks, 27), (Coins, WornSkin, GameHost.Blocks.Length, LevelService.CompletedLevels));
        Assert.Equal((500, 5, false), (Game.endlessClearedBlocks.Value, Game.endlessClearedLayers.Value, ModalService.HasAnyModalUi));
        Assert.Equal("match_popup trigger_level=28 result=accept", Assert.Single(game.Reports("match_popup")));
        Assert.Matches("progression=Match time_goal_second=45$", Assert.Single(game.Reports("level_start"), line => !line.Contains("progression=Normal")));
        // The time played is 45 + 8 + 20 = 73 s, and the pattern also allows 72.
        Assert.Matches("result=fail .* ranks_complete=2 nr_power_used=0 matches_cleared=1 time_goal_second=45 seconds_used=7[23] is_new_record=1$", Assert.Single(game.Reports("level_end")));
        Assert.Equal(2, game.Reports("currency_receive location=match_level_end").Length);
    }

    [Theory]
    [InlineData(15, new[] { 27, 42, 57 })]
    [InlineData(0, new[] { 27 })]
    public void The_offer_keeps_its_cadence(int cadence, int[] levels)
    {
        using var game = GameHost.Start(MatchSetup(("LevelCadence", cadence)));
        // The offer first comes at 27 and then after 15 more each time: 42, 57. A cadence of 0
        // means one offer without a repeat.
        Assert.Equal(levels, Enumerable.Range(0, 60).Where(MatchModeService.MatchModeAvailable));
    }

    [Fact]
    public void A_wide_window_gets_room_for_the_slots_also_when_it_is_widened_in_a_game()
    {
        using var game = GameHost.Start(MatchSetup()).EnterEndless();
        // Distances in the endless mode serve as the yardstick. Measuring leaves the window wide,
        // so it is narrowed again before the match game starts, and the widening then falls into
        // that game.
        var endless = (Narrow: Distance(500, 1000), Wide: Distance(1600, 900));
        game.Host.Resize(500, 1000);
        LevelService.StartCurrentLevel();
        game.AwaitMainTrack();
        game.EnterMatch();

        Assert.Equal(endless.Narrow, Distance(500, 1000), 0.01f);
        Assert.InRange(Distance(1600, 900) / endless.Wide, 1.2, 1.5);

        float Distance(int width, int height)
        {
            game.Host.Resize(width, height);
            // The camera gets two frames to follow the new size before it is measured.
            game.Frames(2);
            return (Game.cameraEntity!.position3.Value - Game.levelBounds.Value.Center).Length();
        }
    }

    [Fact]
    public void The_offer_waits_out_another_mode_and_Escape_declines_it_for_good()
    {
        using var game = GameHost.Start(MatchSetup());
        game.EnterEndless().Seconds(2);
        // The offer is due, but another mode is running. It comes once the main level has been
        // started again.
        Assert.False(ModalService.HasAnyModalUi);

        LevelService.StartCurrentLevel();
        game.Await(MatchPopups.Offer);
        game.Escape();
        // The kill shows that the refusal was stored and not just remembered by the running game.
        game.Kill();
        game.Play().Seconds(2);
        Assert.False(ModalService.HasAnyModalUi);
        Assert.EndsWith("result=reject", Assert.Single(game.Reports("match_popup")));
    }

    [Fact]
    public void A_booster_changes_slots_and_blocks_and_is_kept_when_there_is_nothing_to_change()
    {
        using var game = GameHost.Start(MatchSetup()).EnterMatch();
        game.Collect(0, 1);
        game.Click("BoosterButton");
        game.Seconds(1.5);
        // The booster has turned the 0 in the slots into a 1, and the blocks checked next show
        // emoji 1 on their faces too.
        Assert.Equal([1, 1, null], Shown);
        Assert.All(EmojiBlocks.Take(6), block =>
            Assert.All(block.view.Value.sceneObject.GetInChildren<EmojiCube>()!.Faces, face => Assert.Same(MatchModeService.GetEmojiSpriteFrom(1), face.Picture)));

        game.Click("BoosterButton");
        // Slots and blocks were alike already, so the second click found nothing to change: one
        // booster is left and one use is reported.
        Assert.Equal(1u, MatchBooster.Count);
        Assert.Contains("power_up=match_booster", Assert.Single(game.Reports("power_up_used")));
        game.Kill();
        Assert.Equal(1u, MatchBooster.Count);
    }

    [Fact]
    public void A_video_brings_a_booster_and_costs_no_time()
    {
        using var game = GameHost.Start(MatchSetup(("InitialBoosterCount", 0))).EnterMatch();
        game.SendOffPlain(1);
        // With no booster in stock, the same button leads to a video.
        game.Watch("BoosterButton");
        Assert.Equal((1u, false), (MatchBooster.Count, MatchModeService.HasPauseRequest));
        // About 2 s are gone from the 45 although a video has run in between. The last check shows
        // that the clock goes on afterwards.
        Assert.InRange(Left, 42.9, 43);
        game.SendOffPlain(1);
        game.Seconds(2);
        Assert.InRange(Left, 40.8, 41);
    }

    [Fact]
    public void Emojis_that_come_while_a_mixed_row_is_on_show_take_its_slots_afterwards()
    {
        using var game = GameHost.Start(MatchSetup(("IsTimerVariant", false))).EnterMatch();
        game.Collect(0, 1, 0, 1);
        game.Seconds(0.9);
        // The slots hold the first three emojis, and the fourth has to wait. When the mixed row
        // has been shown and cleared, it takes the first slot.
        Assert.Equal([0, 1, 0], Shown);
        Assert.All(Overlay.Slots, slot => Assert.True(slot.Blue.IsOn));
        game.Seconds(3);
        Assert.Equal([1, null, null], Shown);
        Assert.Equal("34 moves", Overlay.MovesOrTime.Label.Text);
    }

    [Fact]
    public void The_last_move_is_made_and_its_rank_is_seen_before_the_game_ends()
    {
        using var game = GameHost.Start(MatchSetup(("IsTimerVariant", false), ("MovesVariantInitialQuantity", 1), ("RankUpRequirement", 1))).EnterMatch();
        game.Host.MovePointer(Screen.Size / 2);
        game.Host.Press();
        game.Frames(3);
        // Pressing already uses up the last move, but the game must not end while the block is
        // held.
        Assert.Equal((0, false), (Left, ModalService.HasAnyModalUi));

        game.Host.Release();
        game.SendOff(Game.blockPressedEntity!);
        game.Await(MatchPopups.RankUp);
        // No moves are left, yet the game is still on, because the popup for the rank comes before
        // the one that ends the game.
        Assert.True(MatchModeService.IsMatchModeOngoing());
        game.PressAtRest("ContinueButton");
        game.Await(MatchPopups.NewRecord);
        game.Watch("RetryButton");
        game.SendOffPlain(1);
        Assert.Contains("extra_moves_request=1 extra_moves=15 nr_power_used=0 move_goal=1 moves_used=1", game.Reports("rank_complete")[^1]);
    }

    [Fact]
    public void Leaving_pays_nothing_and_the_next_seeded_game_begins_like_the_last()
    {
        var setup = MatchSetup(("SeededRandomEnabled", true));
        // With a stored record of 1, the rank of 1 reached below is no new record.
        setup.Stored[RecordKey] = 1;
        using var game = GameHost.Start(setup).EnterMatch();
        var first = Layout();
        game.Collect(0, 0);
        new MatchModeCheats().IncreaseRank();
        game.PressAtRest("GiveUpButton");
        game.PressAtRest("ResumeButton");
        game.Seconds(1);
        game.PressAtRest("GiveUpButton");
        game.PressAtRest("QuitButton");
        game.AwaitMainTrack();
        Assert.Equal((0, false), (Coins, ModalService.HasAnyModalUi));
        Assert.Matches("result=exit .* is_new_record=0$", Assert.Single(game.Reports("level_end")));

        game.EnterMatch();
        Assert.Equal(first, Layout());
        Assert.Equal((0, 0), (MatchModeService.Rank, Game.matchModeEmojiStorage.Value.Count));

        // The blocks aren't sorted, so a seeded game also has to build them in the same order.
        static string[] Layout() => [.. EmojiBlocks.Select(block => $"{block.orientation.Position} {block.orientation.Rotation} {block.matchModeEmojiBlock.EmojiIndex}")];
    }

    [Fact]
    public void Layers_that_are_built_at_a_higher_rank_have_fewer_emojis_of_more_kinds()
    {
        using var game = GameHost.Start(MatchSetup(("RankUpRequirement", 0), ("SeededRandomEnabled", true))).EnterMatch();
        Assert.Equal([2, 2, 3, 3, 4, 4, 4, 5, 5, 5, 6], Enumerable.Range(0, 11).Select(rank => MatchModeService.Config.TimeVariantFormulas.At(rank).Emojis));
        // The rank rises before the layers are cleared, since a layer gets its emojis when it is
        // built. The 11 in the newest layer compare with 72 in three layers at the start of a
        // game.
        new MatchModeCheats().IncreaseRankMax();
        new MatchModeCheats().ClearMatchModeLayers();
        game.Seconds(2);
        var newest = Array.FindAll(EmojiBlocks, block => block.endlessLayer.Value == 2);
        Assert.Equal((11, 99), (newest.Length, MatchModeService.Rank));
        // Rank 0 has two kinds, 0 and 1, so a higher index shows that kinds were added.
        Assert.Contains(newest, block => block.matchModeEmojiBlock.EmojiIndex > 1);
    }

    [Fact]
    public void In_a_wide_window_the_camera_leaves_room_for_the_slots()
    {
        using var game = GameHost.Start(MatchSetup()).EnterMatch();
        game.Host.Resize(1600, 900);
        var withSlots = Distance();
        EndlessService.StartEndlessMode();
        game.Until(() => EndlessService.IsPlayed);
        game.Frames(3);
        // Both distances are taken in the same wide window, so the difference comes from the mode
        // and not from the size.
        Assert.True(withSlots > Distance() * 1.1f);

        static float Distance() => Vector3.Distance(Game.cameraEntity!.position3.Value, Game.levelBounds.Value.Center);
    }

    [Fact]
    public void Another_kind_of_level_ends_the_game_and_plays_in_the_own_skin()
    {
        using var game = GameHost.Start(MatchSetup()).EnterMatch();
        game.Collect(0);
        game.Escape();
        Assert.NotNull(GameHost.Find("MatchModeMainMenu"));

        game.Enter(0);
        Assert.Equal((false, "Wooden"), (Game.isMatchModeActive || Game.isChallengeEndless, WornSkin));
        Assert.Null(GameHost.Find<MatchModeOverlayScreenView>());
        // Going to another level counts as leaving, and the end is reported once.
        Assert.Contains("result=exit", Assert.Single(game.Reports("level_end")));
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
    }

    [Fact]
    public void Killed_at_the_end_of_a_game_it_starts_on_the_main_track_with_skin_record_and_coins()
    {
        using var game = GameHost.Start(MatchSetup()).EnterMatch();
        new MatchModeCheats().IncreaseRank();
        Game.ReplaceMatchModeMovesOrSecondsLeft(0);
        // Two frames let the game notice its end, and nobody has pressed a button yet. Record and
        // coins must be stored by then, not when a popup is closed.
        game.Frames(2);
        game.Kill();
        game.Play().Seconds(2);
        Assert.Equal((true, false, "Wooden"), (LevelService.IsOnMainTrack, ModalService.HasAnyModalUi, WornSkin));
        Assert.Equal((1, 10), (MatchModeService.GetRankRecord(), Coins));

        // A game that is killed right after its start has to give back the skin as well.
        game.EnterMatch().Kill();
        Assert.Equal((true, "Wooden"), (LevelService.IsOnMainTrack, WornSkin));
    }
}
