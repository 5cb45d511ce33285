using System.Globalization;

namespace Dravik.Tools.Bench;

/// <summary>The budgets and what was measured: a table to read, then a line for each value to compare runs by.</summary>
sealed class Report
{
    readonly record struct Line(string What, string Name, double Value, string Unit, double? Budget);

    readonly List<Line> lines = [];

    public bool AllHold => lines.TrueForAll(line => !(line.Value > line.Budget));

    public void Add(string what, string name, double value, string unit, double? budget = null) =>
        lines.Add(new(what, name, value, unit, budget));

    public void Print()
    {
        Console.WriteLine($"{"",-52}{"measured",14}{"budget",14}");
        foreach (var (what, _, value, unit, budget) in lines)
        {
            var verdict = budget == null ? "" : value <= budget ? "ok" : "OVER";
            Console.WriteLine($"{what,-52}{Text(value, unit),14}{(budget is { } limit ? Text(limit, unit) : ""),14}  {verdict}");
        }
        Console.WriteLine();
        foreach (var line in lines) Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{line.Name} {line.Value:0.###}"));
    }

    static string Text(double value, string unit) => string.Create(CultureInfo.InvariantCulture, $"{value:0.##} {unit}");
}
