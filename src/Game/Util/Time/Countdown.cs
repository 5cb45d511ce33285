namespace Dravik.Util.Time;

/// <summary>
/// Runs down to an end in UTC, also while the game is closed. A clock that is set back never makes it longer than it can be.
/// </summary>
/// <param name="stored">Where the end is kept, if anywhere.</param>
public sealed class Countdown(TimeSpan longest, Stored<DateTime?>? stored = null)
{
    DateTime? end = stored?.Value;
    int told = -1;

    static DateTime Now => TimeService.Instance.UtcNow;

    /// <summary>None before the start and after <see cref="Stop"/>.</summary>
    public DateTime? End
    {
        get => end - Now > longest ? End = Now + longest : end;
        set
        {
            end = value;
            stored?.Value = value;
        }
    }

    public TimeSpan Left => End - Now is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    /// <summary>Rounded up: 0 means that it is over.</summary>
    public int SecondsLeft => (int)Math.Ceiling(Left.TotalSeconds);

    public bool IsRunning => Left > TimeSpan.Zero;

    /// <summary>It was started and has reached its end.</summary>
    public bool HasRunOut => End <= Now;

    public void Start(TimeSpan? length = null) => End = Now + (length ?? longest);

    public void Stop() => End = null;

    /// <summary>True once for each whole second: then is the time to replace the component that shows it.</summary>
    public bool Tick(out int secondsLeft)
    {
        secondsLeft = SecondsLeft;
        var isNew = secondsLeft != told;
        told = secondsLeft;
        return isNew;
    }
}
