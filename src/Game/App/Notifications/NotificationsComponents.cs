namespace Dravik.App.Notifications;

/// <summary>Whether the app may show notifications, as last seen.</summary>
[App, SingleInstance]
public sealed class NotificationPermissionComponent : IComponent { public bool Value; }

/// <summary>What a banner tells.</summary>
[Game]
public sealed class ShownNotificationComponent : IComponent { public GameNotification Value; }
