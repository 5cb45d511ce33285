namespace Dravik.Puzzle.Tutorial;

/// <summary>0 shows how to move a block, 1 how to turn the shape; -1 is done.</summary>
[Game, SingleInstance]
public sealed class TutorialStepComponent : IComponent { public int Value; }

/// <summary>The way of the tutorial's pointer through the world. Without points it shows how to turn the shape.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class TutorialSwipeComponent : IComponent { public Vector3[] Points; }
