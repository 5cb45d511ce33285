/*
 * Puts the context on the area that holds both bar and label, so that fading or deactivating the
 * context's pivot takes the two along together.
 */
using Dravik.Ui.Blocks;

namespace Dravik.UiKits.ProgressBars;

public static class ProgressBarUiLayout
{
    /// <summary>A bar with its count above it.</summary>
    public static ProgressBarUiContext ProgressBarKit(this Box box, float width = 600)
    {
        var area = box.Area(width, 96);
        var kit = area.SceneObject.Add<ProgressBarUiContext>();
        (kit.Pivot, kit.Bar, kit.Text) = (area.Rect, area.ProgressBar(width).At(0.5f, 0), area.Heading(size: 44).Size(width, 56).At(0.5f, 1));
        return kit;
    }
}
