namespace Dravik.Services.Attribution;

/// <summary>Attribution may learn less about players of this region.</summary>
[App, SingleInstance]
public sealed class UserAffectedByLimitedAdjustTrackingComponent : IComponent;

/// <summary>The advertising id, once the attribution service has told it.</summary>
[App, SingleInstance]
public sealed class AdIdComponent : IComponent { public string Value; }
