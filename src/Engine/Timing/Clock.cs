namespace Dravik.Engine.Timing;

/// <summary>The time of the running game. It stands still within a frame, the date too.</summary>
public static class Clock
{
    const double LongestStep = 1 / 3.0;

    static TimeProvider wallClock = TimeProvider.System;
    static DateTimeOffset date = wallClock.GetUtcNow();
    static float timeScale = 1;
    static readonly HashSet<object> holders = [];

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

    /// <summary>The player's time zone.</summary>
    public static TimeZoneInfo Zone => wallClock.LocalTimeZone;

    /// <summary>Game time stands still, whatever its scale is, until every holder has let go.</summary>
    public static void Hold(object holder) => holders.Add(holder);

    public static void Release(object holder) => holders.Remove(holder);

    public static DateTime UtcNow => date.UtcDateTime;
    public static DateTime Now =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTime(date, wallClock.LocalTimeZone).DateTime, DateTimeKind.Local);

    /// <summary>Begins anew at frame 0, with the machine's date or one that a test holds.</summary>
    public static void Start(TimeProvider? wallClock = null)
    {
        Clock.wallClock = wallClock ?? TimeProvider.System;
        date = Clock.wallClock.GetUtcNow();
        Frame = 0;
        Time = 0;
        UnscaledTime = 0;
        DeltaTime = 0;
        UnscaledDeltaTime = 0;
        timeScale = 1;
        holders.Clear();
    }

    /// <summary>Begins the next frame, so many real seconds after the last. But for the unscaled time a long gap counts as a third of a second.</summary>
    public static void Step(double seconds)
    {
        var delta = Math.Clamp(seconds, 0, LongestStep);
        Frame++;
        date = wallClock.GetUtcNow();
        UnscaledDeltaTime = (float)delta;
        var scaled = holders.Count > 0 ? 0 : delta * timeScale;
        DeltaTime = (float)scaled;
        UnscaledTime += Math.Max(0, seconds);
        Time += scaled;
    }

    /// <summary>What still runs as the program ends takes no time.</summary>
    internal static void Stop() => DeltaTime = UnscaledDeltaTime = 0;
}
