/*
 * Copies the title, description and button text from its entity's data into the popup, first when
 * it is linked and again when the data changes. A click on the button closes the entity and then
 * runs the data's action, if it has one.
 */
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>Says something and closes. Whoever opens it adds the texts to its entity.</summary>
public sealed class GenericPopupView : ModalUiPopup, IModalDelegate, IGenericPopupDataListener
{
    public UiLabel Title;
    public UiLabel Description;
    public UiButton ConfirmButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddGenericPopupDataListener(this);
        // Data that was there before the listener may have had its event already, so it is read
        // here.
        if (entity.hasGenericPopupData) SetTexts(entity.genericPopupData.Value);
    }

    public void AddListeners() => ConfirmButton.AddClickListener(Confirm);
    public void RemoveListeners() => ConfirmButton.RemoveClickListener(Confirm);

    public void OnGenericPopupData(GameEntity entity, GenericPopupData value) => SetTexts(value);

    void SetTexts(GenericPopupData data) => (Title.Text, Description.Text, ConfirmButton.Text) = (data.Title, data.Description, data.ButtonText);

    void Confirm(UiButtonBase button)
    {
        // Taken before the entity closes, since the data belongs to that entity.
        var action = LinkedEntity.hasGenericPopupData ? LinkedEntity.genericPopupData.Value.ButtonAction : null;
        LinkedEntity.Close();
        action?.Invoke();
    }
}
