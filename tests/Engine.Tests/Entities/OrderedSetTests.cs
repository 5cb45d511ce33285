/*
 * Checks that OrderedSet keeps the order of entry, by comparing it with a plain list over random
 * steps, and that it can be changed from within its own enumeration.
 */
using CsCheck;
using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Engine.Tests.Entities;

public sealed class OrderedSetTests
{
    static readonly string[] items = [.. Enumerable.Range(0, 12).Select(i => $"item {i}")];

    [Fact]
    public void Keeps_the_order_of_entry_through_any_changes() =>
        Gen.Int[0, 11].Array[0, 200].Sample(steps =>
        {
            var set = new OrderedSet<string>();
            var expected = new List<string>();
            foreach (var step in steps)
            {
                var item = items[step];
                // A step switches its item: present, it is removed; absent, it goes to the end.
                // With twelve items and up to 200 steps, items often leave and come back. A wrong
                // refusal puts a word into the list that the set lacks, so the comparison fails.
                if (set.Contains(item))
                    Assert.Equal(expected.Remove(item), set.Remove(item));
                else
                    expected.Add(set.Add(item) ? item : "refused");
                Assert.Equal(expected.Count, set.Count);
                // Steps can empty the set again, and First must then give null instead of
                // throwing.
                Assert.Equal(expected.FirstOrDefault(), set.First());
            }
            Assert.Equal(expected, set);
        });

    [Fact]
    public void Can_change_while_it_is_enumerated()
    {
        var set = new OrderedSet<string>();
        foreach (var item in items[..4])
            set.Add(item);
        var seen = new List<string>();
        foreach (var item in set)
        {
            seen.Add(item);
            if (item != items[0])
                continue;
            set.Remove(items[0]);
            set.Remove(items[2]);
            foreach (var late in items[4..])
                set.Add(late);
            // The last of the old items goes after the new ones were added. The walk must still
            // end after item 1 and not run on into the latecomers.
            set.Remove(items[3]);
        }
        Assert.Equal([items[0], items[1]], seen);
        Assert.Equal([items[1], .. items[4..]], set);
    }
}
