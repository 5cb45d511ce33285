namespace Dravik.Util.Time;

public static class SessionLength
{
    /// <summary>Never negative, also when the clock was set back.</summary>
    public static bool TryGetSessionLength(this AppContext context, out TimeSpan length)
    {
        length = context.hasSessionStart ? (TimeService.Instance.UtcNow - context.sessionStart.Value).Max(TimeSpan.Zero) : TimeSpan.Zero;
        return context.hasSessionStart;
    }
}
