namespace Dravik.Meta.Currency;

/// <summary>Coins to be paid out.</summary>
[Game]
public sealed class CurrencyAmountComponent : IComponent { public int Value; }

[Game, SelfEvent]
public sealed class CurrencyCollectedComponent : IComponent;

/// <summary>The coins fly off from this point of the screen.</summary>
[Game]
public sealed class CurrencySourceScreenComponent : IComponent { public Vector2 Value; }

/// <summary>The coins fly off from this point of the world.</summary>
[Game]
public sealed class CurrencySourceWorldComponent : IComponent { public Vector3 Value; }

/// <summary>Asks for particles to fly from a point of the screen to their target.</summary>
[Game, AnyEvent, DestroyAfterFrame]
public sealed class StartFlyingParticlesComponent : IComponent
{
    public FlyingParticleType Type;
    public Vector2 ScreenPosition;
    public int Amount;
}

/// <summary>Where particles of a kind fly to.</summary>
[Game, AnyEvent]
public sealed class TargetFlyingParticlesComponent : IComponent
{
    [Indexed] public FlyingParticleType Type;
    public Func<Vector2> ScreenPosition;
}

/// <summary>What the level just completed has paid.</summary>
[Game, SingleInstance]
public sealed class LevelEndCurrencyComponent : IComponent { public int Value; }

[Config, SingleInstance]
public sealed class CurrencyConfigComponent : IComponent { public CurrencyConfig value; }

[Config, SingleInstance]
public sealed class LevelCurrencyConfigComponent : IComponent { public LevelCurrencyConfig value; }
