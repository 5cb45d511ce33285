namespace Dravik.Meta.Powerups.Bombs;

[Game, AnyEvent, AnyEvent(Change.Removed)]
public sealed class BlockBombComponent : IComponent;

[Game, SingleInstance]
public sealed class BlockBombRequestedComponent : IComponent;

/// <summary>The bomb that the player holds; the camera rests meanwhile.</summary>
[Game, SingleInstance, SelfEvent, SelfEvent(Change.Removed)]
public sealed class GrabbedBombComponent : IComponent;

/// <summary>The curve of a throw: from <paramref name="p0"/>, drawn towards <paramref name="p1"/>, to <paramref name="p2"/>.</summary>
public readonly record struct ThrowData(Vector3 p0, Vector3 p1, Vector3 p2, float Duration);

[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class ThrowDataComponent : IComponent { public ThrowData Value; }

[Game, SelfEvent]
public sealed class ExplosionComponent : IComponent
{
    public Vector3 Center;
    public float Radius;
}

/// <summary>A blast flings the block this way.</summary>
[Game, SelfEvent]
public sealed class ExplosionForceComponent : IComponent { public Vector3 Value; }

/// <summary>How fast the pointer moves, in pixels a second. No rule reads it.</summary>
[Game]
public sealed class InputVelocityComponent : IComponent { public Vector2 Value; }

/// <summary>In UTC.</summary>
[Game, SingleInstance]
public sealed class LastBombTimeComponent : IComponent { public DateTime Value; }

[Config, SingleInstance]
public sealed class DravikBombConfigComponent : IComponent { public DravikBombConfig value; }
