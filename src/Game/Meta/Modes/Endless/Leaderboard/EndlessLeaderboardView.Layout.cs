/*
 * Lays out the leaderboard: a scrolling list with the player's name field, and the single rows.
 * Leaderboard makes the view and hands it the list and the field, which it needs when it starts.
 * The view then calls LeaderboardRow for each standing and fills in the player and the rank, so
 * rows leave here without text or icon.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Modes.Endless.Leaderboard;

public static class EndlessLeaderboardLayout
{
    const float Width = 760, RowHeight = 92, Gap = 10;
    const int VisibleRows = 6, LongestName = 16;

    static readonly Picture rowShape = new RoundedPicture { Radius = 28 };

    /// <summary>The list, and the field for the player's name.</summary>
    public static EndlessLeaderboardView Leaderboard(this Box box, bool isNameOnTop = false)
    {
        var column = box.Column(20);
        var view = column.SceneObject.Add<EndlessLeaderboardView>();
        // Six rows with their gaps make 6 * 102 = 612. The side padding of 22 is why a row is 44
        // narrower than the list.
        var list = column.Area(Width, VisibleRows * (RowHeight + Gap)).Scroll(Gap, new(22, Gap / 2));
        view.ScrollView = list.SceneObject.GetInParents<ScrollView>()!;

        var name = column.Row(20);
        name.Text("Leaderboard.YourName", 38).Size(240, 92).Fitted();
        view.PlayerNameInputField = name.TextField("Leaderboard.DefaultName", LongestName, 456, 92, 40).Named("NameField");
        view.PlayerNameInputField.SelectsAllAtFirst = true;
        if (isNameOnTop) name.Rect.PlaceBefore(view.ScrollView.Transform.Parent!);
        return view;
    }

    internal static EndlessLeaderBoardItemView LeaderboardRow(this Box list, bool isOwn)
    {
        // The place keeps its slot in the list, while the sheet inside it can be hidden or slide
        // away.
        var place = list.Area(Width - 44, RowHeight);
        var row = place.Sheet("Content");

        // Labels take their style as they appear.
        row.SceneObject.SetActive(false);
        row.Layer("Plate", rowShape, isOwn ? Palette.Purple : Palette.Mist);
        var style = isOwn ? UiLabelStyle.ButtonText : UiLabelStyle.PopupTitle;

        var view = place.SceneObject.Add<EndlessLeaderBoardItemView>();
        view.Content = row.Rect;
        view.RankLabel = row.Label(null, isOwn ? style : UiLabelStyle.PopupCopy, 34).Size(130, RowHeight).At(0, 0.5f, 16).Fitted();
        // The columns must not overlap: the rank ends at 146, the icon spans 154 to 230, the name
        // 244 to 560, and the score the last 124 before the right margin, from 568 in a row of
        // 716.
        view.Icon = row.Picture(picture: null, 76).At(0, 0.5f, 154);
        view.NameLabel = row.Label(null, style, 36).Size(316, RowHeight).At(0, 0.5f, 244).Fitted();
        view.ScoreLabel = row.Label(null, style, 36).Size(124, RowHeight).At(1, 0.5f, -24).Fitted();
        (view.NameLabel.Label.Align, view.NameLabel.Label.IsPlain, view.ScoreLabel.Label.Align) = (TextAlign.Left, true, TextAlign.Right);
        view.SetVisible(true);
        return view;
    }
}
