namespace Dravik.Engine.Drawing;

/// <summary>
/// How a surface looks. <paramref name="surface"/> names a piece of fragment shader in content/shaders; its numbers
/// are set by name. What shares a mesh and a material is drawn together, so make each material once.
/// </summary>
public sealed class Material(string surface = "plain")
{
    public string Surface { get; } = surface;

    /// <summary>Up to 4 numbers a name.</summary>
    public Dictionary<string, Vector4> Numbers { get; } = [];
    public bool IsTransparent { get; init; }
    public bool CastsShadow { get; init; } = true;
}
