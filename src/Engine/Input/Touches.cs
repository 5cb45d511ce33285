namespace Dravik.Engine.Input;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase);

/// <summary>Fingers on the screen. A touch screen acts as a mouse on the desktop; tests fill this list.</summary>
public static class Touches
{
    static readonly List<Touch> touches = [];

    public static IReadOnlyList<Touch> All => touches;

    /// <summary>The fingers of the next frame; afterwards they rest where they are until the next call.</summary>
    public static void Set(params Touch[] touches)
    {
        Touches.touches.Clear();
        Touches.touches.AddRange(touches);
    }

    /// <summary>Ends a frame: fingers that left are gone, the others rest.</summary>
    internal static void Settle()
    {
        if (touches.Count == 0) return;
        touches.RemoveAll(static touch => touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Delta = default, Phase = TouchPhase.Stationary };
    }
}
