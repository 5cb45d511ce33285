/*
 * Keeps the routines that outlast their first step, which Start runs at once, and gives them their
 * later steps.
 */
namespace Dravik.Engine.Scene;

/// <summary>Steps all running routines once a frame.</summary>
static class Routines
{
    static readonly List<Routine> running = [];

    public static int Count => running.Count;

    public static Routine Start(Component owner, IEnumerator<Wait?> steps)
    {
        var routine = new Routine(owner, steps);
        routine.Step();
        if (routine.IsRunning) running.Add(routine);
        return routine;
    }

    public static void Update()
    {
        // Taken beforehand: a routine started during the loop has had its step for this frame.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].IsRunning) running[i].Step();
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    public static void Clear() => running.Clear();
}
