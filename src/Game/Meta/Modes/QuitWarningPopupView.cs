/*
 * Joins the two answers of a quit warning: resuming only closes the popup, while quitting first
 * leaves the mode through the derived class.
 */
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes;

/// <summary>Asks before a mode is left in the middle of a game.</summary>
public abstract class QuitWarningPopupView : ModalUiPopup, IModalDelegate
{
    public UiButtonBase QuitButton;
    public UiButtonBase ResumeButton;

    public void AddListeners()
    {
        QuitButton.AddClickListener(Quit);
        ResumeButton.AddClickListener(Close);
    }

    public void RemoveListeners()
    {
        QuitButton.RemoveClickListener(Quit);
        ResumeButton.RemoveClickListener(Close);
    }

    /// <summary>
    /// Ends the mode in question. Runs before the popup is closed, so LinkedEntity is still open
    /// here.
    /// </summary>
    protected abstract void LeaveMode();

    void Quit(UiButtonBase button)
    {
        LeaveMode();
        Close(button);
    }

    void Close(UiButtonBase button) => LinkedEntity.Close();
}
