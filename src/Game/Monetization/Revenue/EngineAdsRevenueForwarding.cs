using Dravik.Services.Outside;

namespace Dravik.Monetization.Revenue;

/// <summary>Hands revenue to an ad network that wants to know of it.</summary>
public static class EngineAdsRevenueForwarding
{
    public static void Send(double revenue) => OutsideServices.Current.SetAdNetworkMetadata("ad.revenue", revenue);
}
