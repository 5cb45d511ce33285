/*
 * Takes one large level through building, flying in, turning, shuffling, a blast and emptying, and
 * tells the slowest frame's logic for each. The steps share one running level, so their order
 * matters: each starts from what the one before left, and the emptying comes last.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;

namespace Dravik.Tools.Bench;

/// <summary>The longest frames while a large level appears, turns, meets power-ups and empties.</summary>
sealed class StutterTrial() : Trial("stutters", runs: 3)
{
    const int Blocks = 2000, LeavingAtOnce = 20;

    /// <summary>For the one frame in which nothing moves yet.</summary>
    const double BuildBudget = 50;

    static Contexts Contexts => Sitting.Contexts;

    public override void Measure(string subject) => LargeLevel.Play(Blocks, sitting =>
    {
        sitting.Settle();
        // The level is started as the frame's input, so the building counts as that frame's logic.
        sitting.Frame(LevelService.StartCurrentLevel).Logic.ToFigure($"logic of the frame that builds {Blocks:N0} blocks", "build_ms", BuildBudget).Tell();
        TellLongest("fly in", sitting.Frames(120));
        TellLongest("turn", sitting.Frames(60, () => CameraService.Rotate(Contexts, new(4, 1))));

        Contexts.game.isBlockShuffleRequested = true;
        TellLongest("are shuffled", sitting.Frames(180));

        var bomb = BombService.SpawnBomb(Contexts.game);
        // These frames aren't told, so the bomb's arrival stays out of the blast's figure.
        sitting.Frames(30);
        bomb.AddExplosion(Contexts.game.levelDimensions.Min, Contexts.config.dravikBomb.ExplosionRadius);
        TellLongest("are blasted", sitting.Frames(30));

        // The blocks are copied first, so that the frames can send them off without walking a
        // group that changes.
        var blocks = new Queue<GameEntity>(Contexts.game.GetGroup(BlockService.BlockMatcher));
        // 2000 blocks at 20 a frame take 100 frames; if fewer are left, the queue runs dry and the
        // last frames send off none.
        TellLongest("leave", sitting.Frames(Blocks / LeavingAtOnce, () =>
        {
            for (var i = 0; i < LeavingAtOnce && blocks.TryDequeue(out var block); i++) LargeLevel.SendOff(block);
        }));
    });

    /// <summary>
    /// The name is made from the words, "fly in" giving fly_in_longest_ms. Median groups runs by
    /// name, so two steps must not share their words.
    /// </summary>
    static void TellLongest(string what, List<Cost> costs) => costs.MaxBy(cost => cost.Time)
        .ToFigure($"longest logic while {Blocks:N0} blocks {what}", $"{what.Replace(' ', '_')}_longest_ms", Sitting.FrameBudget).Tell();
}
