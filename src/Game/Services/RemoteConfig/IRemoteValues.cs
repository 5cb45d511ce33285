namespace Dravik.Services.RemoteConfig;

/// <summary>The outside service that hands out values for the configurations.</summary>
public interface IRemoteValues
{
    /// <summary>What was activated last, in this run or an earlier one.</summary>
    IReadOnlyDictionary<string, RemoteConfigEntry> AllValues { get; }

    /// <summary>False when there is nobody to ask. It throws when somebody was asked in vain.</summary>
    Task<bool> Fetch();

    /// <summary>What was fetched takes the place of all values.</summary>
    Task Activate();
}
