/*
 * Holds the shapes that SvgParser reads from a drawing, one list for each kind, in document order.
 * The parser fills in the geometry when it creates a shape, then sets the shared paint and id of
 * SvgShape.
 */
namespace Dravik.Tools.Levels.Shapes.Svg;

/// <summary>What a drawing holds. Positions are scaled and point up; sizes and radii keep the drawing's units.</summary>
public sealed class SvgData
{
    public List<SvgPath> Paths { get; } = [];
    public List<SvgCircle> Circles { get; } = [];
    public List<SvgEllipse> Ellipses { get; } = [];
    public List<SvgRect> Rects { get; } = [];
    /// <summary>
    /// A size given in percent is stored as 100.
    /// </summary>
    public float Width { get; init; }
    public float Height { get; init; }
}

public abstract class SvgShape
{
    /// <summary>RRGGBBAA.</summary>
    public string HTMLFillColor { get; set; } = "";
    public string Id { get; set; } = "";
    public bool HasStroke { get; set; }
    public float StrokeWidth { get; set; }
    /// <summary>
    /// False for a missing, "none" or unreadable fill.
    /// </summary>
    public bool HasFill { get; set; }
    public Color FillColor { get; set; }
    public Color StrokeColor { get; set; }
}

public sealed class SvgPath : SvgShape
{
    /// <summary>
    /// Neighbours closer than about 0.00001 are already dropped, the last and first point counting
    /// as neighbours.
    /// </summary>
    public List<Vector2> Points { get; init; } = [];
    public bool IsClosed { get; init; }
}

public sealed class SvgRect : SvgShape
{
    /// <summary>
    /// Only y changes its sign: x 2 and y 3 at a scaling of 1 become 2, -3.
    /// </summary>
    public Vector2 Position { get; init; }
    public Vector2 Size { get; init; }
    public float Rotation { get; init; }
}

public sealed class SvgCircle : SvgShape
{
    public Vector2 Position { get; init; }
    public float Radius { get; init; }
}

public sealed class SvgEllipse : SvgShape
{
    public Vector2 Position { get; init; }
    public float RadiusX { get; init; }
    public float RadiusY { get; init; }
}
