namespace Dravik.Services.Messaging;

/// <summary>The link that came last, until a processor takes it.</summary>
[App, SingleInstance]
public sealed class DynamicLinkComponent : IComponent { public Uri Value; }

[App, SingleInstance]
public sealed class FirebaseMessagingTokenComponent : IComponent { public string Value; }

/// <summary>The push message that came last, until a processor takes it.</summary>
[App, SingleInstance]
public sealed class FirebaseMessagingMessageComponent : IComponent { public PushMessage Value; }

/// <summary>A push message has come, and no session was put down to it yet.</summary>
[App, SingleInstance, FlagPrefix("has")]
public sealed class FirebaseMessagingReceivedMessageComponent : IComponent;

[App, SingleInstance]
public sealed class DynamicLinkSystemsComponent : IComponent { public DynamicLinkSystems Value; }

[App, SingleInstance]
public sealed class NotificationSystemsComponent : IComponent { public NotificationSystems Value; }
