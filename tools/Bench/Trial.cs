namespace Dravik.Tools.Bench;

/// <summary>
/// A group of figures. Each run has a process of its own, so that it meets the code as cold as a player does; the median
/// of the runs counts.
/// </summary>
abstract class Trial(string name, int runs)
{
    public const string Apart = "--apart";

    public string Name => name;

    public int Runs => runs;

    public virtual IEnumerable<Figure> Run(int count) => Median(count, () => MeasureApart());

    /// <summary>Runs in the process of its own, and tells its figures.</summary>
    public abstract void Measure(string subject);

    protected static List<Figure> Median(int count, Func<List<Figure>> measure) =>
        [.. Enumerable.Range(0, count).SelectMany(_ => measure()).GroupBy(figure => figure.Name, (_, same) => same.MedianBy(figure => figure.Value))];

    protected List<Figure> MeasureApart(string subject = "")
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(Trial).Assembly.Location, Apart, name, subject])
        {
            RedirectStandardOutput = true,
        })!;
        var told = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? Figure.Read(told) : throw new InvalidOperationException($"The trial \"{name}\" fails. {subject}");
    }
}
