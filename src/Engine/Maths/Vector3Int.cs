/*
 * Does whole-number vector arithmetic axis by axis, and converts to and from the float vectors
 * used for world positions. Going to floats is implicit, while coming back takes a call to Round,
 * because it drops the fractions.
 */
namespace Dravik.Engine.Maths;

/// <summary>A cell of the grid, or a step between two cells.</summary>
public record struct Vector3Int(int X, int Y, int Z)
{
    public static readonly Vector3Int Zero = new(0, 0, 0);
    public static readonly Vector3Int One = new(1, 1, 1);
    public static readonly Vector3Int Up = new(0, 1, 0);
    public static readonly Vector3Int Down = new(0, -1, 0);
    public static readonly Vector3Int Left = new(-1, 0, 0);
    public static readonly Vector3Int Right = new(1, 0, 0);
    public static readonly Vector3Int Forward = new(0, 0, 1);
    public static readonly Vector3Int Back = new(0, 0, -1);

    public static Vector3Int operator +(Vector3Int a, Vector3Int b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Vector3Int operator -(Vector3Int a, Vector3Int b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static Vector3Int operator -(Vector3Int a) => new(-a.X, -a.Y, -a.Z);
    public static Vector3Int operator *(Vector3Int a, int b) => new(a.X * b, a.Y * b, a.Z * b);
    public static Vector3Int operator *(int a, Vector3Int b) => b * a;

    /// <summary>
    /// A float holds whole numbers exactly only up to 16,777,216, so larger coordinates can shift
    /// here.
    /// </summary>
    public static implicit operator Vector3(Vector3Int a) => new(a.X, a.Y, a.Z);

    /// <summary>The nearest cell; halves go to the even neighbour.</summary>
    public static Vector3Int Round(Vector3 a) =>
        new((int)MathF.Round(a.X), (int)MathF.Round(a.Y), (int)MathF.Round(a.Z));

    /// <summary>
    /// Works on each axis alone, so the result can be neither input: (1, 5, 0) and (3, 2, 0) give
    /// (1, 2, 0). With Max it yields the corners of the box around both.
    /// </summary>
    public static Vector3Int Min(Vector3Int a, Vector3Int b) =>
        new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Min(a.Z, b.Z));

    public static Vector3Int Max(Vector3Int a, Vector3Int b) =>
        new(Math.Max(a.X, b.X), Math.Max(a.Y, b.Y), Math.Max(a.Z, b.Z));

    public override readonly string ToString() => $"({X}, {Y}, {Z})";
}
