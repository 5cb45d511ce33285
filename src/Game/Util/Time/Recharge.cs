namespace Dravik.Util.Time;

/// <summary>Gives one unit after each interval, also while the game is closed. A clock that is set back restarts the interval.</summary>
/// <param name="stored">Where the beginning of the running interval is kept, in UTC.</param>
public sealed class Recharge(TimeSpan interval, Stored<DateTime?>? stored = null)
{
    DateTime? since = stored?.Value;

    static DateTime Now => TimeService.Instance.UtcNow;

    /// <summary>None while it rests.</summary>
    public DateTime? Since
    {
        get => since > Now ? Since = Now : since;
        set
        {
            since = value;
            stored?.Value = value;
        }
    }

    /// <summary>Until the next unit; zero while it rests and when one is due.</summary>
    public TimeSpan Left => interval - (Now - Since) is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    /// <summary>How far the running interval has come, from 0 to 1.</summary>
    public float Share => Left == TimeSpan.Zero ? 1 : 1 - (float)(Left / interval);

    public void Start() => Since = Now;

    public void Stop() => Since = null;

    /// <summary>The units that have come about, at most as many as are missing. With the last of them it comes to rest.</summary>
    public int Take(int missing)
    {
        if (Since is not { } start) return 0;
        var units = interval > TimeSpan.Zero ? (Now - start).Ticks / interval.Ticks : missing;
        if (units >= missing) Stop();
        else if (units > 0) Since = start + interval * units;
        return (int)Math.Clamp(units, 0, Math.Max(0, missing));
    }
}
