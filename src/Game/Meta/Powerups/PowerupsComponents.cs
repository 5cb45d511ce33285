namespace Dravik.Meta.Powerups;

/// <summary>A power-up at work; blocks and camera wait for it.</summary>
[Game, AnyEvent, AnyEvent(Change.Removed)]
public sealed class ActivePowerUpComponent : IComponent;

/// <summary>How many power-ups the player has used in the running level.</summary>
[Game, SingleInstance]
public sealed class PowerUpsUsedComponent : IComponent { public int Value; }

/// <summary>The bomb that the player holds; the camera rests meanwhile.</summary>
[Game, SingleInstance, SelfEvent, SelfEvent(Change.Removed)]
public sealed class GrabbedBombComponent : IComponent;

/// <summary>A blast flings the block this way.</summary>
[Game, SelfEvent]
public sealed class ExplosionForceComponent : IComponent { public Vector3 Value; }

/// <summary>The drill has taken the block: its move is over at once.</summary>
[Game]
public sealed class DrilledComponent : IComponent;
