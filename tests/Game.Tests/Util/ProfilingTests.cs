/*
 * Checks that a profiling step is recorded when Next or Complete ends it, and that the result
 * prints its total and its steps on one line.
 */
using Dravik.Util.Profiling;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class ProfilingTests
{
    [Fact]
    public void Each_step_counts_once_when_it_has_ended()
    {
        var builder = new ProfilingBuilder("Load");
        // Completing with no open step adds nothing, and "read" is still open when the text is
        // built, so the text is empty even though the builder has a name.
        builder.Complete();
        builder.Next("read");
        Assert.Equal("", builder.Build().ToString());
        builder.Next("parse");
        builder.Complete();
        builder.Complete();
        Assert.Equal(["read", "parse"], builder.Build().Steps.Select(step => step.Name));
    }

    /// <summary>
    /// The total is the sum of the steps, 2 + 1.25 = 3.25. Each step ends with a space, the last
    /// one too.
    /// </summary>
    [Fact]
    public void A_result_reads_as_one_line() => Assert.Equal(
        "Load took 3.25ms (read: 2.0ms) (parse: 1.25ms) ",
        new ProfilingResult("Load", [new("read", TimeSpan.FromMilliseconds(2)), new("parse", TimeSpan.FromMilliseconds(1.25))]).ToString());
}
