/*
 * Checks how the stored place is rebuilt when one of its values is damaged, and that play goes on
 * from there. The damaged values are below zero, far too large, or text where a number belongs.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

/// <summary>From the last level of the set on, only the completed levels count on.</summary>
public sealed class StoredPlaceTests
{
    const int End = 230;

    static GameContext Game => GameHost.Contexts.game;
    /// <summary>
    /// The highest level is cut at End, so that the check does not depend on how far it counts
    /// beyond the set.
    /// </summary>
    static (int, int) Place => (LevelService.CompletedLevels, Math.Min(LevelService.HighestLevel, End));

    [Theory]
    [InlineData(41, -1, 41)]
    [InlineData(41, int.MaxValue, 41)]
    [InlineData(41, "text", 41)]
    [InlineData(-1, 41, 41)]
    [InlineData(int.MaxValue, 41, 41)]
    [InlineData("text", 41, 41)]
    [InlineData(500, End, 500)]
    [InlineData(500, "text", 500)]
    [InlineData("text", End, 500)]
    public void The_sound_value_heals_the_damaged_one(object completed, object highest, int expected)
    {
        // The third key holds the sound place too. In the last row it is the one source of 500,
        // since the highest level says no more than 230.
        using var game = GameHost.Start(new()
        {
            Level = 42,
            Stored = { ["Dravik.CompletedLevels"] = completed, ["Dravik.HighestLevel"] = highest, ["Dravik.LevelCategories.HighestLevel"] = expected },
        });
        Assert.Equal((expected, Math.Min(expected, End)), Place);
        if (expected < End) Assert.Equal(expected, LevelService.CurrentLevel);

        // Winning a level shows that the healed value was taken over for good: 41 becomes 42 after
        // a restart, and 500 becomes 501 while the highest stays at 230.
        game.Play().TakeOut();
        game.Until(() => Game.isLevelComplete);
        game.Seconds(1);
        game.Restart();
        Assert.Equal((expected + 1, Math.Min(expected + 1, End)), Place);
    }

    [Theory]
    [InlineData("text")]
    [InlineData(int.MaxValue)]
    public void Who_has_gone_back_in_the_list_still_finds_the_furthest_level(object furthest)
    {
        using var game = GameHost.Start(new()
        {
            Level = 8,
            Stored = { ["Dravik.HighestCompletedLevel"] = 40, ["Dravik.LevelCategories.HighestLevel"] = furthest },
        });
        // Level 8 means 7 completed; the 40 comes from the other key, as the damaged one is passed
        // over.
        Assert.Equal((7, 40), (LevelService.CompletedLevels, LevelService.FurthestLevel));
    }
}
