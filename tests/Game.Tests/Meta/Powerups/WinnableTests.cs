using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Meta.Powerups.Drills;
using Dravik.Meta.Powerups.Shuffles;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Levels;
using Dravik.Tests.Play;
using Xunit;

namespace Dravik.Tests.Meta.Powerups;

/// <summary>No power-up leaves a level that can't be won.</summary>
public sealed class WinnableTests
{
    [Fact]
    public void Every_shipped_level_can_be_cleared_after_each_power_up()
    {
        var faults = ShippedLevelTests.Content.Track.Distinct().AsParallel().SelectMany(name =>
        {
            var level = ShippedLevelTests.Content.Read(name).Blocks;

            // Where there are keys, they are what a power-up could get wrong.
            var target = level.FirstOrDefault(block => block.BlockType == BlockType.KeyBlock1x1, level[level.Length / 2]).Position;
            (string Name, BlockData[] Left)[] outcomes =
                [("shuffle", Shuffled(level)), ("bomb", Blasted(level, target)), ("drill", Drilled(level, target, BlockService.Directions[level.Length % 6]))];
            return outcomes.Where(outcome => outcome.Left.Length > 0).Select(outcome => (name, outcome.Name, Fault: LevelCheck.FindFault(outcome.Left)));
        });

        Assert.DoesNotContain(faults.ToArray(), outcome => outcome.Fault != null);
    }

    [Fact]
    public void A_careless_player_uses_all_three_and_gets_on()
    {
        using var game = GameHost.Start(new() { Level = 26, Coins = 5000, With = ["Powerups", "Combo", "Rank"] });
        var player = new AutoPlayer(game, new(1));
        var used = new HashSet<PowerupType>();
        GameHost.Contexts.game.GetGroup(GameMatcher.UnspentPowerUp).OnEntityAdded += powerUp => used.Add(powerUp.unspentPowerUp.Type);

        for (var patience = 40_000; LevelService.CompletedLevels < 45; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            player.Act();
        }

        Assert.Equal(3, used.Count);
        Assert.All(used, type => Assert.Contains(game.Reports($"power_up_used power_up={type.GetTrackingName()}"), line => line.EndsWith("is_used=1")));
    }

    static BlockData[] Shuffled(BlockData[] level) =>
        [.. level.Select(block => block with { Rotation = ShuffleService.FaceUp(BlockService.GetLocalVolume(block), block.Rotation) })];

    static BlockData[] Blasted(BlockData[] level, Vector3 center) =>
        [.. level.Where(block => BombService.IsBlastProof(block.BlockType) || Vector3.Distance(block.Position, center) > 2.2f)];

    /// <summary>The keys that the drill hands over lie free, far from the shape.</summary>
    static BlockData[] Drilled(BlockData[] level, Vector3Int through, Vector3Int direction)
    {
        var tunnel = Enumerable.Range(-40, 80).SelectMany(_ => DrillService.GetCrossSection(direction, 3), (step, offset) => through + direction * step + offset).ToHashSet();
        var keys = level.Where(block => block.BlockType == BlockType.KeyBlock1x1 && tunnel.Contains(block.Position));
        return [.. level.Where(block => !tunnel.Contains(block.Position)), .. keys.Select((key, i) => key with { Position = new(100 + i, 100, 100) })];
    }
}
