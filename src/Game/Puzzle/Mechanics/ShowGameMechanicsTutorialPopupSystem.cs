/*
 * Wakes when the level's mechanics are set and when a pause ends, and queues a popup if the
 * mechanics have one that was not seen. The queue calls Open later, which checks again before it
 * makes the popup. What was seen is kept in PlayerPrefs, under one key for each kind of mechanics.
 */
using Dravik.Engine.Assets;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.Mechanics;

/// <summary>
/// Explains a new kind of block on the first level that has it, once the player has left the menu. However the popup is
/// closed, it was seen.
/// </summary>
public sealed class ShowGameMechanicsTutorialPopupSystem(Contexts contexts) : MultiReactiveSystem(
    contexts.game.CreateCollector(GameMatcher.LevelMechanicsTrackingData),
    contexts.gameState.CreateCollector(GameStateMatcher.Pause.Removed()))
{
    const string SeenKey = "Dravik.GameMechanics.TutorialSeen.";

    public static bool TutorialSeen(string mechanics) => PlayerPrefs.GetBool(SeenKey + mechanics);

    public static void SetTutorialSeen(string mechanics, bool value) => PlayerPrefs.SetBool(SeenKey + mechanics, value);

    protected override void Execute(List<Entity> entities)
    {
        if (FindUnseen() != null) PopupQueue.Add(nameof(GameMechanicsTutorialPopup), Open);
    }

    GameEntity? Open()
    {
        // Between queueing and opening the level may have changed, or an earlier entry for the
        // same mechanics may have been shown. Null then means that there is nothing to open.
        if (FindUnseen() is not { } mechanics) return null;
        var popup = contexts.game.CreateGamePopup(FindPopup(mechanics)!);
        // Written when the popup goes, not when it opens. The name is the one captured above, so a
        // later change of level cannot mark other mechanics.
        popup.OnDestroyEntity += _ => SetTutorialSeen(mechanics, true);
        return popup;
    }

    /// <summary>
    /// Null when the level has no mechanics data, when no popup fits the name, or when it was seen.
    /// </summary>
    string? FindUnseen() =>
        contexts.game is { hasLevelMechanicsTrackingData: true, levelMechanicsTrackingData.Value: var mechanics }
        && FindPopup(mechanics) != null && !TutorialSeen(mechanics) ? mechanics : null;

    static Blueprint? FindPopup(string mechanics) => mechanics switch
    {
        "linked_blocks" => Assets.Find("GameMechanicsTutorialLinkedBlocks"),
        "locked_blocks" => Assets.Find("GameMechanicsTutorialLockedBlocks"),
        "rotate_blocks" => Assets.Find("GameMechanicsTutorialRotateBlocks"),
        _ => null,
    };
}
