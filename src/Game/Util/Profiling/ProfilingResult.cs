/*
 * Holds the named steps of a measured piece of work and writes them as one line; the total is the
 * sum of the steps, so time between them isn't in it.
 */
namespace Dravik.Util.Profiling;

public sealed record ProfilingStep(string Name, TimeSpan Duration);

public sealed record ProfilingResult(string Name, IReadOnlyList<ProfilingStep> Steps)
{
    public static readonly ProfilingResult Empty = new("", []);

    public TimeSpan TotalDuration => new(Steps.Sum(step => step.Duration.Ticks));

    public override string ToString() =>
        Steps.Count == 0 ? "" : $"{Name} took {Text(TotalDuration)} " + string.Concat(Steps.Select(step => $"({step.Name}: {Text(step.Duration)}) "));

    static string Text(TimeSpan span) => FormattableString.Invariant($"{span.TotalMilliseconds:0.0#}ms");
}
