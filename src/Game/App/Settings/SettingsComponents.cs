namespace Dravik.App.Settings;

/// <summary>Something in the settings wants the player's attention.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class SettingsNotificationComponent : IComponent;
