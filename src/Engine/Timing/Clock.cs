namespace Dravik.Engine.Timing;

/// <summary>The time of the running game. It stands still within a frame, except for the wall clock.</summary>
public static class Clock
{
    const double LongestStep = 1 / 3.0;

    static TimeProvider source = TimeProvider.System;
    static long lastStep = source.GetTimestamp();
    static float timeScale = 1;

    /// <summary>0 before the first frame.</summary>
    public static int Frame { get; private set; }

    public static double Time { get; private set; }
    public static double UnscaledTime { get; private set; }
    public static float DeltaTime { get; private set; }
    public static float UnscaledDeltaTime { get; private set; }

    public static float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Max(0, value);
    }

    public static DateTime UtcNow => source.GetUtcNow().UtcDateTime;
    public static DateTime Now => DateTime.SpecifyKind(source.GetLocalNow().DateTime, DateTimeKind.Local);

    /// <summary>Begins anew at frame 0, on the machine's time or on one that a test holds.</summary>
    public static void Start(TimeProvider? from = null)
    {
        source = from ?? TimeProvider.System;
        lastStep = source.GetTimestamp();
        (Frame, Time, UnscaledTime, DeltaTime, UnscaledDeltaTime, timeScale) = (0, 0, 0, 0, 0, 1);
    }

    /// <summary>Begins the next frame.</summary>
    public static void Step()
    {
        var now = source.GetTimestamp();
        var delta = Math.Clamp(source.GetElapsedTime(lastStep, now).TotalSeconds, 0, LongestStep);
        lastStep = now;
        Frame++;
        UnscaledDeltaTime = (float)delta;
        DeltaTime = (float)(delta * timeScale);
        UnscaledTime += delta;
        Time += delta * timeScale;
    }
}
