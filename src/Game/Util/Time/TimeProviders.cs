using Dravik.Engine.Timing;

namespace Dravik.Util.Time;

public interface ITimeProvider
{
    DateTime Now { get; }
    DateTime UtcNow { get; }
    float DeltaTime { get; }
    float TimeScale { get; set; }
}

/// <summary>The engine's clock, which stands still within a frame.</summary>
public sealed class EngineTimeProvider : ITimeProvider
{
    public DateTime Now => Clock.Now;
    public DateTime UtcNow => Clock.UtcNow;
    public float DeltaTime => Clock.DeltaTime;
    public float TimeScale { get => Clock.TimeScale; set => Clock.TimeScale = value; }
}

/// <summary>Reads each date of another clock at most once in a frame.</summary>
sealed class OncePerFrameTimeProvider(ITimeProvider source) : ITimeProvider
{
    (int Frame, DateTime Date) now = (-1, default), utcNow = (-1, default);

    public DateTime Now => (now.Frame == Clock.Frame ? now : now = (Clock.Frame, source.Now)).Item2;
    public DateTime UtcNow => (utcNow.Frame == Clock.Frame ? utcNow : utcNow = (Clock.Frame, source.UtcNow)).Item2;
    public float DeltaTime => source.DeltaTime;
    public float TimeScale { get => source.TimeScale; set => source.TimeScale = value; }
}
