/*
 * Checks plain helpers for numbers, text, sequences, lists, graphs and query strings, mainly at
 * their edges: empty input, ties, negative values and malformed text. No engine is started, and
 * each test works on its own local data.
 */
using Dravik.Util.Collections;
using Dravik.Util.Numbers;
using Dravik.Util.Texts;
using Dravik.Util.Web;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class CollectionTests
{
    /// <summary>
    /// The sequence starts at 3. With interval 2 it runs 3, 5, 7, so 7 has index 2 and 8 falls
    /// between places. With interval 0 only 3 itself belongs to it.
    /// </summary>
    [Theory]
    [InlineData(7, 2, 2)]
    [InlineData(8, 2, -1)]
    [InlineData(3, 0, 0)]
    [InlineData(4, 0, -1)]
    [InlineData(1, 2, -1)]
    public void An_offer_knows_its_place_in_the_sequence(int level, int interval, int index) =>
        Assert.Equal(index, level.GetIndexInIntervalSequence(3, interval));

    /// <summary>
    /// There is no zero digit: 26 single letters are followed by 676 pairs, so ZZ is 26 + 676 - 1 =
    /// 701.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "A")]
    [InlineData(26, "AA")]
    [InlineData(701, "ZZ")]
    [InlineData(702, "AAA")]
    public void Letters_count_like_columns(int index, string id) => Assert.Equal(id, index.ToAlphabeticalId());

    [Fact]
    public void Sequences_are_read_to_their_edges()
    {
        Assert.Equal([('a', false), ('b', true)], "ab".ZipIsLast());
        Assert.Empty("".ZipIsLast());
        // "b" and "c" are equally short, and the later one wins.
        Assert.Equal("c", ((string[])["aa", "b", "c", "dd"]).MinObject(text => text.Length, Comparer<int>.Default));
        Assert.Null(Array.Empty<string>().MinObject(StringComparer.Ordinal));
        Assert.False(Array.Empty<int>().TryGetMax(out _));
        // One element that cannot be parsed fails the whole call, and the output is null, not a
        // partial list.
        Assert.False(((string[])["1", "x"]).TrySelectAll<string, int>(int.TryParse, out var numbers));
        Assert.Null(numbers);
        Assert.Equal([('a', 'b'), ('a', 'c'), ('b', 'c')], "abc".TraverseAllElementPairs());
        List<int> counted = [];
        // A range whose start is larger counts down and leaves out its end.
        foreach (var i in 5..2) counted.Add(i);
        Assert.Equal([5, 4, 3], counted);
    }

    [Fact]
    public void Edits_keep_the_order()
    {
        List<int> sorted = [];
        // The values are index positions: 5 goes in at 0, 1 before it at 0, 9 at 2, and 3 at 1.
        // ToArray makes the lazy Select insert at once.
        Assert.Equal([0, 0, 2, 1], ((int[])[5, 1, 9, 3]).Select(number => sorted.InsertByFunc(number, (a, b) => a < b)).ToArray());
        Assert.True(sorted.TryPop(out var first));
        Assert.Equal([1, 3, 5, 9], [first, .. sorted]);
        // Only the first 2 is removed.
        Assert.Equal([1, 3, 2], ((int[])[1, 2, 3, 2]).Remove(2));
    }

    [Fact]
    public void A_graph_with_many_ways_is_walked_once()
    {
        var asked = 0;
        // Ring k holds 2k - 1 and 2k, so the last is 39 and 40. Nodes 0 to 38 are asked once each,
        // 39 calls, and the outermost ring is not asked at all.
        var rings = GraphTraversalCalculator.GetNodesWithinDistanceEnumeratedByDistance(0, 20, Neighbours, includeRoot: false).ToList();
        Assert.Equal(20, rings.Count);
        Assert.Equal([39, 40], rings[^1].Order());
        Assert.Equal(39, asked);

        IEnumerable<int> Neighbours(int node)
        {
            asked++;
            return [0, node + 1, node + 2];
        }
    }

    [Fact]
    public void A_query_from_outside_never_fails_and_one_made_here_comes_back()
    {
        // The last value of a repeated key wins, a plus stays a plus, parts without exactly one
        // equals sign are dropped, and a broken escape is kept as text.
        Assert.Equal(new Dictionary<string, string> { ["a"] = "2", ["b"] = "x+y z", ["d"] = "%zz" },
            HttpUtility.ParseQueryString("a=1&a=2&b=x+y%20z&c&x=1=2&d=%zz"));
        Dictionary<string, string> query = new() { ["a&b"] = "c=d#e" };
        Assert.Equal(query, HttpUtility.ParseQueryString(new Uri($"dravik://open?{HttpUtility.ToString(query)}")));
        Assert.Empty(HttpUtility.ParseQueryString(new Uri("dravik://open")));
    }
}
