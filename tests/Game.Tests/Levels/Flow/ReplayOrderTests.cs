/*
 * Checks the order of levels after the last one: the first pass plays them all, later passes leave
 * out the first few and mix the rest.
 */
using Dravik.Levels.Flow;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public class ReplayOrderTests
{
    [Theory]
    [InlineData(10, 4, 1, "0 1 2 3 4 5 6 7 8 9 8 7 6 9 4 5 5 7 9 4 6 8")]
    [InlineData(10, 4, 2, "0 1 2 3 4 5 6 7 8 9 5 6 4 7 9 8 5 4 6 9 8 7")]
    [InlineData(4, 1, 0, "0 1 2 3 1 2 3 1 2 3")]
    [InlineData(4, 1, 9, "0 1 2 3 1 2 3 1 2 3")]
    [InlineData(2, 1, 1, "0 1 1 1 1")]
    public void Levels_come_back_pass_by_pass_in_an_order_that_never_changes(int count, int removed, int groups, string order)
    {
        // Place 10 of the first row holds 8: level 10 replays index 8.
        var expected = order.Split(' ').Select(int.Parse).ToArray();
        Assert.Equal(expected, expected.Select((_, level) => ReplayOrder.GetLevelIndex(level, count, removed, groups)));
    }
}
