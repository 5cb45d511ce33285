/*
 * Checks the combo meter, from single awards up to the popup that pays for the best level reached.
 * Most tests call Start, take blocks out with TakeOut or put award and withdrawal entities into
 * the game context, let time pass and compare State or the popup's texts. State reads the level
 * and its fill from the context, while Meter finds the view that shows them. Level numbers given
 * to Start count from one, those given to StartLevel and ComboService from zero.
 */
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Combo;
using Dravik.Meta.Currency;
using Dravik.Tests.Meta.Powerups;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class ComboTests
{
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>
    /// Rounded to two places, so that sums of floats can be compared with plain literals.
    /// </summary>
    static (int Level, double Fill) State => (Game.currentComboLevel.Value, Math.Round(Game.statusOfCurrentComboLevel.Value, 2));

    static FillComboView? Meter => GameHost.Find<FillComboView>();

    static GameHost Start(int level = 12) => GameHost.Start(new() { Level = level, With = ["Combo"] }).Resume();

    /// <summary>
    /// An award of 2.4 gives level 2 with 0.4 left, so each level passed costs 1, the size of the
    /// first bar. From 3.2 a withdrawal of 9 stops at level 2 with a fill of 2, which is that
    /// level's whole bar.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 0)]
    [InlineData(2.4, 0, 2, 0.4)]
    [InlineData(3.2, 9, 2, 2)]
    [InlineData(0.3, 0.5, 0, 0)]
    public void An_award_carries_by_the_first_bar_and_a_withdrawal_costs_one_level_at_most(float award, float withdrawal, int level, double fill)
    {
        using var game = Start();
        Game.CreateEntity().AddAwardCombo(award);
        if (withdrawal > 0) Game.CreateEntity().AddDecrementCombo(withdrawal, true);
        game.Seconds(0.5);

        Assert.Equal((level, fill), State);
        Assert.Equal($"x{level}", Meter!.ComboLevelText.Text);
        // A bar holds 1 + 0.5 * level, so level 2 holds 2 and a fill of 0.4 shows as 0.2.
        Assert.Equal(fill / (1 + 0.5 * level), Meter.FillImage.FillAmount, precision: 2);
    }

    [Fact]
    public void Quick_taps_raise_it_a_bump_lowers_it_the_menu_freezes_it_and_time_drains_it()
    {
        using var game = Start();
        game.TakeOut(13);
        Assert.Equal((1, 0.9), State);
        // Marks a block as having made an invalid move, which costs 0.5: the fill falls from 0.9
        // to 0.4.
        GameHost.Blocks[0].ReplaceInvalidMove(default);
        game.Frames();
        Assert.Equal((1, 0.4), State);

        game.Host.PressKey(Key.Escape);
        game.Seconds(20);
        Assert.Equal((1, 0.4), State);
        game.Resume().Seconds(10);
        // The meter drains to nothing, but the best level reached stays at 1, and that is what the
        // result pays for.
        Assert.Equal(((0, 0), 1), (State, Game.maxComboLevelReached.Value));
    }

    [Fact]
    public void The_result_pays_before_the_usual_popup_and_a_slower_replay_is_no_record()
    {
        using var game = Start();
        game.TakeOut();
        var best = Game.maxComboLevelReached.Value;
        game.Await(ComboResult.Popup);
        var result = GameHost.Find<ComboResultModalUiPopup>()!;
        Assert.Equal(("Level's best combo!", $"x{best}", $"+{2 * best}"), (result.ResultText.Text, result.ComboLevelText.Text, result.CoinsRewardText.Text));
        Assert.Equal(2 * best, CurrencyService.GetGoldCurrencyBalance());
        Assert.Contains($"max_combo={best} final_combo={best}", Assert.Single(game.Reports("level_end")));
        Assert.Contains("max_combo_end", Assert.Single(game.Reports("currency_receive")));
        // The usual popup has to come within two seconds, and the combo popup has to be gone by
        // then.
        game.Until(() => GameHost.Find<LevelEndPopupView>() != null && GameHost.Find(ComboResult.Popup) == null, seconds: 2);

        // Index 11 is level 12 again. The weaker replay still shows the old best, under another
        // title and without the popper.
        LevelService.StartLevel(11);
        game.Resume();
        result = WinWithOneBlock(game);
        Assert.Equal(("Best combo", $"x{best}", false), (result.ResultText.Text, result.ComboLevelText.Text, result.LeftPopper.IsActiveAndEnabled));
    }

    [Fact]
    public void A_level_without_a_combo_says_so_and_pays_nothing_for_it()
    {
        using var game = Start();
        var result = WinWithOneBlock(game);
        Assert.Equal(("No combo yet", "x0", false), (result.ResultText.Text, result.ComboLevelText.Text, result.CoinRow.IsActiveAndEnabled));
    }

    static ComboResultModalUiPopup WinWithOneBlock(GameHost game)
    {
        // Closed directly instead of being taken out, so these blocks add nothing to the combo.
        // The one that is left is too little for level 1, and the result shows x0.
        foreach (var block in GameHost.Blocks.Skip(1)) block.Close();
        game.Frames();
        game.TakeOut();
        game.Await(ComboResult.Popup);
        return GameHost.Find<ComboResultModalUiPopup>()!;
    }

    [Fact]
    public void Record_and_coins_outlast_a_window_that_closes_before_the_result()
    {
        using var game = Start();
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
        game.Frames(3);
        // Read before the window closes, because both values are needed for the comparison
        // afterwards. The balance must hold the level's own coins plus two for each combo level.
        var (best, earned) = (Game.maxComboLevelReached.Value, Game.levelEndCurrency.Value);
        game.Kill();

        Assert.InRange(best, 1, 9);
        Assert.Equal(best, ComboService.Instance.GetValidEnabledMaxComboLevelForLevelOrZero(11));
        Assert.Equal(earned + 2 * best, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void A_drained_meter_and_the_power_up_bar_allocate_nothing_at_rest()
    {
        using var game = PowerupPlay.Start(28, config: new() { ["Combo Config.FeatureEnabled"] = true });
        game.TakeOut(13);
        // Gives the meter time to drain, so that the measured frames contain no change that could
        // allocate.
        game.Seconds(15);

        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Frames(30);
        // The range from 0 to 0 demands that 30 frames allocate not a single byte on this thread.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 0);
    }

    [Fact]
    public void It_begins_with_level_nine()
    {
        using var game = Start(8);
        game.TakeOut();
        game.Seconds(1.5);
        Assert.Equal((null, null, 0), (Meter, GameHost.Find(ComboResult.Popup), Game.maxComboLevelReached.Value));
        // Index 7 is level 8, where the feature is still off: the answer is null, not zero.
        Assert.Null(ComboService.Instance.GetValidEnabledMaxComboLevelForLevelOrZero(7));

        LevelService.StartNextLevel();
        game.Resume();
        Assert.NotNull(Meter);
    }
}
