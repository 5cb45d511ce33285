/*
 * Shows the tutorial popup for the move limit a single time. The system queues it when a level
 * kind is set or a pause ends, and the queue calls Open, which creates the popup. MovesLayout
 * fills the popup's fields, Link sets its text and counter, and the button closes its entity.
 */
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Moves;

/// <summary>Explains the limit once, in the first level that has it.</summary>
public sealed class ShowMovesTutorialSystem(Contexts contexts) : MultiReactiveSystem(
    contexts.game.CreateCollector(GameMatcher.LevelKind),
    contexts.gameState.CreateCollector(GameStateMatcher.Pause.Removed()))
{
    public const string IsTutorialShownKey = "Dravik.MovesOnMainTrack.TutorialShown";

    static bool IsDue => MovesOnTheMainTrackService.AreMovesLimited && !PlayerPrefs.GetBool(IsTutorialShownKey);

    protected override void Execute(List<Entity> entities)
    {
        if (IsDue) PopupQueue.Add(MovesOnMainTrackTutorial.Asset, Open);
    }

    GameEntity? Open()
    {
        // Asked again because things may have changed since queuing. Both triggers can queue the
        // popup, and the flag set by the first Open makes a second one return null.
        if (!IsDue) return null;
        PlayerPrefs.SetBool(IsTutorialShownKey, true);
        return contexts.game.CreateGamePopup(MovesOnMainTrackTutorial.Asset);
    }
}

public sealed class MovesOnMainTrackTutorial : ModalUiPopup, IModalDelegate
{
    public const string Asset = "MovesOnMainTrackTutorialUiPopup";

    public MoveCounter Counter;
    public UiLabel Description;
    public UiButton CloseButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // The text depends on whether a bump costs a move in this configuration.
        var ending = contexts.config.dravik.SpendMainMovesOnBump ? "Description" : "DescriptionFreeBumps";
        Description.LocalizeTextKey = "MovesOnMainTrack.TutorialPopup." + ending;
        Counter.CountUp(MovesOnTheMainTrackService.RemainingMoves);
    }

    public void AddListeners() => CloseButton.AddClickListener(Close);

    public void RemoveListeners() => CloseButton.RemoveClickListener(Close);

    void Close(UiButtonBase button) => LinkedEntity.Close();
}
