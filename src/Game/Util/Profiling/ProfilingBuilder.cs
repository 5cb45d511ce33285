using System.Diagnostics;
using Dravik.Util.Logging;

namespace Dravik.Util.Profiling;

/// <summary>Measures a piece of work step by step.</summary>
public interface IProfilingBuilder
{
    /// <summary>Ends the step before, if there is one.</summary>
    void Next(string name);
    void Complete();

    /// <summary>Has the steps that were ended.</summary>
    ProfilingResult Build();
}

public static class ProfilingUtils
{
    /// <summary>Measures only in a developer's run.</summary>
    public static IProfilingBuilder GetBuilder(string name) => BrindleUtilsApplication.IsDebug ? new ProfilingBuilder(name) : NopProfilingBuilder.Instance;
}

public sealed class ProfilingBuilder(string workName) : IProfilingBuilder
{
    readonly Stopwatch stopwatch = new();
    readonly List<ProfilingStep> steps = [];
    string stepName = "";

    public void Next(string name)
    {
        Complete();
        stepName = name;
        stopwatch.Restart();
    }

    public void Complete()
    {
        if (!stopwatch.IsRunning) return;
        stopwatch.Stop();
        steps.Add(new(stepName, stopwatch.Elapsed));
    }

    public ProfilingResult Build() => new(workName, steps);
}

public sealed class NopProfilingBuilder : IProfilingBuilder
{
    public static readonly NopProfilingBuilder Instance = new();

    public void Next(string name) { }
    public void Complete() { }
    public ProfilingResult Build() => ProfilingResult.Empty;
}
