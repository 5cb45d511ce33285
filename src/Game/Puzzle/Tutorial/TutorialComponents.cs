namespace Dravik.Puzzle.Tutorial;

/// <summary>What the level teaches; none outside of the tutorial's levels.</summary>
[Game, SingleInstance]
public sealed class TutorialStepComponent : IComponent { public int Value; }

public static class TutorialStep
{
    public const int Done = -1, Tap = 0, Turn = 1;
}

/// <summary>The way of the tutorial's pointer through the world. Without points it shows how to turn the shape.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class TutorialSwipeComponent : IComponent { public Vector3[] Points; }
