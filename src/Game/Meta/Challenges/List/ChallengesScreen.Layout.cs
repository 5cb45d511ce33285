/*
 * Builds the scene objects of the challenge list: the screen, the cell of one challenge and the
 * row of the next one. Each blueprint creates its view component and fills the view's public
 * fields with the parts it lays out; the views then set texts, colours and visibility.
 * GroupChallengeUiView instantiates the cell and the row by their blueprint names, so a name
 * changed here must change there as well. The screen holds two scroll areas, one for groups and
 * one for cells, between which the view switches.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Challenges.Lives;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.List;

static class ChallengesScreenLayout
{
    /// <summary>
    /// Three cells of 288 with two gaps of 28 take 920, which fits within the 984 of a row.
    /// </summary>
    const float Width = 984, CellWidth = 288, CellHeight = 352;

    static readonly Edges listPadding = new(Build.Margin, Build.Margin, 20, 96);

    [Blueprint(ChallengesService.ScreenName)]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out GroupChallengeUiView view, "Challenge.Screen.Header");
        screen.SceneObject.Get<VerticalLayout>()!.Spacing = 20;
        view.TabArea = screen.Tabs();
        // The tabs must stand in the order of ChallengeList.All: the view pairs them by position
        // and turns a chosen index into a difficulty through that array.
        foreach (var list in ChallengeList.All) view.TabArea.Add(list.Color, list.TabKey, list.Icon).Named($"{list.Difficulty}Tab");
        view.LifeContainer = screen.Lives();

        var groups = screen.Scroll(0, listPadding);
        // Scroll returns the box for the content, so the ScrollView itself is looked up among its
        // parents.
        view.ScrollGroups = groups.SceneObject.GetInParents<ScrollView>()!;
        view.HardLock = groups.Locked(200);
        // The rows get a column of their own beside the lock panel, so the view can restart them
        // without naming that panel.
        view.Groups = groups.Column(28).Rect;

        var elements = screen.Scroll(32, listPadding);
        view.ScrollElements = elements.SceneObject.GetInParents<ScrollView>()!;
        var card = elements.Section(28);
        view.Header = card.GroupHeader();
        // The column count is shared with the view, which uses it to tell whether a challenge lies
        // below the first row.
        var grid = card.Grid(CellWidth, CellHeight, GroupChallengeUiView.Columns, spacing: 28).Aligned(0, 0);
        view.Cells = grid.Rect;
        // Placed after the card in the same scroll area, because a preview shows its cells and
        // this panel together.
        view.FakeElement = elements.Locked(140);

        screen.HeaderCoins();
        view.Tooltip = screen.Tooltip();
        return screen;
    }

    [Blueprint("Dravik ChallengeUiView")]
    static SceneObject Cell()
    {
        var cell = Build.Part(out ChallengeUiView view, CellWidth, CellHeight);
        view.Plate = cell.Layer("Plate", Shapes.Panel);
        view.ChallengeLevelLabel = cell.Heading(size: 64).Size(CellWidth, 80).At(0.5f, 1, 0, -20);
        var reward = cell.Row(10);
        reward.Rect.Size(CellWidth, 80).At(0.5f, 1, 0, -100);
        view.RewardRow = reward.SceneObject.Get<LayoutGroup>()!;
        view.Trophy = reward.Picture("Trophy", 80);
        reward.Picture("Coin", 48);
        view.RewardAmount = reward.Heading(size: 42);
        view.StatusLabel = cell.Quiet(28).Size(CellWidth - 28, 44).At(0.5f, 1, 0, -184);
        view.Lock = cell.Picture("Lock", 72).At(0.5f, 1, 0, -134);
        view.Lock.Color = Color.Lerp(Palette.SoftInk, Palette.Mist, 0.5f);
        view.UnavailableLabel = cell.Heading(size: 30).Size(CellWidth - 40, 92).At(0.5f, 0, 0, 24);
        view.UnavailableLabel.Tint = Palette.SoftInk;
        // It has no text key, since Refresh writes the price on it.
        view.UnlockButton = Action("UnlockButton", null, "Coin", Palette.Blue);
        // Without this a press on a button that is too expensive would not reach Unlock, and its
        // sound and tooltip would be lost.
        view.UnlockButton.AnswersWhenDisabled = true;
        view.PlayButton = Action("PlayButton", "Challenge.Screen.Unlocked.Button", null, Palette.Orange);
        view.RetryButton = Action("RetryButton", "Challenge.Screen.Failed.Button", "HeartFull", Palette.Red);
        view.PlayAgainButton = Action("PlayAgainButton", "Challenge.Screen.Completed.Button", "HeartFull", Palette.Green);
        return cell;

        UiButton Action(string name, string? key, string? icon, Color color)
        {
            // The pivot is moved to the centre so that the swaying scale of the unlock button
            // grows evenly to all sides.
            var button = cell.Button(key, icon: icon).Small(CellWidth - 44, 92).At(0.5f, 0).Named(name);
            (button.Rect.Pivot, button.Rect.AnchoredPosition, button.Tint) = (new(0.5f), new(0, 68), color);
            return button;
        }
    }

    [Blueprint("ChallengeGroupButton")]
    static SceneObject GroupButton()
    {
        var row = Build.Part(out ChallengeGroupButtonView view, Width, 248).Centered(32, new(44, 40, 0, 0));
        view.Plate = row.Layer("Plate", Shapes.Tile);
        view.Frame = row.Layer("Frame", Shapes.Frame);
        // The lock is just a first picture; the view's Refresh replaces it according to the state.
        view.Picture = row.Picture("Lock", 108).Size(108, 108);
        var lines = row.Column(6);
        lines.Rect.Grow();
        view.StatusLabel = lines.Quiet(34).FromLeft();
        view.LevelLabel = lines.Heading(size: 52).Fitted().FromLeft();
        var reward = lines.Row(12);
        reward.Rect.Grow();
        reward.Picture("Coin", 48);
        view.RewardLabel = reward.Heading(size: 42).FromLeft();
        view.GroupButton = Box.Glint(row.Button(icon: "Play").Small(290, 120).Named("GroupButton"));
        return row;
    }

    /// <summary>
    /// Serves both lock panels. Their text, bar value and colour come later from
    /// ChallengeProgressView.Show.
    /// </summary>
    static ChallengeProgressView Locked(this Box list, float iconSize)
    {
        // The second value grows with the icon: 72 for an icon of 200, and 50.4 for one of 140.
        var panel = list.Section(28, iconSize * 0.36f);
        var view = panel.SceneObject.Add<ChallengeProgressView>();
        view.Plate = panel.IconTile("Lock", Palette.Orange, iconSize, out _).Size(iconSize, iconSize);
        view.LockLabel = panel.Heading(size: 48);
        view.Bar = panel.ProgressBar(600, 36).Size(600, 36);
        view.ProgressLabel = panel.Quiet(40);
        return view;
    }
}
