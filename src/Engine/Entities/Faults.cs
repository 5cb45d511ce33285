using Dravik.Engine.Logging;

namespace Dravik.Engine.Entities;

/// <summary>Logs a failure once, however often it comes back: what fails in a frame fails in the next one too.</summary>
sealed class Faults
{
    readonly HashSet<(Type, string?)> known = [];

    public void Report(object where, Exception error)
    {
        if (known.Add((where.GetType(), error.StackTrace)))
            Log.Error($"{where.GetType()} failed", error);
    }
}
