namespace Dravik.Engine.Input;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase);

/// <summary>Fingers on the screen. A touch screen acts as a mouse on the desktop; tests fill this list.</summary>
public static class Touches
{
    public static IReadOnlyList<Touch> All => throw new NotImplementedException();

    public static void Set(params Touch[] touches) => throw new NotImplementedException();
}
