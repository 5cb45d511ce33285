namespace Dravik.Services.RemoteConfig;

/// <summary>All values from outside, replaced as a whole. Before the fetch they are those of an earlier run.</summary>
[Config, SingleInstance]
public sealed class RemoteConfigValuesComponent : IComponent
{
    public IReadOnlyDictionary<string, RemoteConfigEntry> Value;
}

/// <summary>The values were fetched in this run. Only then do they reach the configurations.</summary>
[Config, SingleInstance, FlagPrefix("are")]
public sealed class RemoteConfigsLoadedComponent : IComponent;

/// <summary>The configuration on this entity takes values from outside.</summary>
[Config]
public sealed class IRemoteConfigComponent : IComponent { public IRemoteConfig Value; }

/// <summary>Holds a callback that is told whether the analytics service could be started. No rule reads it.</summary>
[App]
public sealed class InitializeFirebaseComponent : IComponent { public Action<bool> Value; }
