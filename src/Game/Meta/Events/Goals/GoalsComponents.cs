namespace Dravik.Meta.Events.Goals;

/// <summary>Makes an entity one of the three slots, which each hold one goal after the other.</summary>
[Game]
public sealed class GoalIndexComponent : IComponent { [Indexed(Unique = true)] public int Value; }

[Game, SelfEvent]
public sealed class GoalTypeComponent : IComponent { public GoalType Value; }

/// <summary>Where the player stood when the goal began, and where it is reached.</summary>
[Game]
public sealed class CurrentGoalComponent : IComponent { public IGoalState Start, End; }

/// <summary>Where the player stands.</summary>
[Game]
public sealed class CurrentGoalStateComponent : IComponent { public IGoalState Value; }

/// <summary>As it was last judged. It may lie outside 0 to 1.</summary>
[Game, SelfEvent]
public sealed class GoalProgressComponent : IComponent { public float Value; }

[Game]
public sealed class GoalCurrencyRewardComponent : IComponent { public int Value; }

/// <summary>The slot asks for a new goal.</summary>
[Game]
public sealed class GoalStartComponent : IComponent;

/// <summary>The goal was reached, skipped or called off. The slot keeps it for two more frames.</summary>
[Game, SelfEvent]
public sealed class GoalCompleteComponent : IComponent;

/// <summary>Asks for the goal to be judged.</summary>
[Game, RemoveAfterFrame]
public sealed class GoalApplyProgressComponent : IComponent;

/// <summary>No rule reads it.</summary>
[Game, RemoveAfterFrame]
public sealed class GoalInitializeComponent : IComponent;

/// <summary>How many goals of a type the player has reached; skipped ones don't count.</summary>
[Game]
public sealed class GoalsCompletedComponent : IComponent { [Indexed(Unique = true)] public GoalType Type; public int Value; }

/// <summary>Without it no goal is drawn, counted or shown.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class GoalsUnlockedComponent : IComponent;

/// <summary>This run of the program has been counted as a session.</summary>
[Game, SingleInstance]
public sealed class SessionsInDayCountedComponent : IComponent;
