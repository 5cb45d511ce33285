using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Puzzle.Mechanics;

/// <summary>Explains a kind of block.</summary>
public sealed class GameMechanicsTutorialPopup : ModalUiPopup, IModalDelegate
{
    public UiButton ContinueButton;

    public void AddListeners() => ContinueButton.AddClickListener(Continue);
    public void RemoveListeners() => ContinueButton.RemoveClickListener(Continue);

    void Continue(UiButtonBase button) => LinkedEntity.Close();
}
