/*
 * Takes one large level through its busiest moments and reports the longest logic of each against
 * the time of a frame. The steps build on each other: the blocks must be there before the level is
 * started afresh, and the leaving blocks are those that the bomb has left over. Drawing is not
 * part of these figures.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Levels.Flow;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;

namespace Dravik.Tools.Bench;

/// <summary>Looks for stutters while a large level appears, turns, meets power-ups and empties.</summary>
sealed class LongestFrames(Frames frames, Report report)
{
    /// <summary>
    /// The milliseconds of one frame at 60 a second, about 16.7.
    /// </summary>
    const double Budget = 1000 / 60.0;

    /// <summary>For the one frame in which nothing moves yet.</summary>
    const double BuildBudget = 50;

    static Contexts Contexts => Contexts.sharedInstance!;

    public void Measure(int count)
    {
        frames.Until(() => Stage.Current.Solid.Sum(batch => batch.Count) >= count, $"{count} blocks");
        frames.Settle();
        LevelService.StartCurrentLevel();
        // Just the first frame after the start is taken, for the building falls into it.
        report.Add($"logic of the frame that builds {count:N0} blocks", "build_ms", frames.Run().Logic, "ms", BuildBudget);
        Add("fly in", frames.Run(120));
        Add("turn", RunEach(90, () => CameraService.Rotate(Contexts, new(4, 1))));
        Contexts.game.isBlockShuffleRequested = true;
        Add("are shuffled", frames.Run(180));
        var bomb = BombService.SpawnBomb(Contexts.game);
        frames.Run(30);
        bomb.AddExplosion(Contexts.game.levelDimensions.Min, Contexts.config.dravikBomb.ExplosionRadius);
        Add("are blasted", frames.Run(30));
        // A copy, since the group changes while blocks leave.
        var blocks = new Queue<GameEntity>(Contexts.game.GetGroup(BlockService.BlockMatcher));
        // Twenty leave in each frame, so 5000 blocks take 250 frames. The blast may have left
        // fewer, and then the last frames send off none.
        Add("leave", RunEach(count / 20, () =>
        {
            for (var i = 0; i < 20 && blocks.TryDequeue(out var block); i++) SendOff(block);
        }));

        void Add(string what, List<Cost> costs) =>
            report.Add($"longest logic while {count:N0} blocks {what}", $"{what.Replace(' ', '_')}_longest_ms", costs.Max(cost => cost.Logic), "ms", Budget);
    }

    /// <summary>
    /// The action runs before the clock of the frame starts, so only what the frame makes of it is
    /// measured.
    /// </summary>
    List<Cost> RunEach(int count, Action before) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        before();
        return frames.Run();
    })];

    static void SendOff(GameEntity block)
    {
        block.isMovedOut = true;
        block.ReplaceMove(block.orientation.Position + new Vector3(0, 0, BlockService.MoveOutThreshold));
    }
}
