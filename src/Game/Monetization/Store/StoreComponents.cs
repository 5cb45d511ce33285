namespace Dravik.Monetization.Store;

/// <summary>A purchase has begun and has no outcome yet.</summary>
[App, SingleInstance]
public sealed class PurchasingComponent : IComponent;
