using Dravik.Meta.Modes.Management.Modules;

namespace Dravik.Meta.Modes.Management;

/// <summary>The id of the configured mode that runs, from its start until it is cleaned up.</summary>
[GameMode, SingleInstance]
public sealed class ActiveModeComponent : IComponent { public string Value; }

[GameMode, SingleInstance]
public sealed class GameModeConfigComponent : IComponent { public GameModeConfig Value; }

/// <summary>How the mode has ended. Its modules answer to that before it is cleaned up.</summary>
[GameMode, SingleInstance]
public sealed class GameModeEndComponent : IComponent { public GameModeEndType Value; }

/// <summary>How many of the mode's levels are won. A mode that draws its levels doesn't count.</summary>
[GameMode, SingleInstance]
public sealed class GameModeCurrentLevelComponent : IComponent { public int Value; }

[GameMode, SingleInstance]
public sealed class LevelModuleConfigComponent : IComponent { public LevelModuleConfig Value; }

[GameMode, SingleInstance]
public sealed class ForceSkinConfigComponent : IComponent { public ForceSkinModuleConfig Value; }

[GameMode, SingleInstance]
public sealed class ShowInterstitialOnModeExitConfigComponent : IComponent { public ShowInterstitialOnExitConfig Value; }
