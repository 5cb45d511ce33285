namespace Dravik.Services.RemoteConfig;

/// <summary>A configuration with values that can be set from outside.</summary>
public interface IRemoteConfig
{
    /// <summary>Reads these values anew.</summary>
    void Update();
}

/// <summary>Stands beside the configuration that it holds.</summary>
[Config]
public sealed class IRemoteConfigComponent : IComponent { public IRemoteConfig Value; }

/// <summary>All values from outside, replaced as a whole.</summary>
[Config, SingleInstance]
public sealed class RemoteConfigValuesComponent : IComponent
{
    public IReadOnlyDictionary<string, RemoteConfigEntry> Value;
}
