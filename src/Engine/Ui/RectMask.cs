using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Cuts off what its children draw outside of its rectangle, and their input there.</summary>
public sealed class RectMask : Component
{
    protected override void OnEnabled() => Interface.NeedsDrawing = true;
    protected override void OnDisabled() => Interface.NeedsDrawing = true;

    /// <summary>The rectangle in whole pixels of the screen.</summary>
    internal Rect OnScreen
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            Rect.GetWorldCorners(corners);
            var (min, max) = (corners[0], corners[0]);
            foreach (var corner in corners) (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
            return Maths.Rect.FromMinMax(new(MathF.Round(min.X), MathF.Round(min.Y)), new(MathF.Round(max.X), MathF.Round(max.Y)));
        }
    }
}
