namespace Dravik.Engine.Drawing;

/// <summary>A corner of something flat. Colours are premultiplied.</summary>
readonly record struct FlatVertex(Vector3 Position, Vector2 Uv, Vector4 Color);

/// <summary>A sprite, a ribbon or particles: they look different in every picture.</summary>
interface IEffect
{
    void Draw(Stage stage, FlatDrawing drawing);
}

readonly record struct FlatPiece(
    int Order, float Distance, Texture Texture, FlatVertex A, FlatVertex B, FlatVertex C, FlatVertex D);

/// <summary>Collects the flat things of one picture and puts them in order.</summary>
sealed class FlatDrawing
{
    readonly List<FlatPiece> pieces = [];

    public Vector3 Eye { get; private set; }
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }
    public Vector3 Forward { get; private set; }

    public void Begin(Vector3 eye, Quaternion rotation)
    {
        pieces.Clear();
        Eye = eye;
        (Right, Up, Forward) = (rotation.Rotate(Vector3.UnitX), rotation.Rotate(Vector3.UnitY), rotation.Rotate(Vector3.UnitZ));
    }

    /// <summary>The whole texture on a parallelogram around a point.</summary>
    public void Add(Texture texture, Vector3 center, Vector3 halfWidth, Vector3 halfHeight, Color color, int order = 0)
    {
        var tint = Premultiplied(color);
        Add(texture, order,
            new(center - halfWidth - halfHeight, new(0, 1), tint), new(center - halfWidth + halfHeight, new(0, 0), tint),
            new(center + halfWidth + halfHeight, new(1, 0), tint), new(center + halfWidth - halfHeight, new(1, 1), tint));
    }

    /// <summary>Corners in a row around the piece.</summary>
    public void Add(Texture texture, int order, in FlatVertex a, in FlatVertex b, in FlatVertex c, in FlatVertex d) =>
        pieces.Add(new(order, Vector3.Dot(Forward, (a.Position + c.Position) / 2 - Eye), texture, a, b, c, d));

    /// <summary>By order, then from the farthest to the nearest.</summary>
    public List<FlatPiece> Sorted()
    {
        pieces.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : b.Distance.CompareTo(a.Distance));
        return pieces;
    }

    public static Vector4 Premultiplied(Color color) => new(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
}
