using Dravik.Services.Outside;

namespace Dravik.Services.Analytics;

/// <summary>The outside service that counts what happens in the game.</summary>
public interface IAnalytics
{
    /// <summary>What it lacks to be of use. None: it is ready.</summary>
    Task<string?> FindMissingDependencies() => Task.FromResult<string?>(null);

    void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters);

    void SetUserProperty(string name, string value);

    void ClearUserProperty(string name) { }

    void SetUserId(string id) { }

    /// <summary>While it is off nothing is kept, be it an event or a property.</summary>
    void SetCollectionEnabled(bool enabled) { }

    Task<string> GetInstallationId() => Task.FromResult(InstallationIds.Installation);

    Task<string> GetInstallationToken() => Task.FromResult(InstallationIds.InstallationToken);

    /// <summary>The program ends: whatever is still on its way arrives before this returns.</summary>
    void Close() { }
}
