using System.Globalization;

namespace Dravik.Services.Analytics;

/// <summary>
/// Keeps everything on this machine: a line for each report in a small file beside the progress. A full file takes the
/// place of the one before it.
/// </summary>
public sealed class LocalAnalytics(string? folder = null) : IAnalytics
{
    public const string FileName = "reports.log";
    public const int Limit = 128 * 1024;

    Task writing = Task.CompletedTask;

    public void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters) =>
        Write($"{name} {string.Join(" ", parameters.Select(parameter => string.Create(CultureInfo.InvariantCulture, $"{parameter.Name}={parameter.Value}")))}");

    public void SetUserProperty(string name, string value) => Write($"user {name}={value}");

    public void Close() => writing.Wait();

    void Write(string report)
    {
        Log.Debug(report);
        if (folder == null) return;
        var line = string.Create(CultureInfo.InvariantCulture, $"{TimeService.Instance.UtcNow:s} {report.ReplaceLineEndings(" ")}\n");
        writing = writing.ContinueWith(_ => Append(Path.Combine(folder, FileName), line), TaskScheduler.Default);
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
