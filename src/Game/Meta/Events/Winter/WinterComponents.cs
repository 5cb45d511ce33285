namespace Dravik.Meta.Events.Winter;

/// <summary>A day of the calendar, from 1.</summary>
[Game]
public sealed class WinterEventDayComponent : IComponent { [Indexed(Unique = true)] public int Value; }

/// <summary>The day's gift was taken, in whichever year.</summary>
[Game]
public sealed class WinterRewardClaimedComponent : IComponent;

/// <summary>The day of December on which the pool of skins was last tried.</summary>
[Game, SingleInstance]
public sealed class LastClaimedWinterDayComponent : IComponent { public int Value; }

/// <summary>The calendar's level stands.</summary>
[Game, SingleInstance]
public sealed class WinterEventComponent : IComponent;

/// <summary>The day that a box stands for.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class AssignedWinterDayComponent : IComponent { public int Value; }

[Game, AnyEvent, RemoveAfterFrame]
public sealed class WinterGiftBoxTappedComponent : IComponent;
