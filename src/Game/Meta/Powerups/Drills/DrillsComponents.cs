namespace Dravik.Meta.Powerups.Drills;

[Game]
public sealed class BlockDrillComponent : IComponent;

[Game, SingleInstance]
public sealed class BlockDrillRequestedComponent : IComponent;

/// <summary>The drill waits to be shown where to bore.</summary>
[Game]
public sealed class BlockDrillIdleComponent : IComponent;

[Game]
public sealed class BlockDrillFlyingInComponent : IComponent;

/// <summary>The layer that the drill takes next, and the way that it goes.</summary>
[Game, SelfEvent]
public sealed class BlockDrillTargetComponent : IComponent
{
    public List<GameEntity> Targets;
    public Vector3Int Direction;
}

/// <summary>The drill needs its next layer.</summary>
[Game, RemoveAfterFrame]
public sealed class BlockDrillTargetDestroyedComponent : IComponent;

/// <summary>The drill bites into a layer; so many seconds are left.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class BlockDrillDrillingComponent : IComponent { public float Duration; }

/// <summary>The drill is through.</summary>
[Game, SelfEvent, AnyEvent]
public sealed class BlockDrillCompleteComponent : IComponent;

/// <summary>An aimed drill is on its way to the block. The level is stored without it, so that drill and tunnel go together.</summary>
[Game]
public sealed class InTunnelComponent : IComponent;

/// <summary>The drill has taken the block: its move is over at once, and is none of the player's.</summary>
[Game]
public sealed class DrilledComponent : IComponent;

/// <summary>The cell that the drill is bound for.</summary>
[Game]
public sealed class Position3IntComponent : IComponent { public Vector3Int Value; }

/// <summary>In UTC.</summary>
[Game, SingleInstance]
public sealed class LastDrillTimeComponent : IComponent { public DateTime Value; }

[Config, SingleInstance]
public sealed class DravikDrillConfigComponent : IComponent { public DravikDrillConfig value; }
