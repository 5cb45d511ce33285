/*
 * Creates, shows, colours and destroys one banner through the mediation, while isCreated and
 * isShown record how far it has got. InitializeBannerAds has to come first, since it alone
 * subscribes to the mediation's events; ShowBanner can create a missing banner but doesn't listen.
 */
using Dravik.App.Config;
using Dravik.Monetization.Bidding;

namespace Dravik.Monetization.Providers;

public sealed class MaxBannerAdProvider : MediatedProvider, IBannerAdProvider
{
    readonly MediatedBannerPosition position;
    readonly MaxAmazonBannerAdapter? bidding;
    bool isCreated, isShown;

    public MaxBannerAdProvider(IAdMediation mediation, string adUnitId, BannerPosition bannerPosition, MaxAmazonBannerAdapter? bidding)
        : base(mediation, new(AdFormat.Banner, adUnitId))
    {
        this.bidding = bidding;
        position = bannerPosition switch
        {
            BannerPosition.Top => MediatedBannerPosition.TopCenter,
            BannerPosition.Bottom => MediatedBannerPosition.BottomCenter,
            _ => MediatedBannerPosition.TopLeft,
        };
        // No caller passes parameters for a banner, so its click and revenue reports carry the
        // position, such as TopCenter.
        Parameters = new(null, position.ToString());
    }

    public void InitializeBannerAds()
    {
        if (Unit.IsOff) return;
        Listen();
        CreateWithBid();
    }

    public void ShowBanner()
    {
        if (Unit.IsOff) return;
        if (!isCreated)
        {
            Logger.Warn("Called 'Show Banner' without a created Banner. Will create one first!");
            CreateWithBid();
        }
        Logger.Debug($"ShowBanner Banner Position: {position}");
        Mediation.ShowBanner(Unit);
        (isShown, ShowTime) = (true, TimeService.Instance.UtcNow);
    }

    public void SetBannerBackgroundColor(Color color)
    {
        // A colour set before the first show or after a destroy is dropped, not kept for later.
        if (isShown) Mediation.SetBannerBackgroundColor(Unit, color);
    }

    public void DestroyBanner()
    {
        if (Unit.IsOff) return;
        Logger.Debug("DestroyBanner");
        if (!isCreated) Logger.Warn("Called 'Destroy Banner' but no banner is yet created!");
        Mediation.HideBanner(Unit);
        Mediation.DestroyBanner(Unit);
        isShown = isCreated = false;
    }

    /// <summary>The banner doesn't wait for the bid: it is made anew when that comes, unless it has gone by then.</summary>
    void CreateWithBid()
    {
        // Should the bid come at once, during the first creation, isCreated is still false and
        // only the Create below runs.
        bidding?.LoadBannerAd(Unit, _ =>
        {
            if (isCreated) Create();
        });
        Create();
    }

    void Create()
    {
        // Each creation counts as a new ad in the reports. If the mediation throws, isCreated
        // becomes false and the next ShowBanner tries to create it again.
        DrawFunnel();
        isCreated = Ask(() =>
        {
            Mediation.CreateBanner(Unit, position);
            return true;
        }, otherwise: false);
    }
}
