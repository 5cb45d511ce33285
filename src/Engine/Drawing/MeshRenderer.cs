using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>Draws a mesh at its object's place. All renderers of one mesh and material are drawn in one call.</summary>
public sealed class MeshRenderer : Component
{
    public Mesh? Mesh { get; set; }
    public Material Material { get; set; } = null!;

    /// <summary>Of this renderer alone; the material is shared.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>A number for the surface's shader, such as which arrows a block shows.</summary>
    public float Mark { get; set; }

    /// <summary>From 0 to 1: how much the surface shines by itself.</summary>
    public float Glow { get; set; }
}
