/*
 * Collects named values that are sent together with one event. The typed methods of AnalyticsPack
 * wrap a value in its parameter class and append it, each returning the pack so that calls can be
 * chained. The read-only interface is what a sender needs, and GetSessionAnalytics returns a pack
 * that its caller can extend.
 */
namespace Dravik.Services.AnalyticsUtility;

public interface IReadOnlyAnalyticsPack
{
    IReadOnlyList<IAnalyticsParameter> Parameters { get; }
}

/// <summary>Parameters that go together: <c>new AnalyticsPack().Int("level", 3).Bool("won", true)</c>.</summary>
public sealed class AnalyticsPack(params IEnumerable<IAnalyticsParameter> first) : IReadOnlyAnalyticsPack
{
    /// <summary>
    /// The spread copies the given parameters, so a pack made from another one can grow without
    /// changing it.
    /// </summary>
    readonly List<IAnalyticsParameter> parameters = [.. first];

    public AnalyticsPack(IReadOnlyAnalyticsPack other) : this(other.Parameters) { }

    /// <summary>
    /// This one object is shared, so it has a type without Add: a cast can't turn it into a pack
    /// that someone fills for all.
    /// </summary>
    public static IReadOnlyAnalyticsPack Empty { get; } = new EmptyPack();

    /// <summary>
    /// This is the list itself, not a copy, so whoever holds on to it sees later additions.
    /// </summary>
    public IReadOnlyList<IAnalyticsParameter> Parameters => parameters;

    /// <summary>
    /// Names aren't compared: adding "level" twice keeps both entries, in the order of the calls.
    /// </summary>
    public AnalyticsPack Add(IAnalyticsParameter parameter)
    {
        parameters.Add(parameter);
        return this;
    }

    /// <summary>
    /// The other pack's parameters are taken as they are now; what is added to it later doesn't
    /// arrive here.
    /// </summary>
    public AnalyticsPack Add(IReadOnlyAnalyticsPack pack)
    {
        parameters.AddRange(pack.Parameters);
        return this;
    }

    public AnalyticsPack Int(string name, int value) => Add(new IntAnalyticsParameter(name, value));

    public AnalyticsPack Float(string name, float value) => Add(new FloatAnalyticsParameter(name, value));

    public AnalyticsPack Bool(string name, bool value) => Add(new BoolAnalyticsParameter(name, value));

    public AnalyticsPack String(string name, string value) => Add(new StringAnalyticsParameter(name, value));

    public AnalyticsPack Guid(string name, Guid value) => Add(new GuidAnalyticsParameter(name, value));

    sealed class EmptyPack : IReadOnlyAnalyticsPack
    {
        public IReadOnlyList<IAnalyticsParameter> Parameters => [];
    }
}

public static class AppContextAnalyticsExtensions
{
    public const string CurrentSessionLength = "current_session_length", TotalSessions = "total_sessions";
    public const string TotalInters = "total_inters", TotalRewardedVideos = "total_rewarded_videos";

    /// <summary>As many of the session's figures as are known.</summary>
    public static AnalyticsPack GetSessionAnalytics(this AppContext app)
    {
        // A figure that isn't known is left out rather than sent as 0, so a receiver can tell the
        // two apart. The session's length is cut to whole seconds: 90.9 gives 90.
        var pack = new AnalyticsPack();
        if (app.hasSessionStart) pack.Int(CurrentSessionLength, (int)(TimeService.Instance.UtcNow - app.sessionStart.Value).TotalSeconds);
        if (app.hasTotalSessions) pack.Int(TotalSessions, app.totalSessions.Value);
        if (app.hasTotalInterstitials) pack.Int(TotalInters, app.totalInterstitials.Value);
        if (app.hasTotalRewardedVideos) pack.Int(TotalRewardedVideos, app.totalRewardedVideos.Value);
        return pack;
    }
}
