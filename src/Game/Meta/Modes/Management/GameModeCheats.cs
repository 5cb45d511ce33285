/*
 * Debug actions that open a test offer popup, or quit the running configured mode and go back to
 * the current level.
 */
using Dravik.Ui.Views;

namespace Dravik.Meta.Modes.Management;

[Category("Modes")]
public sealed class GameModeCheats : IRovudezDebugOption
{
    public void ShowModeTestOfferPopup() => Contexts.sharedInstance.game.CreateGamePopup("TestGameModeOfferPopup");

    public void QuitCurrentMode() => GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
}
