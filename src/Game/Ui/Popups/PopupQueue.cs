using Dravik.App.Audio;
using Dravik.Engine.Input;
using Dravik.Engine.Sound;
using Dravik.Ui.Modals;

namespace Dravik.Ui.Popups;

/// <summary>
/// Popups that the player didn't ask for. They come one at a time, in the order in which they were queued, when nothing
/// else is open and the pointer is up. Once a level has had its share, those that can wait come in the next one; so they do if
/// the player wants to solve in peace what he has begun.
/// </summary>
public static class PopupQueue
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>No popup of the queue is open or waits for its turn.</summary>
    public static bool IsEmpty => Turns.Count == 0;

    internal static Group<GameEntity> Turns => Game.GetGroup(turns);

    static readonly Matcher<GameEntity> turns = GameMatcher.QueuedPopup.NoneOf(GameMatcher.Destroyed);

    /// <summary>
    /// The entity that comes back is the popup's turn: it lives until the popup has closed or was found not to be due, so it
    /// can hold up the level's end, and closing it takes the popup along.
    /// </summary>
    /// <param name="name">While one of this name waits or is open, no second one is queued.</param>
    /// <param name="open">Runs when the turn has come, and gives none if the popup isn't due any more.</param>
    /// <param name="overScreens">It doesn't wait for the player to leave the menu.</param>
    public static GameEntity Add(string name, Func<GameEntity?> open, bool overScreens = false)
    {
        if (Find(name) is { } queued) return queued;
        var turn = Game.CreateEntity();
        turn.AddQueuedPopup(name, open, overScreens);
        return turn;
    }

    public static GameEntity? Find(string name) => Turns.FirstOrDefault(turn => turn.queuedPopup.Name == name);
}

/// <param name="isBusy">Something is going on that no popup may break into.</param>
/// <param name="levelsWon">A level's share of popups begins anew when this changes.</param>
/// <param name="belongsToLevel">The turn holds up the level, explains it or ends with it, so it can't be put off.</param>
/// <param name="disturbs">The turn would break into a level that the player wants to solve in peace.</param>
public sealed class PopupQueueSystem(
    Contexts contexts, Func<bool> isBusy, Func<int> levelsWon, Func<GameEntity, bool> belongsToLevel, Func<GameEntity, bool> disturbs) : IExecuteSystem
{
    /// <summary>Half of what a level may show: a golden block and a prize among the blocks don't queue.</summary>
    const int Share = 2;

    static readonly AudioClip opening = new("Popup");

    readonly Group<GameEntity> modals = contexts.game.GetGroup(GameMatcher.ModalCategory.NoneOf(GameMatcher.Destroyed));
    readonly Group<GameEntity> prizes = contexts.game.GetGroup(GameMatcher.LevelObject.AllOf(GameMatcher.LevelCompleteBlocker).NoneOf(GameMatcher.Destroyed));
    GameEntity? turn, popup;
    int level, shown;
    bool hasPutOff, isCrowded;

    /// <summary>Two prizes among the blocks leave none for what can wait.</summary>
    int Room => (isCrowded ? 0 : Share) - shown;

    static bool IsPointerDown => Pointer.IsHeld() || Pointer.WentUp() || Pointer.IsHeld(PointerButton.Right) || Pointer.IsHeld(PointerButton.Middle);

    public void Execute()
    {
        if (IsOpen(turn) && IsOpen(popup)) return;
        turn.Close();
        popup.Close();
        turn = popup = null;
        if (level != levelsWon()) BeginLevel();
        if (prizes.Count > 1 && !isBusy()) isCrowded = true;
        // What is queued as the game starts waits for its menu.
        if (PopupQueue.IsEmpty || !contexts.app.isGameReady || IsPointerDown || contexts.app.isShowingAd || isBusy()) return;
        while (popup == null && FindNext() is { } next)
        {
            turn = next;
            popup = next.queuedPopup.Open();
            if (popup == null) next.Close();
        }
        if (popup == null) return;
        shown++;
        contexts.game.isPopupShareSpent = Room <= 0;
        contexts.audio.CreateAppAudio(opening);
    }

    /// <summary>What was put off comes one to a level, or it would only crowd the next. After two prizes there is room again.</summary>
    void BeginLevel()
    {
        (level, shown, hasPutOff, isCrowded) = (levelsWon(), hasPutOff && !isCrowded ? Share - 1 : 0, false, false);
        contexts.game.isPopupShareSpent = false;
    }

    static bool IsOpen(GameEntity? entity) => entity is { isEnabled: true, isDestroyed: false };

    GameEntity? FindNext()
    {
        foreach (var modal in modals)
            if (modal.modalCategory.Value != ModalCategory.Screen) return null;
        var room = Room;
        foreach (var waiting in PopupQueue.Turns)
            if (belongsToLevel(waiting)) room--;
        foreach (var waiting in PopupQueue.Turns)
        {
            // What greets the player in the menu takes nothing from the puzzle.
            if (waiting.queuedPopup.OverScreens && contexts.gameState.isPause) return waiting;
            if (disturbs(waiting)) continue;
            if (room <= 0 && !belongsToLevel(waiting)) hasPutOff = true;
            else if (waiting.queuedPopup.OverScreens || modals.Count == 0 && !contexts.gameState.isPause) return waiting;
        }
        return null;
    }
}
