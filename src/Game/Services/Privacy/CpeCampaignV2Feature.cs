/*
 * Reports a player whose ad earnings reach a configured threshold within a configured span of days
 * after the install. The check runs at the start and again whenever Ltv changes, and the stored
 * TopUserLtvSent flag keeps it from reporting twice.
 */
using Dravik.Services.Analytics;

namespace Dravik.Services.Privacy;

public sealed class CpeCampaignV2Feature : Feature
{
    public CpeCampaignV2Feature(Contexts contexts)
    {
        Add(new Stored<bool>("Rovudez.Ads.TopUserLtvSent", format: StoredFormats.OnlyOne).In<TopUserLtvSentComponent>(contexts));
        Add(new TopUserLtvEventSystem(contexts));
    }
}

/// <summary>Reports, once for good, a player whose lifetime value is high enough within some days after the install.</summary>
public sealed class TopUserLtvEventSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    /// <summary>The value was loaded before the game began.</summary>
    public void Initialize() => Check();

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.Ltv);

    protected override bool Filter(AppEntity entity) => entity.hasLtv;

    protected override void Execute(List<AppEntity> entities) => Check();

    void Check()
    {
        var (app, config) = (contexts.app, contexts.config.app);
        // The order matters: the install date is read further down only because hasAppInstall was
        // tested here. A value equal to the threshold counts as reached.
        if (app.isTopUserLtvSent || !app.hasAppInstall || app.ltv.Value < config.TopPercentLtv) return;
        // Counts local calendar days, not spans of 24 hours: an install at 23:50 is one day old at
        // 00:10. Both limits below are inclusive.
        var days = (TimeService.Instance.Now.Date - app.appInstall.Value.ToLocal().Date).Days;
        if (days < config.TopPercentDaysMin || days > config.TopPercentDaysMax) return;
        Tracking.Instance.TrackTopUserLtv();
        app.isTopUserLtvSent = true;
    }
}
