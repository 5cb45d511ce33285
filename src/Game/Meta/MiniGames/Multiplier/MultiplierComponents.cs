namespace Dravik.Meta.MiniGames.Multiplier;

[Config, SingleInstance]
public sealed class InteractiveCoinMultiplierConfigComponent : IComponent { public InteractiveCoinMultiplierConfig value; }

/// <summary>What the pieces under the needle multiply by, from the left.</summary>
[Game, SingleInstance]
public sealed class InteractiveCoinMultiplierMultipliersComponent : IComponent { public int[] Value; }

/// <summary>The level that was completed last offers the multiplier.</summary>
[Game, SingleInstance]
public sealed class InteractiveCoinMultiplierAvailableComponent : IComponent;

/// <summary>Where the needle stands, from 0 to just below 1.</summary>
[Game]
public sealed class InteractiveCoinMultiplierNormalizedPositionComponent : IComponent { public float Value; }

/// <summary>The piece under the needle; -1 before it has begun to run.</summary>
[Game, SelfEvent]
public sealed class InteractiveCoinMultiplierStateComponent : IComponent
{
    public int MultiplierValue;
    public int Index;
}

[Game]
public sealed class InteractiveCoinMultiplierMovingComponent : IComponent;

/// <summary>What this popup adds to the location of its ads.</summary>
[Game]
public sealed class InteractiveCoinMultiplierLocationComponent : IComponent { public string Value; }

/// <summary>The currency that this popup's payment is reported in.</summary>
[Game]
public sealed class InteractiveCoinMultiplierCurrencyTypeComponent : IComponent { public string Value; }

/// <summary>From how many blocks this popup's coins come.</summary>
[Game]
public sealed class CurrencyRewardSourceCountComponent : IComponent { public int Value; }
