namespace Dravik.Meta.Challenges.Lives;

/// <summary>Only <see cref="LifeService"/> changes it.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class LifeComponent : IComponent { public int Value; }

/// <summary>Seconds until the next life; there is none while they are full. Listeners hear of each whole second.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class LifeTimerComponent : IComponent { public float Value; }

/// <summary>No rule reads it.</summary>
[Game]
public sealed class LifeLastUsedComponent : IComponent { public DateTime Value; }
