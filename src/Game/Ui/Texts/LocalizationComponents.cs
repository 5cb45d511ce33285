namespace Dravik.Ui.Texts;

/// <summary>The name of the player's language.</summary>
[App, SingleInstance, AnyEvent]
public sealed class LanguageComponent : IComponent { public string Value; }

[App, SingleInstance, AnyEvent]
public sealed class LocalizationComponent : IComponent { public Localization value; }
