/*
 * Checks the rules of challenges, from prices and move costs to ad breaks, shortening and extra
 * tries. Apart from the step series, which is a plain calculation, the tests start a GameHost with
 * a chosen setup, change entities, config, coins or clock, let frames or seconds pass and compare
 * what the game then holds. The helpers imported from ChallengeSteps enter a challenge and read
 * its state through the static contexts of the host, so a host is disposed by its using before the
 * test is over.
 */
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Levels.Providers;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.List;
using Dravik.Meta.Currency;
using Xunit;
using static Dravik.Tests.Meta.Challenges.ChallengeSteps;

namespace Dravik.Tests.Meta.Challenges;

public sealed class ChallengeRuleTests
{
    /// <summary>
    /// Its number and difficulty must match the challenge entity that the video test creates, 98
    /// and TimedWithMoves. The blocks come from the level file that listed challenge 0 also uses,
    /// as file numbers run one ahead of indexes.
    /// </summary>
    sealed class Day() : ChallengeKind(98, ChallengeDifficulty.TimedWithMoves)
    {
        public override string FailPopup => "ChallengeFailPopup";
        protected override string File => ListedChallenge.ChallengeLevelResourcePrefix + 1;
    }

    /// <summary>
    /// Given values come back unchanged. Without them the series opens at twice the increment: 5
    /// gives 10 and 12 gives 24. The steps then grow towards the end increment, as 45 to 60 is 15,
    /// but a short series may stop below it: 48 to 120 is 72 against 93. A zero increment repeats
    /// the last value whatever the end is.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 5, 15, new[] { 10, 15, 20, 30, 45, 60 })]
    [InlineData(new int[0], 50, 20, new[] { 100, 150, 200, 250 })]
    [InlineData(new[] { 10, 20, 35 }, 10, 40, new[] { 10, 20, 35, 55, 75, 95, 125, 165 })]
    [InlineData(new[] { 10, 35 }, 10, 45, new[] { 10, 35, 55, 95 })]
    [InlineData(new[] { 10, 35 }, 10, 25, new[] { 10, 35, 60, 85 })]
    [InlineData(new int[0], 12, 93, new[] { 24, 48, 120 })]
    [InlineData(new[] { 7 }, 0, 9, new[] { 7, 7, 7 })]
    public void Steps_ease_from_the_given_values_to_the_end_increment(int[] given, int increment, int end, int[] expected) =>
        Assert.Equal(expected, ChallengeCatalogue.Series(expected.Length, given, increment, end));

    [Fact]
    public void A_bad_list_and_a_damaged_record_do_not_stop_the_start_and_old_keys_are_taken_over()
    {
        // Three inputs are damaged here: the unlock list, the record that does not parse and the
        // state 9. Challenge 2 has values under the older keys alone, for both the normal and the
        // timed kind.
        using var game = GameHost.Start(new()
        {
            Level = 16,
            ExpectsErrors = true,
            Config = { ["Challenge.RemoteUnlockLevels"] = "10, x" },
            Stored =
            {
                ["Dravik.C.0"] = "{ no", ["Dravik.C.1"] = """{"state":9}""",
                ["Dravik.Challenge.2.State"] = 4, ["Dravik.Challenge.2.Score"] = 7, ["Dravik.TimedChallenge.2.State"] = 4,
            },
        });
        // Both damaged records end as Available, the old state 4 becomes Completed, and challenge
        // 3, with nothing stored, stays Unavailable.
        Assert.Equal([ChallengeState.Available, ChallengeState.Available, ChallengeState.Completed, ChallengeState.Unavailable], Enumerable.Range(0, 4).Select(level => StateOf(level)));
        Assert.Equal((7, ChallengeState.Completed), (Challenge(2).challengeScore.Value, StateOf(2, ChallengeDifficulty.Timed)));
        Assert.Single(game.Errors);
    }

    /// <summary>
    /// The price is 25, so 24 coins must stay untouched.
    /// </summary>
    [Theory]
    [InlineData(25, 0, ChallengeState.Unlocked)]
    [InlineData(24, 24, ChallengeState.Available)]
    public void A_challenge_is_bought_with_its_whole_price_or_not_at_all(int coins, int left, ChallengeState state)
    {
        using var game = GameHost.Start(With() with { Coins = coins });
        // The second request must change nothing: a challenge already bought stays Unlocked with
        // no coins left, and one that was too dear takes no part payment.
        for (var i = 0; i < 2; i++)
        {
            Challenge(0).isChallengeUnlock = true;
            game.Frames();
        }
        Assert.Equal((left, state), (Coins, StateOf(0)));
    }

    /// <summary>
    /// A move and a bump together still cost one. A bump costs only while the config says so, and a
    /// power-up makes the move free but not the bump.
    /// </summary>
    [Theory]
    [InlineData(true, false, true, false, 1)]
    [InlineData(true, true, true, false, 1)]
    [InlineData(false, true, true, false, 1)]
    [InlineData(false, true, false, false, 0)]
    [InlineData(true, false, true, true, 0)]
    [InlineData(false, true, true, true, 1)]
    public void A_block_costs_at_most_one_move_a_frame(bool moves, bool bumps, bool bumpsCost, bool underPowerUp, int cost)
    {
        using var game = GameHost.Start(With() with { Config = new() { ["Dravik.SpendChallengeMovesOnBump"] = bumpsCost } }).Enter(0);
        var (before, block) = (MovesLeft, GameHost.Blocks[0]);
        Game.CreateEntity().isActivePowerUp = underPowerUp;
        // Both components are set before any frame runs, so the game meets them in the same frame.
        if (moves) block.ReplaceMove(block.orientation.Position + new Vector3Int(0, 1, 0));
        if (bumps) block.ReplaceInvalidMove(default);
        game.Seconds(1);
        Assert.Equal(cost, before - MovesLeft);
    }

    [Fact]
    public void The_menu_leads_to_the_challenges_from_the_first_one_on_and_calls_when_it_can_be_bought()
    {
        using var game = GameHost.Start(new() { Level = 11, Coins = 24 });
        Assert.Null(GameHost.Find<OpenChallengesButton>());
        LevelService.SetLevelComplete(10);
        LevelService.StartLevel(11);
        game.Frames(3);
        var mark = GameHost.Find<OpenChallengesButton>()!.Button.Mark;
        Assert.False(mark.Active);
        // No frame passes before the next check, so the mark has to follow the balance at once.
        // The coin takes it from 24 to 25, the price of a challenge.
        CurrencyService.AddGoldCurrency(1);
        Assert.True(mark.Active);
    }

    [Fact]
    public void A_lock_that_opens_costs_a_move()
    {
        using var game = GameHost.Start(With()).Enter(0);
        var before = MovesLeft;
        // The unlock is set on the block directly, without a move or bump, so the cost can come
        // from nothing else.
        GameHost.Blocks[0].ReplaceLockedBlockUnlock(System.Numerics.Vector3.UnitX);
        game.Seconds(3);
        Assert.Equal(1, before - MovesLeft);
    }

    [Theory]
    [InlineData(90, false, 3, true)]
    [InlineData(90, false, 2, false)]
    [InlineData(90, true, 3, false)]
    [InlineData(0.5, false, 3, false)]
    public void A_long_challenge_breaks_for_an_ad_unless_ranks_do_or_it_is_nearly_done(double timer, bool hasRanks, int blocks, bool breaks)
    {
        using var game = GameHost.Start(With() with
        {
            With = hasRanks ? ["Rank"] : [],
            Config = new() { ["Dravik.NormalChallengeInterstitialBreakTimer"] = timer, ["Service.AndroidInterstitialAdUnitId"] = "between" },
        }).Enter(0);
        // Takes out all but the wanted number of blocks: three left still allow a break, two do
        // not.
        game.TakeOut(GameHost.Blocks.Length - blocks);
        game.Seconds(2);
        // The clock jumps first, so the tap that follows finds the hour already gone by.
        game.ShiftClock(TimeSpan.FromHours(1));
        game.Waste(1);
        game.Seconds(10);
        // Ads of other features may be reported too, hence the filter. The exact count also rules
        // out a second break.
        Assert.Equal(breaks ? 1 : 0, game.Reports("ad_show").Count(report => report.Contains("feature=challenge_inter_break")));
    }

    [Fact]
    public void A_shortened_challenge_has_fewer_blocks_and_moves()
    {
        // The config shortens the first ten challenges by up to 50 percent. Index 5, halfway
        // through, loses half of that, 25 percent, and keeps 0.75.
        using var game = GameHost.Start(With() with { Config = new() { ["Dravik.ShortChallengesCount"] = 10, ["Dravik.ShortChallengeRemovedBlocksPercentage"] = 50 } }).Enter(5);
        var whole = LevelFile.Load(ListedChallenge.ChallengeLevelResourcePrefix + 6)!.Length;
        // Blocks are rounded and moves are rounded up: 40 blocks become 30, and 41 moves, 30.75
        // after the cut, become 31. Math.Round takes a half to the even number, so 46 blocks give
        // 34.
        Assert.Equal((Math.Round(whole * 0.75), Math.Ceiling(Challenge(5).challengeMoves.Value * 0.75)), (GameHost.Blocks.Length, MovesLeft));
        // Indexes start at 0, so 10 is the first one past the ten shortened challenges.
        Assert.False(ChallengesService.IsShortenedChallenge(10, out _));
    }

    [Fact]
    public void With_moves_and_time_a_video_gives_more_of_what_has_run_out()
    {
        using var game = GameHost.Start(With());
        var day = Game.CreateEntity();
        day.AddChallengeLevel(98, ChallengeDifficulty.TimedWithMoves);
        day.AddChallengeType(ChallengeType.MovesAndTime);
        Game.isCanShowDailyChallengesMovesAndTime = true;
        // Set before the level is entered, because the starting amounts are worked out from these
        // multipliers: 20 blocks give 10 moves and 5 seconds.
        Game.ReplaceCurrentDailyChallengeLevel("", new(TimePerBlockMultiplier: 0.25f, MovesPerBlockMultiplier: 0.5f));
        LevelService.Enter(new Day());
        game.AwaitChallenge();
        var blocks = GameHost.Blocks.Length;
        // The seconds are still whole after the wait in AwaitChallenge, so time does not run
        // before the first tap.
        Assert.Equal((blocks / 2, blocks / 4), Left());

        // Uses up the moves while time is left, so the video adds 3 moves and leaves the seconds
        // as they were.
        game.Waste(blocks / 2);
        var seconds = Left().Seconds;
        game.Watch("RetryButton");
        Assert.Equal((3, seconds), Left());
        // One of the three moves is spent and then the time runs out, so this video sets 15
        // seconds and the 2 moves stay.
        game.Waste(1);
        game.Until(() => Game.isLevelFailed, blocks);
        game.Watch("RetryButton");
        Assert.Equal((2, 15), Left());

        static (int Moves, int Seconds) Left() => (Game.challengeRemainingMovesAndTime.Moves, (int)Game.challengeRemainingMovesAndTime.Time);
    }
}
