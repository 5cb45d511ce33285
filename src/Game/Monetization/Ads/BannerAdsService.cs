/*
 * Keeps the banner in step with the ActiveGame flag. EnableBannerSystem runs when that flag is
 * added or removed and calls AdService, while BannerAdsService turns requests into provider calls.
 * It shows nothing while ads are disabled or no game is active, but always passes a removal on.
 */
using Dravik.Monetization.Providers;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Ads;

public sealed class BannerAdsService(Contexts contexts, IBannerAdProvider provider)
{
    static readonly NamedLoggerAdapter logger = new(nameof(BannerAdsService));

    public void ShowBanner()
    {
        // Either flag ends the call, so the message below also appears when there is simply no
        // active game.
        if (contexts.app.areAdsDisabled || !contexts.app.isActiveGame)
        {
            logger.Debug("ShowBanner - Ignore because ads are disabled");
            return;
        }
        logger.Debug("ShowBanner");
        provider.ShowBanner();
        provider.SetBannerBackgroundColor(contexts.config.theme.BannerBackgroundColor);
    }

    public void DestroyBanner()
    {
        logger.Debug("DestroyBanner");
        provider.DestroyBanner();
    }

    public void SetBannerBackgroundColor(Color color) => provider.SetBannerBackgroundColor(color);
}

/// <summary>There is a banner only while a game runs.</summary>
public sealed class EnableBannerSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.ActiveGame.AddedOrRemoved());

    protected override void Execute(List<AppEntity> entities)
    {
        // Reads the flag as it stands now, not the collected entities, so only the latest state
        // counts.
        if (contexts.app.isActiveGame) AdService.Instance.ShowBanner();
        else AdService.Instance.DestroyBanner();
    }
}
