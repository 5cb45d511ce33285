namespace Dravik.Monetization.Store;

[App, SingleInstance]
public sealed class IapServiceComponent : IComponent { public IapService Value; }

/// <summary>A purchase has begun and has no outcome yet.</summary>
[App, SingleInstance]
public sealed class PurchasingComponent : IComponent;

/// <summary>Prices in the local currency that wait for an exchange rate to be counted as revenue.</summary>
[App, SingleInstance]
public sealed class PendingProcessIapComponent : IComponent { public double Value; }

/// <summary>A new exchange rate is known.</summary>
[App, SingleInstance, RemoveAfterFrame]
public sealed class TriggerProcessIapRevenueComponent : IComponent;

[Game]
public sealed class IapSuccessMessageComponent : IComponent { public string Value; }

[Config, SingleInstance]
public sealed class DravikIAPConfigComponent : IComponent { public DravikIAPConfig value; }
