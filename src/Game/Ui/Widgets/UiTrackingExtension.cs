using Dravik.Services.Analytics;

namespace Dravik.Ui.Widgets;

public static class UiTrackingExtension
{
    /// <summary>Reports a click on a control that no feature reports by itself.</summary>
    public static void TrackButtonClicked(this Tracking tracking, string button, string? value = null) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackButtonClicked Button: {button} Value: {value}"),
        tracker => tracker.LogFirebaseEvent(1, "gui_interaction", value == null ? [("gui_element", button)] : [("gui_element", button), ("value", value)]));
}
