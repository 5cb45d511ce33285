namespace Dravik.Meta.Powerups;

/// <summary>The names stand in stored keys and in reports.</summary>
public enum PowerupType
{
    Bomb = 0,
    Drill = 1,
    Shuffle = 2,
}

/// <summary>How a power-up is had when none is left.</summary>
[Flags]
public enum PowerupPurchaseType
{
    Coins = 1,
    RV = 2,
    Both = Coins | RV,
}

/// <summary>A power-up waits or is at work: no other can be had, moves are free, and the camera shows the whole shape.</summary>
[Game, AnyEvent, AnyEvent(Change.Removed)]
public sealed class ActivePowerUpComponent : IComponent;

/// <summary>The running level takes power-ups now.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class PowerUpsAvailableComponent : IComponent;

/// <summary>The stock of one kind.</summary>
[Game, AnyEvent]
public sealed class PowerupAmountComponent : IComponent
{
    [Indexed(Unique = true)] public PowerupType Type;
    public int Value;
}

/// <summary>How the power-up that was asked for last was had: "ammo", "coins" or "ads". The next report of a use takes it.</summary>
[Game, SingleInstance]
public sealed class PowerupPurchaseTrackingComponent : IComponent { public string UnlockType; }

/// <summary>When a power-up of any kind was asked for last, in UTC.</summary>
[Game, SingleInstance]
public sealed class LastPowerupTimeComponent : IComponent { public DateTime Value; }

/// <summary>How many power-ups the player has used in the running level.</summary>
[Game, SingleInstance]
public sealed class PowerUpsUsedComponent : IComponent { public int Value; }

/// <summary>The game time at which a power-up came out.</summary>
[Game]
public sealed class SpawnTimeComponent : IComponent { public float Value; }

/// <summary>The power-up is paid for and has changed nothing yet. If the game ends now, it goes back to the stock.</summary>
[Game]
public sealed class UnspentPowerUpComponent : IComponent { public PowerupType Type; }
