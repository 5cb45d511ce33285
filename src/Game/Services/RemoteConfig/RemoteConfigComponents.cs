namespace Dravik.Services.RemoteConfig;

/// <summary>All values from outside, replaced as a whole.</summary>
[Config, SingleInstance]
public sealed class RemoteConfigValuesComponent : IComponent
{
    public IReadOnlyDictionary<string, RemoteConfigEntry> Value;
}
