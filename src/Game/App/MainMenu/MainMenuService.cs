using Dravik.Meta.Modes;
using Dravik.Ui.Views;

namespace Dravik.App.MainMenu;

public static class MainMenuService
{
    /// <summary>Pauses the game behind its main menu.</summary>
    public static void Open(Contexts contexts)
    {
        if (contexts.gameState.isPause) return;
        contexts.gameState.isPause = true;
        contexts.game.CreateGameScreen(GetMenu(contexts), isPooled: true);
    }

    static string GetMenu(Contexts contexts) =>
        MatchModeService.IsMatchModeActive() ? "MatchModeMainMenu"
        : contexts.config.dravik.MainMenuButtonsEnabled ? "Dravik MainMenuWithButtons"
        : "Dravik MainMenu";
}
