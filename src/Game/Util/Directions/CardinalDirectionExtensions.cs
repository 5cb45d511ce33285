/*
 * Converts the four directions to and from vectors, angles and rotations, and turns or mirrors
 * them. All of it rests on the enum's numbers running clockwise from up: 0 up, 1 right, 2 down, 3
 * left. A turn is therefore an addition modulo 4 and an angle a multiple of 90, and changing that
 * order would break the conversions together.
 */
namespace Dravik.Util.Directions;

public static class CardinalDirectionExtensions
{
    /// <summary>
    /// The order must match the enum's numbers, since a direction is the index of its vector here.
    /// </summary>
    public static IReadOnlyList<Vector2Int> DirectionVectors { get; } = [Vector2Int.Up, Vector2Int.Right, Vector2Int.Down, Vector2Int.Left];

    /// <summary>
    /// A value outside the four gives up instead of throwing.
    /// </summary>
    public static Vector2Int ToVector2Int(this CardinalDirection direction) =>
        DirectionVectors.TryGet((int)direction, out var step) ? step : Vector2Int.Up;

    /// <summary>What isn't one step along an axis gives up.</summary>
    public static CardinalDirection ToCardinalDirection(this Vector2Int step) =>
        DirectionVectors.TryGetItemIndex(step, out var index) ? (CardinalDirection)index : CardinalDirection.Up;

    /// <summary>The nearest direction. A diagonal counts as vertical, and no direction as up.</summary>
    public static CardinalDirection ToCardinalDirection(this Vector2 vector) => vector.Normalized() switch
    {
        { Y: >= MathsConstants.DotProduct45Degrees } => CardinalDirection.Up,
        { Y: <= -MathsConstants.DotProduct45Degrees } => CardinalDirection.Down,
        { X: >= MathsConstants.DotProduct45Degrees } => CardinalDirection.Right,
        { X: <= -MathsConstants.DotProduct45Degrees } => CardinalDirection.Left,
        _ => CardinalDirection.Up,
    };

    /// <summary>
    /// Doubling leaves one number free between neighbours for a diagonal: right goes from 1 to 2,
    /// down from 2 to 4.
    /// </summary>
    public static OrdinalDirection ToOrdinalDirection(this CardinalDirection direction) => (OrdinalDirection)((int)direction * 2);

    /// <summary>
    /// Degrees about the y axis, a quarter turn for each number: left is 3 * 90 = 270.
    /// </summary>
    public static Vector3 ToEuler(this CardinalDirection direction) => new(0, (int)direction * 90, 0);
    public static Vector3 ToEulerZ(this CardinalDirection direction) => new(0, 0, (int)direction * 90);
    public static Quaternion ToQuaternion(this CardinalDirection direction) => Rotations.Euler(direction.ToEuler());
    public static Quaternion ToQuaternionZ(this CardinalDirection direction) => Rotations.Euler(direction.ToEulerZ());

    /// <summary>By so many quarter turns clockwise.</summary>
    public static CardinalDirection Rotate(this CardinalDirection direction, int iterations) => (CardinalDirection)((int)direction + iterations).Mod(4);

    /// <summary>About the y axis, so that forward becomes the direction on the ground.</summary>
    public static Vector3Int Rotate(this Vector3Int cell, CardinalDirection direction)
    {
        // The direction's x and y are the sine and cosine of its clockwise angle, so whole cells
        // turn without rounding. Right gives sin 1 and cos 0, which takes (0, 0, 1) to (1, 0, 0).
        var (sin, cos) = direction.ToVector2Int();
        return new(cell.X * cos + cell.Z * sin, cell.Y, cell.Z * cos - cell.X * sin);
    }

    /// <inheritdoc cref="Rotate(Vector3Int, CardinalDirection)"/>
    public static Vector3 Rotate(this Vector3 vector, CardinalDirection direction) => direction switch
    {
        CardinalDirection.Right => vector.PerpendicularClockwiseXZ(),
        CardinalDirection.Down => new(-vector.X, vector.Y, -vector.Z),
        CardinalDirection.Left => vector.PerpendicularCounterClockwiseXZ(),
        _ => vector,
    };

    /// <summary>
    /// Two quarter turns: left is 3 + 2 = 5, which wraps to 1, right.
    /// </summary>
    public static CardinalDirection Flip(this CardinalDirection direction) => direction.Rotate(2);

    public static CardinalDirection FlipX(this CardinalDirection direction) =>
        direction is CardinalDirection.Left or CardinalDirection.Right ? direction.Flip() : direction;

    /// <summary>
    /// A horizontal direction is turned round twice and so stays, while a vertical one passes FlipX
    /// unchanged and is turned once: left gives left, up gives down.
    /// </summary>
    public static CardinalDirection FlipY(this CardinalDirection direction) => direction.FlipX().Flip();
}
