using CsCheck;
using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Engine.Tests.Entities;

public sealed class OrderedSetTests
{
    private static readonly string[] Items = [.. Enumerable.Range(0, 12).Select(i => $"item {i}")];

    [Fact]
    public void KeepsTheOrderOfEntryThroughAnyChanges() =>
        Gen.Int[0, 11].Array[0, 200].Sample(steps =>
        {
            var set = new OrderedSet<string>();
            var expected = new List<string>();
            foreach (var step in steps)
            {
                var item = Items[step];
                if (set.Contains(item))
                    Assert.Equal(expected.Remove(item), set.Remove(item));
                else
                    expected.Add(set.Add(item) ? item : "refused");
                Assert.Equal(expected.Count, set.Count);
                Assert.Equal(expected.FirstOrDefault(), set.First());
            }
            Assert.Equal(expected, set);
        });

    [Fact]
    public void CanChangeWhileItIsEnumerated()
    {
        var set = new OrderedSet<string>();
        foreach (var item in Items[..4])
            set.Add(item);
        var seen = new List<string>();
        foreach (var item in set)
        {
            seen.Add(item);
            if (item != Items[0])
                continue;
            set.Remove(Items[0]);
            set.Remove(Items[2]);
            foreach (var late in Items[4..])
                set.Add(late);
            set.Remove(Items[3]);
        }
        Assert.Equal([Items[0], Items[1]], seen);
        Assert.Equal([Items[1], .. Items[4..]], set);
    }
}
