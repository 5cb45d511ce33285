namespace Dravik.Ui.Popups;

/// <summary>A popup with a message and one button. The texts are shown as they stand.</summary>
public readonly record struct GenericPopupData(string Title, string Description, string ButtonText, Action? ButtonAction);

[Game, SelfEvent]
public sealed class GenericPopupDataComponent : IComponent { public GenericPopupData Value; }
