using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>A flat picture in the world, one unit high unless scaled.</summary>
public sealed class SpriteRenderer : Component
{
    public Picture? Picture { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Always turned to the camera.</summary>
    public bool FacesCamera { get; set; }

    /// <summary>Drawn over everything of a lower order; above 0 also over solid things that hide it.</summary>
    public int Order { get; set; }
}
