using Dravik.Engine.Scene;
using Dravik.Ui.Views;

namespace Dravik.Ui.Popups;

/// <summary>Lets a control open a popup without a view of its own.</summary>
public sealed class CreateGamePopup : Component
{
    public string PopupResourceName { get; set; } = "";
    public bool IsPooled { get; set; } = true;

    public GameEntity Execute() => Contexts.sharedInstance.game.CreateGamePopup(PopupResourceName, IsPooled);
}
