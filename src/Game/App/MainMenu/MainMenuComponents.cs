namespace Dravik.App.MainMenu;

/// <summary>Something behind the pause button wants the player's attention.</summary>
[Game, SingleInstance, FlagPrefix("has"), AnyEvent, AnyEvent(Change.Removed)]
public sealed class PauseNotificationComponent : IComponent;
