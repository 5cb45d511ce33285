namespace Dravik.Tools.Bench;

/// <summary>The budgets and what was measured: a table to read, then a line for each value to compare runs by.</summary>
sealed class Report
{
    readonly List<Figure> all = [];

    public Report() => Console.WriteLine($"{"",-60}{"measured",12}{"budget",12}");

    public bool AllHold => all.TrueForAll(figure => figure.Holds);

    public void Add(IEnumerable<Figure> figures)
    {
        foreach (var figure in figures)
        {
            all.Add(figure);
            var (what, _, value, unit, budget, remark) = figure;
            var verdict = budget == null ? "" : figure.Holds ? "ok" : "OVER";
            Console.WriteLine($"{what,-60}{Text(value, unit),12}{Text(budget, unit),12}  {verdict,-6}{remark}".TrimEnd());
        }
    }

    public void End()
    {
        Console.WriteLine();
        foreach (var figure in all) Console.WriteLine($"{figure.Name} {figure.Value:0.###}");
    }

    static string Text(double? value, string unit) => value == null ? "" : $"{value:0.##} {unit}";
}
