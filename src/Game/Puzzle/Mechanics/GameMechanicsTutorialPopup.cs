/*
 * Closes its entity when Continue is clicked. That the mechanics were seen is recorded by
 * ShowGameMechanicsTutorialPopupSystem when the entity is destroyed, not here.
 */
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Puzzle.Mechanics;

/// <summary>Explains a kind of block.</summary>
public sealed class GameMechanicsTutorialPopup : ModalUiPopup, IModalDelegate
{
    public UiButton ContinueButton;

    public void AddListeners() => ContinueButton.AddClickListener(Continue);
    public void RemoveListeners() => ContinueButton.RemoveClickListener(Continue);

    /// <summary>The menu is still on its way out.</summary>
    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        // Must follow the base call, as the code counts on a transition being there by then.
        UiPopup.Transition!.Delay(Contexts.config.theme.ScreenAnimationDuration);
    }

    void Continue(UiButtonBase button) => LinkedEntity.Close();
}
