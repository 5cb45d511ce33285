namespace Dravik.Meta.Powerups;

/// <summary>A power-up at work; blocks and camera wait for it.</summary>
[Game, AnyEvent, AnyEvent(Change.Removed)]
public sealed class ActivePowerUpComponent : IComponent;

/// <summary>How many power-ups the player has used in the running level.</summary>
[Game, SingleInstance]
public sealed class PowerUpsUsedComponent : IComponent { public int Value; }
