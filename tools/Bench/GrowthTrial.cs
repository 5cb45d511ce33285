/*
 * Compares the same costs at 100 and at 5000 blocks and reports how many times larger they have
 * become. Measure plays one level of the given size and tells its figures in milliseconds; Run
 * collects the medians for both sizes and divides them.
 */
using System.Globalization;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tools.Bench;

/// <summary>Each kind of cost in a small and in a large level. None may grow faster than the number of blocks.</summary>
sealed class GrowthTrial() : Trial("growth", runs: 3)
{
    const int Few = 100, Many = 5000;

    /// <summary>
    /// The figures are paired by their order, so Measure must tell the same ones in the same order
    /// for both sizes. The budget is 5000 / 100 = 50: a cost that goes from 2 ms to 80 ms has grown
    /// 40 times and holds.
    /// </summary>
    public override IEnumerable<Figure> Run(int count) => Median(count, () => MeasureApart($"{Few}")).Zip(Median(count, () => MeasureApart($"{Many}")), (few, many) =>
        new Figure($"from {Few} to {Many:N0} blocks: {few.What}", few.Name, many.Value / few.Value, "x", Many / Few, $"{few.Value:0.##} ms to {many.Value:0.##} ms"));

    public override void Measure(string blocks) => LargeLevel.Play(int.Parse(blocks, CultureInfo.InvariantCulture), sitting =>
    {
        sitting.Settle();
        Tell("building them", "build", Enumerable.Range(0, 3).Select(_ => sitting.Frame(LevelService.StartCurrentLevel).Logic).ToList());
        Tell("logic while they fly in", "fly_in", sitting.Frames(15));
        sitting.Settle();
        var rest = Enumerable.Range(0, 15).Select(_ => sitting.Frame()).ToList();
        new Figure("a whole frame at rest", "growth_frame", rest.Median(frame => frame.Whole), "ms").Tell();
        Tell("its logic", "logic", rest.ConvertAll(frame => frame.Logic));
        Tell("logic when one leaves", "leave", sitting.Frames(15, () => LargeLevel.SendOff(Sitting.Contexts.game.GetGroup(BlockService.BlockMatcher).First())));
    });

    /// <summary>
    /// The median keeps a single slow frame from deciding the figure.
    /// </summary>
    static void Tell(string what, string name, List<Cost> costs) => new Figure(what, $"growth_{name}", costs.Median(cost => cost.Time), "ms").Tell();
}
