namespace Dravik.Services.Analytics;

/// <summary>The outside service that counts what happens in the game.</summary>
public interface IAnalytics
{
    void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters);

    void SetUserProperty(string name, string value);
}

/// <summary>Keeps everything on this machine: a line in the log.</summary>
public sealed class LocalAnalytics : IAnalytics
{
    public void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters) =>
        Log.Debug($"Event {name}: {string.Join(", ", parameters.Select(parameter => $"{parameter.Name}={parameter.Value}"))}");

    public void SetUserProperty(string name, string value) => Log.Debug($"User property {name}: {value}");
}
