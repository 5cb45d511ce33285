using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Where a rectangle stands on the screen in one picture, and whether it stood there in the picture before.</summary>
readonly record struct Placement(Vector2 Origin, Vector2 AxisX, Vector2 AxisY, Vector2 Size)
{
    /// <summary>Pixels of one unit.</summary>
    public float Scale => AxisX.Length();

    /// <summary>Neither turned nor flipped.</summary>
    public bool IsUpright => AxisX is { X: > 0, Y: 0 } && AxisY is { X: 0, Y: > 0 };

    /// <summary>Shrunk to nothing, or seen from the side.</summary>
    public bool IsFlat => MathF.Abs(AxisX.X * AxisY.Y - AxisX.Y * AxisY.X) < 1e-6f;

    public static Placement Of(RectTransform rect)
    {
        var matrix = rect.LocalToWorld;
        return new(new(matrix.M41, matrix.M42), new(matrix.M11, matrix.M12), new(matrix.M21, matrix.M22), rect.LocalRect.Size);
    }

    public Vector2 ToScreen(float x, float y) => Origin + AxisX * x + AxisY * y;

    /// <summary>Moves the edges of an upright rectangle to whole pixels.</summary>
    public Rect Snap(Rect rect)
    {
        var min = Round(rect.Min);
        return Rect.FromMinMax(min, Vector2.Max(Round(rect.Max), min + new Vector2(1 / AxisX.X, 1 / AxisY.Y)));
    }

    /// <summary>The nearest place whose pixel is whole.</summary>
    public Vector2 Round(Vector2 point) => new(
        (MathF.Round(Origin.X + point.X * AxisX.X) - Origin.X) / AxisX.X,
        (MathF.Round(Origin.Y + point.Y * AxisY.Y) - Origin.Y) / AxisY.Y);
}
