/*
 * Checks the higher-or-lower dice game that follows some won challenges: its bets, its payment and
 * what survives when the program ends. Start fixes the outcome through the least and the greatest
 * number of successful rolls, so most tests know beforehand whether a bet wins. They enter the
 * third challenge, clear it, bet with the buttons and go back to the main track through
 * LeaveChallenge before counting coins. One test drives HigherLowerGame directly over many seeds
 * to compare the pips with the verdict.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Popups;
using Dravik.Meta.MiniGames.Dice;
using Dravik.Tests.Meta.Challenges;
using Dravik.Util.Random;
using Xunit;

namespace Dravik.Tests.Meta.MiniGames;

public sealed class DiceTests
{
    static GameContext Game => GameHost.Contexts.game;
    /// <summary>
    /// Levels count from 0, so 2 is the third challenge, the first one that has dice.
    /// </summary>
    static GameEntity Third => Game.GetEntityWithChallengeLevel(2, ChallengeDifficulty.Normal)!;

    [Fact]
    public void A_challenge_cleared_with_its_last_move_pays_four_times_after_two_wins_and_the_old_reward_next_time()
    {
        using var game = Start(sureWins: 2, mostWins: 3);
        var reward = Third.challengeReward.Value;
        game.Enter(2);
        // Leaves one block, so that the next move is both the last one allowed and the one that
        // clears the challenge.
        game.TakeOut(GameHost.Blocks.Length - 1);
        Game.ReplaceChallengeRemainingMoves(1);
        game.TakeOut();
        game.Until(() => CanPress("HigherButton"), seconds: 20);
        Assert.Equal(0, Game.challengeRemainingMoves.Value);
        // Escape must not leave the dice while a bet is open, since HigherButton is pressed right
        // after it.
        game.Escape();

        game.PressAtRest("HigherButton");
        // Once a bet is placed the other button is dead until the dice have been decided.
        Assert.False(CanPress("LowerButton"));
        game.PressAtRest("LowerButton");
        Assert.False(CanPress("HigherButton"));
        game.PressAtRest("ContinueButton");
        LeaveChallenge(game);

        // Two wins double the reward twice, so a reward of 50 would pay 200.
        Assert.Equal(4 * reward, Coins);
        // The raised reward belongs to this one win. The challenge itself goes back to its old
        // amount for the next time.
        Assert.Equal((reward, false), (Third.challengeReward.Value, Third.hasInitialChallengeReward));
        var receipt = Assert.Single(game.Reports("currency_receive"));
        Assert.Contains("minigame_challengegamble", receipt);
        Assert.Contains($"initial_amount={reward}", receipt);
        Assert.EndsWith($"result=decline location=pre_level_end details=reward_x4 reward_type=coin reward_amount={4 * reward}",
            Assert.Single(game.Reports("minigame_reward_claim")));
    }

    /// <summary>
    /// Killed before the bet is decided, the game pays the plain reward. Killed after the win was
    /// shown, it pays the double.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_game_that_is_killed_at_the_dice_keeps_the_win_and_pays_what_was_shown_once(bool isBetDecided, int factor)
    {
        using var game = Start(sureWins: 2, mostWins: 3);
        game.Enter(2).TakeOut();
        game.PressAtRest("HigherButton");
        if (isBetDecided) game.Until(() => CanPress("ContinueButton"), seconds: 20);
        game.Kill();
        game.Restart();
        Assert.Equal((ChallengeState.Completed, true, factor * Third.challengeReward.Value), (Third.challengeState.Value, Third.isChallengeRewardClaimed, Coins));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Closing_the_game_does_not_save_a_lost_bet(bool isClosedAtOnce)
    {
        using var game = Start(sureWins: 0, mostWins: 0);
        game.Enter(2).TakeOut();
        game.Until(() => CanPress("HigherButton"), seconds: 20);
        // Picks a bet that can lose. Equal sums win, so Higher after a 2 or Lower after a 12 would
        // win even with no successful rolls allowed; this choice gives Lower after 2 and Higher
        // after 12.
        game.PressAtRest(Shown.Pips().Sum() > 7 ? "HigherButton" : "LowerButton");
        // Covers two moments: as soon as the initial reward has been set aside, and later when the
        // loss is on screen with its offer to save.
        game.Until(() => isClosedAtOnce ? Third.hasInitialChallengeReward : CanPress("SaveRewardButton"), seconds: 20);
        game.Restart();
        // The challenge stays completed although the bet has cost its coins.
        Assert.Equal((ChallengeState.Completed, 0), (Third.challengeState.Value, Coins));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_loss_is_saved_by_a_video_or_given_up(bool saves, bool wasWonBefore)
    {
        using var game = Start(sureWins: 0, mostWins: 0);
        // An odd amount shows the rounding: a challenge won before pays half, and 101 / 2 gives
        // 50.
        Third.ReplaceChallengeReward(101);
        Third.isChallengeRewardClaimed = wasWonBefore;
        game.Enter(2);
        game.TakeOut();
        game.Until(() => CanPress("HigherButton"), seconds: 20);
        game.PressAtRest(Shown.Pips().Sum() > 7 ? "HigherButton" : "LowerButton");
        game.PressAtRest("SaveRewardButton");
        // A video that is given up neither saves nor loses the reward, so both choices remain for
        // the next line.
        game.SitThroughVideo(givesUp: true);
        game.PressAtRest(saves ? "SaveRewardButton" : "LoseRewardButton");
        game.Until(() => CanPress("ContinueButton"), seconds: 20);
        Assert.Equal(saves, GameHost.Find<DravikChallengeCompletePopupView>()!.ChallengeReward.SceneObject.ActiveInHierarchy);
        LeaveChallenge(game);

        // One receipt is expected even when the reward is given up and its amount is 0.
        Assert.Single(game.Reports("currency_receive"));
        Assert.Equal(!saves ? 0 : wasWonBefore ? 50 : 101, Coins);
        Assert.Equal(101, Third.challengeReward.Value);
    }

    /// <summary>
    /// In the second case the sure wins exceed the greatest number. Both sure bets are still won,
    /// and the offers end after them.
    /// </summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(2, 1)]
    public void After_the_last_bet_that_can_be_won_there_are_only_the_coins_to_take(int sureWins, int mostWins)
    {
        using var game = Start(sureWins, mostWins);
        var reward = Third.challengeReward.Value;
        game.Enter(2).TakeOut();
        for (var win = 1; win <= sureWins; win++)
        {
            game.Until(() => CanPress("HigherButton"), seconds: 20);
            game.PressAtRest("HigherButton");
            // Follows the doubling in the test: three wins turn a reward r into 8 * r.
            reward *= 2;
        }
        game.Until(() => CanPress("ContinueButton"), seconds: 20);
        game.Seconds(2);
        Assert.Equal((false, false), (CanPress("HigherButton"), CanPress("LowerButton")));
        Assert.Equal($"You won {reward} coins!", GameHost.Find<HigherLowerPopUpView>()!.Title.Text);
        // With no bet left, Escape takes the coins and leads on, unlike while a bet is open.
        game.Escape();
        LeaveChallenge(game);
        Assert.Equal(reward, Coins);
    }

    /// <summary>
    /// The cases are wins throughout, losses throughout, and a verdict left to the dice. In the
    /// last one mustWin is null and just the agreement of pips and verdict is checked.
    /// </summary>
    [Theory]
    [InlineData(100, -1, true)]
    [InlineData(0, 0, false)]
    [InlineData(0, -1, null)]
    public void Whatever_the_seed_the_pips_on_top_agree_with_the_verdict(int sureWins, int mostWins, bool? mustWin)
    {
        using var game = Start(sureWins, mostWins);
        game.Enter(2);
        game.TakeOut();
        game.Until(() => CanPress("HigherButton"), seconds: 20);
        var dice = Game.higherLowerDiceEntity!;
        // Takes the popup off the event, so it doesn't act on throws that the test makes through
        // its own HigherLowerGame.
        dice.ownPopup.Value.RemoveAnyRollingDiceRemovedListener(GameHost.Find<HigherLowerPopUpView>()!);
        var rules = new HigherLowerGame(dice, Third, GameHost.Contexts.config.miniGames);
        // A throw without a bet supplies the first sum to compare with.
        Throw(Bet.Unset);
        for (var seed = 0; seed < 80; seed++)
        {
            (RandomService.Game, RandomService.View) = (new(seed), new(seed));
            // The sum has to be read before the throw replaces it. The two remainders mix the
            // bets: seed 0 gives Lower, seeds 1 and 3 give Higher, seed 4 gives Lower.
            var (last, bet) = (Shown.Pips().Sum(), seed % 3 == 0 ^ seed % 7 < 3 ? Bet.Higher : Bet.Lower);
            Throw(bet);
            var total = Shown.Pips().Sum();
            Assert.Equal($"{total}", GameHost.Find<HigherLowerDiceView>()!.TotalLabel.Text);
            // An equal sum wins for both bets.
            Assert.Equal(bet == Bet.Higher ? total >= last : total <= last, rules.IsWon);
            // With losses forced, two bets still win because no sum is below 2 or above 12.
            if (mustWin is { } wins) Assert.Equal(wins || (last, bet) is (2, Bet.Higher) or (12, Bet.Lower), rules.IsWon);
        }

        void Throw(Bet bet)
        {
            rules.Roll(bet);
            game.Until(() => !dice.isRollingDice);
        }
    }

    [Fact]
    public void Only_every_third_challenge_has_dice()
    {
        using var game = Start(sureWins: 1, mostWins: 3);
        Assert.False(Game.isHigherLowerDice);
        for (var level = 0; level < 6; level++)
        {
            game.Enter(level);
            Assert.Equal(level is 2 or 5, Game.isHigherLowerDice);
        }
    }

    /// <summary>
    /// Level 20 with the dice and the challenges switched on. A mostWins of -1 sets no limit that
    /// the 80 throws of the seed test would meet.
    /// </summary>
    static GameHost Start(int sureWins, int mostWins) => GameHost.Start(new()
    {
        Level = 20,
        With = ["Dice", "Challenges"],
        Config = { ["MiniGames.HigherLowerMinSuccessfulRolls"] = sureWins, ["MiniGames.HigherLowerMaxSuccessfulRolls"] = mostWins },
    }).Play();

    /// <summary>
    /// Waits for the completion popup, takes its reward and returns on the main track. The coins
    /// are compared after this, when the payment has been made.
    /// </summary>
    static void LeaveChallenge(GameHost game)
    {
        game.Until(() => GameHost.Find<DravikChallengeCompletePopupView>() != null, seconds: 20);
        game.Seconds(3);
        game.PressAtRest("ContinueButton");
        game.Until(() => LevelService.IsOnMainTrack);
        game.Seconds(1);
    }
}
