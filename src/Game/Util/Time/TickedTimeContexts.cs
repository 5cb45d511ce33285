using Dravik.Util.Ticking;

namespace Dravik.Util.Time;

/// <summary>A time of its own that goes on at every tick. It stands until it is given a scale.</summary>
public abstract class TickedTimeContext(ITimeContext source) : ITimeContext, ITickable
{
    // Rounded only when it is read: sixty rounded frames would be a fiftieth too long.
    double seconds;

    public TimeSpan Time { get => seconds.ToSeconds(); set => seconds = value.TotalSeconds; }
    public float TimeScale { get; set; }
    public float DeltaTime { get; set; }

    public void Tick() => seconds += DeltaTime = source.DeltaTime * TimeScale;
}

public sealed class ScaledEngineBasedTimeContext() : TickedTimeContext(ScaledEngineTimeContext.Instance);

public sealed class UnscaledEngineBasedTimeContext() : TickedTimeContext(UnscaledEngineTimeContext.Instance);
