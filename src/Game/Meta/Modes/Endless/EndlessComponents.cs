namespace Dravik.Meta.Modes.Endless;

[Config, SingleInstance]
public sealed class DravikEndlessConfigComponent : IComponent { public DravikEndlessConfig value; }

/// <summary>All blocks that the player has ever cleared in the endless mode. A match game adds none.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class EndlessClearedBlocksComponent : IComponent { public int Value; }

/// <summary>The record that was last read or stored.</summary>
[Game, SingleInstance]
public sealed class EndlessUserDataComponent : IComponent { public EndlessUserData Value; }

/// <summary>The layer of the last gift box that was used up, counted from the very first one.</summary>
[Game, SingleInstance]
public sealed class LastGiftBoxEndlessLayerComponent : IComponent { public int Value; }

/// <summary>The way to a free layer clear, which is ready at 1.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class EndlessLayerClearProgressComponent : IComponent { public float Value; }

/// <summary>A layer clear was asked for, and isn't over yet.</summary>
[Game, SingleInstance]
public sealed class EndlessLayerClearRequestedComponent : IComponent;

/// <summary>Since when the free layer clear waits, in local time.</summary>
[Game, SingleInstance]
public sealed class PowerUpAvailableTimeComponent : IComponent { public DateTime Value; }

/// <summary>The rank in the endless mode, from 0; the player sees one more.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class EndlessLevelComponent : IComponent { public int Value; }

/// <summary>The way to the next rank, which is due at 1.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class EndlessLevelProgressComponent : IComponent { public float Value; }

[Game, SingleInstance, AnyEvent]
public sealed class EndlessLevelWithProgressComponent : IComponent { public float Value; }

/// <summary>In UTC.</summary>
[Game, SingleInstance]
public sealed class EndlessLastLevelProgressGainComponent : IComponent { public DateTime Value; }

/// <summary>The cleared blocks at the last milestone popup.</summary>
[Game, SingleInstance]
public sealed class EndlessMilestoneProgressComponent : IComponent { public int Value; }
