/*
 * Checks that a level off the main track, here a Trial, leaves the main track's progress, saved
 * blocks, money and counters alone, and that entering, failing, winning and leaving happen once
 * and in order. Most tests play a main level, go through LevelService.Enter into a Trial and come
 * back with StartCurrentLevel. Trial logs its callbacks, and MainTrack takes a snapshot to compare
 * before and after. Progress lies in the folder of the base class, so a second start of the game
 * can be compared as well.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Levels.Kinds;
using Dravik.Levels.Providers;
using Dravik.Levels.Saves;
using Dravik.Meta.Challenges;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;
using Dravik.Puzzle;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public sealed class LevelKindTests : LevelTests
{
    const int MainLevel = 8;

    /// <summary>
    /// A timed challenge that records when it is entered, built and left. It plays the fourth file
    /// of the shipped track unless a test names another.
    /// </summary>
    sealed class Trial(string? file = null) : ChallengeKind(99, ChallengeDifficulty.Timed)
    {
        public List<string> Calls { get; } = [];
        public string? Skin { get; init; }

        public override IEnumerable<string> Views => ["Dravik BottomUiSkipAndHint"];
        public override string CompletePopup => "LevelCompletePopup";
        public override string FailPopup => "Dravik LevelFailPopup";

        protected override string File => file ?? ShippedLevelTests.Content.Track[3];

        public override void Enter()
        {
            Calls.Add("enter");
            // The skin is forced on entering, so before the level is built.
            if (Skin != null) ForcedSkins.Force(Skin);
        }

        public override void Build()
        {
            Calls.Add("build");
            base.Build();
            // The count goes on an entity that is cleaned up with the level, so a value of 7 after
            // a retry shows that Build ran again and not that the old entity lived on.
            Game.ReplacePowerUpsUsed(7);
            Game.powerUpsUsedEntity!.isCleanUpWithLevel = true;
        }

        /// <summary>
        /// Starts the same kind again, which builds without entering: the log then reads enter,
        /// build, build.
        /// </summary>
        public override void GoOnAfterFail() => LevelService.Start(this);

        public override void Leave() => Calls.Add("leave");
    }

    /// <summary>All that the main track has and stores.</summary>
    static object MainTrack => (
        LevelService.CompletedLevels, LevelService.HighestLevel, LevelService.CurrentLevel, LevelService.GetCompleteNormalLevelCount(),
        Blocks.Count(), LevelStateSaveService.LoadLevelState(MainLevel)?.RemainingBlocks.Length, CurrencyService.GetGoldCurrencyBalance(),
        Game.currentLevelMetaData.Data.Fails, Game.currentLevelMetaData.Data.Retries, Game.currentLevelMetaData.Type);

    /// <summary>
    /// Each row is a different way out of the challenge. The words are tested below with Contains
    /// and StartsWith, so the wording of a row decides which steps run.
    /// </summary>
    [Theory]
    [InlineData("win")]
    [InlineData("win, and the popup is closed by somebody else")]
    [InlineData("lose and try again")]
    [InlineData("give up")]
    [InlineData("close the window on the win")]
    public void Nothing_off_the_main_track_touches_it(string what)
    {
        var trial = new Trial();
        object before;
        using (var game = HalfPlayed())
        {
            // Taken with one block already gone, so a main level that came back whole would show
            // up as a difference.
            before = MainTrack;
            Enter(game, trial);
            Assert.Null(GameHost.Find("RestartButton"));
            Assert.NotNull(GameHost.Find("Dravik BottomUiSkipAndHint"));
            // One block of the challenge goes too, to give its own state something that could leak
            // into the main level's save.
            Blocks.First().isMovedOut = true;
            game.Frames(2);
            if (what.Contains("win", StringComparison.Ordinal)) Clear(game);
            // Asked for in all the rows, won or not. Without a win it must not lead on: the retry
            // below still counts just two builds.
            LevelService.StartNextLevel();
            if (what.StartsWith("win", StringComparison.Ordinal))
            {
                game.Until(() => ModalService.HasAnyModalUi);
                game.Seconds(2);
                if (what == "win") game.Click("ContinueButton");
                else ModalService.CloseAllPopups();
            }
            if (what == "lose and try again")
            {
                LevelService.Fail();
                Game.ReplaceLevelEndResult("retry");
                game.Until(() => GameHost.Find<LevelFailPopupView>() != null);
                game.Seconds(2.5);
                game.Click("ContinueButton");
                game.Seconds(1);
                // No second enter and no leave: a retry stays inside the challenge. Its fails and
                // retries are counted in the challenge's own data, which MainTrack later shows to
                // be gone.
                Assert.Equal(["enter", "build", "build"], trial.Calls);
                Assert.Equal((1, 2, 7), (Game.currentLevelMetaData.Data.Fails, Game.currentLevelMetaData.Data.Retries, Game.powerUpsUsed.Value));
            }
            // A won challenge returns by its popup; these two have to be left by hand. In the row
            // that closes the window nothing is called, and disposing the game must do the
            // leaving.
            if (what is "give up" or "lose and try again") LevelService.StartCurrentLevel();
            if (what != "close the window on the win")
            {
                game.Seconds(2);
                Assert.Equal(before, MainTrack);
                Assert.NotNull(GameHost.Find("RestartButton"));
                Assert.Null(GameHost.Find("Dravik BottomUiSkipAndHint"));
                Assert.False(GameHost.Find<BottomUiView>()!.IsVisible);
            }
        }
        // Read after the game is disposed, so that leaving through the closed window is covered.
        // Exactly one leave may be logged, however the challenge ended.
        Assert.Equal("leave", trial.Calls[^1]);
        Assert.Single(trial.Calls, "leave");
        // Started without a level, since passing one would overwrite the stored progress that is
        // to be compared.
        using (Start()) Assert.Equal(before, MainTrack);
    }

    [Fact]
    public void A_double_click_pays_and_enters_once_and_the_fade_takes_all_input()
    {
        using var game = HalfPlayed();
        game.Click("PauseButton");
        game.Seconds(1);
        var (first, second, paid) = (new Trial(), new Trial(), 0);
        // The switch is accepted at once but happens later, under the fade. Three frames on, the
        // main track is still the current one, and a second request is refused without calling its
        // pay.
        Assert.True(LevelService.Enter(first, pay: () => ++paid > 0));
        game.Frames(3);
        Assert.False(LevelService.Enter(second, pay: () => ++paid > 0));
        // The click would end the pause if it got through; the fade has to swallow it.
        game.Click("PlayButton");
        Assert.True(GameHost.Contexts.gameState.isPause);
        Assert.True(LevelService.IsOnMainTrack);
        game.Seconds(1);
        // Afterwards the first trial runs, paid for once, and the pause and its popup have gone
        // without anyone closing them.
        Assert.Equal((1, first, false, false), (paid, LevelService.Kind, GameHost.Contexts.gameState.isPause, ModalService.HasAnyModalUi));
        Assert.Null(GameHost.Find<ChallengeFadeView>());

        // The difficulty in the context now contradicts the running trial, and two entities share
        // number 99. The running kind must find its entity by its own difficulty, Timed, and so
        // not take the normal one.
        Game.ReplaceCurrentChallengeDifficulty(ChallengeDifficulty.Normal);
        var (normal, timed) = (Game.CreateEntity(), Game.CreateEntity());
        normal.AddChallengeLevel(99, ChallengeDifficulty.Normal);
        timed.AddChallengeLevel(99, ChallengeDifficulty.Timed);
        Assert.Same(timed, ChallengeKind.Running!.Entity);

        // Going from one challenge straight into another leaves the first before the log is read.
        Enter(game, second);
        Assert.Equal(["enter", "build", "leave"], first.Calls);
    }

    [Fact]
    public void A_level_that_is_missing_costs_nothing()
    {
        using var game = Start(MainLevel, expectsErrors: true);
        var before = MainTrack;
        // The payment throws when called, so the test passes only if the missing file is noticed
        // before anything is paid.
        Assert.False(LevelService.Enter(new Trial("Missing"), pay: () => throw new InvalidOperationException()));
        game.Seconds(1);
        Assert.Equal(before, MainTrack);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_won_main_level_counts_once_when_a_challenge_is_entered_from_its_end(bool asksForNext)
    {
        using var game = Start(MainLevel);
        Clear(game);
        // The win may already be on its way to the next level or still be waiting for the player;
        // in both cases 8 becomes 9, not 8 and not 10.
        if (asksForNext) LevelService.StartNextLevel();
        Enter(game, new Trial());
        LevelService.StartCurrentLevel();
        game.Frames(2);
        Assert.Equal((MainLevel + 1, MainLevel + 1), (LevelService.CompletedLevels, LevelService.CurrentLevel));
    }

    [Fact]
    public void A_level_that_is_given_back_before_its_popup_gets_none()
    {
        using var game = HalfPlayed();
        LevelService.Fail();
        game.Frames(2);
        // The popup of a failed level comes after a delay. Taking the flag back after two frames
        // must cancel it, and three seconds are enough for it to have shown.
        Game.isLevelFailed = false;
        game.Seconds(3);
        Assert.False(ModalService.HasAnyModalUi);
    }

    [Fact]
    public void No_level_fails_once_its_last_block_has_gone()
    {
        using var game = Start(MainLevel);
        Enter(game, new Trial());
        var blocker = Game.CreateEntity();
        // Holds completion back, which opens the gap between the last block leaving and the level
        // being complete.
        blocker.isLevelCompleteBlocker = true;
        foreach (var block in Blocks.ToArray()) block.isMovedOut = true;
        LevelService.Fail();
        Assert.False(Game.isLevelFailed);
        // Set past Fail, which has just refused. Once the blocker is gone the completion must win,
        // clear this flag and leave the fails at 0.
        Game.isLevelFailed = true;
        game.Frames(3);
        blocker.Close();
        game.Frames(3);
        Assert.Equal((true, false, 0), (Game.isLevelComplete, Game.isLevelFailed, Game.currentLevelMetaData.Data.Fails));
    }

    [Fact]
    public void A_forced_skin_is_never_stored_and_one_won_meanwhile_is_worn_afterwards()
    {
        using var game = Start(MainLevel);
        // Two skins that are still locked are needed: one to be forced, one to be won while the
        // first is worn.
        var skins = SkinService.GetSkins(skin => !skin.isSkinUnlocked && skin.skinType.Value == SkinType.Blocks && skin.skinUnlockType.Value == SkinUnlockType.Money);
        var (own, forced, won) = (Worn(), skins[0].skinId.Value, skins[1].skinId.Value);
        Enter(game, new Trial { Skin = forced });
        // Worn and stored differ on purpose: the challenge shows the forced skin while the
        // preference keeps the player's own.
        Assert.Equal((forced, own), (Worn(), Stored()));
        SkinService.Win(skins[1]);
        game.Frames(3);
        // A skin won meanwhile goes into the preference at once but does not replace the forced
        // one until the challenge is left.
        Assert.Equal((forced, won), (Worn(), Stored()));
        LevelService.StartCurrentLevel();
        game.Frames(2);
        Assert.Equal(won, Worn());
        game.Frames(2);
        // One report for each change of the worn skin. The win itself adds none, since nothing
        // visible changed then.
        Assert.Equal([$"{forced} method=Startup", $"{won} method=Startup"], game.Reports("skin_selected").Select(report => report.Split("skinId=")[1]));

        static string Worn() => DravikUtil.GetSelectedBlockSkinData(GameHost.Contexts)!.Id;
        static string Stored() => PreferenceStore.Current.GetString(SkinService.GetSelectedSkinKey(SkinType.Blocks));
    }

    [Fact]
    public void A_block_that_joins_a_running_level_is_seen_and_can_be_played()
    {
        using var game = Start();
        game.Seconds(3);
        // Created after the level has begun, so it misses whatever the start of a level does for
        // its blocks. It must still reach full size and react to a tap.
        var block = LevelBuilder.CreateBlock(GameHost.Contexts, new() { Position = new(0, 1, 0), BlockType = BlockType.Fwd1X1 });
        game.Seconds(1.5);
        Assert.Equal((Vector3.One, false), (block.view.Value.sceneObject.Transform.LocalScale, block.isReturningToOrigin));
        game.Tap(block);
        game.Frames(2);
        Assert.True(block.isMovedOut);
    }

    /// <summary>
    /// A main level with one block gone. The frames after the move let the game take note of it
    /// before a test reads the saved state.
    /// </summary>
    GameHost HalfPlayed()
    {
        var game = Start(MainLevel);
        game.Seconds(3);
        Blocks.First().isMovedOut = true;
        game.Frames(2);
        return game;
    }

    /// <summary>
    /// Enter returns before the switch is made, so wait for the kind to change and then for the
    /// rest of the fade, which takes all input.
    /// </summary>
    static void Enter(GameHost game, LevelKind kind)
    {
        Assert.True(LevelService.Enter(kind));
        game.Until(() => LevelService.Kind == kind);
        game.Seconds(1);
    }
}
