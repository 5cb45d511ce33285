namespace Dravik.Util.Collections;

/// <summary>Counts up or down from the start of a range and stops before its end: <c>foreach (var i in 5..2)</c>.</summary>
public struct RangeEnumerator
{
    readonly int end, step;

    public RangeEnumerator(Range range)
    {
        if (range.Start.IsFromEnd || range.End.IsFromEnd) throw new NotSupportedException("There is no end to count from.");
        end = range.End.Value;
        step = range.Start.Value <= end ? 1 : -1;
        Current = range.Start.Value - step;
    }

    public int Current { get; private set; }

    public bool MoveNext() => (Current += step) != end;
}

public static class RangeExtensions
{
    public static RangeEnumerator GetEnumerator(this Range range) => new(range);
}
