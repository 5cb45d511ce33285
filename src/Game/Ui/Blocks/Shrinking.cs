using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Blocks;

public static class ShrinkingLayout
{
    /// <summary>What stays free: above for coins and tokens, and for the emblem that looks over a card's edge.</summary>
    const float Header = 200, Emblem = 120, Below = 100;

    /// <summary>For a card or a stage that features may fill beyond the screen's height: then it shrinks as a whole. Its parts go into the result.</summary>
    public static Box Shrinking(this Box frame)
    {
        var column = frame.Surface == Surface.Card ? frame : frame.FreeColumn();
        var (rect, screen, above) = (column.Rect, frame.Whole.Rect, frame.Surface == Surface.Card ? Header + Emblem : Header);
        column.SceneObject.Get<VerticalLayout>()!.Watch(() =>
        {
            var (height, room) = (rect.LocalRect.Height, screen.LocalRect.Height - above - Below);
            var scale = height > room && room > 0 ? room / height : 1;
            var y = -Math.Clamp((height - room + above - Below) / 2, 0, (above - Below) / 2);
            if (rect.LocalScale.X != scale || rect.AnchoredPosition.Y != y) (rect.LocalScale, rect.AnchoredPosition) = (new(scale, scale, 1), new(0, y));
        });
        return column;
    }

    /// <summary>As wide as the stage's own, and as high as its parts.</summary>
    static Box FreeColumn(this Box stage)
    {
        var layout = stage.SceneObject.Get<VerticalLayout>()!;
        var column = stage.Column(layout.Spacing);
        column.Rect.At(0.5f, 0.5f);
        (column.Rect.AnchorMin, column.Rect.AnchorMax, column.Rect.SizeDelta) = (new(0, 0.5f), new(1, 0.5f), new(-2 * layout.Padding.Left, 0));
        column.SceneObject.Add<FitContent>();
        return column;
    }
}
