namespace Dravik.Ui.Views;

/// <summary>A canvas with three layers to hang views under. Only the content keeps within the portrait screen.</summary>
public sealed class SafeCanvasView : EngineView
{
    public EngineView UnsafeBackground;
    public EngineView Content;
    public EngineView UnsafeForeground;
}
