namespace Dravik.Ui.Popups;

/// <summary>A popup with a message and one button. The texts are shown as they stand.</summary>
public readonly record struct GenericPopupData(string Title, string Description, string ButtonText, Action? ButtonAction);

[Game, SelfEvent]
public sealed class GenericPopupDataComponent : IComponent { public GenericPopupData Value; }

/// <summary>The turn of a popup that comes unasked; see <see cref="PopupQueue"/>.</summary>
[Game]
public sealed class QueuedPopupComponent : IComponent
{
    public string Name;
    public Func<GameEntity?> Open;
    public bool OverScreens;
}

/// <summary>The running level has had its share of the popups that queue.</summary>
[Game, SingleInstance]
public sealed class PopupShareSpentComponent : IComponent;
