using Dravik.Engine.Logging;

namespace Dravik.Engine.Entities;

/// <summary>Logs a failure once, however often it comes back: what fails in a frame fails in the next one too.</summary>
internal sealed class Faults
{
    private readonly HashSet<(Type, string?)> _known = [];

    public void Report(object where, Exception error)
    {
        if (_known.Add((where.GetType(), error.StackTrace)))
            Log.Error($"{where.GetType()} failed", error);
    }
}
