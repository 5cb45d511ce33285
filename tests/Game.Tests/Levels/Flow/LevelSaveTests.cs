/*
 * Checks what a level looks like when the game is left in the middle of it and started again. The
 * tests remove blocks or put a save in place, then restart, kill or start the level anew, and
 * compare blocks, colours, coins and moves. How many frames pass before the game is left matters,
 * because some of the cases lie between an event and the moment its block is gone.
 */
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Currency;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;
using Dravik.Services.DravikConfiguration;
using Dravik.Tests.Puzzle;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public sealed class LevelSaveTests
{
    static GameContext Game => GameHost.Contexts.game;

    /// <summary>
    /// The first number is how many ordinary blocks stay beside the coin block; the flag leaves no
    /// frame between the reward and the restart.
    /// </summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(1, true)]
    [InlineData(1, false)]
    [InlineData(0, false)]
    public void A_coin_block_pays_once_wherever_the_game_is_left(int blocksLeft, bool quitsInTheSameFrame)
    {
        var levels = ShippedLevelTests.Content;
        // Takes the first shipped level that has a coin block. The index is zero-based, hence the
        // level + 1 in the setup and the bare level in the check of the completed ones.
        var level = levels.Track.ToList().FindIndex(name => levels.Read(name).Blocks.Any(block => block.BlockType == BlockType.CoinBlock1x1));
        using var game = GameHost.Start(new() { Level = level + 1 }).Play();
        // Without it the rows that clear the board could complete the level, and the restart would
        // show the next one.
        Game.CreateEntity().isLevelCompleteBlocker = true;
        var coin = GameHost.Blocks.First(block => block.IsCoinBlock());
        var staying = GameHost.Blocks.Where(block => !block.IsCoinBlock()).Take(blocksLeft).ToArray();
        foreach (var block in GameHost.Blocks.Except([coin, .. staying]))
        {
            block.isMovedOut = true;
            // A frame for each block, so they leave one after another as in play and not in one
            // go.
            game.Frames();
        }
        BlockService.RewardCoinBlock(coin, GameHost.Contexts, rumble: false);
        if (!quitsInTheSameFrame) game.Frames(3);

        game.Restart();
        game.Play();
        Assert.True(CurrencyService.GetGoldCurrencyBalance() > 0);
        // With no ordinary block left, one still comes back: Math.Max(1, 0) is 1. The coin block
        // does not, so it cannot pay a second time.
        Assert.Equal((level, Math.Max(1, blocksLeft)), (LevelService.CompletedLevels, GameHost.Blocks.Length));
        Assert.DoesNotContain(GameHost.Blocks, block => block.IsCoinBlock());
    }

    /// <summary>It leaves some time later, and a shuffle that begins in between holds up the next record.</summary>
    [Fact]
    public void A_keyhole_is_gone_as_its_key_turns()
    {
        using var game = GameHost.Start(new() { Level = 9 }).Play();
        var blocks = Shapes.Begin(game, Shapes.At(0, 0, 0, BlockType.KeyBlock1x1), Shapes.At(0, 2, 0, BlockType.KeyholeBlock1x1), Shapes.At(0, 4, 0));
        game.Tap(blocks[0]);
        game.Seconds(1);
        game.Tap(blocks[1]);
        game.Frames(2);
        // The keyhole still stands at this moment, so a save that went by isMovedOut alone would
        // bring it back without its key.
        Assert.False(blocks[1].isMovedOut);
        game.Kill();
        Assert.Equal(BlockType.Fwd1X1, Assert.Single(GameHost.Blocks).blockType.Value);
    }

    [Fact]
    public void What_is_left_of_a_level_keeps_its_colours()
    {
        using var game = GameHost.Start(new() { Level = 9 }).Play();
        var top = GameHost.Blocks.Max(block => block.orientation.Position.Y);
        // Takes off the two top layers: with a top of 6, heights 5 and 6. The resumed level is
        // then lower than the one the colours were given to.
        foreach (var block in GameHost.Blocks.Where(block => block.orientation.Position.Y > top - 2)) block.isMovedOut = true;
        game.Frames(2);
        var colors = Colors();
        game.Restart();
        game.Play();
        Assert.Equal(colors, Colors());

        // Keyed by position, which survives the restart while the entities do not. Two blocks in
        // one position would throw.
        static Dictionary<Vector3Int, Color?> Colors() =>
            GameHost.Blocks.ToDictionary(block => block.orientation.Position, block => Shapes.ViewOf(block).SceneObject.GetInChildren<BlockVisuals>()!.Color);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_switch_decides_about_the_moves_of_a_resumed_level_but_not_about_its_blocks(bool isEnabled)
    {
        using var game = GameHost.Start(new() { Level = 9, Config = { ["Dravik.LevelStateSaveEnabled"] = isEnabled } }).Play();
        // Three blocks and 77 moves are values the level would hardly have by itself, so both show
        // where they came from.
        var save = new LevelStateSave { RemainingBlocks = LevelStateSaveService.GetRemainingBlocks(GameHost.Contexts)[..3], MovesRemaining = 77 };
        Game.ReplaceLevelStateSave(save);
        game.Frames();
        // Has to be set before the level starts again, as the moves are looked at just after that
        // start.
        typeof(DravikConfig).GetProperty(nameof(DravikConfig.MainMovesEnabled))!.SetValue(GameHost.Contexts.config.dravik, true);
        LevelService.StartCurrentLevel();
        game.Frames(2);
        Assert.Equal((3, isEnabled), (GameHost.Blocks.Length, Game is { hasChallengeRemainingMoves: true, challengeRemainingMoves.Value: 77 }));
    }
}
