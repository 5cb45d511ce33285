namespace Dravik.Monetization.Ads;

[App, SingleInstance, FlagPrefix("are"), AnyEvent, AnyEvent(Change.Removed)]
public sealed class AdsDisabledComponent : IComponent;

/// <summary>An ad is about to be shown or on screen.</summary>
[App, SingleInstance]
public sealed class ShowingAdComponent : IComponent;

/// <summary>The revenue thresholds are known: time to compare.</summary>
[App, SingleInstance, RemoveAfterFrame]
public sealed class CheckAggregatedRevenueComponent : IComponent;

/// <summary>From when the time without interstitials counts, in UTC.</summary>
[App, SingleInstance]
public sealed class LastInterstitialComponent : IComponent { public DateTime Value; }

[App, SingleInstance, AnyEvent]
public sealed class TotalInterstitialsComponent : IComponent { public int Value; }

[App, SingleInstance]
public sealed class TotalInterstitialsFirstSessionComponent : IComponent { public int Value; }

[App, SingleInstance]
public sealed class TotalRewardedVideosComponent : IComponent { public int Value; }

[App, SingleInstance]
public sealed class TotalRewardedVideosFirstSessionComponent : IComponent { public int Value; }
