using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.App.Rating;

/// <summary>Answers yes if the player wants to rate the game: no browser opens unasked.</summary>
public sealed class RatingPopupView : ModalUiPopup, IModalDelegate
{
    public UiButton RateButton;

    public void AddListeners() => RateButton.AddClickListener(Agree);

    public void RemoveListeners() => RateButton.RemoveClickListener(Agree);

    void Agree(UiButtonBase button) => LinkedEntity.Answer(true);
}
