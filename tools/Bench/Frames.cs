using System.Diagnostics;
using Dravik.Engine.Hosts;

namespace Dravik.Tools.Bench;

/// <summary>What one frame cost: its logic, all of it, and the memory that the logic took.</summary>
readonly record struct Cost(double Logic, double Frame, long Bytes);

/// <summary>Runs frames as the window does and keeps the time.</summary>
sealed class Frames(FrameLoop loop, WindowRenderer renderer)
{
    const int Rounds = 12, RoundLength = 10;

    public Cost Run()
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        loop.Step(1 / 60.0);
        var logic = Stopwatch.GetElapsedTime(start);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        WindowHost.Present(() => renderer.Draw());
        return new(logic.TotalMilliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds, bytes);
    }

    public Cost Median(int count)
    {
        var costs = Enumerable.Range(0, count).Select(_ => Run()).ToList();
        return new(Middle(costs.Select(cost => cost.Logic)), Middle(costs.Select(cost => cost.Frame)),
            (long)Middle(costs.Select(cost => (double)cost.Bytes)));
    }

    /// <summary>Whole frames and bare draws in turns, so that both meet the same machine.</summary>
    public (Cost Whole, double Bare) Compare()
    {
        List<Cost> whole = [];
        List<double> bare = [];
        for (var round = 0; round < Rounds; round++)
        {
            for (var i = 0; i < RoundLength; i++) whole.Add(Run());
            for (var i = 0; i < RoundLength; i++)
            {
                var start = Stopwatch.GetTimestamp();
                WindowHost.Present(renderer.DrawBare);
                bare.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }
        return (new(Middle(whole.Select(cost => cost.Logic)), Middle(whole.Select(cost => cost.Frame)),
            (long)Middle(whole.Select(cost => (double)cost.Bytes))), Middle(bare));
    }

    static double Middle(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count / 2];
    }
}
