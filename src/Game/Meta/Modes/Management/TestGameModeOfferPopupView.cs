using Dravik.App.Config;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Management;

/// <summary>Offers a mode that has a module of each kind. Only the debug console opens it.</summary>
public sealed class TestGameModeOfferPopupView : ModalUiPopup, IModalDelegate
{
    public UiButton StartModeButton;

    public GameModeConfig ModeConfig => field ??= ConfigFile.Load<GameModeConfig>("TestGameMode");

    public void AddListeners() => StartModeButton.AddClickListener(OnPlayButtonClick);

    public void RemoveListeners() => StartModeButton.RemoveClickListener(OnPlayButtonClick);

    void OnPlayButtonClick(UiButtonBase button)
    {
        GameModeManagementService.StartMode(ModeConfig);
        LinkedEntity.Close();
    }
}
