namespace Dravik.Util.Time;

/// <summary>
/// Tells how long ago something began, also when the clock is set back before that: then it goes on from where it was, and once the
/// clock is right again, all is as if nothing had been.
/// </summary>
/// <param name="stored">Where the date is kept from which such a clock counts, in UTC.</param>
public sealed class SteadyClock(Stored<DateTime?>? stored = null)
{
    DateTime? countsFrom = stored?.Value;
    TimeSpan gone;

    /// <summary>Never negative.</summary>
    /// <param name="start">In UTC. It stays as it is, whatever the clock shows.</param>
    public TimeSpan Since(DateTime start)
    {
        var now = TimeService.Instance.UtcNow;
        DateTime? needed = start <= now ? null : countsFrom <= now ? countsFrom : now - gone;
        if (countsFrom != needed)
        {
            countsFrom = needed;
            stored?.Value = needed;
        }
        return gone = now - (countsFrom ?? start);
    }
}
