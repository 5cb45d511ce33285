namespace Dravik.Monetization.Ads;

[App, SingleInstance, FlagPrefix("are"), AnyEvent, AnyEvent(Change.Removed)]
public sealed class AdsDisabledComponent : IComponent;

/// <summary>An ad is about to be shown or on screen.</summary>
[App, SingleInstance]
public sealed class ShowingAdComponent : IComponent;

/// <summary>The revenue thresholds are known: time to compare.</summary>
[App, SingleInstance, RemoveAfterFrame]
public sealed class CheckAggregatedRevenueComponent : IComponent;
