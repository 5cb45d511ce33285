namespace Dravik.Engine.Input;

/// <summary>
/// What hosts report about mouse and keys, in the order it happened. Each frame takes as much as it can show: one edge
/// a button or key, and no movement behind an edge, so that a quick click is a press at its own place and a release in
/// the next frame.
/// </summary>
static class InputFeed
{
    enum Kind { Move, Button, Wheel, Key, Stroke, LostFocus }

    readonly record struct Report(Kind Kind, Vector2 Place = default, int Number = 0, bool Down = false, Stroke Stroke = default);

    static readonly Queue<Report> reports = new();

    /// <param name="screenPoint">In pixels of the portrait screen, from its lower left corner.</param>
    public static void Move(Vector2 screenPoint) => reports.Enqueue(new(Kind.Move, screenPoint));
    public static void Press(PointerButton button, bool down) => reports.Enqueue(new(Kind.Button, default, (int)button, down));
    public static void Turn(float wheel) => reports.Enqueue(new(Kind.Wheel, new(0, wheel)));
    public static void Press(Key key, bool down) => reports.Enqueue(new(Kind.Key, default, (int)key, down));

    /// <summary>For text fields only: a key that repeats, a shortcut, or text.</summary>
    public static void Strike(Stroke stroke) => reports.Enqueue(new(Kind.Stroke, Stroke: stroke));

    /// <summary>Cancels all that is held.</summary>
    public static void LoseFocus() => reports.Enqueue(new(Kind.LostFocus));

    /// <summary>Makes the states of the next frame.</summary>
    public static void Step()
    {
        Pointer.BeginFrame();
        Keyboard.BeginFrame();
        while (reports.TryPeek(out var report) && Take(report)) reports.Dequeue();
    }

    public static void Clear()
    {
        reports.Clear();
        Pointer.Clear();
        Keyboard.Clear();
        Touches.Set();
    }

    static bool Take(Report report) => report.Kind switch
    {
        Kind.Move => Pointer.Move(report.Place),
        Kind.Button => Pointer.Press(report.Number, report.Down),
        Kind.Wheel => Pointer.Turn(report.Place.Y),
        Kind.Key => Keyboard.Press((Key)report.Number, report.Down),
        Kind.Stroke => Keyboard.Strike(report.Stroke),
        _ => Pointer.Cancel() && Keyboard.Cancel(),
    };
}
