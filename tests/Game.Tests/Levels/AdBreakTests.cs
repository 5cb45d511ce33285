/*
 * Follows the counter that leads to an ad in the middle of a normal level. Start opens level 6
 * with a break after three blocks. Release stands for the player's tap: it raises and lowers the
 * pressed flag, marks the block as moved out or not, runs a frame and returns what is left on the
 * counter.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Xunit;

namespace Dravik.Tests.Levels;

public class AdBreakTests
{
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>
    /// Null means that the level has no counter at all, which differs from a counter that never
    /// gets to its end.
    /// </summary>
    static int? Left => Game.hasNormalLevelAdBreakBlocksNeeded ? Game.normalLevelAdBreakBlocksNeeded.Value : null;

    static GameHost Start(bool isEnabled, string prefix) => GameHost.Start(new()
    {
        Level = 6,
        Config = { ["Dravik.NormalLevelAdBreakEnabled"] = isEnabled, ["Dravik.NormalLevelAdBreakBlocksNeeded"] = 3, ["Dravik.NormalLevelAdBreakLevelPrefix"] = prefix },
    }).Play();

    static int? Release(GameHost game, bool leaves)
    {
        var block = GameHost.Blocks.First(block => !block.isMovedOut);
        block.isBlockPressed = true;
        block.isBlockPressed = false;
        block.isMovedOut = leaves;
        game.Frames();
        return Left;
    }

    [Fact]
    public void Only_blocks_that_the_player_sends_off_count_down_to_the_break()
    {
        using var game = Start(true, "Track/");
        game.TakeOut(1);
        bool[] leaves = [true, false, true, true, true];
        // TakeOut presses nothing, so the count is still 3. Then a block leaves (2), one stays
        // (2), one leaves (1), the third leaves and the count begins again at 3, and the next
        // makes it 2.
        Assert.Equal([2, 2, 1, 3, 2], leaves.Select(one => Release(game, one)));
        LevelService.StartLevel(7);
        game.Seconds(2);
        Assert.Equal(3, Left);
    }

    [Fact]
    public void The_break_is_an_interstitial_in_the_middle_of_the_level()
    {
        using var game = GameHost.Start(new()
        {
            Level = 9,
            Config = { ["Dravik.NormalLevelAdBreakEnabled"] = true, ["Dravik.NormalLevelAdBreakBlocksNeeded"] = 2, ["Service.AndroidInterstitialAdUnitId"] = "between" },
        }).Play();
        game.ShiftClock(TimeSpan.FromHours(1));
        Release(game, leaves: true);
        Assert.False(GameHost.Contexts.app.isShowingAd);
        Release(game, leaves: true);
        game.Until(() => GameHost.Contexts.app.totalInterstitials.Value == 1);
        Assert.Contains(game.Reports(), line => line.Contains("feature=normal_level_ad_break"));
    }

    /// <summary>
    /// Switched off, there is no counter. With a foreign prefix one exists, but a single release
    /// only brings it to int.MaxValue - 1, out of reach.
    /// </summary>
    [Theory]
    [InlineData(false, "Track/", null)]
    [InlineData(true, "Elsewhere/", int.MaxValue - 1)]
    public void Other_levels_and_the_shipped_game_have_no_breaks(bool isEnabled, string prefix, int? left)
    {
        using var game = Start(isEnabled, prefix);
        Assert.Equal(left, Release(game, leaves: true));
    }
}
