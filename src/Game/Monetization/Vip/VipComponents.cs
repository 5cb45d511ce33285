namespace Dravik.Monetization.Vip;

/// <summary>Stands in for the configured group. Only the debug options set it.</summary>
[App, SingleInstance]
public sealed class VipGroupComponent : IComponent { public int Value; }
