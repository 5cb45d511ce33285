using Dravik.Levels.Flow;
using Dravik.Monetization.Revenue;
using Dravik.Services.Analytics;
using Dravik.Util.Logging;

namespace Dravik.Meta.Campaigns;

/// <summary>Reports, once each, that a player is among those who see the most interstitials.</summary>
public sealed class CpeCampaignFeature : Feature
{
    public CpeCampaignFeature(Contexts contexts)
    {
        Add(new Stored<InterstitialTier>("Rovudez.Ads.InterstitialTier", InterstitialTier.Affected).In<InterstitialTierComponent>(contexts));
        Add(new InterstitialTierMigrationSystem(contexts));
        Add(new InterstitialTierEventSystem(contexts));
    }
}

/// <summary>Whoever had played before there were tiers is left out for good.</summary>
public sealed class InterstitialTierMigrationSystem(Contexts contexts) : IInitializeSystem
{
    static readonly Stored<bool> isCompleted = new("Rovudez.Ads.InterstitialTier.MigrationCompleted");
    static readonly NamedLoggerAdapter logger = new(nameof(InterstitialTierMigrationSystem));

    public void Initialize()
    {
        if (isCompleted.Exists)
        {
            logger.Trace($"### Skip InterstitialTier migration because already completed {LevelService.CompletedLevels}");
            return;
        }
        if (LevelService.CompletedLevels > 0)
        {
            contexts.app.ReplaceInterstitialTier(InterstitialTier.NotAffected);
            logger.Trace("### Set InterstitialTier - NotAffected");
        }
        isCompleted.Value = true;
    }
}

public sealed class InterstitialTierEventSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    /// <summary>None: there is no way up.</summary>
    int? NeededForNext => contexts.app.interstitialTier.Value switch
    {
        InterstitialTier.Affected => contexts.config.app.Top30PercentInterstitial,
        InterstitialTier.Top30PercentInterstitial => contexts.config.app.Top20PercentInterstitial,
        InterstitialTier.Top20PercentInterstitial => contexts.config.app.Top10PercentInterstitial,
        _ => null,
    };

    /// <summary>The total was loaded before the game began.</summary>
    public void Initialize() => Raise();

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.TotalInterstitials);

    protected override bool Filter(AppEntity entity) => entity.hasTotalInterstitials;

    protected override void Execute(List<AppEntity> entities) => Raise();

    void Raise()
    {
        var app = contexts.app;
        while (app.totalInterstitials.Value >= NeededForNext)
        {
            app.ReplaceInterstitialTier(app.interstitialTier.Value + 1);
            Tracking.Instance.TrackTopInterstitial(app.interstitialTier.Value);
        }
    }
}
