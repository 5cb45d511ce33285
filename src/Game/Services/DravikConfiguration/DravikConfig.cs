namespace Dravik.Services.DravikConfiguration;

/// <summary>The game's main configuration.</summary>
public sealed class DravikConfig;

[Config, SingleInstance]
public sealed class DravikConfigComponent : IComponent { public DravikConfig value; }
