/*
 * Fills a popup with the title and icon of the product offered on the linked entity, and answers
 * true on that entity when the get button is clicked.
 */
using Dravik.Engine.Drawing;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Practice;

/// <summary>The practice store's question. Cancel and the back key answer no.</summary>
public sealed class PracticeStoreView : ModalUiPopup, IModalDelegate
{
    public const string Asset = "PracticeStorePopup";

    public UiImage ProductIcon;
    public UiLabel ProductTitle;
    public UiButton GetButton;
    public UiButton CancelButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Without an offered product the title and icon keep what they had before the link.
        if (!entity.hasOfferedProduct) return;
        ProductTitle.LocalizeTextKey = entity.offeredProduct.Value.TitleKey;
        ProductIcon.Sprite = Picture.Find(entity.offeredProduct.Value.Icon);
    }

    public void AddListeners() => GetButton.AddClickListener(Get);

    public void RemoveListeners() => GetButton.RemoveClickListener(Get);

    void Get(UiButtonBase button) => LinkedEntity.Answer(true);
}
