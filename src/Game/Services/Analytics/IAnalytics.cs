namespace Dravik.Services.Analytics;

/// <summary>The outside service that counts what happens in the game.</summary>
public interface IAnalytics
{
    void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters);

    void SetUserProperty(string name, string value);

    /// <summary>The program ends: whatever is still on its way arrives before this returns.</summary>
    void Close()
    {
    }
}
