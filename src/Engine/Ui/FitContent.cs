using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Makes its own rectangle as large as its content prefers.</summary>
public sealed class FitContent : LayoutPart
{
    bool width, height = true;

    public bool Width { get => width; set => Set(ref width, value); }
    public bool Height { get => height; set => Set(ref height, value); }

    internal bool Fits(int axis) => axis == 0 ? width : height;
}

/// <summary>Keeps width : height inside the parent.</summary>
public sealed class FitAspect : LayoutPart
{
    float ratio = 1;
    bool envelops;

    public float Ratio { get => ratio; set => Set(ref ratio, value); }

    /// <summary>Covers the parent instead of standing in it.</summary>
    public bool Envelops { get => envelops; set => Set(ref envelops, value); }

    internal void Fit()
    {
        if (Transform.Parent is not RectTransform parent || ratio <= 0) return;
        var room = parent.LocalRect.Size;
        var isWider = room.X / room.Y > ratio;
        var size = isWider == envelops ? new Vector2(room.X, room.X / ratio) : new(room.Y * ratio, room.Y);
        Rect.SetSize(0, size.X);
        Rect.SetSize(1, size.Y);
    }
}
