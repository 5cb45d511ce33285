namespace Dravik.Meta.Challenges.Memory;

/// <summary>The number to tap next; -1 between two sequences.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class NextMemoryStepComponent : IComponent { public int Value; }

/// <summary>The blocks of the sequences that are done.</summary>
[Game, SingleInstance]
public sealed class ClearedMemoryStepsComponent : IComponent { public int Value; }

/// <summary>The block that was tapped last, in its turn. Clear it on the block: the context would destroy that.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class CorrectMemoryGuessComponent : IComponent;

/// <summary>The block that was tapped last, out of turn.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class WrongMemoryGuessComponent : IComponent;

/// <summary>The numbers of the sequence are out of sight.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class MemoryOrderHiddenComponent : IComponent;

/// <summary>Marks the interface of a memory level.</summary>
[Game, SingleInstance]
public sealed class ChallengeMemoryViewComponent : IComponent;
