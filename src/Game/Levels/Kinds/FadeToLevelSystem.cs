using Dravik.Engine.Timing;
using Dravik.Ui.Modals;

namespace Dravik.Levels.Kinds;

/// <summary>Under the dark screen menus and popups go, and the level that has waited for it starts.</summary>
public sealed class FadeToLevelSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> waiting = contexts.game.GetGroup(GameMatcher.StartAfterFade);

    public void Execute()
    {
        if (waiting.Count == 0) return;
        var request = waiting.First();
        if (Clock.UnscaledTime < request.startAfterFade.Time) return;
        request.RemoveStartAfterFade();
        ModalService.CloseAllScreens();
        ModalService.CloseAllPopups();
        contexts.gameState.isPause = false;
    }
}
