namespace Dravik.Monetization.Revenue;

/// <summary>US dollars from ads since each channel last heard of the player.</summary>
[App, SingleInstance]
public sealed class AggregatedAdRevenueComponent : IComponent { public float Facebook; public float TikTok; public float Snapchat; }

/// <summary>The same from purchases, without the store's share.</summary>
[App, SingleInstance]
public sealed class AggregatedIapRevenueComponent : IComponent { public float Facebook; public float TikTok; public float Snapchat; }

/// <summary>How often each channel has heard of the player.</summary>
[App, SingleInstance]
public sealed class AggregatedRevenueEventNumberComponent : IComponent { public int Facebook; public int TikTok; public int Snapchat; }

/// <summary>Interstitials since the social network last heard of them.</summary>
[App, SingleInstance]
public sealed class AggregatedInterstitialsIntervalComponent : IComponent { public int Value; }

/// <summary>The revenue thresholds are known: time to compare.</summary>
[App, SingleInstance, RemoveAfterFrame]
public sealed class CheckAggregatedRevenueComponent : IComponent;

public enum InterstitialTier
{
    /// <summary>Had played before there were tiers, and never enters one.</summary>
    NotAffected = 0,
    Affected = 1,
    Top30PercentInterstitial = 2,
    Top20PercentInterstitial = 3,
    Top10PercentInterstitial = 4,
}

[App, SingleInstance]
public sealed class InterstitialTierComponent : IComponent { public InterstitialTier Value; }
