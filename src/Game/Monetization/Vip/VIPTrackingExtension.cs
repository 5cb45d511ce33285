/*
 * Reports what a VIP decides about a popup as Firebase events: one for the answer given in the
 * popup, one for the switch in the settings.
 */
using Dravik.Services.Analytics;

namespace Dravik.Monetization.Vip;

public static class VIPTrackingExtension
{
    public static void TrackPopupScreenClosed(this Tracking tracking, VIPService.PopupType popupType, VIPService.Choice choice) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackPopupScreenClosed"),
        tracker => tracker.LogFirebaseEvent(1, "popup_flow",
            ("flow_name", $"remove_{popupType}_popup"), ("result", choice == VIPService.Choice.Remove ? "accept" : "reject")));

    /// <summary>
    /// Expects the choice as it stands after the switch was turned, so the caller toggles first.
    /// </summary>
    public static void TrackGuiInteraction(this Tracking tracking, VIPService.PopupType popupType, VIPService.Choice choice) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackGuiInteraction"),
        tracker => tracker.LogFirebaseEvent(1, "gui_interaction",
            ("gui_element", $"{popupType}_popup"), ("value", choice == VIPService.Choice.Keep ? "on" : "off")));
}
