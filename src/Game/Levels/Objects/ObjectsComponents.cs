namespace Dravik.Levels.Objects;

/// <summary>The blocker's turn has come, and nothing is in its way. It comes once.</summary>
[Game, SelfEvent]
public sealed class TurnStartedComponent : IComponent;

/// <summary>Seconds that the blocker lets pass before its turn starts.</summary>
[Game]
public sealed class TurnDelayComponent : IComponent { public float Value; }

/// <summary>The popup that the object has opened.</summary>
[Game]
public sealed class OwnPopupComponent : IComponent { public GameEntity Value; }

/// <summary>The block in whose place the object is seen.</summary>
[Game]
public sealed class CoveredBlockComponent : IComponent { public GameEntity Value; }

/// <summary>The player has taken the object out of the level.</summary>
[Game, SelfEvent, AnyEvent, AnyEvent(Change.Removed)]
public sealed class DravikCollectedComponent : IComponent;
