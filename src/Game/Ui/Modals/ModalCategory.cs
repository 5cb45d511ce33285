/*
 * The category picks a modal's stack, the state the step its view plays.
 */
namespace Dravik.Ui.Modals;

public enum ModalCategory
{
    Screen = 0,
    Popup = 1,
    ModalPopup = 2,
}

public enum ModalState
{
    Show = 0,
    Hide = 1,
    Suspend = 2,
    Resume = 3,
}
