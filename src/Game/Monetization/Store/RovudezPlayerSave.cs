namespace Dravik.Monetization.Store;

/// <summary>A player's figures about ads and sessions, as one record for tools.</summary>
public sealed record RovudezPlayerSave
{
    public int AdsLtv { get; init; }
    public bool AdsAreAdsDisabled { get; init; }
    public int AdsTotalInterstitials { get; init; }
    public int AdsTotalRewardedVideos { get; init; }
    public float AdsAggregatedAdRevenueFacebook { get; init; }
    public float AdsAggregatedAdRevenueTikTok { get; init; }
    public float AdsAggregatedAdRevenueSnapchat { get; init; }
    public int SessionTotalSessions { get; init; }
    public float SessionTotalLength { get; init; }
}
