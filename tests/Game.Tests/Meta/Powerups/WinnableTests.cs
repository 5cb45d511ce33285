/*
 * Applies each power-up to the shipped levels and asks LevelCheck whether what is left can still
 * be won. The first test drills, bombs and shuffles one level after the other in a single game,
 * notes the blocks after each step, and judges the notes at the end. The second lets an automatic
 * player go through levels and use the power-ups by itself.
 */
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Levels.Objects;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Meta.Powerups.Drills;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Levels;
using Dravik.Tests.Play;
using Xunit;

namespace Dravik.Tests.Meta.Powerups;

/// <summary>No power-up leaves a level that can't be won.</summary>
public sealed class WinnableTests
{
    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void Every_shipped_level_can_be_cleared_after_each_power_up()
    {
        // With no delay and no duration the shuffle needs hardly any frames, which matters over a
        // whole track of levels.
        using var game = PowerupPlay.Start(26, config: new() { ["Dravik.ShuffleDelay"] = 0, ["Dravik.ShuffleDuration"] = 0 });
        var radius = GameHost.Contexts.config.dravikBomb.ExplosionRadius;
        var outcomes = new List<(int Level, string After, BlockData[] Left)>();
        for (var level = 0; level < ShippedLevelTests.Content.Track.Count; level++)
        {
            LevelService.StartLevel(level);
            game.Until(() => !LevelService.IsStarting);

            // Where there are keys, they are what a power-up could get wrong. A block under a chest's key comes back without it.
            var (blocks, keys) = (GameHost.Blocks, GameHost.Blocks.Where(BlockService.IsKeyBlock).ToArray());
            // The keys were gathered before this one is added, so they are the level's own. A
            // level of a single block gets no chest key.
            if (blocks.Length > 1) Game.CreateLevelObjectOver(blocks.First(BlockService.IsPlainBlock), ChestGameService.KeyBlock);
            // The drill aims at the first key, or at the last block where there is none; its
            // direction changes with the level, so level 13 takes direction 13 % 6 = 1.
            Drill(game, keys.FirstOrDefault(blocks[^1]).orientation.Position, BlockService.Directions[level % 6]);
            Note("drill");
            // The bomb takes the last key, so with several keys it goes off elsewhere than the
            // drill; without keys it takes the middle of the list.
            BombService.Explode(Game, keys.LastOrDefault(blocks[blocks.Length / 2]).orientation.Position, radius, force: 1);
            Note("bomb");
            Game.isBlockShuffleRequested = true;
            game.Frames();
            game.Until(() => !Game.isShufflingBlocks);
            Note("shuffle");

            void Note(string after) => outcomes.Add((level + 1, after, LevelInPlay.Blocks));
        }

        // The notes are plain block data, so they can be checked in parallel after play. An empty
        // shape counts as cleared and is not checked.
        Assert.Empty(outcomes.AsParallel()
            .Where(outcome => outcome.Left.Length > 0 && LevelCheck.FindFault(outcome.Left) != null)
            .Select(outcome => $"level {outcome.Level} after the {outcome.After}"));
    }

    [Fact]
    public void A_careless_player_uses_all_three_and_gets_on()
    {
        using var game = GameHost.Start(new() { Level = 26, Coins = 5000, With = ["Powerups", "Combo", "Rank"] });
        var player = new AutoPlayer(game, new(1));
        var used = new HashSet<PowerupType>();
        // Hooked up before play starts, so that the first power-up is counted too.
        Game.GetGroup(GameMatcher.UnspentPowerUp).OnEntityAdded += powerUp => used.Add(powerUp.unspentPowerUp.Type);

        // Each act costs one patience. A player who gets stuck fails with its memory as the
        // message, and the test doesn't run on forever.
        for (var patience = 40_000; LevelService.CompletedLevels < 45; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            player.Act();
        }

        Assert.Equal(3, used.Count);
        Assert.All(used, type => Assert.Contains(game.Reports($"power_up_used power_up={type.GetTrackingName()}"), line => line.EndsWith("is_used=1")));
    }

    /// <summary>Each layer gives way at once.</summary>
    static void Drill(GameHost game, Vector3Int through, Vector3Int direction)
    {
        // The drill is put straight into its approach, 40 cells before the target on its line. The
        // first frame of the loop lets the game mark the tunnel; after that the drill is told each
        // frame that it has arrived and has no drilling time left, until no block is in the
        // tunnel.
        var drill = DrillService.SpawnDrill();
        (drill.isBlockDrillIdle, drill.isBlockDrillFlyingIn, drill.isBlockDrillTargetDestroyed) = (false, true, true);
        drill.AddPosition3Int(through - direction * 40);
        drill.AddBlockDrillTarget([], direction);
        for (game.Frames(); GameHost.Blocks.Any(block => block.isInTunnel); game.Frames())
        {
            drill.isBlockDrillFlyingIn = false;
            drill.ReplaceBlockDrillDrilling(0);
        }
        // Keys that were drilled out are handed over a frame later.
        game.Frames();
    }
}
