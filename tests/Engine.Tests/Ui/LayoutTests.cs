/*
 * Checks where the layouts of the interface put their children, using a headless window. A test
 * builds a small tree with Stage, lets a frame pass or calls Layouts.Rebuild, then reads the
 * outcome through Span or from the rectangles themselves. xUnit makes a new instance of the class
 * for each test, so a test begins with an empty canvas, and Dispose closes its host. The expected
 * numbers are canvas units that follow from padding, spacing and sizes.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Xunit;

namespace Dravik.Engine.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>Left edge and width, or upper edge and height, seen from the parent.</summary>
    static (float Start, float Length) Span(Component child, int axis)
    {
        // LocalRect is relative to an object's own pivot, so the child's local position is added
        // before its edge is compared with the parent's. Y grows upwards, so the vertical start is
        // the parent's upper edge minus the child's.
        var (parent, rect, pivot) = (((RectTransform)child.Transform.Parent!).LocalRect, child.Rect.LocalRect, child.Transform.LocalPosition);
        return axis == 0
            ? (pivot.X + rect.X - parent.X, rect.Width)
            : (parent.Max.Y - pivot.Y - rect.Max.Y, rect.Height);
    }

    [Fact]
    public void A_row_shares_its_room_by_wish_and_leaves_no_gap_for_the_inactive()
    {
        var row = stage.Add<HorizontalLayout>(width: 500, height: 80);
        (row.Padding, row.Spacing, row.ExpandsHeight) = (new(10, 10, 5, 5), 20, true);
        var icon = stage.Add<Image>(width: 60, under: row);
        var hidden = stage.Add<Image>(width: 60, under: row);
        var wide = stage.Add<LayoutElement>(under: row);
        var wider = stage.Add<LayoutElement>(under: row);
        (wide.PreferredWidth, wide.FlexibleWidth, wider.FlexibleWidth) = (40, 1, 3);
        hidden.SceneObject.SetActive(false);
        stage.Host.Frames(1);
        // 500 less 20 padding and two gaps of 20 leaves 440. The wishes take 60 + 40, and the
        // remaining 340 is shared 1 to 3 as 85 and 255. So wide gets 40 + 85 = 125, and wider ends
        // at 490, just before the padding.
        Assert.Equal([(10f, 60f), (90f, 125f), (235f, 255f)], new Component[] { icon, wide, wider }.Select(child => Span(child, 0)));
        Assert.Equal((5f, 70f), Span(icon, 1));

        hidden.SceneObject.SetActive(true);
        stage.Host.Frames(1);
        Assert.Equal((90f, 60f), Span(hidden, 0));
        Assert.Equal(170, Span(wide, 0).Start);

        // A disabled row leaves its children where they are. If it still worked, losing the icon
        // would move wide from 170 back to 90.
        row.Enabled = false;
        icon.SceneObject.SetActive(false);
        stage.Host.Frames(1);
        Assert.Equal(170, Span(wide, 0).Start);
    }

    [Fact]
    public void A_card_grows_with_its_text_and_pushes_what_is_below()
    {
        var column = stage.Add<VerticalLayout>(width: 400, height: 900);
        var card = stage.Add<VerticalLayout>(under: column);
        card.Padding = new(20);
        var text = stage.Add<TextLabel>(under: card);
        var below = stage.Add<Image>(height: 50, under: column);
        text.Text = "Short";
        stage.Host.Frames(1);
        var one = Span(below, 1).Start;
        text.Text = "A text that is far too long for a single line of this narrow card";
        stage.Host.Frames(1);
        var lines = text.Layout.Lines.Count;
        Assert.True(lines >= 3);
        // The card is its text plus 20 of padding above and below, so one - 40 is the height of a
        // single line.
        Assert.Equal((one - 40) * lines + 40, Span(below, 1).Start, 0.1f);
        Assert.Equal(360, text.Rect.LocalRect.Width, 0.1f);
    }

    [Fact]
    public void A_grid_fits_its_height_to_its_rows()
    {
        var grid = stage.Add<GridLayout>(width: 350);
        (grid.CellSize, grid.Spacing, grid.ChildAlignment) = (new(100, 50), new(10, 10), default);
        grid.SceneObject.Add<FitContent>();
        var cells = Enumerable.Range(0, 7).Select(_ => stage.Add<Image>(under: grid)).ToList();
        stage.Host.Frames(1);
        // Three columns take 320 of the 350, and a fourth would need 430. Seven cells therefore
        // make three rows: 3 * 50 + 2 * 10 = 170. With six cells left it is two rows, 110.
        Assert.Equal(170, grid.Rect.LocalRect.Height);
        Assert.Equal(((110f, 100f), (60f, 50f)), (Span(cells[4], 0), Span(cells[4], 1)));
        cells[0].SceneObject.Destroy();
        stage.Host.Frames(1);
        Assert.Equal(110, grid.Rect.LocalRect.Height);
    }

    [Fact]
    public void An_inactive_tree_can_be_laid_out()
    {
        var row = stage.Add<HorizontalLayout>(width: 300);
        row.SceneObject.SetActive(false);
        row.ExpandsWidth = true;
        var children = new[] { stage.Add<Image>(under: row), stage.Add<Image>(under: row) };
        // Called directly, without a frame, because the row is inactive at this point.
        Layouts.Rebuild(row.Rect);
        Assert.Equal([(0f, 150f), (150f, 150f)], children.Select(child => Span(child, 0)));
    }
}
