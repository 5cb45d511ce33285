using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>A ribbon behind a moving object that turns to the camera.</summary>
public sealed class TrailRenderer : Component
{
    public float Seconds { get; set; } = 0.5f;

    /// <summary>Over the ribbon, from the object to the end.</summary>
    public Curve Width { get; set; } = Curve.Line(0, 0.4f, 1, 0);
    public Gradient Colors { get; set; } = Gradient.Between(Color.White, Color.White.WithAlpha(0));
    public bool IsEmitting { get; set; } = true;

    public void Clear() => throw new NotImplementedException();
}
