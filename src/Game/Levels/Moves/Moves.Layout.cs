/*
 * Builds the move counter, the popup for running out of moves and the tutorial popup. Each builder
 * makes the widgets and hands them to the fields of a view, which works with them later.
 * FailWithMoves is the common frame of a fail popup, and Fail adds the cleared share to it through
 * the callback.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Levels.End;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Moves;

public static class MovesLayout
{
    /// <summary>It takes no room in the levels before the limit.</summary>
    public static MoveCountTextView MoveCount(this Box box)
    {
        var counter = box.MovesLeft().Named("MoveCount");
        var view = counter.SceneObject.Add<MoveCountTextView>();
        // Setting it after Add is early enough: OnCreated doesn't touch Counter, the first Update
        // does.
        view.Counter = counter;
        // Levels whose moves are only counted don't show it. With a start level of 10, it appears
        // once 10 levels are completed.
        return view.ShownWhile(() => MovesOnTheMainTrackService.AreMovesLimited);
    }

    /// <param name="progress">Shows how near the player has come.</param>
    public static Box FailWithMoves<T>(Action<Box, T> progress) where T : DravikLevelFailWithMovesPopupView, new()
    {
        var popup = Build.Popup(out T view, canClose: false);
        popup.Emblem("SadFace").Popping(at: 0.3f);
        view.Title = popup.Rising(at: 0.4f).Title();
        view.Subtitle = popup.Rising(at: 0.5f).Text("LevelFail.OutOfMoves");
        // Runs between subtitle and buttons: the view has its Title and Subtitle by now, but no
        // RetryButton or ContinueButton yet.
        progress(popup, view);
        view.RetryButton = Box.Glint(popup.RisingLate(DravikLevelFailWithMovesPopupView.RetryTime).VideoButton());
        view.ContinueButton = popup.RisingLate(DravikLevelFailWithMovesPopupView.ContinueTime).Button("LevelFail.Continue", UiButtonStyle.Subtle).OnEscape();
        return popup;
    }

    [Blueprint("Dravik LevelFailPopupWithMoves")]
    static SceneObject Fail() => FailWithMoves<DravikLevelFailWithMovesPopupView>((popup, view) => view.Cleared = popup.ClearedShare().Popping(at: 0.9f));

    [Blueprint(MovesOnMainTrackTutorial.Asset)]
    static SceneObject Tutorial()
    {
        var popup = Build.Popup(out MovesOnMainTrackTutorial view, canClose: false);
        popup.Title("MovesOnMainTrack.TutorialPopup.Title");
        var example = popup.Section(12, 40);
        var picture = example.Area(320, 290);
        picture.Picture("ColoredBlock", 260).At(0.5f, 0.5f);
        picture.Picture("CursorPressed", 150).At(1, 0, 10, 0);
        var cost = picture.Tag(Palette.Orange, height: 84).Hanging(1, 1, -20, -50);
        cost.Show("−1");
        view.Counter = example.MovesLeft();
        // No text is given here, because the view's Link chooses the key by the configuration.
        view.Description = popup.Text();
        popup.Space(8);
        view.CloseButton = popup.Button("MovesOnMainTrack.TutorialPopup.CloseButtonText").OnEscape();
        return popup;
    }
}
