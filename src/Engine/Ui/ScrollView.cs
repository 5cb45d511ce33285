using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Moves its content under a viewport by drag, flick and wheel, with a soft stop at the ends.</summary>
public sealed class ScrollView : Component
{
    public RectTransform Content { get; set; } = null!;
    public RectTransform Viewport { get; set; } = null!;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>0 to 1 on each axis; vertical 1 is the top.</summary>
    public Vector2 NormalizedPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 Velocity { get; set; }
    public event Action<Vector2>? Scrolled { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
}
