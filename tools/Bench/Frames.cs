using System.Diagnostics;
using Dravik.Ecs;
using Dravik.Engine.Hosts;
using Dravik.Meta.BattlePass;

namespace Dravik.Tools.Bench;

/// <summary>What one frame cost: its logic, all of it, and the memory that the logic took.</summary>
readonly record struct Cost(double Logic, double Frame, long Bytes)
{
    public static Cost Median(IReadOnlyCollection<Cost> costs) => new(
        Middle(costs.Select(cost => cost.Logic)), Middle(costs.Select(cost => cost.Frame)), Middle(costs.Select(cost => cost.Bytes)));

    public static T Middle<T>(IEnumerable<T> values)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count / 2];
    }
}

/// <summary>Runs frames as the window does and keeps the time.</summary>
sealed class Frames(FrameLoop loop, WindowRenderer renderer)
{
    const int Rounds = 10, RoundLength = 8;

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

    public List<Cost> Run(int count) => [.. Enumerable.Range(0, count).Select(_ => Run())];

    /// <summary>Runs until something has come about, and fails when it doesn't.</summary>
    public void Until(Func<bool> condition, string what)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); Run())
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60) throw new TimeoutException($"In vain: {what}.");
    }

    /// <summary>Runs until the features have said what they have to say to a player who is new to them.</summary>
    public void Settle()
    {
        var contexts = Contexts.sharedInstance;
        // A pass introduces itself again and again until its track was seen.
        foreach (var pass in contexts.battlePass.GetAllBattlePasses()) pass.isBattlePassScreenSeen = true;
        for (int frame = 0, quiet = 0; quiet < 150; frame++, quiet++)
        {
            if (frame > 3000) throw new TimeoutException("Popups keep coming.");
            foreach (var modal in contexts.game.GetGroup(GameMatcher.ModalCategory))
            {
                modal.Close();
                quiet = 0;
            }
            // Drawing thousands of blocks without a graphics card takes long, and nothing is measured here.
            if (quiet < 140) loop.Step(1 / 60.0);
            else Run();
        }
    }

    /// <summary>Whole frames and bare draws in turns, so that both meet the same machine.</summary>
    public (Cost Whole, double Bare) Compare()
    {
        List<Cost> whole = [];
        List<double> bare = [];
        for (var round = 0; round < Rounds; round++)
        {
            whole.AddRange(Run(RoundLength));
            for (var i = 0; i < RoundLength; i++)
            {
                var start = Stopwatch.GetTimestamp();
                WindowHost.Present(renderer.DrawBare);
                bare.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }
        return (Cost.Median(whole), Cost.Middle(bare));
    }
}
