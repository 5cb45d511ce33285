/*
 * Checks the three goals that stand at the end of a level: how they are chosen, counted, judged,
 * paid, skipped and replaced. A test prepares stored goals with Holding or starts them with Begin,
 * plays or calls Win, and then reads the goal entities, the rows of the panel, the coins and the
 * reports. Stored goals have to be in the setup before Start, while Begin needs a running game.
 * Slot 0 is the one under test in most helpers: Slot, Description and Judge look only at it.
 */
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Meta.Events.Goals;
using Dravik.Meta.Events.Goals.Types;
using Dravik.Meta.Modes;
using Dravik.Meta.Skins;
using Dravik.Tests.Meta.Challenges;
using Dravik.Tests.Meta.Modes;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Util.Preferences;
using Xunit;
using static Dravik.Tests.Meta.Challenges.ChallengeSteps;

namespace Dravik.Tests.Meta.Events;

public sealed class GoalTests
{
    const string Paid = "currency_receive location=goal_complete";

    static GameEntity[] Slots => Game.GetGoalSlots();
    static GameEntity Slot => Slots[0];
    static GoalType[] Types => [.. Slots.Select(slot => slot.goalType.Value)];
    static GoalView[] Rows => GameHost.Find<GoalsPanel>()!.Rows;
    /// <summary>
    /// The text is made from the end of the goal together with its start, so both have to belong to
    /// the same goal.
    /// </summary>
    static string Description => Slot.currentGoal.End.GetDescription(GameHost.Contexts.app.localization.value, Slot.currentGoal.Start);

    [Theory]
    [InlineData(17, false)]
    [InlineData(18, true)]
    [InlineData(400, true)]
    public void Three_different_goals_stand_at_the_end_of_a_level_from_the_eighteenth_on(int level, bool isShown)
    {
        using var game = Start(new() { Level = level, With = ["Goals"] });
        Win(game);
        game.Seconds(2);

        Assert.Equal(isShown, GameHost.Find("Goals") != null);
        if (!isShown) return;
        Assert.Equal(3, Types.Distinct().Count());
        Assert.Equal(3, Rows.Where(row => row.CanvasGroup.Alpha == 1 && row.SkipButton.RespondsToInteraction).DistinctBy(row => row.InfoLabel.Text).Count());
    }

    [Theory]
    [InlineData("waits")]
    [InlineData("goes on at once")]
    [InlineData("is killed")]
    public void A_reached_goal_pays_once(string player)
    {
        // The stored goal runs from 0 to 10 and stands at 9, so this one win reaches it.
        using var game = Start(Setup().Holding(GoalType.LevelCompletes, """{"CompletedLevels":0}""", """{"CompletedLevels":10}""", """{"CompletedLevels":9}"""));
        Win(game);
        Assert.Empty(game.Reports(Paid));
        // Read before the player goes on, because afterwards the slot holds another goal and the
        // level's own coins have been paid into the balance.
        var (levelCoins, others) = (Game.levelEndCurrency.Value, Types[1..]);

        if (player == "waits") game.Seconds(4);
        if (player == "is killed")
        {
            // The kill comes in the first frame that finds the goal marked complete, so the 120
            // coins and those of the level must still arrive with the next start.
            game.Until(() => Slot.isGoalComplete);
            game.Kill();
        }
        else game.Click("ContinueButton");
        game.Seconds(3);

        Assert.Equal(levelCoins + 120, Coins);
        Assert.DoesNotContain(Types[0], others.Append(GoalType.LevelCompletes));
        game.Restart();
        // Has the slot judged once more after the restart; the old goal must not be paid a second
        // time.
        Slot.isGoalApplyProgress = true;
        game.Frames(3);
        Assert.Single(game.Reports(Paid), report => report.Contains("Clear 10 levels"));
        Assert.Equal(1, Completed(GoalType.LevelCompletes));
    }

    [Fact]
    public void Skipping_pays_after_its_video_but_not_after_one_that_was_broken_off()
    {
        using var game = Start(Setup());
        Win(game);
        game.Seconds(2);
        var (slot, row) = (Slots[2], Rows[2]);
        var (type, reward, text) = (slot.goalType.Value, slot.goalCurrencyReward.Value, row.InfoLabel.Text);

        game.Click("SkipGoalButton");
        game.Await("GiveUpButton");
        game.Click("GiveUpButton");
        game.Seconds(3);
        // The balance is 0 although the level is won, as its own coins are only added when the
        // player goes on.
        Assert.Equal((type, 0), (slot.goalType.Value, Coins));

        game.Watch("SkipGoalButton");
        Assert.True(row.CheckMark.Alpha > 0);
        game.Seconds(3);
        // A skipped goal pays its reward but is not counted as completed, so it does not make the
        // next goal of its type larger.
        Assert.Equal((reward, 0), (Coins, Completed(type)));
        Assert.NotEqual(type, slot.goalType.Value);
        Assert.NotEqual(text, row.InfoLabel.Text);
        Assert.True(row.SkipButton.RespondsToInteraction && row.Reward.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_goal_that_is_reached_during_its_video_pays_for_both()
    {
        using var game = Start(Setup());
        Win(game);
        game.Seconds(2);
        var (slot, reward) = (Slots[2], Slots[2].goalCurrencyReward.Value);

        game.Click("SkipGoalButton");
        game.Seconds(1);
        // Marked by hand while the video is still running, so that the skip and the goal itself
        // both fall due on one slot: two rewards, not one.
        slot.isGoalComplete = true;
        game.Until(() => !GameHost.Contexts.app.isShowingAd);
        game.Seconds(1);
        Assert.Equal(2 * reward, Coins);
    }

    /// <summary>
    /// The number is how many goals of the type were completed before; it sets the size and the
    /// reward of the next one. For RemoveBlocks, 0 gives 150 blocks, 3 gives 600, and int.MaxValue
    /// shows that the demand levels off at 1500 without overflowing.
    /// </summary>
    [Theory]
    [InlineData(GoalType.RemoveBlocks, 0, "Clear 150 blocks", 30)]
    [InlineData(GoalType.RemoveBlocks, 3, "Clear 600 blocks", 60)]
    [InlineData(GoalType.RemoveBlocks, int.MaxValue, "Clear 1500 blocks", 120)]
    [InlineData(GoalType.ClashBlocks, 1, "Bump blocks 10 times", 52)]
    [InlineData(GoalType.SessionsInDay, 4, "Clear a level today", 75)]
    [InlineData(GoalType.UnlockSkins, 0, "Unlock a skin", 30)]
    [InlineData(GoalType.LevelProgress, 0, "Reach level 22", 30)]
    [InlineData(GoalType.EndlessProgress, 1, "Endless: reach rank 3", 60)]
    public void Each_goal_of_a_type_asks_and_pays_more(GoalType type, int completed, string text, int coins)
    {
        using var game = Start(Setup() with { Stored = new() { [$"Game.Goals.Completed.{type}"] = completed } }, type);

        Assert.Equal((text, coins), (Description, Slot.goalCurrencyReward.Value));
    }

    [Fact]
    public void Blocks_are_counted_and_kept_over_a_restart()
    {
        using var game = Start(Setup(), GoalType.RemoveBlocks);
        game.TakeOut(6);
        game.Waste(2);
        game.Kill();

        Assert.Equal("""{"BlocksRemoved":6}""", PlayerPrefs.GetString("Game.Goals.0.State"));
        // The two wasted taps add nothing: 6 blocks of the 150 that a first goal asks for.
        Assert.Equal(6 / 150f, Judge(game));
    }

    [Fact]
    public void A_bump_breaks_a_chain_unless_that_is_long_enough_and_counts_as_a_clash()
    {
        using var game = Start(Setup() with { Config = new() { ["Dravik.ChainTapMinAmount"] = 4 } }, GoalType.ChainTap, GoalType.ClashBlocks);
        game.TakeOut(3);
        Bump();
        game.TakeOut(1);
        // Three blocks fall short of the minimum of 4, so the bump ended that chain and the one
        // block after it makes 1 / 4.
        Assert.Equal(0.25f, Judge(game));

        game.TakeOut(3);
        Bump();
        // Here the chain had reached 1 + 3 = 4 before the bump, so it counts as done and stays
        // done.
        Assert.Equal(1, Judge(game));
        Assert.Equal(new ClashBlocksGoalState { BlocksClashed = 2 }, Slots[1].currentGoalState.Value);

        void Bump()
        {
            game.Frames(2);
            GameHost.Blocks[0].ReplaceBump(Vector3Int.Up);
            game.Waste(1);
            game.Seconds(3);
        }
    }

    [Fact]
    public void A_level_can_be_reached_past_the_end_of_the_set()
    {
        using var game = Start(Setup(400) with { Config = new() { ["Dravik.LevelProgressMin"] = 1 } }, GoalType.LevelProgress);
        game.Restart();
        game.Play();
        Assert.Equal("Reach level 402", Description);
        // Level 402 is two wins away from 400: the first pass must leave the count at 0 and the
        // second finds it at 1.
        for (var reached = 0; reached < 2; reached++)
        {
            Win(game);
            game.Seconds(2);
            Assert.Equal(reached, Completed(GoalType.LevelProgress));
            game.Click("ContinueButton");
            game.Play();
        }
    }

    [Fact]
    public void A_challenge_counts_as_no_level()
    {
        using var game = Start(Setup());
        game.Enter(0);
        Begin(game, GoalType.ChallengeCompletes, GoalType.LevelCompletes, GoalType.LevelProgress);
        Win(game);
        game.Seconds(2);

        // Slot 1 holds the LevelCompletes goal, which has to stay at 0 although a win was just
        // made.
        Assert.Equal((1, 0f), (Completed(GoalType.ChallengeCompletes), Slots[1].goalProgress.Value));
    }

    [Fact]
    public void Neither_a_challenge_nor_the_endless_mode_has_goals_before_the_track_has()
    {
        using var game = Start(EndlessPlay.Setup() with { Level = 17, With = ["Goals", "Endless"] });
        game.Enter(0);
        Win(game);
        game.Seconds(2);
        Assert.Null(GameHost.Find("Goals"));
        game.Click("ContinueButton");
        game.Until(() => LevelService.IsOnMainTrack && !LevelService.IsStarting);
        game.EnterEndless();
        Assert.False(Game.isGoalsUnlocked);
    }

    /// <summary>
    /// The clock starts at 23:00 local time. At -8 hours, 2 hours more is a new local day although
    /// UTC only goes from 07:00 to 09:00 on one date. At 9 hours, going back 20 leads to 03:00 of
    /// the same local day although the UTC date changes, and the session counts.
    /// </summary>
    [Theory]
    [InlineData(-8, 0.5, true)]
    [InlineData(-8, 2, false)]
    [InlineData(9, 2, false)]
    [InlineData(9, -20, true)]
    [InlineData(0, -24, false)]
    public void Sessions_count_within_the_players_day(double hoursFromUtc, double hoursLater, bool isReached)
    {
        using var game = Start(Setup() with
        {
            Date = new(2026, 12, 31, 23, 0, 0),
            HoursFromUtc = hoursFromUtc,
            Config = new() { ["Dravik.SessionsInDayMinAmount"] = 2, ["Dravik.SessionsInDayMaxAmount"] = 2 },
        }, GoalType.SessionsInDay);
        game.Restart(TimeSpan.FromHours(hoursLater));
        // A progress of -1 tells that the day of the goal has passed. One more start on the new
        // day is then its second session and gives 1.
        Assert.Equal(isReached ? 1 : -1, Judge(game));
        if (isReached) return;

        game.Restart();
        Assert.Equal(1, Judge(game));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(0)]
    [InlineData(1)]
    public void Playing_once_is_enough_for_the_next_win_to_reach_the_goal_of_the_day(int? restartsAfterDays)
    {
        using var game = Start(Setup(), GoalType.SessionsInDay);
        Assert.Equal(0, Judge(game));
        // Staying in the game, starting again on the same day and starting a day later all leave
        // the goal at 0; only the win moves it.
        if (restartsAfterDays is { } days) game.Restart(TimeSpan.FromDays(days));
        Assert.Equal(0, Judge(game));
        Win(game);
        game.Seconds(3);
        Assert.Equal(1, Completed(GoalType.SessionsInDay));
    }

    [Fact]
    public void A_goal_for_skins_ends_when_only_those_of_events_are_left()
    {
        using var game = Start(Setup() with { Config = new() { ["Dravik.UnlockSkinsMinAmount"] = 900, ["Dravik.UnlockSkinsMaxAmount"] = 900 } }, GoalType.UnlockSkins);
        SkinService.GetLockedSkinEntities(SkinUnlockType.Money)[0].isSkinUnlocked = true;
        Assert.Equal(1 / 900f, Judge(game));

        foreach (var type in (SkinUnlockType[])[SkinUnlockType.Money, SkinUnlockType.Progress, SkinUnlockType.Rewarded, SkinUnlockType.RewardedRandom])
            foreach (var skin in SkinService.GetLockedSkinEntities(type))
                skin.isSkinUnlocked = true;
        // With no skin of these four kinds left to unlock, the goal is judged as 1.1, past its
        // end, instead of staying at a small share of 900 that nobody could complete.
        Assert.Equal(1.1f, Judge(game));
        Assert.DoesNotContain(GoalType.UnlockSkins, Enumerable.Range(0, 200).Select(_ => GoalTypeHelper.Next()));
    }

    [Fact]
    public void The_endless_mode_counts_its_blocks_and_layer_clears()
    {
        using var game = Start(EndlessPlay.Setup() with { Level = 18, With = ["Goals", "Endless"] }, GoalType.EndlessBlocks, GoalType.EndlessLayerClears).EnterEndless();
        game.Clear(EndlessPlay.Layer(0).Take(20));
        Assert.Equal(0.2f, Judge(game));

        game.Restart();
        Assert.Equal(0.2f, Judge(game.Play().EnterEndless()));
        Assert.Equal("""{"BlocksRemoved":20}""", PlayerPrefs.GetString("Game.Goals.0.State"));

        EndlessService.RequestLayerClear(Game);
        game.Seconds(2);
        Assert.Equal(new EndlessLayerClearsGoalState { LayerClearsActivated = 1 }, Slots[1].currentGoalState.Value);
    }

    [Fact]
    public void An_endless_goal_is_called_off_without_coins_when_the_mode_is_closed()
    {
        var setup = Setup().Holding(GoalType.EndlessBlocks, """{"BlocksRemoved":0}""", """{"BlocksRemoved":100}""", """{"BlocksRemoved":0}""");
        using var game = Start(setup with { Config = new() { ["Dravik EndlessConfig.EndlessEnabled"] = false } });
        Win(game);
        game.Seconds(3);

        Assert.DoesNotContain(Types, type => type.IsEndless());
        // The row must show the text of the goal that took over, and the one called off has paid
        // nothing.
        Assert.Equal((0, Description), (Coins, Rows[0].InfoLabel.Text));
    }

    /// <summary>
    /// An unknown type, broken or empty JSON and the state of another type are all replaced. The
    /// last two ends are readable and of a plausible form, so parsing alone does not make a stored
    /// goal valid.
    /// </summary>
    [Theory]
    [InlineData(99, """{"SuccessfulTaps":9}""")]
    [InlineData(6, "{broken")]
    [InlineData(6, """{"BlocksRemoved":9}""")]
    [InlineData(6, "")]
    [InlineData(6, """{"SuccessfulTaps":81}""")]
    [InlineData(5, """{"Sessions":2}""")]
    public void A_damaged_goal_gives_way_to_a_new_one(int type, string end)
    {
        using var game = Start(Setup().Holding((GoalType)type, "{}", end, "{}"));

        Assert.True(Slot.HasGoal());
        Assert.NotEqual((GoalType)type, Types[0]);
    }

    /// <summary>The second and third goal are far from their ends.</summary>
    static GameSetup Setup(int level = 18) => new GameSetup { Level = level, With = ["Goals"] }
        .Holding(GoalType.ClashBlocks, "{}", """{"BlocksClashed":25}""", "{}", slot: 1)
        .Holding(GoalType.ChallengeCompletes, "{}", """{"CompletedChallenges":3}""", "{}", slot: 2);

    /// <summary>
    /// Popups are closed before the goals begin, so that none opened at the start stands in the way
    /// of the test. Without types the slots keep what was stored or what the game chose.
    /// </summary>
    static GameHost Start(GameSetup setup, params GoalType[] types)
    {
        var game = GameHost.Start(setup).Play();
        ModalService.CloseAllPopups();
        Begin(game, types);
        return game;
    }

    static void Begin(GameHost game, params GoalType[] types)
    {
        // Zip stops at the shorter list: with one type only slot 0 gets a new goal and the other
        // two keep theirs.
        foreach (var (slot, type) in Slots.Zip(types)) slot.BeginGoal(type);
        game.Frames(2);
    }

    /// <summary>Up to the first frame in which the player can go on.</summary>
    static void Win(GameHost game)
    {
        // Sets the flag instead of emptying the board, then waits until the entrance around the
        // button takes input, as the button can be found earlier than that.
        Game.isLevelComplete = true;
        game.Until(() => GameHost.Find("ContinueButton")?.GetInParents<Entrance>() is { Group.Interactable: true });
    }

    /// <summary>
    /// Asks the game to judge slot 0 and returns the progress it finds: a share of the goal, 1 or
    /// more when reached, -1 when its day is over. The value is read after a single frame, before
    /// the further three in which the slot may move on to another goal.
    /// </summary>
    static float Judge(GameHost game)
    {
        Slot.isGoalApplyProgress = true;
        game.Frames();
        var progress = Slot.goalProgress.Value;
        game.Frames(3);
        return progress;
    }

    /// <summary>
    /// Needs an entity for the type; without one the lookup fails with a null reference instead of
    /// giving 0.
    /// </summary>
    static int Completed(GoalType type) => Game.GetEntityWithGoalsCompleted(type)!.goalsCompleted.Value;
}

static class GoalSetup
{
    /// <summary>
    /// Returns a copy of the setup whose slot holds the given goal, with start, end and state as
    /// JSON text. The stored values are copied into a new dictionary first, so calls can be chained
    /// for several slots and the setup passed in stays as it was. A second call for the same slot
    /// replaces the first.
    /// </summary>
    public static GameSetup Holding(this GameSetup setup, GoalType type, string start, string end, string state, int slot = 0) => setup with
    {
        Stored = new(setup.Stored)
        {
            [$"Game.Goals.{slot}.Type"] = (int)type,
            [$"Game.Goals.{slot}.Start"] = start,
            [$"Game.Goals.{slot}.End"] = end,
            [$"Game.Goals.{slot}.State"] = state,
        },
    };
}
