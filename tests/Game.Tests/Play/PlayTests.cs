/*
 * Lets an AutoPlayer act on a running game until enough levels are completed, and checks what it
 * left behind in reports, coins and saved progress. Most tests switch on one group of features,
 * tune the config so that it turns up early, and hand the game to Play, which drives the player
 * and turns a standstill, a skipped level or an exception into a readable failure. The long first
 * test also closes or kills the game at random and starts it again from its data folder. Services
 * and contexts are reached statically, so a game is disposed before the next one starts.
 */
using System.Globalization;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Levels.Categories;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Race;
using Dravik.Meta.Events.Winter;
using Dravik.Meta.Modes;
using Dravik.Meta.Modes.Colors;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Dravik.Util.Random;
using Dravik.Util.Time;
using Xunit;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>
/// Plays level after level with the pointer. PLAY_LEVELS=500 plays longer, PLAY_SEED=7 otherwise, PLAY_FROM=100 from a
/// later level on.
/// </summary>
public sealed class PlayTests(ITestOutputHelper output)
{
    /// <summary>
    /// An average: a session aims for random.Next(1, 24), that is 1 to 23 further levels, which
    /// makes 12 in the middle.
    /// </summary>
    const int LevelsBetweenStarts = 12;

    /// <summary>For the largest level and all that is kept. Play doesn't add to it.</summary>
    const int Megabytes = 40;

    [Fact]
    public void A_careless_player_gets_on_through_everything()
    {
        // With PLAY_FROM=100 and PLAY_LEVELS=500, 99 levels are skipped and sessions start until
        // 599 are done. The last session may run past that, as its goal is drawn without regard to
        // the end.
        var (levels, seed, from) = (Setting("PLAY_LEVELS", 100), Setting("PLAY_SEED", 1), Setting("PLAY_FROM", 1));
        // One generator feeds the player, the length of the sessions and the choice to kill, so an
        // extra draw anywhere changes the rest of the run for a given seed.
        var random = new Random(seed);
        // Taken before the first game starts, so that only what this test adds is measured.
        var keptByOtherTests = GC.GetTotalMemory(forceFullCollection: true);
        var folders = GameHost.NewDataFolder();
        var folder = Path.Combine(folders, "first");
        if (from > 1) Skip(folder, from - 1);
        for (var (done, coins) = (from - 1, 0); done < from - 1 + levels;)
        {
            // Disposed at the end of each round, after the possible Kill below. The game's own
            // three generators are seeded again at each start, while the test's generator runs on.
            using var game = GameHost.Start(new() { With = FeatureSwitches.All, Options = options => options with { DataFolder = folder } });
            (RandomService.App, RandomService.Game, RandomService.View) = (new(seed), new(seed), new(seed));
            // The real check of saving: a start must find the levels and coins the last session
            // ended with, whether it was closed or killed. The first start expects no coins, even
            // after Skip.
            Assert.Equal((done, coins), (LevelService.CompletedLevels, CurrencyService.GetGoldCurrencyBalance()));
            game.Host.HasNetwork = false;
            done = Play(game, new(game, random), done + random.Next(1, 2 * LevelsBetweenStarts));
            Assert.Empty(game.Host.OpenedAddresses);
            // Play has let the last popup pay out by now; reading earlier would make the next
            // start see more coins than noted here.
            coins = CurrencyService.GetGoldCurrencyBalance();
            // Measured while the game is still alive. The shift by 20 turns bytes into whole
            // megabytes, rounded down, so anything below 41 still passes as 40.
            var memory = (GC.GetTotalMemory(forceFullCollection: true) - keptByOtherTests) >> 20;
            output.WriteLine($"{done} levels, {coins} coins, {memory} MB");
            Assert.True(memory <= Megabytes, $"{memory} MB after {done} levels");
            // About half of the sessions are killed. The copy is made before this round disposes
            // its game, so whatever is written on closing goes to the old folder and the next
            // start never sees it.
            if (random.Next(2) == 0) folder = Kill(folder, Path.Combine(folders, $"{random.Next()}"));
        }
        // Reached only on success; a failed run leaves its saves behind to look at.
        Directory.Delete(folders, recursive: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_careless_player_gets_on_with_a_wheel_or_a_slot_machine_in_every_level(bool isOnLevelEnd)
    {
        // The wheel starts at 2 and the slot machine at 3, both with an interval of 2, so that
        // they take turns.
        using var game = GameHost.Start(new()
        {
            With = ["Rank"],
            Config =
            {
                ["MiniGames.WheelSpinLevelStart"] = 2, ["MiniGames.WheelSpinLevelInterval"] = 2, ["MiniGames.WheelSpinOnLevelEnd"] = isOnLevelEnd,
                ["MiniGames.SlotMachineLevelStart"] = 3, ["MiniGames.SlotMachineLevelInterval"] = 2, ["MiniGames.SlotMachineOnLevelEnd"] = isOnLevelEnd,
            },
        });
        Play(game, new(game, new(Setting("PLAY_SEED", 1))), goal: 14);
        Assert.Contains(game.Reports("minigame_reward_claim"), line => line.Contains("result=win"));
    }

    [Fact]
    public void A_careless_player_gets_through_a_challenge_with_dice()
    {
        using var game = GameHost.Start(new() { Level = 20, With = ["Challenges"], Config = { ["MiniGames.HigherLowerChallengeLevelStart"] = 1 } });
        var player = new AutoPlayer(game, new(Setting("PLAY_SEED", 1)));
        for (var round = 1; round <= 4; round++)
        {
            // Enter is tried again until it reports success, since a round can begin before the
            // game is ready to change levels.
            game.Until(() => LevelService.Enter(new ListedChallenge(0, ChallengeDifficulty.Normal)));
            game.Seconds(5);
            game.TakeOut();
            for (var patience = 500; !LevelService.IsOnMainTrack; patience--)
            {
                Assert.True(patience > 0, string.Join("\n", player.Memory));
                player.Act();
            }
            // Reports pile up over the whole game, so equality with the round means exactly one
            // claim in each.
            Assert.Equal(round, game.Reports("minigame_reward_claim").Length);
        }
    }

    [Fact]
    public void A_careless_player_finds_hammers_strikes_and_rises_in_the_endless_mode()
    {
        using var game = GameHost.Start(new() { Level = 16, With = ["Endless", "Hammer", "GiftBoxes"], Config = { ["MiniGames.HammerGameLayerStart"] = 0, ["MiniGames.HammerGameLayerInterval"] = 1 } });
        var (player, context) = (new AutoPlayer(game, new(Setting("PLAY_SEED", 1))), GameHost.Contexts.game);
        // Three hammer layers are not enough to stop: the last hammer game must be over too, or
        // its reward might not be reported yet.
        for (var patience = 8000; context.lastHammerGameLayer.Value < 3 || context.isHammerGame; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            // Losing or leaving the endless mode starts it anew, and the patience runs on across
            // these starts.
            if (!EndlessService.IsPlayed) EndlessService.StartEndlessMode();
            player.Act();
        }

        Assert.Contains(game.Reports("minigame_reward_claim"), line => !line.Contains("result=decline"));
        Assert.True(context.endlessLevel.Value > 0);
    }

    [Fact]
    public void A_careless_player_gets_on_with_the_skin_track_and_the_chests()
    {
        using var game = GameHost.Start(new()
        {
            With = ["Rank"],
            Options = SkinChests.Install,
            Config = { ["Dravik.SkinsProgressionTrackEnabled"] = true, ["Dravik SkinConfig.ChestLevelStart"] = 3, ["Dravik SkinConfig.ChestLevelInterval"] = 4 },
        });
        Play(game, new(game, new(Setting("PLAY_SEED", 1))), goal: 16);
        Assert.InRange(GameHost.Contexts.game.progressionTrackTargetIndex.Value, 2, 4);
    }

    [Fact]
    public void A_careless_player_finds_golden_blocks_and_spends_keys_on_chests()
    {
        using var game = GameHost.Start(new() { Level = 23, With = ["Rank", "Golden", "ChestGame"], Stored = { ["Game.LevelUpBar.Level"] = 9 } });
        Play(game, new(game, new(Setting("PLAY_SEED", 1))), goal: 30);
        // The two reports prove that the features really came up; reaching the goal alone would
        // also succeed without them.
        Assert.NotEmpty(game.Reports("coin_multiplier_end"));
        Assert.NotEmpty(game.Reports("currency_receive location=chest_game"));
    }

    [Theory]
    [InlineData(ChallengeDifficulty.Memory)]
    [InlineData(ChallengeDifficulty.TimedWithMoves)]
    public void A_careless_player_wins_by_memory_and_the_day_and_gets_back_to_the_track(ChallengeDifficulty difficulty)
    {
        using var game = GameHost.Start(new() { Level = 24, With = FeatureSwitches.All }).Play();
        var player = new AutoPlayer(game, new(Setting("PLAY_SEED", 1)));
        ChallengeKind kind = difficulty == ChallengeDifficulty.Memory
            ? new ListedChallenge(4, difficulty)
            : new DailyChallenge(DailyChallengeService.Config.GetActiveSet().GetDay(Today.Local), isFree: true);

        // The condition is read before the first Enter, so the kind must have its entity from the
        // moment it is made.
        for (var patience = 5000; kind.Entity!.challengeState.Value != ChallengeState.Completed; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            // Brings the player back when a careless act has left the challenge. The comparison is
            // with this one kind, so another challenge picked by accident is left too.
            if (LevelService.Kind != kind) LevelService.Enter(kind);
            player.Act();
        }
        Play(game, player, goal: 25);
    }

    [Fact]
    public void A_careless_player_gets_through_gift_boxes_and_puzzle_pieces()
    {
        using var game = GameHost.Start(new()
        {
            With = ["GiftBoxes", "Jigsaws"],
            Config =
            {
                ["GiftBoxConfig.Enabled"] = true, ["Dravik GiftBoxConfig.LevelStart"] = 2, ["Dravik GiftBoxConfig.LevelInterval"] = 2,
                ["Dravik.PieceCollectStart"] = 3, ["Dravik.PieceCollectStartInterval"] = 1,
            },
        });
        Play(game, new(game, new(Setting("PLAY_SEED", 1))), goal: 12);
        // The space at the end of "gift_box " keeps the reports of gift_box_vrk from counting for
        // it.
        Assert.All(["gift_box_vrk", "gift_box ", "puzzle_unlock"], report => Assert.NotEmpty(game.Reports(report)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_careless_player_takes_the_match_offer_plays_to_the_end_and_gets_back_to_the_track(bool isTimerVariant)
    {
        using var game = GameHost.Start(new() { Level = 28, With = FeatureSwitches.All, Config = { ["Match Mode Config.IsTimerVariant"] = isTimerVariant } });
        var player = new AutoPlayer(game, new(Setting("PLAY_SEED", 1)));
        var (hasMatched, hasEnded) = (false, false);
        // Ends only when a match was made and the record popup was seen, in whichever rounds.
        // Running out of acts fails with the player's memory.
        for (var patience = 5000; !hasMatched || !hasEnded; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            // Waits until no level is starting and no modal is open, then offers the mode again,
            // as the player may decline or leave it.
            if (LevelService.IsOnMainTrack && !LevelService.IsStarting && !ModalService.HasAnyModalUi) new MatchModeCheats().ShowMatchModeOfferPopup();
            player.Act();
            // At its usual pace it would earn time faster than the clock takes it.
            game.Seconds(1);
            // Null when no match is running, which compares as false and leaves the flag alone.
            hasMatched |= MatchKind.Running?.Tally.EmojiMatchCount > 0;
            hasEnded |= ModalService.HasPopup<MatchModeRecordPopupView>();
        }

        Play(game, player, goal: 28);
    }

    [Fact]
    public void A_careless_player_climbs_the_season_pass()
    {
        using var game = GameHost.Start(new() { Level = 25, With = ["Pass", "Rank", "Golden"], Config = { ["Xmas Battle Pass Config.TokenBlockFrequency"] = 0 } });
        Play(game, new(game, new(Setting("PLAY_SEED", 1))), goal: 32);
        // The pattern also fails when there is no active pass, so no separate null check is
        // needed.
        Assert.True(GameHost.Contexts.battlePass.GetFirstActiveBattlePass() is { isBattlePassScreenSeen: true, battlePassLevel.Value: >= 2 });
        Assert.Contains(game.Reports("currency_receive"), line => line.Contains("location=Normal_Block_coin_multiplier"));
    }

    [Fact]
    public void A_careless_player_wins_colour_levels_and_gets_back_to_the_track()
    {
        using var game = GameHost.Start(new() { Level = 33, With = FeatureSwitches.All });
        var player = new AutoPlayer(game, new(Setting("PLAY_SEED", 1)));
        game.Click("ColorModeButton");
        // The index belongs to the colour mode itself, so main-track levels won during a detour
        // don't shorten this loop.
        for (var patience = 5000; ColoredModeService.LevelIndex.Value < 3; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            if (ColorKind.Running == null) ColoredModeService.Open();
            player.Act();
        }
        Play(game, player, goal: LevelService.CompletedLevels + 1);
    }

    [Fact]
    public void A_careless_player_opens_winter_gifts_and_runs_a_race_to_its_end()
    {
        using var game = GameHost.Start(new()
        {
            Level = 36,
            Date = new(2026, 12, 4, 12, 0, 0),
            With = ["Rank", "Race", "Winter"],
            Config = { ["Dravik Daily Race Config.DailyRaceDifficultyRaceLevels"] = "1,2,2", ["Dravik Daily Race Config.DailyRaceOnCancelShowOfferPopupAfterMilestone"] = 0 },
        });
        var player = new AutoPlayer(game, new(Setting("PLAY_SEED", 1)));
        // The loop ends when nothing is left to claim. On the fourth of December that takes four
        // gifts, which the assertion on gift_box_vrk counts.
        for (var patience = 3000; WinterEventService.ClaimableGifts > 0; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            if (!GameHost.Contexts.game.isWinterEvent) WinterEventService.Start("main_ui");
            player.Act();
        }
        // One level per call, so that play stops soon after the race reward is collected. If that
        // never happens the loop still ends at goal 59, and the last assertion fails.
        for (var goal = 37; goal < 60 && DailyRaceService.Status != DailyRaceStatus.RewardCollected; goal++) Play(game, player, goal);
        Play(game, player, LevelService.CompletedLevels + 1);

        Assert.Equal(4, game.Reports("gift_box_vrk").Length);
        Assert.Single(game.Reports("currency_receive location=daily_race"));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(60)]
    public void A_careless_player_who_picks_another_level_finds_the_way_back(int level)
    {
        using var game = GameHost.Start(new() { Level = 9, With = ["Rank"] });
        LevelCategoriesService.Play(level);
        game.Seconds(1);
        // Level 2 lies behind the player and level 60 far ahead. Exactly 11 must come out, so
        // neither pick may move the real progress.
        Assert.Equal(11, Play(game, new(game, new(Setting("PLAY_SEED", 1))), goal: 11));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_careless_player_gets_on_with_limited_moves(bool withRanks)
    {
        using var game = GameHost.Start(new()
        {
            Level = 13,
            With = ["Rank", "Powerups", "GiftBoxes"],
            Config = { ["Dravik.MainMovesEnabled"] = true, ["MovesOnRankUp.MovesOnRankUpEnabled"] = withRanks },
        });
        var player = new AutoPlayer(game, new(Setting("PLAY_SEED", 1)));
        // After each win from 14 to 17 the moves are cut to two, which makes failed levels likely.
        // The rest up to 23 is played with the usual moves, and one failure must have been
        // reported by then.
        for (var goal = 14; goal < 18; goal++)
        {
            Play(game, player, goal);
            GameHost.Contexts.game.ReplaceChallengeRemainingMoves(2);
        }
        Play(game, player, goal: 23);
        Assert.Contains(game.Reports("level_end"), line => line.Contains("result=fail"));
    }

    /// <returns>The completed levels.</returns>
    static int Play(GameHost game, AutoPlayer player, int goal)
    {
        // A level of -1 means that none was seen yet, which skips the check for omitted levels and
        // lets the first round set the patience.
        var (level, patience, couldPick) = (-1, 0, false);

        // One careless act can open the menu and pick a level in it.
        GameHost.Contexts.gameState.GetGroup(GameStateMatcher.Pause).OnEntityAdded += _ => couldPick = true;
        // Picking a late level can lift the count past the goal without a win. As long as it is
        // above Front the loop goes on. A player who quits the game also ends it, so the result
        // may be below the goal.
        while ((LevelService.CompletedLevels < goal || LevelService.CompletedLevels > LevelListPlayer.Front) && !game.Host.IsQuitting)
        {
            // Must come before level is updated, as it compares with the count of the last round:
            // from 12 to 13 is a win, from 12 to 14 is an omission unless the menus were open.
            if (level >= 0 && LevelService.CompletedLevels > level + 1 && !couldPick) throw Failure("A level was left out", null);
            // Patience is refilled only when the count changes, and grows with the level: 50
            // blocks allow 1000 + 20 * 50 = 2000 acts.
            if (level != LevelService.CompletedLevels)
                (level, patience) = (LevelService.CompletedLevels, 1000 + 20 * BlockService.GetBlockAmount(GameHost.Contexts));

            // A level that is picked in the menus leaves none out: all before the goal must still be won.
            couldPick = GameHost.Contexts.gameState.isPause || level != LevelListPlayer.Front;
            // The act may raise couldPick through the pause handler, so it is set above, before
            // acting, and judged at the top of the next round.
            try
            {
                player.Act();
            }
            catch (Exception error)
            {
                // The error is wrapped, not swallowed: it stays as the inner exception, and the
                // message adds the acts that led to it.
                throw Failure("An error stops the player", error);
            }
            if (--patience == 0) throw Failure("The player doesn't get on", null);
        }
        // The last popup pays out when it closes.
        game.Seconds(2);
        return LevelService.CompletedLevels;

        // level counts completed levels, so the one being played is one higher: with 12 completed
        // the message says level 13.
        XunitException Failure(string what, Exception? error) =>
            new($"{what} in level {level + 1}:\n{string.Join("\n", player.Memory)}\n{AutoPlayer.Describe()}\n{error}", error);
    }

    /// <summary>The program ends without a farewell: what is left is what was written while it ran.</summary>
    static string Kill(string folder, string copy)
    {
        // Flush comes first, so that pending preferences are in the files before they are copied.
        // The returned folder is used for the next start, and the still running game no longer
        // writes to it.
        PreferenceStore.Current.Flush();
        Directory.CreateDirectory(copy);
        foreach (var file in Directory.GetFiles(folder, "progress*")) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        return copy;
    }

    /// <summary>
    /// Prepares a save in which the given number of levels is completed. It uses a game of its own,
    /// which has to be closed before the same folder is opened again. Contexts can be used only
    /// once a current level exists, hence the wait.
    /// </summary>
    static void Skip(string folder, int levels)
    {
        using var game = new GameHost(new() { DataFolder = folder });
        game.Until(() => GameHost.Contexts.game.hasCurrentLevel);
        LevelCategoriesService.CompleteLevelsBefore(levels);
        LevelService.StartLevel(levels);
        game.Frames(3);
    }

    /// <summary>
    /// An unset variable gives the usual value; a text that is no whole number throws instead of
    /// being ignored.
    /// </summary>
    static int Setting(string name, int usual) =>
        Environment.GetEnvironmentVariable(name) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : usual;
}
