using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.UiKits.Pointers;

namespace Dravik.UiKits.DragAndScroll;

public static class DragAndScrollInputUiLayout
{
    /// <summary>An unseen surface over the whole box. What comes after it lies on top.</summary>
    public static DragAndScrollInputUiInstaller DragAndScrollKit(this Box box)
    {
        var surface = box.Sheet("InputSurface").SceneObject;
        surface.Add<HitArea>();
        var kit = surface.Add<DragAndScrollInputUiInstaller>();
        (kit.Drag, kit.Scroll) = (surface.Add<DragPointerCallbacks>(), surface.Add<ScrollPointerCallbacks>());
        return kit;
    }
}
