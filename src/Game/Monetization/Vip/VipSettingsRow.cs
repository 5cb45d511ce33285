/*
 * Shows the stored answer for one popup as a switch and flips it on a click. Refresh and Toggle
 * both set the switch from the stored choice. Nothing here calls Refresh, so the owner of the row
 * has to do it.
 */
using Dravik.Engine.Scene;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Vip;

/// <summary>Lets a VIP take an answer back. The switch is on while the popup is kept.</summary>
public sealed class VipSettingsRow : Component
{
    public UiButtonBase Button;
    public UiSwitch Switch;

    public VIPService.PopupType PopupType { get; set; }

    bool IsKept => VIPService.HasPlayerChosen(PopupType, VIPService.Choice.Keep);

    public void Refresh()
    {
        SceneObject.SetActive(VIPService.CanPlayerChooseFor(PopupType) && VIPService.HasPlayerMadeAnyChoice(PopupType));
        Switch.SetIsToggled(IsKept, animated: false);
    }

    protected override void OnEnabled() => Button.AddClickListener(Toggle);

    protected override void OnDisabled() => Button.RemoveClickListener(Toggle);

    void Toggle(UiButtonBase button)
    {
        // Stored first, because the switch and the report both read the choice back.
        VIPService.ToggleChoice(PopupType);
        Switch.SetIsToggled(IsKept, animated: true);
        Tracking.Instance.TrackGuiInteraction(PopupType, VIPService.GetChoice(PopupType));
    }
}
