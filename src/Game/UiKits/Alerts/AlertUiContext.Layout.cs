using Dravik.Ui.Blocks;

namespace Dravik.UiKits.Alerts;

public static class AlertUiLayout
{
    /// <summary>A mark at the upper right corner of a button or tile, hidden at first.</summary>
    public static AlertUiContext AlertKit(this Box box, string text = "!")
    {
        var kit = box.Add<AlertUiContext>("Alert", 0, 0).At(1, 1, -14, -14);
        kit.Pivot = kit.IconPivot = Box.On(kit).Bubble(text, out _);
        return kit;
    }
}
