/*
 * Copies a text's preferred size to another rectangle when enabled, and again late in a frame in
 * which the text or its font size has changed.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.UiKits.Fitting;

/// <summary>Makes a rectangle as large as a text is drawn, plus a margin.</summary>
public sealed class CopyTextSizeToRectTransform : Component, ILateUpdated
{
    (string Text, float FontSize) copied;

    public TextLabel? Text;
    public RectTransform? Target;

    public bool Width { get; set; } = true;
    public float WidthMargin { get; set; }
    public bool Height { get; set; }
    public float HeightMargin { get; set; }

    public void CopySize()
    {
        if (Text == null || Target == null) return;
        // Only these two are watched; after changing a margin or a switch, call CopySize.
        copied = (Text.Text, Text.FontSize);
        // An empty text counts as zero, leaving just the margins.
        var size = (Text.Text.Length == 0 ? default : Text.PreferredSize(Text.Rect.Size.X)) + new Vector2(WidthMargin, HeightMargin);
        // A side that is switched off keeps its size.
        Target.SizeDelta = new(Width ? size.X : Target.SizeDelta.X, Height ? size.Y : Target.SizeDelta.Y);
    }

    protected override void OnEnabled() => CopySize();

    void ILateUpdated.LateUpdate()
    {
        if (Text != null && copied != (Text.Text, Text.FontSize)) CopySize();
    }
}
