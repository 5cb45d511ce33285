using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Makes its rectangle as large as the whole window, whatever its anchors are: for backgrounds, dimmers and confetti.</summary>
public sealed class FillWindow : Component
{
    protected override void OnEnabled()
    {
        Screen.Changed += Fit;
        Fit();
    }

    protected override void OnDisabled() => Screen.Changed -= Fit;
    protected internal override void OnRectChanged() => Fit();

    internal void Fit()
    {
        if (SceneObject.GetInParents<Canvas>() is not { } canvas) return;
        // The window's edges may lie half a pixel off, seen from the middle of the screen.
        var size = (Screen.Window.Size + Vector2.One) / canvas.Scale;
        if (Vector2.DistanceSquared(Rect.LocalRect.Size, size) < 0.01f) return;
        Rect.SetSize(0, size.X);
        Rect.SetSize(1, size.Y);
    }
}
