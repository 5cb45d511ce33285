namespace Dravik.Monetization.Ads;

/// <summary>No interstitials and no banner: the player is a VIP.</summary>
[App, SingleInstance, FlagPrefix("are"), AnyEvent, AnyEvent(Change.Removed)]
public sealed class AdsDisabledComponent : IComponent;

/// <summary>Somebody holds interstitials back.</summary>
[App, SingleInstance, FlagPrefix("are")]
public sealed class AdsBlockedComponent : IComponent;

/// <summary>What a video would pay is paid without one.</summary>
[App, SingleInstance, FlagPrefix("are"), AnyEvent, AnyEvent(Change.Removed)]
public sealed class RewardedVideosDisabledComponent : IComponent;

[App, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class RewardedVideoAvailableComponent : IComponent;

/// <summary>An ad is about to be shown or on screen.</summary>
[App, SingleInstance]
public sealed class ShowingAdComponent : IComponent;

/// <summary>From when the time without interstitials counts, in UTC.</summary>
[App, SingleInstance]
public sealed class LastInterstitialComponent : IComponent { public DateTime Value; }

/// <summary>Chances for an interstitial that were passed over since the last ad.</summary>
[App, SingleInstance]
public sealed class SkippedInterstitialComponent : IComponent { public int Value; }

/// <summary>When the last video was watched to its end, in UTC.</summary>
[App, SingleInstance]
public sealed class RewardedVideoComponent : IComponent { public DateTime Value; }

[App, SingleInstance, AnyEvent]
public sealed class TotalInterstitialsComponent : IComponent { public int Value; }

[App, SingleInstance]
public sealed class TotalInterstitialsFirstSessionComponent : IComponent { public int Value; }

[App, SingleInstance]
public sealed class TotalRewardedVideosComponent : IComponent { public int Value; }

[App, SingleInstance]
public sealed class TotalRewardedVideosFirstSessionComponent : IComponent { public int Value; }
