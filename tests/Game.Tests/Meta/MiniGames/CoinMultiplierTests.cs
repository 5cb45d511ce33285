/*
 * Plays levels and challenges on a headless GameHost to check when the coin multiplier is offered,
 * how its needle behaves and what it pays. Tests start a host or get one from CompleteLevel, press
 * buttons by name, let game time run with Seconds, Frames or Until, and then compare Coins, views
 * and report lines. The state under test sits in the static GameHost.Contexts, so a host has to be
 * running before Game or a view is read. Expected sums come from labels read before the payment or
 * from a fixed multiplier.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rewards;
using Dravik.Services.RemoteConfig;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta.MiniGames;

public sealed class CoinMultiplierTests
{
    /// <summary>
    /// Looked up anew on each use, so it follows the current contexts after a restart.
    /// </summary>
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>
    /// The first case is the base, and the others change one input each: no progress, the third
    /// flag off, no list, a lower level. CompleteLevel stores track index 2, so the third flag is
    /// the one that counts.
    /// </summary>
    [Theory]
    [InlineData(12, 95, "[false,false,true]", true)]
    [InlineData(12, 0, "[false,false,true]", false)]
    [InlineData(12, 95, "[true,true,false]", false)]
    [InlineData(12, 95, "", false)]
    [InlineData(5, 95, "[false,false,true]", false)]
    public void A_filled_stop_of_coins_on_the_track_offers_it_in_place_of_Continue(int level, int progress, string milestones, bool isOffered)
    {
        using var game = CompleteLevel(level, progress, milestones);
        // Comparing both buttons at once also catches an end screen that shows both or neither.
        Assert.Equal((isOffered, !isOffered), (GameHost.Find("MultiplyButton") != null, GameHost.Find("ContinueButton") != null));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_coins_of_a_level_are_paid_once_and_the_next_level_starts(bool multiplies)
    {
        using var game = CompleteLevel(12, 95, "[true,true,true]");
        // Nothing may be paid before the player has chosen, or the sums below would count the
        // level twice.
        Assert.Equal(0, Coins);
        var view = GameHost.Find<InteractiveCoinMultiplierView>()!;
        game.Click(multiplies ? "MultiplyButton" : "DeclineButton");
        // Read after the click, when the needle has stopped, so the label holds the final sum.
        var shown = int.Parse((multiplies ? view.Multiply : view.Cancel).Coins.Text);
        if (multiplies) game.SitThroughVideo();
        game.Until(() => !Game.isLevelComplete);
        // The restart shows that the coins were stored and that loading doesn't pay them again.
        game.Restart();
        Assert.Equal((shown, 12), (Coins, LevelService.CompletedLevels));
        // A declined reward lies between 25 and 35. The smallest piece, x2, makes 50 of 25, and
        // the largest, x5, makes 175 of 35.
        Assert.InRange(shown, multiplies ? 50 : 25, multiplies ? 175 : 35);
    }

    [Theory]
    [InlineData(ChallengeDifficulty.Normal, "normal", "Challenge_moves")]
    [InlineData(ChallengeDifficulty.Timed, "time", "Challenge_time")]
    public void Only_the_first_win_of_a_challenge_is_multiplied(ChallengeDifficulty difficulty, string levelType, string adLocation)
    {
        using var game = GameHost.Start(new() { Level = 40, With = ["Multiplier"] }).Play();
        Win();
        Assert.Equal(adLocation + "_Pass_coin_multiplier", InteractiveCoinMultiplierService.GetTrackingLocationForCoinMultiplierVideo("Pass"));
        game.Click("MultiplyButton");
        var shown = int.Parse(GameHost.Find<InteractiveCoinMultiplierView>()!.Multiply.Coins.Text);
        game.SitThroughVideo();
        game.Seconds(4);
        Assert.Equal(shown, Coins);
        // Assert.Single also fails if one win reports the end of the multiplier twice.
        Assert.Contains($"progression=Challenge level_type={levelType} location=level_end result=accept level=1 ", Assert.Single(game.Reports("coin_multiplier_end")));

        Win();
        Assert.Equal((false, true), (GameHost.Find("MultiplyButton") != null, GameHost.Find("ContinueButton") != null));

        // Wins challenge 0 from start to end. The second call meets a challenge that has been won
        // already, which is why Continue is then expected in place of the multiplier.
        void Win()
        {
            LevelService.Enter(new ListedChallenge(0, difficulty));
            game.Seconds(5);
            ModalService.CloseAllPopups();
            game.TakeOut();
            game.Seconds(6);
        }
    }

    [Fact]
    public void The_needle_rests_while_its_button_is_held_and_pays_where_it_is_released()
    {
        using var game = GameHost.Start(new()).Play();
        InteractiveCoinMultiplierService.OpenRewardPopup(GoldenBlockService.Popup, 10, 1);
        game.Seconds(2);
        var button = GameHost.Middle(GameHost.Find("MultiplyButton")!);
        // The press is broken off by the loss of focus, so the needle has to run again without a
        // payment.
        HoldOn("x2");
        game.Host.LoseFocus();
        SeeItRun();

        // Ends the press that the lost focus left behind, so that HoldOn can begin a new one.
        game.Host.Release();
        HoldOn("x5");
        game.Host.Release();
        // A release on the button starts the video. Giving it up pays nothing and sets the needle
        // going again.
        game.SitThroughVideo(givesUp: true);
        SeeItRun();

        HoldOn("x3");
        // Leaving the button with the pointer still down frees the needle. Coming back onto it at
        // x5 stops it again, and the release then pays 5 * 10 = 50.
        game.Host.MovePointer(default);
        SeeItRun();
        game.Until(() => Lit() == "x5");
        game.Host.MovePointer(button);
        game.Seconds(1);
        game.Host.Release();
        game.SitThroughVideo();
        Assert.Equal(50, Coins);

        void HoldOn(string piece)
        {
            game.Until(() => Lit() == piece);
            game.Host.MovePointer(button);
            game.Host.Press();
            // Sixty frames are long enough for a needle that still moved to reach another piece.
            for (var frame = 0; frame < 60; frame++)
            {
                game.Frames();
                Assert.Equal(piece, Lit());
            }
        }

        // Waits for the three pieces in turn, which a resting needle can't satisfy. Until fails
        // the test if a piece isn't lit within two seconds.
        void SeeItRun()
        {
            foreach (var piece in (string[])["x2", "x3", "x5"]) game.Until(() => Lit() == piece, seconds: 2);
        }

        static string Lit() => GameHost.Find<InteractiveCoinMultiplierView>()!.Gauge.Lit!.Text.Text;
    }

    [Fact]
    public void An_extra_is_shown_and_multiplied_with_the_coins()
    {
        // The blank and the empty entries must be skipped. With 4 as the one multiplier left, the
        // result doesn't depend on where the needle stops.
        using var game = GameHost.Start(new() { Config = { ["CoinMultiplier.InteractiveCoinMultiplierMultipliers"] = " 4;;" } }).Play();
        var coins = InteractiveCoinMultiplierService.OpenRewardPopup(GoldenBlockService.Popup, 10, 1).owedReward.Value;
        game.Seconds(1.3);
        var (view, told) = (GameHost.Find<InteractiveCoinMultiplierView>()!, 0);
        var extra = RewardService.Owe(new CoinReward(100), new("pass"));
        // Sets up the open view a second time, with the same owed coins and an extra of 100. The
        // callback keeps the multiplier that the view reports.
        view.Setup(new(coins, CoinMultiplierLocation.RankUp) { Extra = extra, AdditionalCurrencyName = "Token" }, multiplier => told = multiplier);
        game.Frames(2);
        Assert.Equal(("400", "100"), (view.Multiply.Extra.Text, view.Cancel.Extra.Text));
        game.Click("MultiplyButton");
        game.SitThroughVideo();
        // Both parts are multiplied: (10 + 100) * 4 = 440.
        Assert.Equal((440, 4), (Coins, told));
        Assert.Contains("currency_types=Coins&Token", Assert.Single(game.Reports("coin_multiplier_end")));
    }

    [Fact]
    public void A_popup_that_goes_during_the_video_still_multiplies_coins_and_extra()
    {
        using var game = GameHost.Start(new() { Config = { ["CoinMultiplier.InteractiveCoinMultiplierMultipliers"] = "4" } }).Play();
        var popup = InteractiveCoinMultiplierService.OpenRewardPopup(GoldenBlockService.Popup, 10, 1);
        game.Seconds(1.3);
        // DueWith ties the extra to the popup, so closing the popup in mid-video could pay it out
        // singly. The sum of 440 at the end rules that out, as well as a payment on top.
        var extra = RewardService.Owe(new CoinReward(100), new("pass")).DueWith(popup);
        GameHost.Find<InteractiveCoinMultiplierView>()!.Setup(new(popup.owedReward.Value, CoinMultiplierLocation.RankUp) { Extra = extra }, _ => { });
        game.Frames(2);
        game.Click("MultiplyButton");
        game.Seconds(1);
        popup.Close();
        game.SitThroughVideo();
        Assert.Equal(440, Coins);
    }

    [Fact]
    public void Unreadable_texts_from_outside_keep_the_shipped_values()
    {
        // Gives four remote values that are malformed or out of bounds in different ways.
        // ExpectsErrors is set because the host is expected to log errors here.
        using var game = GameHost.Start(new()
        {
            Level = 15,
            ExpectsErrors = true,
            Options = options => options with
            {
                RemoteValues = new Dictionary<string, RemoteConfigEntry>
                {
                    ["InteractiveCoinMultiplier_InteractiveCoinMultiplierMultipliers"] = new("2,many"),
                    ["InteractiveCoinMultiplier_InteractiveCoinMultiplierMoveCycleDuration"] = new("0"),
                    ["InteractiveCoinMultiplier_MinCoinsGoldenBlock"] = new("40"),
                    ["InteractiveCoinMultiplier_GoldenBlockExplicitFrequency"] =
                        new("""{\"FrequencyPerLevel\":[{\"Level\":15,\"NumberOfMoves\":4},{\"Level\":15,\"NumberOfMoves\":9}]}"""),
                },
            },
        });
        Assert.Equal([2, 3, 5, 3, 2], Game.interactiveCoinMultiplierMultipliers.Value);
        Assert.Equal(1.5f, GameHost.Contexts.config.interactiveCoinMultiplier.InteractiveCoinMultiplierMoveCycleDuration);
        // The JSON arrives with backslashes before its quotes and is still read. It names level 15
        // twice, with 4 and 9, and the second entry counts.
        Assert.Equal(9, Game.goldenBlockCurrentFrequency.Frequency);
        // The remote minimum of 40 must not take effect, as the reward has to stay below it.
        Assert.InRange(InteractiveCoinMultiplierService.CalculateCurrencyReward(), 16, 39);
    }

    /// <summary>
    /// Finishes a level with the skin track at index 2 and the given progress, and returns the host
    /// at the end screen. The caller disposes the host. Popups from the start are closed before the
    /// blocks are taken out, and nine seconds let the end screen appear.
    /// </summary>
    static GameHost CompleteLevel(int level, int progress, string milestones)
    {
        var game = GameHost.Start(new()
        {
            Level = level,
            With = ["Multiplier"],
            Config = { ["Dravik.SkinsProgressionTrackEnabled"] = true, ["CoinMultiplier.InteractiveCoinMultiplierEnabledOnMilestones"] = milestones },
            Stored = { ["Dravik.ProgressionTrack.Index"] = 2, ["Dravik.Skin.Progress"] = progress },
        }).Play();
        ModalService.CloseAllPopups();
        game.TakeOut();
        game.Seconds(9);
        return game;
    }
}
