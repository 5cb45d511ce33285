/*
 * Plays one level through the whole program, from the play button to the win, with a restart in
 * between. A saved level state with five blocks is written to the store before the first game
 * starts. Both games use the same data folder, so the second can only succeed if the held key, the
 * turned block and the remaining blocks were saved by the first. Clicks go through the camera to
 * the screen, as a player's would.
 */
using System.Numerics;
using System.Text.Json;
using Dravik.Engine.Drawing;
using Dravik.Levels.Saves;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Levels.Flow;
using Xunit;
using static Dravik.Puzzle.Blocks.BlockType;

namespace Dravik.Tests.Puzzle;

public sealed class ClicksTests : LevelTests
{
    /// <summary>A level after all tutorials.</summary>
    const int Level = 12;

    [Fact]
    public void A_level_of_special_blocks_is_won_by_clicks_with_a_break_in_the_middle()
    {
        // The keyhole locks the linked block in, the turning and the plain block are in each other's way.
        BlockData[] blocks =
        [
            new() { BlockType = Linked3 },
            new() { BlockType = KeyBlock1x1, Position = new(1, 0, 0) },
            new() { BlockType = KeyholeBlock1x1, Position = new(0, 0, 1) },
            new() { BlockType = RotateBlock1x1, Position = new(4, 0, 0) },
            new() { BlockType = Fwd1X1, Position = new(4, 0, 1), SnappedEulerRotation = new(0, 2, 0) },
        ];
        Store(store =>
        {
            store.SetInt("Dravik.CompletedLevels", Level);
            store.SetInt("Dravik.HighestLevel", Level);
            store.SetString($"Dravik.LevelStateSave.Level_{Level}", JsonSerializer.Serialize(new LevelStateSave { RemainingBlocks = blocks }));
        });
        // The block ends the first game before the second one opens the same folder.
        using (var game = Play())
        {
            game.Until(() => GameHost.Find("ContinueButton") != null);
            game.Seconds(1);
            game.Click("ContinueButton");
            game.Seconds(1);
            // None of these can leave yet: the linked block is locked in, the keyhole lacks its
            // key, and the last two point at each other. The count below confirms it.
            foreach (var kind in new[] { Linked3, KeyholeBlock1x1, RotateBlock1x1, Fwd1X1 }) Click(game, kind, Vector3.UnitY);
            Assert.Equal(blocks.Length, Blocks.Count());
            // The key is taken and the block's arrow turned from +Z to up; both changes must
            // survive the restart.
            Click(game, KeyBlock1x1, -Vector3.UnitZ);
            Click(game, RotateBlock1x1, Vector3.UnitX);
        }
        using (var game = Play())
        {
            // The order matters: the key opens the keyhole, which frees the linked block, and the
            // turning block leaves upwards before the plain one can pass through its cell.
            Click(game, KeyholeBlock1x1, Vector3.UnitY);
            Click(game, Linked3, Vector3.UnitY);
            Click(game, RotateBlock1x1, Vector3.UnitY);
            Click(game, Fwd1X1, Vector3.UnitY);
            game.Until(() => Game.isLevelComplete, seconds: 2);
        }
    }

    GameHost Play()
    {
        var game = new GameHost(new() { DataFolder = Folder });
        game.Until(() => GameHost.Contexts.app.isGameReady);
        game.Seconds(1);
        game.Click("PlayButton");
        game.Seconds(2);
        return game;
    }

    /// <summary>Clicks one face of the only block of its kind, and waits until all is quiet again.</summary>
    static void Click(GameHost game, BlockType kind, Vector3 side)
    {
        var block = Blocks.Single(block => block.blockType.Value == kind);
        // The middle of the face is half a cell from the block's position: for the key at (1, 0,
        // 0) and the side -Z it is (1, 0, -0.5). That face must be in view, or the click lands on
        // something else.
        var point = Camera.Main!.WorldToScreenPoint(block.orientation.Position + side / 2);
        game.Click(new Vector2(point.X, point.Y));
        game.Seconds(1.5);
    }
}
