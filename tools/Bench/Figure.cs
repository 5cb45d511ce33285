using System.Text.Json;

namespace Dravik.Tools.Bench;

/// <summary>Something that was measured, and the most that it may be.</summary>
sealed record Figure(string What, string Name, double Value, string Unit, double? Budget = null, string Remark = "")
{
    public bool Holds => Budget == null || Value <= Budget;

    /// <summary>Hands it to the process that asked for it.</summary>
    public void Tell() => Console.WriteLine(JsonSerializer.Serialize(this));

    public static List<Figure> Read(string told) =>
        [.. told.Split('\n').Where(line => line.StartsWith('{')).Select(line => JsonSerializer.Deserialize<Figure>(line)!)];
}

static class Medians
{
    public static T MedianBy<T>(this IEnumerable<T> items, Func<T, double> value)
    {
        var sorted = items.OrderBy(value).ToList();
        return sorted[sorted.Count / 2];
    }

    public static double Median<T>(this IEnumerable<T> items, Func<T, double> value) => value(items.MedianBy(value));
}
