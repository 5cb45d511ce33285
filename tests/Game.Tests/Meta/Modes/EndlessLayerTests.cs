/*
 * Checks how the endless mode keeps its layers: number 0 is the outermost, an emptied layer is
 * counted, the others move up by one number and new ones follow behind. Tests clear blocks by the
 * rules or directly through Clear, then compare LayerSizes, Score and ClearedLayers. Others end
 * the game by Kill or Restart and compare what is there afterwards, so they show what was stored.
 * How many frames run between two steps matters in several of them.
 */
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes;
using Dravik.Meta.Modes.Endless;
using Dravik.Puzzle.Blocks;
using Xunit;

using static Dravik.Tests.Meta.Modes.EndlessPlay;

namespace Dravik.Tests.Meta.Modes;

public sealed class EndlessLayerTests
{
    /// <summary>
    /// Blocks without an endless layer, as in the main level, count as layer 0, so one form serves
    /// both kinds of level. Sorting by text makes the order of the blocks irrelevant.
    /// </summary>
    static (int, Vector3Int, Vector3Int, BlockType)[] Shape =>
        [.. GameHost.Blocks.Select(block => (block.hasEndlessLayer ? block.endlessLayer.Value : 0, block.orientation.Position, block.GetWorldMoveDirections().FirstOrDefault(), block.blockType.Value))
            .OrderBy(block => block.ToString())];

    [Fact]
    public void Every_layer_can_be_cleared_by_the_rules_and_the_rest_moves_outwards()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        Assert.Equal([Shell, Shell, Shell], LayerSizes);
        Assert.Equal([false, false], Enumerable.Range(0, 2).Select(layer => Layer(layer).Any(BlockService.IsCoinBlock)));
        Assert.InRange(Layer(2).Count(BlockService.IsCoinBlock), 4, 7);

        for (var cleared = 1; cleared <= 6; cleared++)
        {
            var next = Layer(1);
            // A block that is held in by others in one round may be free in the next, so the layer
            // is gone through repeatedly. No frame runs in between, and the layers keep their
            // numbers until Frames is called.
            for (var round = 0; round < 30; round++)
                foreach (var block in Layer(0))
                    if (block.IsCoinBlock()) BlockService.RewardCoinBlock(block, GameHost.Contexts, rumble: false);
                    else BlockService.TryMove(GameHost.Contexts, block, block.GetWorldMoveDirections().Single(), bumpOnFail: false);
            game.Frames(3);

            Assert.Equal((cleared, cleared * Shell), (ClearedLayers, Score));
            Assert.Equal(next, Layer(0));
            Assert.Equal([Shell, Shell, Shell], LayerSizes);
            Assert.Empty(Game.GetGroup(GameMatcher.FadingIn));
            Assert.False(Game.isLevelComplete);
        }
        Assert.Contains(game.Reports(), line => line.Contains("highest_endless_layer") && line.EndsWith('6'));
    }

    [Fact]
    public void Reaching_into_the_deepest_layer_adds_one_down_to_the_depth()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        // Of three layers, 0 to 2, touching layer 1 adds nothing, but touching layer 2 makes four.
        // Layer 2 is then no longer the deepest, so a second touch changes nothing. At six layers,
        // taking from layer 5 adds no seventh.
        foreach (var (layer, count) in new[] { (1, 3), (2, 4), (2, 4), (3, 5), (4, 6), (5, 6) })
        {
            game.Clear(Layer(layer).Take(1));
            Assert.Equal(count, LayerSizes.Length);
        }
    }

    [Fact]
    public void Layers_that_are_emptied_together_or_without_a_move_all_count_and_objects_move_along()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        var box = Game.CreateEntity();
        box.AddEndlessLayer(2);
        // Layer 1 is empty now, but one block is left in layer 0, so neither counts yet.
        game.Clear([.. Layer(1), .. Layer(0).Skip(1)]);
        Assert.Equal(0, ClearedLayers);

        // The last block is closed, not collected. Its layer counts all the same, but the block
        // doesn't score: 2 * 98 - 1 = 195.
        Layer(0).Single().Close();
        game.Frames(3);

        Assert.Equal((2, 2 * Shell - 1, 0), (ClearedLayers, Score, box.endlessLayer.Value));
        Assert.Equal([Shell, Shell, Shell], LayerSizes);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_game_is_there_again_after_a_restart_and_the_main_level_as_it_was_left(bool isKilled)
    {
        // With 60 in place of the 100 000 from Setup, cleared blocks earn visible progress. The
        // check for a value above 0 further down keeps the comparison from passing on nothing.
        using var game = GameHost.Start(Setup(("TimePerLevel", new[] { 60 }))).Play();
        game.TakeOut(3);
        game.Frames(3);
        var mainLevel = Shape;
        game.EnterEndless().Clear(Layer(0));
        game.Clear(Layer(0).Take(49));
        var left = (Score, ClearedLayers, Game.endlessLevelWithProgress.Value);
        var layers = Shape;

        if (isKilled) game.Kill();
        else game.Restart();

        Assert.True(LevelService.IsOnMainTrack);
        game.EnterEndless();
        Assert.Equal(layers, Shape);
        Assert.Equal(left, (Score, ClearedLayers, Game.endlessLevelWithProgress.Value));
        Assert.True(left.Value > 0);

        game.Click("GiveUpButton");
        game.Play();
        Assert.Equal((15, false), (LevelService.CompletedLevels, Game.isChallengeEndless));
        Assert.Equal(mainLevel, Shape);
        Assert.True(EndlessService.IsEndlessAvailable(GameHost.Contexts));
    }

    [Fact]
    public void A_block_that_leaves_in_the_last_frame_is_not_there_again()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        // No frame runs between this mark and the restart, yet the block must not be stored: 97
        // remain.
        Layer(0)[0].isMovedOut = true;
        game.Restart();
        game.EnterEndless();
        Assert.Equal([Shell - 1, Shell, Shell], LayerSizes);
    }

    [Fact]
    public void A_layer_that_is_taken_in_the_last_frame_counts()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        // Collect is called directly, because Clear would run two frames and the layer would no
        // longer go in the last one.
        foreach (var block in Layer(0)) BlockService.Collect(block);
        game.Restart();
        Assert.Equal((1, Shell), (ClearedLayers, Score));
    }

    [Fact]
    public void The_mode_can_be_reset_from_within()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        game.Clear(Layer(0).Take(9));
        new EndlessCheats().ResetEndless();
        game.Frames(2);
        Assert.Equal([Shell, Shell, Shell], LayerSizes);
        // The restart shows that the reset has reached the stored record too, not just the layers
        // in play.
        game.Restart();
        game.EnterEndless();
        Assert.Equal([Shell, Shell, Shell], LayerSizes);
    }

    [Fact]
    public void A_block_is_found_again_where_its_slide_stopped()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        // Taking the block at (1, 0, 0) opens a gap beside the corner, which then slides one step
        // and stops. The kill must bring it back there and not at (0, 0, 0).
        game.Clear(Layer(0).Where(block => block.orientation.Position == new Vector3Int(1, 0, 0)));
        var corner = Layer(0).Single(block => block.orientation.Position == Vector3Int.Zero);
        BlockService.TryMove(GameHost.Contexts, corner, Vector3Int.Right, bumpOnFail: false);
        game.Frames(2);
        Assert.Equal(Vector3Int.Right, corner.orientation.Position);
        var layers = Shape;

        game.Kill();
        game.EnterEndless();

        Assert.Equal(layers, Shape);
    }

    [Theory]
    [InlineData("{ broken", 0)]
    [InlineData("""{"ClearedBlocks":70,"LevelWithProgress":-3,"Layers":[{}]}""", 70)]
    [InlineData("""{"ClearedBlocks":70,"ClearedLayers":-1,"Layers":[{"Blocks":[{"BlockType":9999}]}]}""", 70)]
    public void A_damaged_record_keeps_its_sound_counters_and_gets_fresh_layers(string record, int score)
    {
        // A text that can't be parsed leaves a score of 0 and logs errors, hence ExpectsErrors.
        // From the other records 70 is kept, a negative counter becomes 0 and unusable layers are
        // built anew.
        using var game = GameHost.Start(Setup() with { Stored = new() { [EndlessUserData.Key] = record }, ExpectsErrors = score == 0 }).EnterEndless();
        Assert.Equal((score, 0, 0), (Score, ClearedLayers, Game.endlessLevel.Value));
        Assert.Equal([Shell, Shell, Shell], LayerSizes);
    }

    [Fact]
    public void Long_play_grows_neither_entities_nor_objects_nor_memory()
    {
        using var game = GameHost.Start(Setup()).EnterEndless();
        // The short first stretch is the baseline for the later ones: 6 + 4 * 24 = 102 layers.
        var stretches = new[] { 6, 24, 24, 24, 24 }.Select(Sweep).ToArray();
        Assert.Equal(102, ClearedLayers);
        Assert.Equal(stretches[0].Entities, stretches[^1].Entities);
        Assert.InRange(stretches[^1].Objects, 0, stretches[0].Objects + 20);

        // Each thread that writes the progress keeps buffers of its own. A leak would show in every stretch.
        Assert.Contains(stretches.Zip(stretches.Skip(1)), pair => pair.Second.Bytes - pair.First.Bytes < 50_000);

        (int Entities, int Objects, long Bytes) Sweep(int layers)
        {
            for (var layer = 0; layer < layers; layer++)
            {
                EndlessService.RequestLayerClear(Game);
                game.Seconds(0.9);
            }
            game.Seconds(5);
            // Flushed before the measurement, so that progress waiting to be written doesn't count
            // as memory in use.
            PreferenceStore.Current.Flush();
            return (Game.Count, World.Roots.Sum(root => root.SceneObject.GetAllInChildren<Transform>(includeInactive: true).Count()), GC.GetTotalMemory(forceFullCollection: true));
        }
    }
}
