/*
 * Builds a horizontally scrolling row that snaps to its middle element. The view carries the
 * scroll view, the drag callbacks and the selector, while the row inside it is the scrolled
 * content. The selector needs its three references before its OnCreated subscribes to the drags.
 */
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.UiKits.Pointers;

namespace Dravik.UiKits.Scrolling;

public static class CenterElementSelectorLayout
{
    /// <param name="row">For its elements, which are all of one width.</param>
    public static HorizontalScrollRectCenterElementSelector SnappingRow(this Box box, float width, float height, out Box row)
    {
        var view = box.Area(width, height);
        view.SceneObject.Add<HitArea>();
        view.SceneObject.Add<RectMask>();
        row = view.Row();
        // The width of 1 is only a start: FitContent takes over the width, while the height stays
        // fixed.
        row.Rect.At(0, 0.5f).SetSize(1, height);
        var fit = row.SceneObject.Add<FitContent>();
        (fit.Width, fit.Height) = (true, false);
        var scroll = view.SceneObject.Add<ScrollView>();
        scroll.Viewport = view.Rect;
        scroll.Content = row.Rect;
        scroll.Horizontal = true;
        scroll.Vertical = false;
        var drags = view.SceneObject.Add<DragCallbacks>();
        var selector = view.SceneObject.Add<HorizontalScrollRectCenterElementSelector>();
        (selector.Scroll, selector.DragCallbacks, selector.Layout) = (scroll, drags, row.SceneObject.Get<HorizontalLayout>()!);
        selector.FocusOnItemDuration = 0.25f;
        return selector;
    }
}
