/*
 * Plays the memory challenge through: blocks carry numbers that show for a while and must then be
 * tapped in rising order, and a wrong tap fails the level until a revive or a retry. Begin starts
 * a game, enters the challenge and, unless told otherwise, waits until the numbers have appeared.
 * The tests then tap blocks found by Numbered and compare Shown, Counter and Order. These read the
 * running game anew at each use, so an earlier value has to be kept in a local before play goes
 * on.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Memory;
using Dravik.Puzzle;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta.Challenges;

public sealed class MemoryTests
{
    static GameContext Game => GameHost.Contexts.game;
    static string Counter => GameHost.Find<MemoryGameUiView>()!.Title.Text;
    /// <summary>
    /// Sorted by number, so the result tells which numbers are visible, but not where they lie or
    /// in which order they came.
    /// </summary>
    static int[] Shown => [.. GameHost.Blocks.Where(block => Plate(block).VisibleObject.ActiveSelf).Select(block => block.memoryStep.Value).Order()];
    /// <summary>
    /// Positions in the order of their numbers; blocks whose step is zero or less are left out.
    /// </summary>
    static Vector3Int[] Order =>
        [.. GameHost.Blocks.Where(block => block.memoryStep.Value > 0).OrderBy(block => block.memoryStep.Value).Select(block => block.orientation.Position)];

    [Fact]
    public void The_numbers_appear_in_turn_and_vanish_at_the_first_tap()
    {
        using var game = Begin(waits: false);
        foreach (var count in (int[])[1, 2, 3])
        {
            // A plate is reached through the block's view, so hasView has to hold before Shown is
            // read. The wait ends at count or more numbers, and the exact comparison below fails
            // if two appeared at once.
            game.Until(() => GameHost.Blocks.All(block => block.hasView) && Shown.Length >= count);
            Assert.Equal(Enumerable.Range(1, count), Shown);
        }
        game.Play();
        Assert.Equal("0 / 3", Counter);

        game.Tap(Numbered(1));
        game.Seconds(1);
        Assert.Empty(Shown);
        Assert.Equal("1 / 3", Counter);

        game.Tap(Numbered(2));
        game.Tap(Numbered(3));
        Assert.Equal("3 / 3", Counter);
        game.Seconds(1.5);
        Assert.Equal([1, 2, 3], Shown);
        // Three of eight blocks are gone, which leaves five. A new round has numbered three of
        // them, so the counter is back at zero while ClearedMemorySteps keeps the three.
        Assert.Equal(("0 / 3", 5, 3), (Counter, GameHost.Blocks.Length, MemoryService.ClearedMemorySteps));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_wrong_tap_turns_the_plates_red_and_the_revive_removes_that_block(bool canLeave)
    {
        using var game = Begin();
        var occupied = BlockService.GetOccupied(GameHost.Contexts);
        // With canLeave the block has a clear way out and is wrong merely by its turn; without it
        // the block is also stuck. Both must fail alike.
        var wrong = GameHost.Blocks.First(block => block != Numbered(1) && IsFree(block, occupied) == canLeave);
        var place = Plate(wrong).Transform.Position;

        game.Tap(wrong);
        game.Await("RetryButton");
        Assert.Equal("0 / 8", GameHost.Find<ClearedShareView>()!.Label.Text);
        // The wrong block has to stay where it was, even when its way out is clear.
        Assert.True(Vector3.Distance(place, Plate(wrong).Transform.Position) < 0.01f);
        Assert.All(GameHost.Blocks.Except([wrong]).Select(Plate), plate => Assert.Equal((true, plate.FailedColor), (plate.VisibleObject.ActiveSelf, plate.Body.Color)));

        game.Seconds(1);
        game.Click("RetryButton");
        game.Until(() => !Game.isLevelFailed && !ModalService.HasAnyModalUi, 30);
        game.Seconds(1.5);
        // The revive disables the tapped block, so 8 - 1 = 7 remain, and the round starts over
        // with new numbers from 1 to 3.
        Assert.Equal((false, 7, "0 / 3"), (wrong.isEnabled, GameHost.Blocks.Length, Counter));
        Assert.Equal([1, 2, 3], Shown);
        Assert.All(GameHost.Blocks.Select(Plate), plate => Assert.NotEqual(plate.FailedColor, plate.Body.Color));

        // Seven blocks do not divide into rounds of three, so the loop asks for the due number
        // each time instead of counting. The pause after each tap gives a new round time to be
        // numbered.
        while (GameHost.Blocks.Length > 0)
        {
            game.Tap(Numbered(Game.nextMemoryStep.Value));
            game.Seconds(1);
        }
        Assert.Equal(ChallengeState.Completed, Game.GetEntityWithChallengeLevel(0, ChallengeDifficulty.Memory)!.challengeState.Value);
    }

    [Fact]
    public void The_block_that_a_revive_removed_never_counts_as_cleared()
    {
        using var game = Begin();
        game.Tap(Numbered(3));
        game.Await("RetryButton");
        game.Seconds(1);
        game.Click("RetryButton");
        game.Until(() => !Game.isLevelFailed && !ModalService.HasAnyModalUi, 30);
        game.Seconds(1.5);

        // After 1 the due number is 2, so tapping 3 fails again. One block is cleared out of 7:
        // the revived one is missing from both numbers.
        game.Tap(Numbered(1));
        game.Tap(Numbered(3));
        game.Await("RetryButton");
        Assert.Equal("1 / 7", GameHost.Find<ClearedShareView>()!.Label.Text);
    }

    [Fact]
    public void A_retry_has_the_same_order_and_background_and_the_main_track_has_neither()
    {
        using var game = Begin();
        // Taken before the first tap, because cleared blocks drop out of Order.
        var order = Order;
        game.Tap(Numbered(1));
        game.Tap(Numbered(3));
        Assert.True(Game.isLevelFailed);

        LevelService.Start(LevelService.Kind!);
        game.Play().Seconds(1.5);
        Assert.Equal(order, Order);
        Assert.Equal([1, 2, 3], Shown);
        Assert.Equal((GameHost.Contexts.config.dravik.MemoryBackgroundColor, "0 / 3"), (DravikUtil.GetBackgroundColor(GameHost.Contexts), Counter));

        LevelService.StartCurrentLevel();
        game.Play();
        Assert.False(Game.hasCameraBackgroundColorOverwrite || Game.hasNextMemoryStep || GameHost.Find<MemoryGameUiView>() != null);
    }

    [Fact]
    public void Without_a_length_all_blocks_are_numbered_and_a_deadlock_is_turned_free()
    {
        using var game = Begin(length: 0);
        Assert.Equal(Enumerable.Range(1, 8), Shown);
        // Among the numbers 1 to 8, the first underline is active on the 6 alone.
        Assert.Equal([6], GameHost.Blocks.Where(block => Plate(block).Underlines[0].ActiveSelf).Select(block => block.memoryStep.Value));

        // Builds the deadlock: blocks at X = 0 look towards positive X and the others towards
        // negative X, so the two sides face each other.
        foreach (var block in GameHost.Blocks)
            block.ReplaceOrientation(block.orientation.Position, Rotations.Look(block.orientation.Position.X == 0 ? Vector3.UnitX : -Vector3.UnitX));
        MemoryService.Revive();
        game.Seconds(1);
        for (var step = 1; step <= 8; step++)
        {
            // Occupied cells are gathered anew for each step, so a block needs a clear way only
            // once those with lower numbers are closed.
            Assert.True(IsFree(Numbered(step), BlockService.GetOccupied(GameHost.Contexts)));
            Numbered(step).Close();
        }
    }

    /// <summary>
    /// The length becomes the single entry of the configured block counts; 0 numbers all eight
    /// blocks. Pass waits as false to watch the numbers appear.
    /// </summary>
    static GameHost Begin(bool waits = true, int length = 3)
    {
        var game = GameHost.Start(new() { Level = 40, Config = { ["Dravik.MemoryLevelBlockCounts"] = new[] { length } } }).Play();
        LevelService.Enter(new ListedChallenge(0, ChallengeDifficulty.Memory));
        game.Until(() => Game.hasNextMemoryStep);
        if (waits) game.Play().Seconds(2.5);
        return game;
    }

    /// <summary>
    /// A block is free if nothing stops it before the threshold distance. Single throws unless the
    /// block has exactly one move direction.
    /// </summary>
    static bool IsFree(GameEntity block, HashSet<Vector3Int> occupied) => BlockService.MoveOutThreshold
        == BlockService.GetMaximumMoveDistance([block.orientation.Position], block.GetWorldMoveDirections().Single(), BlockService.MoveOutThreshold, occupied);

    static GameEntity Numbered(int step) => GameHost.Blocks.Single(block => block.memoryStep.Value == step);
    static MemoryVisuals Plate(GameEntity block) => block.view.Value.sceneObject.GetAllInChildren<MemoryVisuals>(includeInactive: true).Single();
}
