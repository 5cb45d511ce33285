/*
 * Shows the calendar's invitation, with a button whose text depends on how many gifts can be
 * claimed. Tapping it starts the winter event and closes the popup.
 */
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Winter.Views;

/// <summary>Invites to the calendar, and says how many gifts wait there.</summary>
public sealed class WinterEventActivePopupView : ModalUiPopup, IModalDelegate
{
    /// <summary>
    /// WinterEventStatusUi uses this name both to queue the popup and to create it.
    /// </summary>
    public const string Asset = "WinterStartReminderPopup";

    public UiButton PlayButton;
    public UiAnimation[] Animations;

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Animations.Play();
        // No gifts give the plain play text and one gift has a text of its own. From two on, the
        // number is put into the text.
        PlayButton.Label.Localize(texts => WinterEventService.ClaimableGifts switch
        {
            0 => texts.WinterEventStatusPlayButton,
            1 => texts.WinterEventTooltipClaimSingleGift,
            var gifts => texts.WinterEventTooltipClaimXGifts(gifts.ToText()),
        });
    }

    public void AddListeners() => PlayButton.AddClickListener(Play);

    public void RemoveListeners() => PlayButton.RemoveClickListener(Play);

    void Play(UiButtonBase button)
    {
        WinterEventService.Start("active_popup");
        LinkedEntity.Close();
    }
}
