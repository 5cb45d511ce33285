/*
 * Turns a press on one of three buttons into one result for whoever opened the page. All of them
 * share Choose, which closes the page and then calls OnComplete of the entity's component.
 */
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Services.ConsentAlert;

/// <summary>Explains the system's question before it is put.</summary>
public sealed class ConsentAlertPrePopupView : ModalUiScreen, IModalDelegate
{
    public UiLabel GameName;
    public UiButton AllowButton, DenyButton, LaterButton;

    public void AddListeners()
    {
        AllowButton.AddClickListener(Choose);
        DenyButton.AddClickListener(Choose);
        LaterButton.AddClickListener(Choose);
    }

    public void RemoveListeners()
    {
        AllowButton.RemoveClickListener(Choose);
        DenyButton.RemoveClickListener(Choose);
        LaterButton.RemoveClickListener(Choose);
    }

    void Choose(UiButtonBase button)
    {
        LinkedEntity.Close();
        // An entity without the component has nobody to tell, so the page just closes.
        if (!LinkedEntity.hasConsentAlertPrePopup) return;
        LinkedEntity.consentAlertPrePopup.OnComplete(
            button == AllowButton ? ConsentAlertPrePopupResult.Allow
            : button == DenyButton ? ConsentAlertPrePopupResult.Deny
            : ConsentAlertPrePopupResult.Later);
    }
}
