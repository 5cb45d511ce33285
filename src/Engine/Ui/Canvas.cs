using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>
/// Root of an interface. Its rectangle is the portrait screen in canvas units: the reference resolution, scaled to
/// fit. Canvases of a higher order are drawn later and hit first.
/// </summary>
public sealed class Canvas : Component
{
    public Vector2 ReferenceResolution { get; set; } = new(1080, 1920);
    public int Order { get; set; }

    /// <summary>Pixels of one canvas unit.</summary>
    public float Scale => throw new NotImplementedException();
}

/// <summary>Makes its rectangle as large as the whole window, whatever its anchors are: for backgrounds, dimmers and confetti.</summary>
public sealed class FillWindow : Component;
