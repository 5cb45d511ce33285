using Dravik.Services.Outside;

namespace Dravik.Tests;

public sealed partial class GameHost
{
    /// <summary>The data folder of this game.</summary>
    public string Folder => options().DataFolder!;

    /// <summary>The lines of the log of reports that begin so, over all starts, without their dates, versions and numbers.</summary>
    public string[] Reports(string beginning = "")
    {
        OutsideServices.Current.Analytics.Close();
        var file = Path.Combine(Folder, ReportLog.FileName);
        return [.. (File.Exists(file) ? File.ReadLines(file) : [])
            .Select(line => line.Split(' ', 2)[1].Split(" version=")[0])
            .Where(line => line.StartsWith(beginning, StringComparison.Ordinal))];
    }
}
