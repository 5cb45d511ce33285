namespace Dravik.UiKits.ManualLayouts;

/// <summary>Where the first element stands in a run: with <see cref="RightOrUp"/> the others follow to the left or downwards.</summary>
public enum ManualLayoutAlignment { Center, LeftOrDown, RightOrUp }

public enum ManualLayoutHorizontalAlignment { Center, Left, Right }

public enum ManualLayoutVerticalAlignment { Center, Up, Down }

/// <summary>The place of one of several evenly spaced elements.</summary>
public static class ManualLayoutCalculator
{
    public static float Calculate(float start, int count, int index, float distance, ManualLayoutAlignment alignment) => count == 0 ? start : alignment switch
    {
        ManualLayoutAlignment.Center => start - (count - 1) * distance / 2 + index * distance,
        ManualLayoutAlignment.RightOrUp => start - index * distance,
        _ => start + index * distance,
    };

    public static float Calculate(float start, int count, int index, float distance, ManualLayoutHorizontalAlignment alignment) =>
        Calculate(start, count, index, distance, (ManualLayoutAlignment)alignment);

    public static float Calculate(float start, int count, int index, float distance, ManualLayoutVerticalAlignment alignment) =>
        Calculate(start, count, index, distance, alignment switch
        {
            ManualLayoutVerticalAlignment.Center => ManualLayoutAlignment.Center,
            ManualLayoutVerticalAlignment.Up => ManualLayoutAlignment.RightOrUp,
            _ => ManualLayoutAlignment.LeftOrDown,
        });
}

public static class ManualLayoutWithItemSizeCalculator
{
    /// <summary>The middles of elements that have sizes of their own and equal gaps between them.</summary>
    public static List<float> Calculate(float start, IReadOnlyList<float> sizes, float distance, ManualLayoutAlignment alignment)
    {
        var direction = alignment == ManualLayoutAlignment.RightOrUp ? -1 : 1;
        var edge = alignment == ManualLayoutAlignment.Center ? start - (sizes.Sum() + (sizes.Count - 1) * distance) / 2 : start;
        List<float> middles = [];
        foreach (var size in sizes)
        {
            middles.Add(edge + direction * size / 2);
            edge += direction * (size + distance);
        }
        return middles;
    }
}
