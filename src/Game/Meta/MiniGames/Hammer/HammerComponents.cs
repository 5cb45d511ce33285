namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>The hammer among the blocks of an endless layer.</summary>
[Game, SingleInstance]
public sealed class HammerGameBlockComponent : IComponent;

/// <summary>With a position, the game's icon sets off from there.</summary>
[Game, SingleInstance]
public sealed class HammerGameRequestedComponent : IComponent;

/// <summary>The game that waits for the next rank or the end of a level, or is being played.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class HammerGameComponent : IComponent;

/// <summary>The layer of the last hammer that was taken, counted from the very first one; -1 before that.</summary>
[Game, SingleInstance]
public sealed class LastHammerGameLayerComponent : IComponent { public int Value; }

/// <summary>The marker sweeps over the gauge, and the button strikes.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class AimingComponent : IComponent;

/// <summary>0 is the middle of the gauge; from 1 on, to either side, a strike misses.</summary>
[Game, SelfEvent]
public sealed class CurrentAimComponent : IComponent { public float Value; }

/// <summary>Strikes; the stage takes it off when all is paid.</summary>
[Game, SelfEvent, AnyEvent]
public sealed class HammeringComponent : IComponent;

/// <summary>The strikes that are finished.</summary>
[Game, AnyEvent]
public sealed class HammerCounterComponent : IComponent { public int Value; }

/// <summary>How many prizes the last strike has won; -1 for a miss. There is none while another strike is due.</summary>
[Game]
public sealed class HammerGameRewardIndexComponent : IComponent { public int Value; }
