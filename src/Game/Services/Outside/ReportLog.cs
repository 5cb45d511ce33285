using System.Collections.Concurrent;
using System.Globalization;

namespace Dravik.Services.Outside;

/// <summary>A line for each report in a small file beside the progress. A full file takes the place of the one before it.</summary>
public sealed class ReportLog(string? folder = null)
{
    public const string FileName = "reports.log";
    public const int Limit = 128 * 1024;

    readonly ConcurrentQueue<string> lines = [];
    readonly Lock file = new();
    Task writing = Task.CompletedTask;

    public void Write(string report, params IEnumerable<(string Name, object? Value)> parameters)
    {
        report += string.Concat(parameters.Select(parameter => string.Create(CultureInfo.InvariantCulture, $" {parameter.Name}={parameter.Value}")));
        Log.Debug(report);
        Keep(report);
    }

    /// <summary>For what the console has heard already. It may come from any thread.</summary>
    public void Keep(string report)
    {
        if (folder == null) return;
        lines.Enqueue(string.Create(CultureInfo.InvariantCulture, $"{TimeService.Instance.UtcNow:s} {report.ReplaceLineEndings(" ")}\n"));
        // One after the other, so that only one thread of the pool waits for the file.
        lock (lines) writing = writing.ContinueWith(_ => Flush(), TaskScheduler.Default);
    }

    /// <summary>Returns when all lines are in the file.</summary>
    public void Flush()
    {
        lock (file)
            while (lines.TryDequeue(out var line)) Append(Path.Combine(folder!, FileName), line);
    }

    static void Append(string file, string line)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (new FileInfo(file) is { Exists: true, Length: > Limit }) File.Move(file, file + ".previous", overwrite: true);
            File.AppendAllText(file, line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Debug($"A report couldn't be written: {error.Message}");
        }
    }
}
