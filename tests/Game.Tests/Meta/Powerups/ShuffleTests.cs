/*
 * Checks the shuffle power-up in a running level: its flight, the shape it leaves, and when its
 * button may be used again. The tests start a game through PowerupPlay, ask for the shuffle, and
 * compare the remaining blocks as the save service reports them before and after. A used shuffle
 * has to outlast restarts and kills, yet come back when the level is begun anew.
 */
using System.Numerics;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Powerups;
using Dravik.Puzzle.Blocks;
using Xunit;
using static Dravik.Tests.Meta.Powerups.PowerupPlay;

namespace Dravik.Tests.Meta.Powerups;

public sealed class ShuffleTests
{
    /// <summary>
    /// Read afresh at each use, so a test that wants to compare must keep the array in a local
    /// first.
    /// </summary>
    static BlockData[] Shape => LevelStateSaveService.GetRemainingBlocks(GameHost.Contexts);

    [Theory]
    [InlineData(0.5)]
    [InlineData(0)]
    public void The_shape_fans_out_and_comes_home_facing_up_once_a_level(double delay)
    {
        using var game = Start(28, config: new() { ["Dravik.ShuffleDelay"] = delay });
        var (cells, blocks) = (BlockService.GetOccupied(GameHost.Contexts), GameHost.Blocks);
        var top = blocks.MaxBy(block => block.orientation.Position.Y)!;
        var home = top.orientation.Position;
        game.Ask(PowerupType.Shuffle);
        // Half a second after the click the top block must have risen by more than 2, which shows
        // that the shape is in the air.
        Assert.True(Puzzle.Shapes.PlaceOf(top).Y > home.Y + 2);

        // Tapping goes on during the flight, at most 200 times so that a stuck shuffle ends the
        // loop. The equal cells below show that no tap took a block away.
        for (var taps = 0; taps < 200 && IsAnyActive; taps++) game.Tap(blocks[^1]);
        game.Frames(3);
        Assert.True(cells.SetEquals(BlockService.GetOccupied(GameHost.Contexts)));
        Assert.All(blocks, block => Assert.Equal((Vector3)block.orientation.Position, Puzzle.Shapes.PlaceOf(block)));
        // Linked blocks are left out, as they need not face up.
        Assert.All(Shape.Where(block => !block.BlockType.IsLinkedBlock()), block => Assert.Equal(Vector3Int.Up, BlockService.GetForward(block)));
        Assert.Null(LevelCheck.FindFault(Shape));
        Assert.False(ButtonOf(PowerupType.Shuffle).Button.RespondsToInteraction);
        Assert.True(ButtonOf(PowerupType.Bomb).Button.RespondsToInteraction);

        var shuffled = Shape;
        // The restart has to load the shuffled shape, not shuffle again or go back to the first
        // one.
        game.Restart();
        Assert.Equal(shuffled, Shape);
        Assert.Equal(0, PowerupService.GetAmount(PowerupType.Shuffle));
    }

    [Fact]
    public void A_level_that_is_resumed_has_had_its_shuffle_until_it_is_begun_anew()
    {
        using var game = Start(28);
        game.Ask(PowerupType.Shuffle);
        game.Finish();
        for (var visit = 0; visit < 2; visit++)
        {
            game.Kill();
            game.Resume();
            Assert.False(ButtonOf(PowerupType.Shuffle).Button.RespondsToInteraction);
        }
        // StartLevel counts from zero: 26 is a different level with its own shuffle, and 27 is the
        // level that Start(28) opened, whose shuffle is spent.
        LevelService.StartLevel(26);
        game.Resume();
        Assert.True(ButtonOf(PowerupType.Shuffle).Button.RespondsToInteraction);
        LevelService.StartLevel(27);
        game.Resume();
        Assert.False(ButtonOf(PowerupType.Shuffle).Button.RespondsToInteraction);

        game.Click("RestartButton");
        game.Resume();
        Assert.True(ButtonOf(PowerupType.Shuffle).Button.RespondsToInteraction);
    }

    [Fact]
    public void A_level_that_starts_in_mid_air_is_untouched_and_has_its_own_shuffle()
    {
        using var game = Start(28);
        var untouched = Shape;
        game.Ask(PowerupType.Shuffle);
        // A block is collected during the flight, so the new start has both a running shuffle and
        // a missing block to forget.
        BlockService.Collect(GameHost.Blocks[0]);
        game.Frames(3);
        LevelService.StartCurrentLevel();
        // The two seconds give a leftover of the old flight time to show itself in the new shape.
        game.Resume().Seconds(2);
        Assert.Equal(untouched, Shape);

        game.Ask(PowerupType.Shuffle);
        game.Finish();
        LevelService.StartLevel(28);
        game.Resume();
        Assert.True(ButtonOf(PowerupType.Shuffle).Button.RespondsToInteraction);
    }
}
