using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization;

/// <summary>Tells how an ad or a purchase went, and has one button to close it.</summary>
public abstract class NoticeView : ModalUiPopup, IModalDelegate
{
    public UiButton OkButton;

    /// <summary>A popup of the game, unless one of the app's stands over all of these.</summary>
    public static GameEntity Open(string asset)
    {
        var game = Contexts.sharedInstance.game;
        return ModalService.HasModal<ModalUiPopup>(ModalCategory.ModalPopup) ? game.CreateModalPopup(asset) : game.CreateGamePopup(asset);
    }

    public void AddListeners() => OkButton.AddClickListener(Close);

    public void RemoveListeners() => OkButton.RemoveClickListener(Close);

    void Close(UiButtonBase button) => LinkedEntity.Close();
}
