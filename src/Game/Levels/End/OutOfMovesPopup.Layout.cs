/*
 * Lays out the popup for spent moves for any view type derived from OutOfMovesPopupView, with room
 * for the caller's own details between subtitle and buttons.
 */
using Dravik.Meta.Powerups.Buttons;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Levels.End;

public static class OutOfMovesPopupLayout
{
    /// <param name="details">Shows how near the player has come.</param>
    public static Box Popup<T>(Action<Box, T>? details = null) where T : OutOfMovesPopupView, new()
    {
        var popup = Build.Popup(out T view, canClose: false);
        popup.Emblem("SadFace").Popping(at: 0.3f);
        view.Title = popup.Rising(at: 0.4f).Title();
        view.Subtitle = popup.Rising(at: 0.5f).Text("LevelFail.OutOfMoves");
        details?.Invoke(popup, view);
        view.RetryButton = Box.Glint(popup.Rising(at: 1.5f).VideoButton());
        // The plain way on rises 1.9 seconds after the video button, so the video is offered alone
        // first.
        view.ContinueButton = popup.Rising(at: 3.4f).Button("LevelFail.Continue", UiButtonStyle.Subtle);
        return popup;
    }
}
