using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.App.MainMenu;

public static class MainMenuService
{
    /// <summary>Pauses the game behind its main menu.</summary>
    /// <param name="menu">In place of the game's usual one.</param>
    public static void Open(Contexts contexts, string? menu = null)
    {
        contexts.gameState.isPause = true;
        var name = menu ?? GetUsualMenu(contexts);
        // One that was asked for in this frame has no view yet.
        if (ModalService.HasScreen<MainMenuView>() || contexts.game.GetGroup(GameMatcher.Modal).Any(modal => IsAwaited(modal, name))) return;
        contexts.game.CreateGameScreen(name, isPooled: true);
    }

    /// <summary>Back to the level, from the menu or any screen over it.</summary>
    public static void Close(Contexts contexts)
    {
        ModalService.CloseAllScreens();
        contexts.gameState.isPause = false;
    }

    static bool IsAwaited(GameEntity modal, string name) => modal is { hasView: false, isDestroyed: false, hasAsset: true } && modal.asset.Value == name;

    static string GetUsualMenu(Contexts contexts) =>
        contexts.app.activeGameEntity is not { } active ? "MainMenu"
        : contexts.config.dravik.MainMenuButtonsEnabled ? "Dravik MainMenuWithButtons"
        : $"{active.game.GameName} MainMenu";
}
